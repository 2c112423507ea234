/*
 * Follows sign-in links through the rendered component and checks where the person ends up: the
 * user in the store, the route that shows and the requests that went out. Each test hands follow a
 * query and a table of answers; it replaces fetch, renders the link and returns once the dialog is
 * gone. Requests are therefore judged after the whole trip, from the list that the fake fetch
 * fills. Two hooks can change the store beforehand or while the first request is open.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import { updateUserInfo } from '#/features/session/state/user';
import { COMPOUND_DETAIL_URL } from '#/services/endpoints/listings';
import { SAVE_LEAD_CONTACTED } from '#/services/endpoints/saved';
import { TOKEN_VERIFY_URL } from '#/services/endpoints/session';
import { routes } from '#/services/names/routes';
import { strings } from '#/services/texts';
import { start } from '#/testing/store';
import { SignInLink } from './SignInLink';

jest.mock('#/components/notices/Banner', () => ({ showBanner: jest.fn() }));

/**
 * Page 921 has no entry in PARENTS, so entity 7 itself is loaded; page 923 has one, so the address
 * is resolved to a project first. The address stays encoded, as the link reader does not decode
 * values.
 */
const HOME = 'auth_token=t&entId=7&entType=95&srcPage=921&redi_url=https%3A%2F%2Fselvar.example%2F7';
const UNIT = 'auth_token=t&entId=7&entType=96&srcPage=923&redi_url=https%3A%2F%2Fselvar.example%2F7';
const GUEST = { data: { id: 3, token: 'new' } };

/**
 * The keys are parts of addresses, and the first key that an address contains wins.
 */
type Answers = Record<string, object | undefined>;

/** Opens a link as a guest, with a back end that has these answers; an address without one breaks. */
async function follow(
  query: string,
  answers: Answers,
  before?: (store: ReturnType<typeof start>['store']) => void,
  meanwhile?: typeof before,
) {
  const { store, besidePages, navigation } = start();
  const sent: [address: string, body: unknown][] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, options) => {
    sent.push([String(address), JSON.parse(String(options?.body ?? 'null'))]);
    const [, answer] = Object.entries(answers).find(([part]) => String(address).includes(part)) ?? [];
    // Runs once, after the first request is recorded and before it is answered; for a guest that
    // is the check of the token.
    if (sent.length === 1) act(() => meanwhile?.(store));
    if (!answer) throw new Error('offline');
    // An answer's own status overrides the default, which is how a case rejects a token.
    return new Response(JSON.stringify({ status: true, ...answer }));
  });
  before?.(store);
  const url = `https://selvar.example/in?${query}`;
  const { rerender } = render(<SignInLink link={{ url }} />, { wrapper: besidePages });
  // Where no dialog was opened, this wait passes at once.
  const settled = () => waitFor(() => expect(screen.queryByText(strings('login.authenticating'))).toBeNull());
  await settled();
  const bodies = (part: string) => sent.filter(([address]) => address.includes(part)).map(([, body]) => body);
  // The link is a new object with the same url, so the effect runs again.
  const again = async () => {
    act(() => navigation.goBack());
    rerender(<SignInLink link={{ url }} />);
    await settled();
  };
  return { store, shown: () => navigation.getCurrentRoute(), sent, bodies, again };
}

test('signs a guest in, records the lead and shows the advertiser', async () => {
  const { store, shown, bodies } = await follow(HOME, {
    [TOKEN_VERIFY_URL]: GUEST,
    [SAVE_LEAD_CONTACTED]: {},
    '/detail/7': { data: { id: 7 } },
  });
  expect(store.getState().userInfoReducer).toMatchObject({ isLoginDone: true, authToken: 'new' });
  expect(bodies(SAVE_LEAD_CONTACTED)).toMatchObject([{ entityId: 7, entityType: 95, sourcePg: 921 }]);
  expect(store.getState().requestCallBackReducer.successScreenItem).toEqual({ id: 7 });
  const params = { entityId: 7, entityType: 95, srcPageValue: 921, isRCB: false };
  expect(shown()).toMatchObject({ name: routes.REQUEST_CALLBACK_SUCCESS_SCREEN, params: { params } });
});

