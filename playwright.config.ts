import { defineConfig } from '@playwright/test';
import { findBrowser } from './scripts/browser.js';
import type { codes } from './src/services/names/codes';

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

/**
 * `OTHERWISE=1`: the back end answers in other forms and with other codes than the app was built for, as real servers may.
 * It runs the flows in which a misunderstanding would be dear; `OTHERWISE=all` runs any.
 */
const DEAR =
  /(auctions\/(bidding|registration)|identity|myListings\/actions|commission|payouts\/money|posting\/posting|reserve)\.test\.ts$/;
/** The codes that it also says in words. */
const OTHER_CODES = {
  STATUS_AVAILABLE: 705,
  DEACTIVATE_OTHERS: 733,
  FARM_HOUSE_ID: '744',
  RESIDENTIAL_LAND_ID: '746',
  WAREHOUSE_ID: '742',
  COMMERCIAL_BUILDING_ID: '745',
  COMMERCIAL_LAND_ID: '747',
  TOWNHOUSE_ID: '748',
  PP_SALE_ID: '719',
  POS_COMPLETED_ID: '791',
} satisfies { [Name in keyof typeof codes]?: number | string };
const { OTHERWISE, TEST_WORKER_INDEX } = process.env;
// Only the back end, which runs in the workers: the app is built without.
if (OTHERWISE && TEST_WORKER_INDEX) process.env.EXPO_PUBLIC_CODES = JSON.stringify(OTHER_CODES);

export default defineConfig({
  testDir: 'journeys',
  testMatch: OTHERWISE === '1' ? DEAR : undefined,
  globalSetup: './journeys/support/build.mjs',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  // Software rendering is slow, above all with maps and on shared machines.
  timeout: 90_000,
  expect: { timeout: 20_000 },
  // A run on a shared machine now and then stalls for seconds. The report still names a repeated test as flaky.
  retries: process.env.CI ? 2 : 0,
  // A journey keeps one core busy, and half of them is what the library would take.
  workers: '100%',
  reporter: 'list',
  use: {
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    locale: 'ar-SA',
    timezoneId: 'Asia/Riyadh',
    // Recording one costs as much as the journey; `--trace on` asks for it.
    trace: 'on-first-retry',
    launchOptions: {
      executablePath: findBrowser(),
      args: [...QUIET.map(feature => `--disable-${feature}`), `--disable-features=${FEATURES_OFF}`],
    },
  },
});
