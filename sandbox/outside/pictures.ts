/*
 * Turns the address of an image into an SVG string. orderOf splits the address into public id,
 * size and transparency; drawOrder finds the words, picture, tone and seed for that id and passes
 * them as one Subject to the function that suits the folder. Those functions return only inner
 * markup, and svg() wraps it at the end. Tone and seed come from the public id alone, so an id
 * keeps its look in all sizes. drawInitials is a separate entrance, for names.
 */
import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { textOfPicture } from '../data/pictures/index.ts';
import { tableOf } from '../data/pictures/tables.ts';
import { pictureCodeFor } from '../data/pictures/words.ts';
import {
  drawLines,
  drawPicture,
  drawSheet,
  linesOf,
  numberOf,
  renderedPicture,
  svg,
  type Tone,
  toneOf,
  withoutBreaks,
} from './drawing.ts';

/**
 * From orderOf, both sides are whole numbers from 1 to 2000.
 */
type PictureOrder = { publicId: string; width: number; height: number; isTransparent: boolean };

/** Some products have a wide picture. The app gets it wherever it asks for a width alone. */
const isWide = (publicId: string): boolean => publicId.includes('/produtos/') && numberOf(publicId) % 3 === 0;

/** `…/image/upload/c_thumb,h_120,w_120/f_auto,q_auto/v1/tarvodelivery/lojas/pizza-3`, read from behind "upload". */
export function orderOf(address: string): PictureOrder {
  const parts = address.split('/');
  const steps: string[] = [];
  // Without "upload" indexOf gives -1, so the slice starts at 0 and the whole address is read.
  const rest = parts.slice(parts.indexOf('upload') + 1);
  // Takes signature, transformations and version off the front until a part looks like none of
  // them. The last part always stays, so that the id can't be used up. The address above leaves
  // `tarvodelivery/lojas/pizza-3`.
  while (rest[0] && /^(s--.*--|v\d+|[a-z]{1,4}_[^/]*)$/.test(rest[0]) && rest.length > 1)
    steps.push(rest.shift() ?? '');
  // The name must stand at the start or behind a comma or slash, so `h` isn't found inside a
  // longer name. A missing size gives NaN and a zero gives 0; both become undefined, and the
  // defaults below apply.
  const size = (name: string) => Number(new RegExp(`(?:^|[,/])${name}_(\\d+)`).exec(steps.join('/'))?.[1]) || undefined;
  const publicId = rest.join('/');
  const width = size('w') ?? size('h') ?? 600;
  // A width alone makes a square, or 300 × 200 for a wide product asked with w_300.
  const height = size('h') ?? (isWide(publicId) ? Math.round(width / 1.5) : width);
  // Each side is capped by itself: 4000 × 1000 becomes 2000 × 1000.
  const limit = (length: number) => Math.min(length, 2000);
  return {
    publicId,
    width: limit(width),
    height: limit(height),
    isTransparent: steps.some((step) => step.includes('b_transparent')),
  };
}

/**
 * `text` may still hold the soft hyphens at which linesOf parts long words. A null `source` means
 * that there is no picture, and the words are drawn instead.
 */
type Subject = { text: string; source: string | null; tone: Tone; width: number; height: number; seed: number };

/** Words alone, as large as the card allows. */
const card = async ({ text, tone, width, height }: Subject): Promise<string> =>
  drawSheet(width, height, tone) +
  (await drawLines({
    lines: linesOf(text, 12).slice(0, 4),
    box: { x: width * 0.08, y: height * 0.15, width: width * 0.84, height: height * 0.7 },
    color: tone.ink,
    isCentred: true,
  }));

/**
 * `share` is the part of the shorter side that the picture fills: 0.74 of 120 × 120 gives 88.8.
 * Its middle lies slightly above the centre, which leaves room for the shadow.
 */
async function single(subject: Subject, share: number): Promise<string> {
  const { source, tone, width, height } = subject;
  if (!source) return card(subject);
  return (
    drawSheet(width, height, tone) + drawPicture(source, width / 2, height * 0.48, Math.min(width, height) * share)
  );
}

/**
 * Distances in pixels that don't grow with the image, so a larger cover shows more things, not
 * larger ones: 400 × 200 gets 5 rows of 7.
 */
const ROW = 58;
const COLUMN = 76;

