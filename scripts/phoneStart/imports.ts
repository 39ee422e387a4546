/** One name that a module takes from another one, which the bundle holds under that number; or "default.name". */
type Import = { from: number; name: string };

// In the bundle a name stands right behind its module, or behind a variable that keeps the module.
const NAMED = /\brequire\(_dependencyMap\[(\d+)\]\)\.(\w+)/g;
const KEPT = /\b(_\w+) = (?:_interop\w+\()?require\(_dependencyMap\[(\d+)\]\)/g;

/** What a module of the bundle imports; `modules` are the numbers of those that it names. */
export function importsOf(code: string, modules: number[]): Import[] {
  const from = (position = '') => modules[Number(position)]!;
  const named = [...code.matchAll(NAMED)].map(([, position, name = '']) => ({ from: from(position), name }));
  const kept = [...code.matchAll(KEPT)].flatMap(([, variable, position]) => {
    const uses = new RegExp(`\\b${variable}(?:Getter\\(\\))?\\.(default\\.\\w+|\\w+)`, 'g');
    return [...code.matchAll(uses)].map(([, name = '']) => ({ from: from(position), name }));
  });
  return [...named, ...kept];
}

/**
 * Whether a module has what is imported from it. Where it has no default export, the import gets the whole module. That
 * is right if it is a function or data. If it is a record of functions, the app must use one of them by its name.
 */
export function isExported(module: unknown, name: string): boolean {
  const content = Object(module);
  const [first = '', member = ''] = name.split('.');
  if (first !== 'default' || content.__esModule) return first in content;
  const isFunctionOrData =
    typeof module === 'function' || !Object.values(content).some((one) => typeof one === 'function');
  return isFunctionOrData || member in content;
}
