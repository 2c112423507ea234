import { act } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { userInfoReducer } from '#/features/session/state/user';
import { screenTrailReducer } from '#/services/screenTrail';
import type { AppState } from '#/state/actions';
import { joinReducers, slice } from '#/state/slice';
import { makeStore } from '#/state/store';
import { state } from './state/all';

type Call = {
  path: string;
  body: Record<string, unknown>;
  answer: (data: unknown, status?: number) => Promise<void>;
  fail: () => Promise<void>;
};

/** For tests: the store, and a back end whose requests wait until the test answers them. */
export function start() {
  const calls: Call[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (address, options) =>
      new Promise((done, broken) => {
        calls.push({
          path: new URL(String(address)).pathname,
          body: JSON.parse(String(options?.body ?? '{}')),
          answer: (data, status = 200) =>
            act(async () => done(new Response(JSON.stringify({ status: status === 200, data }), { status }))),
          fail: () => act(async () => broken(new Error('offline'))),
        });
      }),
  );
  const slices = {
    ...state.slices,
    userInfoReducer: joinReducers(userInfoReducer, state.slices.userInfoReducer),
    postPropertyReducer: screenTrailReducer,
    // The app's own flags, as far as the search reads them.
    appConfigReducer: slice({ isPropertySerachCriteria: false } as AppState['appConfigReducer'], {
      SET_PROPERTY_SERACH_CRITERIA: flag => ({ isPropertySerachCriteria: flag ?? false }),
    }),
  };
  const store = makeStore({ slices, watchers: state.watchers }, () => 'general');
  const inStore = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  return { store, calls, inStore, list: () => store.getState().propertyListReducer };
}