/** A wide band of what the place has, in rows: whichever part of it a screen leaves free shows whole things. */
async function cover(subject: Subject): Promise<string> {
  const { source, text, tone, width, height, seed } = subject;
  if (!source) return card(subject);
  // The subject's own picture only decides whether there is a cover; the things shown come from
  // tableOf, which has to give at least one for the remainder below.
  const sources = await Promise.all(tableOf(text).map(renderedPicture));
  const size = ROW * 0.74;
  // Each picture's long data is written once and then repeated by reference.
  const things = sources.map((one, at) => `<image id="t${at}" href="${one}" width="${size}" height="${size}"/>`);
  const rows = Array.from({ length: Math.ceil(height / ROW) + 1 }, (_, row) =>
    Array.from({ length: Math.ceil(width / COLUMN) + 1 }, (_, column) => {
      // Odd rows begin half a column further left; the additional column fills the gap this leaves
      // on the right.
      const x = column * COLUMN - (row % 2 ? COLUMN / 2 : 0);
      const y = (row - 0.4) * ROW;
      const turn = ((seed >> ((row + column) % 8)) % 25) - 12;
      // Goes one thing further per column and two per row, so with three or more things equal ones
      // don't stand directly above each other.
      const thing = (column + row * 2 + (seed % 4)) % sources.length;
      return `<use href="#t${thing}" transform="translate(${x} ${y}) rotate(${turn} ${size / 2} ${size / 2})"/>`;
    }).join(''),
  );
  return `<defs>${things.join('')}</defs>${drawSheet(width, height, tone)}${rows.join('')}`;
}

/** Strong enough for white letters. */
const VIVID = [
  { light: '#ff7aa8', deep: '#c2255c' },
  { light: '#ff9a5a', deep: '#d9480f' },
  { light: '#9a7bf0', deep: '#5f3dc4' },
  { light: '#3fc6a8', deep: '#087f5b' },
  { light: '#4dabf7', deep: '#1864ab' },
];
const vividOf = (seed: number) => VIVID[seed % VIVID.length] as (typeof VIVID)[number];

/** The offer in words and what it is about: one beside the other, or one above the other. */
async function banner({ text, source, width, height, seed }: Subject): Promise<string> {
  const isLying = width > height * 2;
  const lines = linesOf(text, isLying ? 13 : 10).slice(0, isLying ? 3 : 4);
  // Beside the picture the box has a fixed share of the height. Above it, the box grows with the
  // lines: two lines at a width of 300 take 114.
  const box = isLying
    ? { x: width * 0.05, y: height * 0.12, width: width * 0.62, height: height * 0.76 }
    : { x: width * 0.08, y: width * 0.08, width: width * 0.84, height: width * 0.19 * lines.length };
  const words = await drawLines({ lines, box, largest: height * 0.3, color: '#fff' });
  const top = box.y + box.height;
  // Upright, the picture gets what is left under the words. For 300 × 400 with two lines, `top` is
  // 138, the middle is at 269 and the size is 228, limited by the width.
  const [x, y, size] = isLying
    ? [width * 0.84, height / 2, height * 0.9]
    : [width * 0.6, (top + height) / 2, Math.min(width * 0.76, (height - top) * 0.9)];
  const glow = `<circle cx="${x}" cy="${y}" r="${size * (isLying ? 0.9 : 0.66)}" fill="#fff" opacity=".18"/>`;
  // Later elements cover earlier ones, so the words come last.
  return drawSheet(width, height, vividOf(seed)) + glow + (source ? drawPicture(source, x, y, size, 8) : '') + words;
}

const SIGNS = join(process.cwd(), 'sandbox/outside/signs');

/**
 * The sign of a way to pay, or null if there is none. All cards without a brand share one. Those of Pix, Google Pay and
 * Nubank are as Simple Icons draws them (CC0).
 */
const signOf = (name: string): Promise<string | null> =>
  /^[\w-]+$/.test(name)
    ? readFile(join(SIGNS, `${name.replace(/^cartao-.*/, 'cartao')}.svg`), 'utf8').catch(() => null)
    : Promise.resolve(null);

/** A way to pay without a sign gets a card with its name. */
async function paymentCard({ text, width, height, seed }: Subject): Promise<string> {
  // "Visa crédito" is drawn as "Visa".
  const name = text.replace(/ (crédito|débito|refeição|restaurante)$/i, '');
  const words = await drawLines({
    lines: linesOf(name, 8),
    box: { x: width * 0.08, y: height * 0.1, width: width * 0.84, height: height * 0.8 },
    largest: height * 0.5,
    color: '#fff',
    isCentred: true,
  });
  return `<rect width="${width}" height="${height}" rx="${height * 0.11}" fill="${vividOf(seed).deep}"/>${words}`;
}

