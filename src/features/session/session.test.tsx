import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { makeNetworkCall } from '#/services/network';
import { makeStore } from '#/state/store';
import { testServices } from '#/testing/services';
import { session } from './feature';
import { tokensOf, useEventRegisterListener, useRefreshToken } from './session';
import { autoLogin } from './state/login';
import { updateUserInfo } from './state/user';

/** A back end that answers the renewal only when told to, and refuses one token everywhere else. */
function backEnd(refused?: string) {
  let renew: (body: object) => void = () => undefined;
  const calls: string[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address, options) => {
    const { pathname } = new URL(String(address));
    const authorization = (options?.headers as Record<string, string> | undefined)?.authorization;
    calls.push(`${pathname} ${authorization ?? ''}`.trim());
    if (pathname.endsWith('access-token')) {
      const body = await new Promise<object>(done => {
        renew = done;
      });
      return new Response(JSON.stringify(body));
    }
    return new Response('{}', { status: authorization === refused ? 401 : 200 });
  });
  return { calls, renew: (body: object) => act(async () => renew(body)) };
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

async function open({ signedIn = true } = {}) {
  const store = makeStore(session, testServices);
  if (signedIn) {
    store.dispatch(autoLogin(person));
    store.dispatch(updateUserInfo(person));
  }
  render(
    <Provider store={store}>
      <Session />
    </Provider>,
  );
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

test('the answer to a renewal does not bring back a person who has left', async () => {
  const { renew } = backEnd('');
  const { store, user } = await open();
  store.dispatch({ type: 'RESET_USER_DATA' });
  store.dispatch({ type: 'RESET_USER_INFO' });
  await renew(fresh);
  expect(user().authToken).toBeUndefined();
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
