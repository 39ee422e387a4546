import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { createRequire } from 'node:module';
import { join } from 'node:path';

export const escapeText = (text: string): string => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

const FOLDER = join(process.cwd(), 'node_modules/@lobehub/fluent-emoji-3d/assets');
const sources = new Map<string, Promise<string>>();

/** A rendered picture as a data address; read once. */
export function renderedPicture(code: string): Promise<string> {
  const known = sources.get(code);
  if (known) return known;
  const source = readFile(join(FOLDER, `${code}.webp`)).then(
    (data) => `data:image/webp;base64,${data.toString('base64')}`,
  );
  sources.set(code, source);
  return source;
}

export type Tone = { light: string; deep: string; ink: string };

const TONES: Tone[] = [
  { light: '#fff3df', deep: '#ffc98b', ink: '#8a3d00' },
  { light: '#ffe9e4', deep: '#ffab97', ink: '#8f2413' },
  { light: '#fdf6d3', deep: '#f6d365', ink: '#735300' },
  { light: '#eaf7dc', deep: '#a9d97f', ink: '#2f5b0d' },
  { light: '#dff5ec', deep: '#84d6b6', ink: '#0c5a41' },
  { light: '#e0f3fb', deep: '#8fcdea', ink: '#0b4f6f' },
  { light: '#e8ecfd', deep: '#a9b8f3', ink: '#283a8c' },
  { light: '#f2e9fc', deep: '#c9a9ef', ink: '#552a87' },
  { light: '#fde8f1', deep: '#f5a3c6', ink: '#8b1f52' },
  { light: '#f4ece3', deep: '#d8b993', ink: '#5f3d17' },
];

/** A number that is always the same for a name. */
export const numberOf = (name: string): number => createHash('md5').update(name).digest().readUInt32BE(0);

export const toneOf = (name: string): Tone => TONES[numberOf(name) % TONES.length] as Tone;

/** Where a long word may be parted. */
const BREAK = '\u00ad';
export const withoutBreaks = (text: string): string => text.replaceAll(BREAK, '');

/** Lines of whole words, each about as long as asked; a longer word is parted where it may be. */
export function linesOf(text: string, length: number): string[] {
  const lines: string[] = [];
  const words = text
    .split(/\s+/)
    .flatMap((word) => (word.length > length ? word.replace(BREAK, `-${BREAK}`) : word).split(BREAK));
  for (const word of words.filter(Boolean)) {
    const last = lines.at(-1);
    if (last !== undefined && last.length + 1 + word.length <= length) lines[lines.length - 1] = `${last} ${word}`;
    else lines.push(word);
  }
  return lines;
}

const require = createRequire(join(process.cwd(), 'package.json'));
const FONT = join(process.cwd(), 'src/assets/fonts/Montserrat-Bold.ttf');
const ONLY_LETTERS = {
  targetFormat: 'truetype',
  noHinting: true,
  keepFeatures: ['kern'],
  dropTables: ['GDEF', 'GSUB', 'STAT', 'gasp'],
};

/** A picture can't use the fonts of the page, so it brings the letters that it shows. */
async function fontWith(letters: string): Promise<string> {
  // Loaded with the first word: most tests of the marketplace draw none.
  const subsetFont: (font: Buffer, letters: string, options: object) => Promise<Buffer> = require('subset-font');
  const font = await subsetFont(await readFile(FONT), letters, ONLY_LETTERS);
  return `<style>@font-face{font-family:L;src:url(data:font/ttf;base64,${font.toString('base64')})}text{font:700 1px L,Montserrat,Arial,sans-serif;text-rendering:geometricPrecision}</style>`;
}

/** How wide a line is, as a share of its size; rather too much than too little. */
const widthOf = (line: string): number =>
  [...line].reduce((sum, letter) => {
    if (/[ijlI.,:;!'’|-]/.test(letter)) return sum + 0.34;
    if (/[ frtJ]/.test(letter)) return sum + 0.44;
    if (/[mwMW]/.test(letter)) return sum + 1.04;
    return sum + (/\p{Lu}/u.test(letter) ? 0.8 : 0.65);
  }, 0);

const LINE_HEIGHT = 1.12;

type Lettering = {
  lines: string[];
  /** The lines are as large as it allows. They begin at its left edge, or stand in its middle. */
  box: { x: number; y: number; width: number; height: number };
  largest?: number;
  color: string;
  isCentred?: boolean;
};

/** Writes all words of a picture, and brings the font for them. */
export async function drawLines({ lines, box, largest = box.height, color, isCentred }: Lettering): Promise<string> {
  const longest = Math.max(...lines.map(widthOf), 0.5);
  const size = Math.min(box.width / longest, box.height / (lines.length * LINE_HEIGHT), largest);
  const x = isCentred ? box.x + box.width / 2 : box.x;
  const first = box.y + (box.height - (lines.length - 1) * size * LINE_HEIGHT) / 2 + size * 0.35;
  const words = lines.map(
    (line, at) => `<tspan x="${x}" y="${first + at * size * LINE_HEIGHT}">${escapeText(line)}</tspan>`,
  );
  const style = `style="font-size:${size}px" fill="${color}" text-anchor="${isCentred ? 'middle' : 'start'}"`;
  return `${await fontWith(lines.join(''))}<text ${style}>${words.join('')}</text>`;
}

/** A round picture standing on its shadow; `x` and `y` are its middle. */
export const drawPicture = (source: string, x: number, y: number, size: number, turn = 0): string =>
  `<ellipse cx="${x}" cy="${y + size * 0.47}" rx="${size * 0.36}" ry="${size * 0.07}" fill="#000" opacity=".12"/><image href="${source}" x="${x - size / 2}" y="${y - size / 2}" width="${size}" height="${size}"${turn ? ` transform="rotate(${turn} ${x} ${y})"` : ''}/>`;

/** A sheet with a soft light from the upper left. */
export const drawSheet = (width: number, height: number, { light, deep }: Pick<Tone, 'light' | 'deep'>): string =>
  `<defs><radialGradient id="g" cx=".3" cy=".2" r="1.05"><stop offset="0" stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></radialGradient></defs><rect width="${width}" height="${height}" fill="url(#g)"/>`;

export const svg = (width: number, height: number, content: string, title: string): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}"><title>${escapeText(title)}</title>${content}</svg>`;
