import { defineConfig } from '@playwright/test';
import { findBrowser } from './scripts/browser.js';

/** What a browser does on its own would only add noise to the log of requests. */
const QUIET = ['background-networking', 'component-update', 'sync', 'quic'];

/**
 * Each window would start a renderer for its address bar's pop-ups, a third of a short test's work. A second
 * `--disable-features` replaces Playwright's own, so the last line repeats those that affect pages.
 */
const FEATURES_OFF =
  `WebUIOmniboxPopup WebUIOmniboxAimPopup WebUIOmniboxFullPopup InitialWebUI WebUIReloadButton
  SpareRendererForSitePerProcess AimEnabled LensOverlay MediaRouter OptimizationHints DestroyProfileOnBrowserClose
  PaintHolding HttpsUpgrades ThirdPartyStoragePartitioning AvoidUnnecessaryBeforeUnloadCheckSync`.split(
    /\s+/,
  );

export default defineConfig({
  testDir: 'journeys',
  globalSetup: './journeys/support/build.mjs',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // Software rendering is slow, above all with maps and on shared machines.
  timeout: 90_000,
  expect: { timeout: 20_000 },
  // A run on a shared machine now and then stalls for seconds. The report still names a repeated test as flaky.
  retries: process.env.CI ? 2 : 0,
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'ar-SA',
    timezoneId: 'Asia/Riyadh',
    trace: 'retain-on-failure',
    launchOptions: {
      executablePath: findBrowser(),
      args: [...QUIET.map(feature => `--disable-${feature}`), `--disable-features=${FEATURES_OFF}`],
    },
  },
});
