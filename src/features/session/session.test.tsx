import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import * as storage from '#/platform/storage';
import { recorder } from '#/services/analytics';
import { makeNetworkCall } from '#/services/network';
import { makeStore } from '#/state/store';
import { testServices } from '#/testing/services';
import { session } from './feature';
import { newerTokens } from './record';
import { forgetPerson, tokensOf, useEventRegisterListener, useRefreshToken } from './session';
import { autoLogin } from './state/login';
import { updateUserInfo } from './state/user';

jest.mock('./record', () => ({ ...jest.requireActual('./record'), newerTokens: jest.fn() }));

const mockTell = jest.fn();
let mockHear: (tokens: object) => void;
jest.mock('#/platform/tabs', () => ({
  openTabs(hear: typeof mockHear) {
    mockHear = hear;
    return { tell: mockTell, close() {} };
  },
}));

type Answer = object | string | (() => Promise<Response>);

/** What a renewal gets that the back end has not answered. */
const LOST = {
  'no answer': () => Promise.reject(new Error('offline')),
  'a hotspot’s page': '<html>',
  'a gateway’s error': async () => new Response('{"message":"Service Unavailable"}', { status: 503 }),
  'a failure of the back end': async () => new Response('{"message":"Oops"}', { status: 500 }),
  'a limit on requests': async () => new Response('{"message":"Too many requests"}', { status: 429 }),
  'a gateway’s time-out': async () => new Response('{"message":"Request Timeout"}', { status: 408 }),
} as const;

/** Lets what is under way go as far as it can. */
const settle = () => act(() => jest.advanceTimersByTimeAsync(0));

/** A back end that answers the renewal only when told to, and refuses one token everywhere else. */
function backEnd(refused?: string) {
  let renew: (body: Answer) => void = () => undefined;
  const calls: string[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, options) => {
    const { pathname } = new URL(String(address));
    const authorization = (options?.headers as Record<string, string> | undefined)?.authorization;
    calls.push(`${pathname} ${authorization ?? ''}`.trim());
    if (pathname.endsWith('access-token')) {
      const body = await new Promise<Answer>((done, fail) => {
        renew = done;
        options?.signal?.addEventListener('abort', fail);
      });
      if (typeof body === 'function') return body();
      return new Response(typeof body === 'string' ? body : JSON.stringify(body));
    }
    return new Response('{}', { status: authorization === refused ? 401 : 200 });
  });
  async function answer(body: Answer) {
    await settle();
    renew(body);
    // A refusal waits for another tab that may have been quicker.
    await act(() => jest.advanceTimersByTimeAsync(1000));
  }
  return { calls, renew: answer };
}

beforeEach(() => {
  jest.useFakeTimers();
});

const person = { status: true, data: { id: 7, token: 'old', refreshToken: 'r1', fullName: 'Sara' } };
const fresh = { status: true, data: { accessToken: 'new', refreshToken: 'r2' } };

function Session() {
  useRefreshToken();
  useEventRegisterListener(undefined);
  return null;
}

/** The app starts so long after the sign-in. */
async function open({ signedIn = true, age = 86_400_000 } = {}) {
  const store = makeStore(session, testServices);
  if (signedIn) {
    store.dispatch(autoLogin(person));
    store.dispatch(updateUserInfo(person));
    jest.setSystemTime(Date.now() + age);
  }
  render(
    <Provider store={store}>
      <Session />
    </Provider>,
  );
  await settle();
  const ask = (authorization?: string) =>
    act(async () => {
      await makeNetworkCall({ url: '/mine', method: 'GET', headers: authorization ? { authorization } : {} });
    });
  return { store, ask, user: () => store.getState().userInfoReducer };
}

test('a request with the old token does not end a session that is being renewed', async () => {
  const { renew } = backEnd('old');
  const { ask, store, user } = await open();
  await ask('old');
  expect(user().isLoginDone).toBe(true);
  await renew(fresh);
  expect(user()).toMatchObject({
    isLoginDone: true,
    authToken: 'new',
    loginObject: { fullName: 'Sara', token: 'new' },
  });
  expect(tokensOf(store.getState())).toEqual({ access: 'new', refresh: 'r2' });
  await ask('old');
  expect(user().isLoginDone).toBe(true);
  // The other tabs must not store the old ones again.
  expect(mockTell).toHaveBeenLastCalledWith({ userId: 7, ...fresh.data, tokensAt: user().tokensAt });
});

test.each([
  ['is sent again with the new token', fresh, ['/mine old', '/mine new'], 200],
  ['stays rejected when the renewal is refused', { status: false }, ['/mine old'], 401],
])('a request that is rejected during the renewal %s', async (_, outcome, sent, status) => {
  const { renew, calls } = backEnd('old');
  const { store } = await open();
  const response = testServices.api('user', store.getState).get('/mine');
  await renew(outcome);
  expect((await response).status).toBe(status);
  expect(calls.filter(call => call.startsWith('/mine'))).toEqual(sent);
});

