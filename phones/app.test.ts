import { setTimeout as pause } from 'node:timers/promises';
import { PROPERTIES_FILTER_URL_V6 } from '#/services/endpoints/listings';
import { routes } from '#/services/names/routes';
import { PEOPLE } from '#/testing/visits/visit';
import { app, backEnd, install, restarted, settle, start } from './support/app';
import { phone } from './support/nativeModules';
import { currentRoute, give, go, leaveTo, press, seeHomes, signIn, state, turn } from './support/steps';

const isAndroid = process.env.EXPO_OS === 'android';

test('a new installation turns to Arabic, and who signs in stays signed in through a restart into English', async () => {
  await install({ isRTL: false });
  await restarted();
  await seeHomes();
  expect(phone.forcesRTL).toBe(true);

  await signIn(PEOPLE.plain);
  await press('button', 'English');
  await restarted();
  await press('tab', 'More');
  await app.screen.findByText('Khalid Alotaibi');
  expect(phone.forcesRTL).toBe(false);
  expect(phone.storage.get('root')).not.toContain('Khalid');
});

test('who opens the app after a push message started it sees no page under the phone’s own bars', async () => {
  await install();
  Object.assign(phone, { hasWindow: false, insets: { ...phone.insets, top: 50, bottom: 48 } });
  await start();
  await seeHomes();
  // The app calculates this height while it loads.
  expect(require('#/app/navigation/TabBar').TAB_BAR_HEIGHT).toBeGreaterThan(100);
});

test('a new person is welcomed, and finds the ways again that lead on from there', async () => {
  await install({ isFirst: true });
  await press('button', /^عقارات للبيع والإيجار/);
  await press('button', 'متابعة');
  expect(currentRoute()).toBe(routes.SEARCH_REVAMP_ROUTE);
  await press('button', 'رجوع');
  await press('button', 'رجوع');
  await press('button', /^المزادات/);
  expect(currentRoute()).toBe(routes.AUCTION_LIST_PAGE_ROUTE);
  await app.screen.findByRole('tab', { name: 'المزيد' });
});

describe('where the phone’s key store refuses at the start', () => {
  /** Waits until the app has stored its state, then starts it again while the key store refuses. */
  async function startLocked() {
    await give({ type: 'UPDATE_APP_VERSION', payload: { data: 'the last change' } });
    await turn('background');
    const { read } = require('#/platform/storage');
    await app.waitFor(async () => expect(await read('root')).toContain('the last change'));
    phone.isLocked = true;
    await start();
  }
  afterEach(() => {
    phone.isLocked = false;
  });

  test('the app waits for the session and for what was sent to the bank', async () => {
    await install();
    await signIn(PEOPLE.plain);
    const sent = { [`${state().userInfoReducer.userId} bid 7`]: { sentAt: 1, amount: 5000 } };
    for (const [key, record] of Object.entries(sent))
      await give({ type: 'SENT_UNSETTLED', payload: { key, record } });
    await startLocked();
    await pause(2000);
    phone.isLocked = false;
    await press('tab', 'المزيد');
    await app.screen.findByText('Khalid Alotaibi');
    expect(state().unsettledReducer.sent).toEqual(sent);
  });

  test('it goes on without the saved homes of a guest, who has them on coming back', async () => {
    await install();
    await seeHomes();
    await press('button', 'حفظ');
    const saved = state().personalizeDataReducer.favoriteItems;
    expect(saved).toHaveLength(1);
    await startLocked();
    await app.screen.findByRole('button', { name: /^عقارات للبيع والإيجار/ });
    phone.isLocked = false;
    const lookElsewhere = async () => {
      await turn('background');
      await turn('active');
      await settle();
    };
    await go(routes.SIGNIN_SIGNUP_ROUTE);
    await lookElsewhere();
    expect(phone.wantsRestart).toBe(false);
    await leaveTo(routes.MORE_PAGE_SCREEN);
    await lookElsewhere();
    await restarted();
    await seeHomes();
    expect(state().personalizeDataReducer.favoriteItems).toEqual(saved);
  });

  test.each([
    ['refuses still', true, []],
    ['gives the record by now, and what was sent to the bank stays', false, ['1 bid 7']],
  ])('whoever signs in and out again is signed out where it %s', async (_, isLocked, sent) => {
    await install();
    await signIn(PEOPLE.plain);
    await give({ type: 'SENT_UNSETTLED', payload: { key: '1 bid 7', record: { sentAt: 1, amount: 5000 } } });
    const { loginObject: data } = state().userInfoReducer;
    await startLocked();
    await press('button', /^المزادات/);
    await give({ type: 'UPDATE_USER_LOGIN', payload: { data: { data } } });
    await settle();
    phone.isLocked = isLocked;
    await give({ type: 'RESET_USER_DATA', payload: { isExpired: false } });
    await settle();
    phone.isLocked = false;
    await start();
    // The new start has its own store.
    await app.waitFor(() => expect(state().answers.sessions).toBe(0));
    expect(state().userInfoReducer.isLoginDone).toBeFalsy();
    expect(Object.keys(state().unsettledReducer.sent)).toEqual(sent);
    // Both sign-ins use one session, so the back end wrongly reports the guest's requests in between.
    await fetch(`${backEnd.address}/sandbox/headers`, { method: 'DELETE' });
  });

  test('whoever signs in meanwhile keeps what they had saved, and is told what has become of their withdrawal', async () => {
    await install();
    await seeHomes();
    const record = { sentAt: 1, amount: 700, iban: 'SA8710000000000000004417', known: [] };
    await give({ type: 'SENT_UNSETTLED', payload: { key: '1 payout ', record } });
    await give({ type: 'FAVORITE_TOGGLE', payload: { data: { propertyId: 100001 } } });
    await startLocked();
    await press('button', /^المزادات/);
    phone.isLocked = false;
    await signIn(PEOPLE.owner);
    await app.screen.findByText(/^لم يتم سحب مبلغ 700/);
    await start();
    await seeHomes();
    expect(state().userInfoReducer.isLoginDone).toBe(true);
    expect(state().personalizeDataReducer.favoriteItems).toContainEqual(
      expect.objectContaining({ id: 100001 }),
    );
  });
});

