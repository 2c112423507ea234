/*
 * Runs the feature's sagas and reducers in a real store, with network calls that are recorded and
 * answered by hand. This lets a test choose the order in which answers arrive, including late
 * ones. Fake timers stand in for the delays of the feedback code. The first test follows feedback
 * from guest to account to sign-out, the second the allowance through overtaken, failed and
 * abandoned requests.
 */
import { act, renderHook } from '@testing-library/react-native';
import { updateUserInfo } from '#/features/session/state/user';
import { GET_USER_FEEDBACK_API_URL, SET_USER_FEEDBACK_API_URL } from '#/services/endpoints/insights';
import { start } from '#/testing/store';
import { useUserFeedbackSync } from '../useUserFeedbackSync';
import { insightsViewRequest, selectAllowance, selectIsInsightsLoading } from './allowance';
import { type Feedback, giveFeedback, selectFeedback } from './feedback';

const entry = (propId: number, feedbackState: Feedback['feedbackState']) => ({
  propId,
  propIdentityTypeId: 1,
  feedbackState,
});
const signIn = updateUserInfo({ data: { id: 1, token: 'token' } });
/**
 * The async form lets promises settle between timers, so sagas can go on. `wait()` with 0 only
 * flushes work that is already due.
 */
const wait = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test("a guest's feedback is uploaded at sign-in, quick changes add up, and sign-out leaves nothing", async () => {
  const { store, calls, inStore } = start();
  const sentTo = (url: string) => calls.filter(({ path }) => path.endsWith(url));
  const posted = () => sentTo(SET_USER_FEEDBACK_API_URL).map(({ body }) => body.price_valuation_feedback);
  renderHook(useUserFeedbackSync, { wrapper: inStore });
  store.dispatch(giveFeedback(entry(1, 'like')));
  // Longer than both the 1500 ms and the 3000 ms delay, so an empty list of calls means that
  // nothing is sent for a guest, not that it is still to come.
  await wait(5000);
  expect(calls).toEqual([]);

  act(() => void store.dispatch(signIn));
  // Exactly the delay of the first fetch, so by now the upload is posted and the fetch is waiting
  // for its answer.
  await wait(1500);
  expect(posted()).toEqual([[entry(1, 'like')]]);
  const server = [entry(9, null), entry(1, 'like')];
  await sentTo(GET_USER_FEEDBACK_API_URL)[0]?.answer({ price_valuation_feedback: server });

  // Given without a pause, so the second change arrives while the first is still waiting to
  // refetch.
  store.dispatch(giveFeedback(entry(2, 'dislike')));
  store.dispatch(giveFeedback(entry(1, null)));
  await wait(3000);
  // Listing 1 is changed in its place and listing 2 is added at the end, which gives 9, 1, 2. The
  // null is sent along, since it tells the server that the like was taken back.
  expect(posted().at(-1)).toEqual([entry(9, null), entry(1, null), entry(2, 'dislike')]);
  // One fetch from signing in and one after the last change. The second change cancelled the
  // refetch of the first.
  expect(sentTo(GET_USER_FEEDBACK_API_URL)).toHaveLength(2);

  // Another phone may have changed its mind since, so neither a new start nor a further code says anything again.
  const said = posted().length;
  renderHook(useUserFeedbackSync, { wrapper: inStore });
  act(() => void store.dispatch(signIn));
  await wait(1500);
  expect(posted()).toHaveLength(said);

  act(() => void store.dispatch({ type: 'RESET_USER_DATA' }));
  // This answer was held back until after sign-out; it must not show up in the next session.
  await sentTo(GET_USER_FEEDBACK_API_URL)[1]?.answer({ price_valuation_feedback: server });
  act(() => void store.dispatch(signIn));
  expect(selectFeedback(store.getState())).toEqual([]);
});

test('the allowance is the newest request’s, survives a failure and ends with the session', async () => {
  const { store, calls } = start();
  const ask = () => {
    store.dispatch(insightsViewRequest());
    return wait();
  };
  await ask();
  await ask();
  // The newer request is answered first. The older one's empty list comes afterwards and has to be
  // ignored.
  await calls[1]?.answer({ propertyIds: ['7'] });
  await calls[0]?.answer({ propertyIds: [] });
  await ask();
  await calls[2]?.fail();
  expect(selectAllowance(store.getState())).toEqual({ propertyIds: ['7'] });

  await ask();
  store.dispatch({ type: 'RESET_USER_DATA' });
  // Signing out while a request is open must drop its answer and also clear the busy flag.
  await calls[3]?.answer({ propertyIds: ['7'] });
  expect(selectAllowance(store.getState())).toBeUndefined();
  expect(selectIsInsightsLoading(store.getState())).toBe(false);
});