test.each(Object.entries(LOST))(
  'after a start whose renewal got %s, the first rejected requests share another one',
  async (_, lost) => {
    const { renew, calls } = backEnd('old');
    const { store, user } = await open();
    const ask = () => testServices.api('user', store.getState).get('/mine');
    const renewals = () => calls.filter(call => call.endsWith('access-token')).length;
    await renew(lost);
    expect(renewals()).toBe(1);

    // Still nothing: the session goes on, and what comes next tries again.
    const first = expect(ask()).rejects.toThrow('no answer');
    await renew(lost);
    await first;
    expect([user().isLoginDone, renewals()]).toEqual([true, 2]);

    const both = Promise.all([ask(), ask()]);
    await renew(fresh);
    expect((await both).map(({ status }) => status)).toEqual([200, 200]);
    expect(calls.slice(-2)).toEqual(['/mine new', '/mine new']);
    expect([user().isLoginDone, renewals()]).toEqual([true, 3]);
  },
);

test('a renewal that takes its time holds up no page, and still counts', async () => {
  const { renew, calls } = backEnd('old');
  const { store } = await open();
  const ask = () => testServices.api('user', store.getState).get('/mine');
  const first = expect(ask()).rejects.toThrow('no answer');
  await act(() => jest.advanceTimersByTimeAsync(11_000));
  await first;
  await renew(fresh);
  expect(tokensOf(store.getState())).toEqual({ access: 'new', refresh: 'r2' });
  expect((await ask()).status).toBe(200);
  expect(calls.filter(call => call.endsWith('access-token'))).toHaveLength(1);
});

test('a renewal that is refused after all ends the session', async () => {
  const { renew } = backEnd('old');
  const { ask, user } = await open();
  await renew(LOST['no answer']);
  const asked = ask('old');
  await asked;
  expect(user().isLoginDone).toBe(true);
  await renew({ status: false });
  expect(user().isLoginDone).toBeUndefined();
});

test('a rejected request is not sent again for the next account', async () => {
  const { renew, calls } = backEnd('old');
  const { store } = await open();
  await renew(fresh);
  act(() => {
    store.dispatch(updateUserInfo({ data: { id: 8, token: 'other', refreshToken: 'r3' } }));
  });
  await testServices.api('user', store.getState).get('/mine', { token: 'old' });
  expect(calls.filter(call => call.startsWith('/mine'))).toEqual(['/mine old']);
});

test('a refused renewal and refused requests sign out once, and the back end is told', async () => {
  const { renew, calls } = backEnd('old');
  const { ask, store, user } = await open();
  await ask('old');
  await ask('old');
  await renew({ status: false });
  expect(user()).toMatchObject({ isLoginDone: undefined, loginObject: undefined, authToken: undefined });
  expect(store.getState().loginReducer.otpInfo).toBeUndefined();
  expect(calls.filter(call => call.includes('/logout/'))).toEqual(['/gateway/v1/user/logout/r1 old']);
});

test('the answer to a renewal does not bring back a person who has left, and what it began ends', async () => {
  const { renew, calls } = backEnd('');
  const { store, user } = await open();
  store.dispatch({ type: 'RESET_USER_DATA' });
  store.dispatch({ type: 'RESET_USER_INFO' });
  await renew(fresh);
  expect(user().authToken).toBeUndefined();
  expect(calls.at(-1)).toBe('/gateway/v1/user/logout/r2 new');
});

test('a tab that was slower goes on with the tokens that the quicker one tells', async () => {
  const { renew } = backEnd();
  const { user } = await open();
  const { tokensAt: before } = user();
  const news = (tokensAt: number, userId = 7) => ({
    userId,
    accessToken: `a${tokensAt}`,
    refreshToken: `r${tokensAt}`,
    tokensAt,
  });
  setTimeout(() => mockHear(news(9e12)), 500);
  await renew({ status: false });
  expect(mockTell).toHaveBeenLastCalledWith({ userId: 7, tokensAt: before });
  expect(user()).toMatchObject({ isLoginDone: true, authToken: 'a9000000000000', tokensAt: 9e12 });
  // Older ones have lost their force, and others belong to somebody else.
  mockHear(news(8e12));
  mockHear(news(9.1e12, 8));
  expect(user()).toMatchObject({ userId: 7, tokensAt: 9e12 });
  // Another tab lacks them now.
  mockHear({ userId: 7, tokensAt: before });
  expect(mockTell).toHaveBeenLastCalledWith(news(9e12));
});

