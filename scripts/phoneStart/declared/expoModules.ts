import { nativeSources } from './packages.ts';
import type { ExpoMembers, ExpoModule, Platform } from './types.ts';

// Two ways to define a module, alike in the languages of both platforms: in calls, and in marks on a class.
const MEMBER = /^ *(?:Static)?(AsyncFunction|Function|Property|Constant)(?:<.*>)?\(\s*"(\w+)"/gm;
const MARKED_MEMBER = /@JS\b.*\n(?: *@.*\n)*(.*)\b(?:func|fun|val|var) (\w+)(.*)/g;
const MODULE_NAME = /^ *Name\((?:"(\w+)"|(\w+))\)$|^@ExpoModule\("(\w+)"\)$/m;
const PART = /^( *)(Class|View)\((?:"(\w+)"|(\w+)(?:::class|\.self)).*\{$/m;

function membersOf(text: string): ExpoMembers {
  const members: ExpoMembers = { functions: {}, values: [] };
  for (const [, kind = '', name = ''] of text.matchAll(MEMBER)) {
    if (kind.endsWith('Function')) members.functions[name] = kind.startsWith('Async');
    else members.values.push(name);
  }
  for (const [, before = '', name = '', after = ''] of text.matchAll(MARKED_MEMBER)) {
    if (after.startsWith('(')) members.functions[name] = /\b(suspend|async)\b/.test(before + after);
    else members.values.push(name);
  }
  return members;
}

function moduleOf(text: string): ExpoModule {
  const classes: ExpoModule['classes'] = {};
  let rest = text;
  let hasViews = false;
  // A part ends at the brace that stands as far in as its own beginning.
  for (let part = PART.exec(rest); part; part = PART.exec(rest)) {
    const [, indent, kind, written, type] = part;
    const end = rest.indexOf(`\n${indent}}`, part.index);
    if (kind === 'View') hasViews = true;
    else classes[(written ?? type)!] = membersOf(rest.slice(part.index, end));
    rest = rest.slice(0, part.index) + rest.slice(end);
  }
  return { ...membersOf(rest), classes, hasViews };
}

/** The modules that packages define in the phones' own languages. */
export function readExpoModules(folders: string[], platform: Platform): Record<string, ExpoModule> {
  const modules: Record<string, ExpoModule> = {};
  for (const text of folders.flatMap((folder) => nativeSources(folder, platform))) {
    const [, written, constant, marked] = MODULE_NAME.exec(text) ?? [];
    const name = constant ? new RegExp(`\\b${constant} = "(\\w+)"`).exec(text)?.[1] : (written ?? marked);
    if (name) modules[name] = moduleOf(text);
  }
  return modules;
}
