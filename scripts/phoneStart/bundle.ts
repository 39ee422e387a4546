import { globSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import type { Platform } from './declared/index.ts';

export const BUNDLE_NAME = 'app.js';

const PLACE = new RegExp(`${BUNDLE_NAME}:(\\d+):(\\d+)`, 'g');
const END_OF_MODULE = /^\},(\d+),/;
const FRAMES_SHOWN = 6;

const fileOf = (folder: string, platform: Platform) => globSync(`${folder}/_expo/static/js/${platform}/*.js`)[0] ?? '';

/** The app as a phone runs it. */
export const readCode = (folder: string, platform: Platform) => readFileSync(fileOf(folder, platform), 'utf8');

/** The app as a phone runs it, with the way back to its sources. */
export function readBundle(folder: string, platform: Platform) {
  const code = readCode(folder, platform);
  const map = new SourceMap(JSON.parse(readFileSync(`${fileOf(folder, platform)}.map`, 'utf8')));

  function sourceOf(line: number, column: number): string | undefined {
    const entry = map.findEntry(line - 1, column - 1);
    return 'originalSource' in entry ? `${entry.originalSource}:${entry.originalLine + 1}` : undefined;
  }

  /** This app's own modules, by file, with the numbers under which the bundle holds them. */
  const ownModules = new Map<string, number>();
  for (const [index, text] of code.split('\n').entries()) {
    const id = END_OF_MODULE.exec(text)?.[1];
    const [file = ''] = (id && sourceOf(index + 1, 1)?.split(':')) || [];
    if (file.startsWith('/src/')) ownModules.set(file, Number(id));
  }

  return {
    code,
    ownModules,
    /** What an error says, and the lines of this app that led there. */
    explain(error: unknown): string {
      const { stack = String(error), componentStack = '' } = (error ?? {}) as {
        stack?: string;
        componentStack?: string;
      };
      const lines = `${stack}${componentStack}`
        .replace(PLACE, (place, line, column) => sourceOf(Number(line), Number(column)) ?? place)
        .split('\n');
      const isFrame = (line: string) => /^ +at /.test(line);
      const frames = lines.filter((line) => isFrame(line) && !line.includes('node:internal'));
      const own = frames.filter((frame) => frame.includes('/src/') && !frame.includes('/node_modules/'));
      return [...lines.filter((line) => !isFrame(line)), ...(own.length ? own : frames).slice(0, FRAMES_SHOWN)].join(
        '\n',
      );
    },
  };
}

export type Bundle = ReturnType<typeof readBundle>;