// The stored record has the id of the link, so findListing returns it without a request. The
// absher_id in the verdict is what drops the lead.
test('the listing that was contacted last is not loaded again, and a verified person leaves no lead', async () => {
  const { shown, sent, bodies } = await follow(
    HOME,
    { [TOKEN_VERIFY_URL]: { data: { ...GUEST.data, absher_id: '1' } } },
    store => store.dispatch({ type: 'SET_SELLER_DETAILS_DATA', payload: { id: 7, detailsData: { id: 7 } } }),
  );
  expect(shown()?.name).toBe(routes.REQUEST_CALLBACK_SUCCESS_SCREEN);
  expect(sent.filter(([address]) => address.includes('detail'))).toEqual([]);
  expect(bodies(SAVE_LEAD_CONTACTED)).toEqual([]);
});

// The address resolves to project 50, whose record is loaded, while the lead is built from the
// link before that and keeps 7 and 96.
test('a unit stands for its project, but the lead is about the unit', async () => {
  const { shown, bodies } = await follow(UNIT, {
    [TOKEN_VERIFY_URL]: GUEST,
    [SAVE_LEAD_CONTACTED]: {},
    'selvar.example%2F7': { data: { module: 'project', parameters: { projectId: 50 } } },
    [COMPOUND_DETAIL_URL]: { data: { id: 50 } },
  });
  expect(bodies(SAVE_LEAD_CONTACTED)).toMatchObject([{ entityId: 7, entityType: 96, sourcePg: 923 }]);
  expect(shown()).toMatchObject({
    name: routes.REQUEST_CALLBACK_SUCCESS_SCREEN,
    params: { params: { entityId: 50 } },
  });
});

test('a rejected token leads to the phone number, and the same link may be tried again', async () => {
  const leadContactInfo = { ownerName: 'Sara' };
  const { store, shown, again } = await follow(HOME, {
    [TOKEN_VERIFY_URL]: { status: false, message: 'Expired' },
    '/detail/7': { data: { id: 7, leadContactInfo } },
  });
  const params = { isAuthVerificationFailed: true, leadContactInfo, entityId: 7 };
  const phonePage = { name: routes.SIGNIN_SIGNUP_ROUTE, params: { screen: routes.LOGIN_PAGE_ROUTE, params } };
  expect(shown()).toMatchObject(phonePage);
  // A url that was still held as the current trip would be dropped here as a duplicate.
  await again();
  expect(shown()).toMatchObject(phonePage);
  expect(store.getState().userInfoReducer.isLoginDone).toBeFalsy();
});

// In the first case the token is accepted before the listing request breaks, and the sign-in is
// kept. In the second the token check breaks as well.
test.each<[string, Answers, boolean]>([
  ['signed in where only the listing is missing', { [TOKEN_VERIFY_URL]: GUEST }, true],
  ['a guest without a connection', {}, false],
])('what fails leaves the person where they were: %s', async (_, answers, isSignedIn) => {
  const { store, shown } = await follow(HOME, answers);
  expect(shown()?.name).toBe(routes.BOTTOMBAR_HOME_PAGE_ROUTE);
  expect(Boolean(store.getState().userInfoReducer.isLoginDone)).toBe(isSignedIn);
});

const signIn = (store: ReturnType<typeof start>['store']) =>
  void store.dispatch(updateUserInfo({ data: { id: 8, token: 'own' } }));

test('whoever is signed in stays who they are', async () => {
  const { store, bodies } = await follow(HOME, { [TOKEN_VERIFY_URL]: GUEST }, signIn);
  expect(bodies(TOKEN_VERIFY_URL)).toEqual([]);
  expect(store.getState().userInfoReducer.userId).toBe(8);
});

// The person signs in while the token check is open, so goOn finds a session and ends before it
// uses the verdict. User 8 keeps the token "own" instead of getting "new".
test.each<[string, object]>([
  ['accepted', GUEST],
  ['rejected', { status: false, message: 'Expired' }],
])('so does who signs in while the link is checked, and it is %s', async (_, verdict) => {
  const answers = { [TOKEN_VERIFY_URL]: verdict, '/detail/7': { data: { id: 7 } } };
  const { store, shown, bodies } = await follow(HOME, answers, undefined, signIn);
  expect(store.getState().userInfoReducer).toMatchObject({ userId: 8, authToken: 'own' });
  expect(shown()?.name).toBe(routes.BOTTOMBAR_HOME_PAGE_ROUTE);
  expect(bodies(SAVE_LEAD_CONTACTED)).toEqual([]);
});
