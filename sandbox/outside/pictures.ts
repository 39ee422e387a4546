import { textOfPicture } from '../data/pictures/index.ts';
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
} from './drawing.ts';

export type PictureOrder = { publicId: string; width: number; height: number; isTransparent: boolean };

/** `…/image/upload/c_thumb,h_120,w_120/f_auto,q_auto/v1/tarvodelivery/lojas/pizza-3`, read from behind "upload". */
export function orderOf(address: string): PictureOrder {
  const parts = address.split('/');
  const steps: string[] = [];
  const rest = parts.slice(parts.indexOf('upload') + 1);
  while (rest[0] && /^(s--.*--|v\d+|[a-z]{1,4}_[^/]*)$/.test(rest[0]) && rest.length > 1)
    steps.push(rest.shift() ?? '');
  const size = (name: string) => Number(new RegExp(`(?:^|[,/])${name}_(\\d+)`).exec(steps.join('/'))?.[1]) || undefined;
  const width = size('w') ?? size('h') ?? 600;
  const height = size('h') ?? width;
  const limit = (length: number) => Math.min(length, 2000);
  return {
    publicId: rest.join('/'),
    width: limit(width),
    height: limit(height),
    isTransparent: steps.some((step) => step.includes('b_transparent')),
  };
}

type Subject = { text: string; source: string | null; tone: Tone; width: number; height: number; seed: number };

/** Words alone, as large as the card allows. */
function card({ text, tone, width, height }: Subject): string {
  const lines = linesOf(text, 12).slice(0, 4);
  const longest = Math.max(...lines.map((line) => line.length), 1);
  const size = Math.min((width * 0.84) / (longest * 0.62), (height * 0.7) / (lines.length * 1.12));
  const y = height / 2 - ((lines.length - 1) * size * 1.12) / 2 + size * 0.35;
  return drawSheet(width, height, tone) + drawLines(lines, { x: width / 2, y, size, color: tone.ink });
}

function single(subject: Subject, share: number): string {
  const { source, tone, width, height } = subject;
  if (!source) return card(subject);
  return (
    drawSheet(width, height, tone) + drawPicture(source, width / 2, height * 0.48, Math.min(width, height) * share)
  );
}

