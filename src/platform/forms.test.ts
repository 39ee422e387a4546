import { existsSync, globSync } from 'node:fs';

// The bundler looks for every form that ends in "ts" before any that ends in "tsx".
test('no common form hides the one of a platform', () => {
  const own = globSync('src/**/*.{web,ios,android,native}.tsx');
  expect(own.length).toBeGreaterThan(0);
  expect(own.filter((file) => existsSync(file.replace(/\.\w+\.tsx$/, '.ts')))).toEqual([]);
});
