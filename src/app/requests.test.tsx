/*
 * Tests how requests behave over the life of a session: which token and module they carry, who
 * hears the answer, and what a sign-out does to those queued or under way. `start` gives each test
 * a store and the list `calls`, whose entries the test answers or fails by hand. So a test can end
 * or renew the session between a request and its answer, and the order of these steps is what it
 * checks.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useEffect } from 'react';
import { isSignOut } from '#/components/notices/outcomes';
import { useSearchSync } from '#/features/places/state/recent';
import { saveFavItemToServer } from '#/features/saved/state/actions';
import { listen } from '#/services/bus';
import { consts } from '#/services/names/consts';
import { type AppAction, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { start } from '#/testing/store';

// Also restores `console.error` when a test fails halfway.
afterEach(() => jest.restoreAllMocks());

const signIn = (token: string): AppAction => ({
  type: 'UPDATE_USER_LOGIN',
  payload: { data: { data: { token, refreshToken: 'refresh' } } },
});
/**
 * `isExpired` tells a session ended by the server (true) from a sign-out by the person (false).
 */
const end = (isExpired: boolean): AppAction => ({ type: 'RESET_USER_DATA', payload: { isExpired } });
/**
 * The renewed token lies one level higher than at sign-in and is called `accessToken`, hence the
 * separate helper.
 */
const renew = (accessToken: string) =>
  ({
    type: 'UPDATE_USER_INFO_AUTH_TOKEN',
    payload: { data: { accessToken, refreshToken: 'next' } },
  }) as AppAction;

// Sara is signed in for each row, so an undefined token means that the request goes out without
// hers. The last row brings its own token, which wins over hers.
test.each<[AppAction, string | undefined, string]>([
  [{ type: 'CREATE_USER_PROFILE_REQUEST' }, 'sara', 'selvar'],
  [{ type: 'CREATE_USER_PROFILE_REQUEST', payload: { forListing: true } }, 'sara', 'post-property'],
  [{ type: 'MUHAKATAT_DETAIL_REQUEST', payload: { data: { propertyId: 350000 } } }, undefined, 'selvar'],
  [{ type: 'GET_NOTIFY_LEAD_REQUEST' }, 'sara', 'post-property'],
  [{ type: 'TOUCH_POINT_REQUEST' }, undefined, 'selvar'],
  [{ type: 'LOGIN_USER_REQUEST', payload: { data: { loginData: {} } } }, undefined, 'post-property'],
  [
    { type: 'CREATE_EDIT_ACCOUNT_REQUEST', payload: { data: { userData: {}, token: 'new' } } },
    'new',
    'selvar',
  ],
])('%j is sent with token %p and module %p', (action, token, module) => {
  const { store, calls } = start();
  store.dispatch(signIn('sara'));
  store.dispatch(action);
  expect([calls[0]!.headers.authorization, calls[0]!.headers.module]).toEqual([token, module]);
});

test('a queued save leaves with the newest token, and not at all after sign-out', async () => {
  const { store, calls } = start();
  store.dispatch(signIn('old'));
  for (const id of [1, 2, 3])
    store.dispatch(
      saveFavItemToServer({ requestParam: { type: consts.SAVE_TYPE_PROPERTY, entityIds: [{ id }] } }),
    );
  // Lets the first save go out with the old token before the token is renewed.
  await act(async () => {});
  store.dispatch(renew('new'));
  // Saves leave one at a time: this answer releases the second, which takes the token of that
  // moment.
  await calls[0]!.answer({});
  store.dispatch({ type: 'RESET_USER_DATA' });
  store.dispatch(signIn('next account'));
  await calls[1]!.answer({});
  // The third save belonged to the account that signed out, so it must not leave under the next
  // one.
  expect(calls.map(({ headers }) => headers.authorization)).toEqual(['old', 'new']);
});

test('recent searches are synchronised at sign-in, not for a renewed token', async () => {
  const { store, calls, inStore } = start();
  renderHook(useSearchSync, { wrapper: inStore });
  await act(async () => store.dispatch(signIn('old')));
  await act(async () => store.dispatch(renew('new')));
  // The one call is that of the sign-in; the renewal adds none.
  expect(calls).toHaveLength(1);
});

test('a callback that throws is reported, and the next request works', async () => {
  const report = jest.spyOn(console, 'error').mockImplementation(() => {});
  const { calls, inStore } = start();
  const error = new Error('odd');
  // Throws in the first round only, so the second shows that requests still work afterwards.
  const ok = jest.fn().mockImplementationOnce(() => {
    throw error;
  });
  const { result } = renderHook(() => useAnswer('TOUCH_POINT_REQUEST', { ok }), { wrapper: inStore });
  for (const round of [0, 1]) {
    act(() => result.current.send());
    await calls[round]!.answer({ home: null });
    expect(result.current.busy).toBe(false);
  }
  expect(report.mock.calls).toEqual([[error]]);
  // A null in the answer reaches the callback as undefined. `toStrictEqual` is needed, since
  // `toEqual` would also accept an object without `home`.
  expect(ok.mock.lastCall[0].data).toStrictEqual({ home: undefined });
});