/** Wide: the thing itself in front, more of it around. */
function cover(subject: Subject): string {
  const { source, tone, width, height, seed } = subject;
  if (!source) return card(subject);
  const around = [
    [0.08, 0.26, 0.34],
    [0.27, 0.78, 0.42],
    [0.47, 0.2, 0.3],
    [0.93, 0.16, 0.36],
    [0.52, 0.92, 0.28],
  ] as const;
  const behind = around
    .map(([x, y, size], at) => drawPicture(source, width * x, height * y, height * size, ((seed >> at) % 60) - 30))
    .join('');
  const wave = `<path d="M0 ${height * 0.82}Q${width * 0.3} ${height * 0.66} ${width * 0.58} ${height * 0.84}T${width} ${height * 0.78}V${height}H0Z" fill="#fff" opacity=".35"/>`;
  const front = drawPicture(source, width * 0.72, height * 0.5, height * 0.82, -6);
  return `${drawSheet(width, height, tone)}<g opacity=".42">${behind}</g>${wave}${front}`;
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

/** The same, for a banner that lies: the words beside the thing. */
function wideBanner({ text, source, width, height, seed }: Subject): string {
  const lines = linesOf(text, 18).slice(0, 3);
  const longest = Math.max(...lines.map((line) => line.length), 12);
  const size = Math.min((width * 0.62) / (longest * 0.6), (height * 0.7) / (lines.length * 1.12));
  const y = height / 2 - ((lines.length - 1) * size * 1.12) / 2 + size * 0.35;
  const words = drawLines(lines, { x: width * 0.05, y, size, color: '#fff', anchor: 'start', weight: 800 });
  const glow = `<circle cx="${width * 0.84}" cy="${height / 2}" r="${height * 0.8}" fill="#fff" opacity=".18"/>`;
  const picture = source ? drawPicture(source, width * 0.84, height / 2, height * 0.9, 8) : '';
  return drawSheet(width, height, vividOf(seed)) + glow + picture + words;
}

/** The offer in words over what it is about. */
function banner(subject: Subject): string {
  const { text, source, width, height, seed } = subject;
  if (width > height * 2) return wideBanner(subject);
  const lines = linesOf(text, 10).slice(0, 4);
  const longest = Math.max(...lines.map((line) => line.length), 7);
  const size = Math.min((width * 0.84) / (longest * 0.6), height * 0.11);
  const words = drawLines(lines, {
    x: width * 0.08,
    y: height * 0.06 + size,
    size,
    color: '#fff',
    anchor: 'start',
    weight: 800,
  });
  const glow = `<circle cx="${width * 0.62}" cy="${height * 0.74}" r="${width * 0.5}" fill="#fff" opacity=".18"/>`;
  const picture = source ? drawPicture(source, width * 0.6, height * 0.7, width * 0.76, 8) : '';
  return drawSheet(width, height, vividOf(seed)) + glow + picture + words;
}

/** A neutral card with the brand's name: nobody's logo. */
function paymentCard({ text, width, height }: Subject): string {
  const [brand = text, kind] = text.split(/(?<! de) (?=cr[eé]dito|d[eé]bito|refei[cç][aã]o)/i);
  const lines = linesOf(brand, 10);
  const longest = Math.max(...lines.map((line) => line.length));
  const size = Math.min(height * (lines.length > 1 ? 0.24 : 0.34), (width * 0.86) / (longest * 0.62));
  const frame = `<rect x=".5" y=".5" width="${width - 1}" height="${height - 1}" rx="${height * 0.12}" fill="#fff" stroke="#d9dbe0"/>`;
  const middle = height * (kind ? 0.42 : 0.5) - ((lines.length - 1) * size * 1.12) / 2 + size * 0.34;
  const name = drawLines(lines, { x: width / 2, y: middle, size, color: '#333a48' });
  const small = { x: width / 2, y: height * 0.86, size: height * 0.18, color: '#7b8291', weight: 500 };
  return frame + name + (kind ? drawLines([kind], small) : '');
}

const plus = (width: number, height: number): string => {
  const [x, y, r] = [width / 2, height / 2, Math.min(width, height) * 0.3];
  return `<g fill="none" stroke="#E0457B" stroke-width="${r * 0.14}" stroke-linecap="round"><circle cx="${x}" cy="${y}" r="${r}"/><path d="M${x - r / 2} ${y}h${r}M${x} ${y - r / 2}v${r}"/></g>`;
};

const NEUTRAL: Tone = { light: '#f6f6f8', deep: '#dcdde3', ink: '#5b6070' };

/** Any public id gives a picture of the size asked: what its words name, or the words themselves. */
export async function drawOrder({ publicId, width, height, isTransparent }: PictureOrder): Promise<string> {
  const text = textOfPicture(publicId);
  const folder = publicId.split('/').at(-2) ?? '';
  if (publicId.includes('icon-plus')) return svg(width, height, plus(width, height), text);
  const isDefault = publicId.endsWith('default/avatar');
  const code = isDefault ? '1f6cd-fe0f' : pictureCodeFor(text);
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
        return width > height * 1.5 ? cover(subject) : single(subject, isDefault ? 0.56 : 0.7);
    }
  };
  return svg(width, height, draw(), text);
}

export type AvatarOrder = {
  name?: string;
  background?: string;
  color?: string;
  rounded?: string;
  size?: string;
  uppercase?: string;
  length?: string;
};

const colorOf = (text: string | undefined, other: string): string =>
  /^#?[0-9a-f]{3,8}$/i.test(text ?? '') ? `#${text?.replace('#', '')}` : other;

/** The first letters of a name on a plain ground. */
export function drawInitials({ name = '', background, color, rounded, size, uppercase, length }: AvatarOrder): string {
  const side = Math.min(Number(size) || 64, 512);
  const words = name.trim().split(/\s+/).filter(Boolean);
  const initials = (words.length > 1 ? words.map((word) => word[0]) : [...(words[0] ?? '')]).slice(
    0,
    Number(length) || 2,
  );
  const text = uppercase === 'false' ? initials.join('') : initials.join('').toUpperCase();
  const ground = `<rect width="${side}" height="${side}" rx="${rounded === 'true' ? side / 2 : 0}" fill="${colorOf(background, '#e7e8ee')}"/>`;
  const letters = { x: side / 2, y: side * 0.64, size: side * 0.42, color: colorOf(color, '#5b6070'), weight: 600 };
  return svg(side, side, ground + drawLines([text], letters), name);
}