test('who signs out in one tab is signed out in the others, unless they have signed in since', async () => {
  const { calls } = backEnd();
  const { store, user } = await open({ age: 60_000 });
  act(() => forgetPerson(store, 'left'));
  const [left] = mockTell.mock.lastCall;
  store.dispatch(updateUserInfo(person));
  // It is heard late, by a tab where they have signed in since, and by one of somebody else.
  act(() => mockHear({ ...left, tokensAt: left.tokensAt - 1 }));
  act(() => mockHear({ ...left, userId: 8 }));
  expect(user().isLoginDone).toBe(true);
  act(() => mockHear({ ...left, tokensAt: left.tokensAt + 1 }));
  expect(user().isLoginDone).toBeUndefined();
  await settle();
  expect(calls).toEqual(['/gateway/v1/user/logout/r1 old']);
  // Whoever passes it on would sign out those who have signed in since.
  expect(mockTell).toHaveBeenLastCalledWith(left);
});

test('who signs out in one tab while another renews the session is signed out there too', async () => {
  const { renew, calls } = backEnd();
  const { user } = await open();
  await act(() => jest.advanceTimersByTimeAsync(100));
  const left = { userId: 7, tokensAt: Date.now(), hasLeft: true };
  await act(() => jest.advanceTimersByTimeAsync(100));
  await renew(fresh);
  act(() => mockHear(left));
  expect(user().isLoginDone).toBeUndefined();
  await settle();
  expect(calls.at(-1)).toBe('/gateway/v1/user/logout/r2 new');
});

test('a phone whose clock was set back uses up no token at each start', async () => {
  const onPhone = jest.replaceProperty(storage, 'isShared', false as true);
  const { renew, calls } = backEnd();
  const { store } = await open({ age: -86_400_000 });
  await renew(fresh);
  render(
    <Provider store={store}>
      <Session />
    </Provider>,
  );
  await settle();
  expect(calls.filter(call => call.endsWith('access-token'))).toHaveLength(1);
  onPhone.restore();
});

test('a renewal that outlives its session leaves alone what another tab has got', async () => {
  const { renew, calls } = backEnd('');
  const { store } = await open();
  store.dispatch({ type: 'RESET_USER_DATA' });
  store.dispatch({ type: 'RESET_USER_INFO' });
  jest.mocked(newerTokens).mockResolvedValue({ accessToken: 'theirs', refreshToken: 'r9', tokensAt: 9e12 });
  await renew({ status: false });
  jest.mocked(newerTokens).mockReset();
  expect(tokensOf(store.getState()).refresh).toBe('');
  expect(calls.filter(call => call.includes('/logout/'))).toEqual([]);
});

test('a start soon after the sign-in uses up no token, until the back end rejects one', async () => {
  const { renew, calls } = backEnd('old');
  const { store } = await open({ age: 60_000 });
  expect(calls).toEqual([]);
  const response = testServices.api('user', store.getState).get('/mine');
  await renew(fresh);
  expect((await response).status).toBe(200);
});

test('a guest has nothing to renew and nothing to lose', async () => {
  const { calls } = backEnd('any');
  const { ask } = await open({ signedIn: false });
  await ask('any');
  expect(calls).toEqual(['/mine any']);
});

test('a late refusal of what a guest asked does not end the session that has begun since', async () => {
  const { renew } = backEnd();
  const { ask, user } = await open();
  await renew(fresh);
  await ask();
  expect(user().isLoginDone).toBe(true);
});

test('a mistyped code leaves the session of a signed-in person in force', async () => {
  const { store } = await open();
  store.dispatch({ type: 'OTP_VERIFY_ERROR', payload: { error: 'wrong' } });
  store.dispatch({ type: 'OTP_VERIFY_SUCCESS', payload: { otpInfo: { status: true } } });
  expect(tokensOf(store.getState())).toEqual({ access: 'old', refresh: 'r1' });
});

test('the event of a sign-out is still that of the person', async () => {
  backEnd();
  const held = new Map<string, string>();
  const localStorage = {
    getItem: (name: string) => held.get(name) ?? null,
    setItem: (name: string, value: string) => held.set(name, value),
    removeItem: (name: string) => held.delete(name),
  };
  Object.assign(globalThis, { localStorage });
  const { store } = await open();
  // As the app keeps it for the analytics.
  const keep = () =>
    storage.write('LOGIN_OBJECT', JSON.stringify(store.getState().userInfoReducer.loginObject));
  await keep();
  store.subscribe(keep);
  forgetPerson(store, 'left');
  await settle();
  expect(recorder.at(-1)).toMatchObject({ name: 'left', params: { User_ID: '7', login: 'true' } });
  expect(held.size).toBe(0);
});
