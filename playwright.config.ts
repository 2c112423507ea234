import { defineConfig } from '@playwright/test';
import { findBrowser } from './scripts/browser.mjs';

/** What a browser does on its own would only add noise to the log of requests. */
const QUIET = ['background-networking', 'component-update', 'sync', 'quic'];

export default defineConfig({
  testDir: 'journeys',
  globalSetup: './journeys/support/build.mjs',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // Software rendering is slow, above all with maps and on shared machines.
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'ar-SA',
    timezoneId: 'Asia/Riyadh',
    trace: 'retain-on-failure',
    launchOptions: { executablePath: findBrowser(), args: QUIET.map(feature => `--disable-${feature}`) },
  },
});
