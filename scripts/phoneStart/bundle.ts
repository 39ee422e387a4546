import { globSync, readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';
import type { Platform } from './declared/index.ts';
import { importsOf } from './imports.ts';

export const BUNDLE_NAME = 'app.js';

const PLACE = new RegExp(`${BUNDLE_NAME}:(\\d+):(\\d+)`, 'g');
const END_OF_MODULE = /^\},(\d+),(\[.*\])\);/;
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

  /** This app's own modules, by file: the number under which the bundle holds each, and what it imports. */
  const ownModules = new Map<string, { id: number; imports: ReturnType<typeof importsOf> }>();
  const lines = code.split('\n');
  let start = 0;
  for (const [index, text] of lines.entries()) {
    const [, id, modules = ''] = END_OF_MODULE.exec(text) ?? [];
    if (!id) continue;
    const [file = ''] = sourceOf(index + 1, 1)?.split(':') ?? [];
    // A file of data has no entry in the map, and would be taken for the module before it.
    if (/^\/(src|packages)\//.test(file) && !ownModules.has(file)) {
      const imports = importsOf(lines.slice(start, index).join('\n'), JSON.parse(modules));
      ownModules.set(file, { id: Number(id), imports });
    }
    start = index + 1;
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
