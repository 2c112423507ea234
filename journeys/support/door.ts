import type { Page } from '@playwright/test';
import { RESOLVE_DEEPLINK_URL } from '../../src/services/endpoints/shell';

declare global {
  interface Window {
    /** What the app opens to browser tests; see `platform/testDoor`. */
    testDoor: {
      go: (route: string, params?: object) => void;
      /** Closes all pages and opens a tab. */
      leaveTo: (tab: string) => void;
      /** Missing while the app starts. */
      route?: () => { key: string; name: string; params?: object } | undefined;
      store: { dispatch: (action: object) => void; getState: () => object };
      recorder: { kind: 'event' | 'screen'; name: string; params: Record<string, unknown> }[];
      reportedErrors: string[];
      openedAddresses: string[];
      openLink: (address: string) => void;
      feedMessage: (kind: string, message: object) => void;
    };
  }
}

/** What the app has handed to the phone: numbers to call, chats, places for its map. */
export const opened = (page: Page) => page.evaluate(() => window.testDoor.openedAddresses);

/** The events and screens that the app has told the analytics, or only those of one name. */
export const recorded = async (page: Page, wanted?: string) =>
  (await page.evaluate(() => window.testDoor.recorder)).filter(({ name }) => !wanted || name === wanted);

/** A link that the phone hands to the running app. */
export const openLink = (page: Page, path: string) =>
  page.evaluate(to => window.testDoor.openLink(location.origin + to), path);

/** The same, and waits until the app has read it and opened its page. */
export async function followLink(page: Page, path: string) {
  const read = page.waitForResponse(response => response.url().includes(RESOLVE_DEEPLINK_URL.split('?')[0]!));
  await openLink(page, path);
  await (await read).finished();
  await page.evaluate(() => new Promise(done => requestIdleCallback(done)));
}
