const { readdirSync, readFileSync } = require('node:fs');
const { basename, dirname, join, relative, resolve } = require('node:path');

const SOURCE = join(__dirname, '..', 'src');
const LINE = /export\s*(type\s*)?{([^}]*)}\s*from\s*'([^']*)';/g;

/** Index files that only pass names on, the same on every platform, by folder: each name with the module it comes from. */
const indexes = new Map();
const files = readdirSync(SOURCE, { recursive: true }).map((file) => join(SOURCE, file));
for (const file of files.filter((name) => basename(name) === 'index.ts').sort()) {
  const hasOtherForm = readdirSync(dirname(file)).some((name) => /^index\..+\.tsx?$/.test(name));
  const code = readFileSync(file, 'utf8');
  if (hasOtherForm || code.replace(LINE, '').trim()) continue;
  const names = {};
  for (const [, isOfTypes, list, from] of code.matchAll(LINE)) {
    // Types have nothing to run.
    if (isOfTypes) continue;
    for (const entry of list.split(',').map((part) => part.trim())) {
      if (!entry || entry.startsWith('type ') || entry.includes(' as ')) continue;
      names[entry] = from.startsWith('.') ? resolve(dirname(file), from) : from;
    }
  }
  indexes.set(dirname(file), names);
}

/** Where a name that is imported from a folder is made. */
function originOf(folder, name) {
  const next = indexes.get(folder)?.[name];
  return next && (originOf(next, name) ?? next);
}

const addressOf = (origin) => (origin.startsWith(SOURCE) ? `@/${relative(SOURCE, origin)}` : origin);

function folderOf(source, importer) {
  if (source.startsWith('@/')) return join(SOURCE, source.slice(2));
  return source.startsWith('.') ? resolve(dirname(importer), source) : undefined;
}

/**
 * Lets each import name the file behind an index. Otherwise a module that needs one component of the kit would make a
 * browser load all of them, before its first screen.
 */
function importFromFiles({ types: t }) {
  return {
    visitor: {
      ImportDeclaration(path, { filename }) {
        const { source, specifiers } = path.node;
        const folder = filename && folderOf(source.value, filename);
        if (!folder || !indexes.has(folder)) return;
        const rest = [];
        const found = [];
        for (const specifier of specifiers) {
          const origin = t.isImportSpecifier(specifier) && originOf(folder, specifier.imported.name);
          if (!origin) rest.push(specifier);
          else found.push(t.importDeclaration([specifier], t.stringLiteral(addressOf(origin))));
        }
        if (!found.length) return;
        if (rest.length) found.push(t.importDeclaration(rest, source));
        // The bundler tells an import from a call of "require" by its place in the file, and gives only imports a
        // package's modern form.
        for (const declaration of found) declaration.loc = path.node.loc;
        path.replaceWithMultiple(found);
      },
    },
  };
}

module.exports = { importFromFiles, indexes };
