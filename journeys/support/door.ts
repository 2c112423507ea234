import type { Page } from '@playwright/test';

declare global {
  interface Window {
    /** What the app opens to browser tests; see `platform/testDoor`. */
    testDoor: {
      go: (route: string, params?: object) => void;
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
