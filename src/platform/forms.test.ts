import { existsSync, globSync } from 'node:fs';

// The bundler tries all endings with "ts" before those with "tsx": it would take `index.ts` before `index.web.tsx`.
test('no common form hides the one of a platform', () => {
  const own = globSync('src/**/*.{web,ios,android,native}.tsx');
  expect(own.length).toBeGreaterThan(0);
  expect(own.filter((file) => existsSync(file.replace(/\.\w+\.tsx$/, '.ts')))).toEqual([]);
});