test.each(['GET_MATCHMAKER_PROPERTY_ALL_BANNER_REQUEST', 'GET_NOTIFY_LEAD_REQUEST'] as const)(
  'two who ask at once for what is shared both hear how it ended: %s',
  async type => {
    const { calls, inStore } = start();
    const failed = jest.fn();
    const ask = () =>
      renderHook(() => useAnswer(type, { failed }), {
        wrapper: inStore,
      }).result;
    // Two separate hooks stand for two widgets that don't know of each other.
    const both = [ask(), ask()];
    for (const count of [1, 2]) {
      act(() => {
        for (const { current } of both) current.send();
      });
      expect(both.map(({ current }) => current.busy)).toEqual([true, true]);
      await calls.at(-1)!.fail();
      expect(both.map(({ current }) => current.busy)).toEqual([false, false]);
      // Each round makes one request but tells both hooks: after two rounds, 2 calls and 4
      // failures. The second round also shows that a failed request isn't kept and shared again.
      expect(failed).toHaveBeenCalledTimes(2 * count);
      expect(calls).toHaveLength(count);
    }
  },
);

test('whoever signs in next asks for themselves', () => {
  // No request is answered here, so Sara's is still open when Omar asks. Two calls prove that his
  // isn't joined to hers.
  const { store, calls } = start();
  for (const token of ['sara', 'omar']) {
    store.dispatch(signIn(token));
    store.dispatch({ type: 'GET_NOTIFY_LEAD_REQUEST' });
    store.dispatch({ type: 'RESET_USER_DATA', payload: { isExpired: false } });
  }
  expect(calls).toHaveLength(2);
});

// The numbers are how often `failed` is called and how often `SIGNED_OUT` is heard. In the first
// row both the action and the 401 report the end, yet each counts once. In the third, a late 401
// for the old session must not sign out the new one.
test.each<[string, 401 | 200, AppAction[], number, number]>([
  ['the server refuses the session', 401, [end(true)], 1, 1],
  ['the server has ended the session meanwhile', 200, [end(true)], 1, 1],
  ['they have signed in again since', 401, [end(true), signIn('next')], 1, 0],
  ['the person has signed out', 200, [end(false)], 0, 0],
])('who waits for a personal answer hears it once when %s', async (_, status, news, times, offers) => {
  const { store, calls, inStore } = start();
  const offer = jest.fn();
  const stop = listen('SIGNED_OUT', offer);
  const [ok, failed] = [jest.fn(), jest.fn()];
  store.dispatch(signIn('sara'));
  const { result } = renderHook(() => useAnswer('GET_NOTIFY_LEAD_REQUEST', { ok, failed }), {
    wrapper: inStore,
  });
  act(() => result.current.send());
  for (const action of news) act(() => store.dispatch(action));
  await calls[0]!.answer({}, status);
  expect(result.current.busy).toBe(false);
  // Checks the count and the kind together: with `times` 1 the list must be `[true]`, with 0 it
  // must be empty.
  expect(failed.mock.calls.map(([error]) => isSignOut(error))).toEqual(Array(times).fill(true));
  // The listener isn't tied to the row's store, so it is removed before the next row.
  stop();
  expect(offer).toHaveBeenCalledTimes(offers);
  expect(ok).not.toHaveBeenCalled();
});

test('a deleted account is told as deleted, also where another request has found its session ended', async () => {
  const { store, calls, inStore } = start();
  const [ok, failed] = [jest.fn(), jest.fn()];
  store.dispatch(signIn('sara'));
  const { result } = renderHook(() => useAnswer('DELETE_USER_ACCOUNT_REQUEST', { ok, failed }), {
    wrapper: inStore,
  });
  act(() => result.current.send({ data: { deleteData: { reason: 'Moved away' } } }));
  // The session ends while the deletion is under way. Unlike the personal request above, this one
  // must still report its success.
  act(() => store.dispatch(end(true)));
  await calls[0]!.answer({});
  expect([ok.mock.calls.length, failed.mock.calls.length]).toEqual([1, 0]);
});

test('an effect may return what `dispatch` returns', () => {
  const { unmount } = renderHook(
    () => {
      const dispatch = useAppDispatch();
      // React takes what an effect returns for its cleanup and calls it on unmounting. If
      // `dispatch` returned the action, an object, that call would throw.
      useEffect(() => dispatch({ type: 'RESET_USER_DATA' }), [dispatch]);
    },
    { wrapper: start().inStore },
  );
  expect(unmount).not.toThrow();
});
