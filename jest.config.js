// The browser forms stand in for the phone, so that what the app asks of it can be read back in a test.
module.exports = {
  preset: 'jest-expo',
  testMatch: [
    '<rootDir>/src/**/*.test.ts?(x)',
    '<rootDir>/sandbox/**/*.test.ts',
    '<rootDir>/packages/**/*.test.ts?(x)',
  ],
  moduleNameMapper: {
    '^@/platform/(?!phone$)([A-Za-z]+)$': '<rootDir>/src/platform/$1/index.web',
    '^@/(.*)$': '<rootDir>/src/$1',
    '^brisel$': '<rootDir>/packages/brisel',
  },
  // The first run on a machine also compiles everything.
  testTimeout: 30_000,
  // What a test has left ahead ends by itself, and giving back the memory takes a busy machine its time.
  workerGracefulExitTimeout: 10_000,
  setupFiles: ['<rootDir>/src/testing/setup.ts'],
};
