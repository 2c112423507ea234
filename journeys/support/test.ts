import { test as base, expect, type Locator, type Page } from '@playwright/test';
import type { Fault } from '../../sandbox/server/faults';
import type { Entry } from '../../sandbox/server/log';
import { serve } from '../../sandbox/server/serve';
import { createWorld } from '../../sandbox/world/world';
import { LOGIN_URL, OTP_VERIFY_URL } from '../../src/services/endpoints/session';

export { expect };

/** Every request of a journey itself carries this: the back end inspects the headers of all others. */
export const NOT_THE_APP = { from: 'journey' };

/** Steers the back end that this journey talks to. */
export class BackEnd {
  constructor(private readonly address: string) {}

  async steer(method: 'GET' | 'POST' | 'DELETE', path: string, body?: object) {
    const response = await fetch(`${this.address}/sandbox/${path}`, {
      method,
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
    expect(response.status, `${method} /sandbox/${path}`).toBe(200);
    return response.json();
  }

  /** Opens one of the back end's pages, as a browser of its own. */
  visit = (path: string) => fetch(this.address + path, { redirect: 'manual' });

  /** Sends what somebody else asks, for a person with their token; without a body it reads. */
  async ask(path: string, body?: object, token?: string) {
    const response = await fetch(this.address + path, {
      method: body ? 'POST' : 'GET',
      headers: { ...NOT_THE_APP, 'content-type': 'application/json', ...(token && { authorization: token }) },
      body: JSON.stringify(body),
    });
    return response.json();
  }

  /** Signs a person in as on another phone of theirs. */
  async signIn(phoneNumber: string) {
    await this.ask(LOGIN_URL, { phoneNumberCountryCode: '966', phoneNumber });
    return this.ask(OTP_VERIFY_URL, { phoneNumber, phoneVerificationCode: '1234' });
  }

  /** What requests get whose address contains `path`, until `mend`. */
  fault = (path: string, what: Omit<Fault, 'path'>) => this.steer('POST', 'faults', { path, ...what });
  mend = () => this.steer('DELETE', 'faults');

  /** The requests whose address contains a text, oldest first. */
  requests = (text = ''): Promise<Entry[]> => this.steer('GET', `log?path=${encodeURIComponent(text)}`);
  /** What was sent with them. */
  bodies = async (text: string) => (await this.requests(text)).map(({ body }) => body);
}

interface Fixtures {
  /** The tokens of earlier journeys stay valid, for an app that runs on from one to the next. */
  keepsSessions: boolean;
  backEnd: BackEnd;
  /** What went wrong in the page; a journey fails when it ends with anything here. */
  pageErrors: string[];
}

/** Each worker has a back end of its own, which starts anew for every journey: journeys never meet. */
export const test = base.extend<Fixtures, { server: string }>({
  server: [
    // biome-ignore lint/correctness/noEmptyPattern: the test library reads here which fixtures are wanted
    async ({}, use) => {
      const { address, close } = await serve(createWorld(), {
        app: 'dist',
        answersOtherwise: Boolean(process.env.OTHERWISE),
      });
      await use(address);
      await close();
    },
    { scope: 'worker' },
  ],
  baseURL: ({ server }, use) => use(server),
  keepsSessions: [false, { option: true }],
  backEnd: [
    async ({ server, keepsSessions }, use) => {
      const backEnd = new BackEnd(server);
      await backEnd.steer('POST', 'reset', { keepsSessions });
      // Tiles are slow to make and to draw without a graphics card.
      await backEnd.steer('POST', 'map', { blank: true });
      await use(backEnd);
      expect(await backEnd.steer('GET', 'headers'), 'wrong requests').toEqual([]);
    },
    { auto: true },
  ],
  pageErrors: [
    async ({ context }, use) => {
      const errors: string[] = [];
      context.on('weberror', error => errors.push(String(error.error())));
      context.on('console', message => {
        // The browser's own lines about failed requests and lost connections: many journeys are about those.
        const isRequest = /^(Failed to load resource|WebSocket (connection|is already in CLOSING))/.test(
          message.text(),
        );
        if (message.type() === 'error' && !isRequest) errors.push(message.text());
      });
      await use(errors);
      expect(errors, 'errors in the page').toEqual([]);
    },
    { auto: true },
  ],
});

/** Stores what an earlier visit left in the slices of the store, past the first run. What is there already stays. */
export async function visited(page: Page, slices: Record<string, object> = {}) {
  const userInfoReducer = {
    isOnBoardingScreenRender: false,
    isOpenOnBoardingTab: 1,
    ...slices.userInfoReducer,
  };
  const texts = Object.entries({ ...slices, userInfoReducer }).map(([name, state]) => [
    name,
    JSON.stringify(state),
  ]);
  await page.addInitScript(
    root => {
      if (!localStorage.getItem('root')) localStorage.setItem('root', root);
    },
    JSON.stringify({ ...Object.fromEntries(texts), _persist: '{"version":-1,"rehydrated":true}' }),
  );
}

type Visit = { language?: 'ar' | 'en'; isFirst?: boolean };
/** Opens the app as a person does who chose the language earlier; what the journey itself stores stays. */
export async function open(page: Page, path = '/', { language = 'ar', isFirst }: Visit = {}) {
  if (!isFirst) await visited(page);
  await page.addInitScript(code => {
    // For a phone number the browser asks which app should dial, and ignores all input behind that dialog.
    const { navigation } = globalThis as unknown as { navigation: EventTarget };
    navigation.addEventListener('navigate', event => {
      if ((event as Event & { destination: { url: string } }).destination.url.startsWith('tel:'))
        event.preventDefault();
    });
    // The app takes a second click at once, in the same place, for that of a double click. People look at what has come to lie
    // there before they press it, so each click of a journey tells a time well behind that of the last.
    let pauses = 0;
    const pause = (event: MouseEvent) => {
      if (event.isTrusted && event.detail === 1) pauses += 400;
      const value = event.timeStamp + pauses;
      Object.defineProperty(event, 'timeStamp', { value, configurable: true });
    };
    addEventListener('click', pause, true);
    if (localStorage.getItem('LANGUAGE_CODE_ASYNC_KEY')) return;
    localStorage.setItem('LANGUAGE_CODE_ASYNC_KEY', code);
    localStorage.setItem('direction', code === 'ar' ? 'rtl' : 'ltr');
  }, language);
  await page.goto(path);
}

/** From the More tab to the page that takes the code. */
export async function askForCode(page: Page, phone: string) {
  await page.getByRole('button', { name: 'تسجيل الدخول' }).click();
  await page.getByLabel('رقم الجوال').pressSequentially(phone);
  await page.getByRole('button', { name: 'متابعة' }).last().click();
  await expect(page.getByRole('heading', { name: 'رمز التحقق' })).toBeVisible();
}

/** Signs a person in before the app opens, as if they had done so at an earlier visit, which left what `own` tells. */
export async function signedIn(page: Page, backEnd: BackEnd, phoneNumber = '500000001', own: object = {}) {
  const otpInfo = await backEnd.signIn(phoneNumber);
  const { token, refreshToken, id } = otpInfo.data;
  const session = {
    isLoginDone: true,
    loginObject: otpInfo.data,
    authToken: token,
    refreshToken,
    userId: id,
  };
  await visited(page, {
    userInfoReducer: { ...own, ...session },
    loginReducer: { resendAttempt: 0, otpInfo },
    // The hint on an auction's page shows at the first visit only.
    userFlagReducer: { isAuctionCoachMarkVisible: false },
  });
  return otpInfo.data as { token: string; refreshToken: string; fullName: string };
}

/**
 * Waits until something can be pressed in a list that was scrolled. Rows are measured when they show and the search bar
 * slides in and out, which moves the rest, and a press that moves is none.
 */
export async function standStill(element: Locator) {
  await element.scrollIntoViewIfNeeded();
  const seen: (number | undefined)[] = [];
  const look = async () => seen.unshift((await element.boundingBox())?.y);
  await expect.poll(async () => (await look()) > 1 && seen[0] === seen[1], { intervals: [200] }).toBe(true);
}

/**
 * What has just come up takes no press for a moment. Clicks wait for that by themselves, but scroll about meanwhile, and
 * may take a control beneath the page's header; keys and moved fingers don't wait.
 */
export const settled = (page: Page) => expect(page.getByTestId('tapShield')).toHaveCount(0);

/** Presses something in a frame once nothing lies over that any more: the test library sees only what is within it. */
export async function pressInFrame(page: Page, control: Locator) {
  await control.waitFor();
  await expect(page.getByTestId('loader').filter({ visible: true })).toHaveCount(0);
  await settled(page);
  await control.click();
}

/** Presses Tab until the control has the focus. */
export async function tabTo(page: Page, control: Locator) {
  // Before its page has come up, nothing lies over that yet.
  await control.waitFor();
  await settled(page);
  for (let stops = 0; stops < 40; stops++) {
    await page.keyboard.press('Tab');
    if (await control.evaluate(element => element === document.activeElement)) return;
  }
  await expect(control).toBeFocused();
}