describe('on the results', () => {
  beforeEach(async () => {
    await install();
    await seeHomes();
  });

  test('requests name the system and the hardware', async () => {
    const requests: { headers: Record<string, string> }[] = await (
      await fetch(`${backEnd.address}/sandbox/log`)
    ).json();
    expect(requests.findLast(({ headers }) => headers.platform)?.headers).toMatchObject(
      isAndroid ? { platform: 'Android', device: 'a1x' } : { platform: 'iOS', device: 'iPhone17,3' },
    );
  });

  test('session recordings leave out the wallet, and show the homes again', async () => {
    const show = jest.fn();
    const hide = jest.spyOn(require('#/services/analytics'), 'hideFromRecordings').mockReturnValue(show);
    await go(routes.DEALS_PAGE_ROUTE);
    expect(hide).not.toHaveBeenCalled();
    await go(routes.WALLET_DESIGN);
    expect(hide).toHaveBeenCalledTimes(1);
    expect(show).not.toHaveBeenCalled();
    await go(routes.AUCTION_FAQ_PAGE_ROUTE);
    expect(show).toHaveBeenCalledTimes(1);
    /** A swipe back shows the page below before that page is in front. */
    const swipe = async () => {
      const [below] = app.screen.UNSAFE_root.findAll(
        ({ type, props }) => (type as unknown) === 'RNSScreen' && props.onWillAppear,
      ).slice(-2);
      await app.act(async () => below?.props.onWillAppear({ nativeEvent: {} }));
    };
    await swipe();
    expect(hide).toHaveBeenCalledTimes(2);

    await go(routes.MORE_PAGE_SCREEN);
    expect(hide).toHaveBeenCalledTimes(3);
    await go(routes.DEALS_PAGE_ROUTE);
    await swipe();
    expect(hide).toHaveBeenCalledTimes(4);
  });

  test('the plus sheet and the filter sheet open and close', async () => {
    await press('button', 'إضافة');
    await app.screen.findByTestId('PP_CLICK');
    await press('button', 'إغلاق');
    expect(app.screen.queryByTestId('PP_CLICK')).toBeNull();

    await press('button', 'التصفية');
    await press('checkbox', 'فيلا / تاون هاوس');
    await press('button', /^عرض \d/);
    await app.screen.findByRole('button', { name: 'التصفية 1' });
  });

  test('a pull to refresh that fails keeps the homes and says so', async () => {
    await fetch(`${backEnd.address}/sandbox/faults`, {
      method: 'POST',
      headers: { 'content-type': 'application/json' },
      body: JSON.stringify({ path: PROPERTIES_FILTER_URL_V6, status: 500, times: 1 }),
    });
    const spinner = () => app.screen.UNSAFE_getByType(require('react-native').RefreshControl);
    await app.fireEventAsync(spinner(), 'refresh');
    await app.screen.findByText(/حدث خطأ ما/);
    expect(spinner().props.refreshing).toBe(false);
    await seeHomes();
  });

  test('a typed place is found', async () => {
    await go(routes.SEARCH_REVAMP_ROUTE);
    const field = await app.waitFor(() => app.screen.UNSAFE_getByType(require('react-native').TextInput));
    await app.fireEventAsync.changeText(field, 'النرجس');
    await app.screen.findAllByRole('button', { name: /النرجس/ });
  });

  test('the keyboard hides the tab bar on Android only', async () => {
    const { DeviceEventEmitter } = require('react-native');
    const keyboard = (event: string) =>
      app.act(async () => DeviceEventEmitter.emit(event, { endCoordinates: { screenY: 600, height: 300 } }));
    await keyboard('keyboardDidShow');
    expect(app.screen.queryByRole('tab', { name: 'المزيد' }) === null).toBe(isAndroid);
    await keyboard('keyboardDidHide');
    await app.screen.findByRole('tab', { name: 'المزيد' });
  });
});