const plus = (width: number, height: number): string => {
  const [x, y, r] = [width / 2, height / 2, Math.min(width, height) * 0.3];
  // Both strokes are as long as the radius: at 40 × 40 it is 12, and they run from 14 to 26.
  return `<g fill="none" stroke="#E0457B" stroke-width="${r * 0.14}" stroke-linecap="round"><circle cx="${x}" cy="${y}" r="${r}"/><path d="M${x - r / 2} ${y}h${r}M${x} ${y - r / 2}v${r}"/></g>`;
};

const NEUTRAL: Tone = { light: '#f6f6f8', deep: '#dcdde3', ink: '#5b6070' };

/** Any public id gives a picture of the size asked: what its words name, or the words themselves. */
export async function drawOrder({ publicId, width, height, isTransparent }: PictureOrder): Promise<string> {
  const text = textOfPicture(publicId);
  const folder = publicId.split('/').at(-2) ?? '';
  const sign = folder === 'pagamentos' && (await signOf(publicId.split('/').at(-1) ?? ''));
  // Only the first `<svg` is changed. The file must not set width or height there itself, as a
  // repeated attribute makes XML invalid.
  if (sign) return sign.replace('<svg', `<svg width="${width}" height="${height}"`);
  if (publicId.includes('icon-plus')) return svg(width, height, plus(width, height), text);
  const isDefault = publicId.endsWith('default/avatar');
  const code = isDefault ? '1f6cd-fe0f' : pictureCodeFor(withoutBreaks(text));
  const source = code && (await renderedPicture(code));
  const tone = isDefault ? NEUTRAL : toneOf(publicId);
  const subject: Subject = { text, source, tone, width, height, seed: numberOf(publicId) };
  const draw = () => {
    if (isTransparent && source) return drawPicture(source, width / 2, height / 2, Math.min(width, height) * 0.86);
    switch (folder) {
      case 'capas':
        return cover(subject);
      case 'banners':
        return banner(subject);
      case 'pagamentos':
        return paymentCard(subject);
      case 'lojas':
        return single(subject, 0.74);
      default:
        // Exactly 1.5 still counts as single: 600 × 400 shows one picture, 601 × 400 a cover.
        return width > height * 1.5 ? cover(subject) : single(subject, isDefault ? 0.56 : 0.7);
    }
  };
  return svg(width, height, await draw(), withoutBreaks(text));
}

type AvatarOrder = {
  name?: string;
  background?: string;
  color?: string;
  rounded?: string;
  size?: string;
  uppercase?: string;
  length?: string;
};

/**
 * The result enters an attribute unescaped, so anything but three to eight hex digits, with or
 * without #, gives way to `other`.
 */
const colorOf = (text: string | undefined, other: string): string =>
  /^#?[0-9a-f]{3,8}$/i.test(text ?? '') ? `#${text?.replace('#', '')}` : other;

/** The first letters of a name on a plain ground. */
export async function drawInitials(order: AvatarOrder): Promise<string> {
  const { name = '', background, color, rounded, size, uppercase, length } = order;
  const side = Math.min(Number(size) || 64, 512);
  const words = name.trim().split(/\s+/).filter(Boolean);
  // Several words give their first letters, one word its own: "Ana Maria Souza" becomes AM, "Ana"
  // becomes AN. An empty name leaves an empty text, which drawLines can still measure.
  const initials = (words.length > 1 ? words.map((word) => word[0]) : [...(words[0] ?? '')]).slice(
    0,
    Number(length) || 2,
  );
  const text = uppercase === 'false' ? initials.join('') : initials.join('').toUpperCase();
  const ground = `<rect width="${side}" height="${side}" rx="${rounded === 'true' ? side / 2 : 0}" fill="${colorOf(background, '#e7e8ee')}"/>`;
  const letters = await drawLines({
    lines: [text],
    box: { x: 0, y: 0, width: side, height: side },
    largest: side * 0.42,
    color: colorOf(color, '#5b6070'),
    isCentred: true,
  });
  return svg(side, side, ground + letters, name);
}
