import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // A busy build machine may miss a moment that a test waits for; such a test is still named as flaky.
  retries: process.env.CI ? 1 : 0,
  workers: process.env.CI ? 6 : undefined,
  // Patience costs nothing where everything works, and a busy machine needs it to draw the home.
  timeout: 90_000,
  expect: { timeout: 20_000 },
  reporter: [['list']],
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'pt-BR',
    timezoneId: 'America/Bahia',
    launchOptions: { executablePath: process.env.CHROMIUM_PATH },
    screenshot: 'only-on-failure',
    trace: 'off',
  },
});
