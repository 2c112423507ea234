import { act } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { slices, watchers } from '#/app/features';
import { makeStore } from '#/state/store';
import { testServices } from './services';

type Call = {
  path: string;
  headers: Record<string, string>;
  body: Record<string, unknown>;
  answer: (data: unknown, status?: number) => Promise<void>;
  fail: () => Promise<void>;
};

/** For tests: the whole app's store, and a back end whose requests wait until the test answers them. */
export function start() {
  const calls: Call[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (address, options) =>
      new Promise((done, broken) => {
        calls.push({
          path: new URL(String(address)).pathname,
          headers: options?.headers as Record<string, string>,
          body: JSON.parse(String(options?.body ?? '{}')),
          answer: (data, status = 200) =>
            act(async () => done(new Response(JSON.stringify({ status: status === 200, data }), { status }))),
          fail: () => act(async () => broken(new Error('offline'))),
        });
      }),
  );
  const store = makeStore({ slices, watchers }, testServices);
  const inStore = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  return { store, calls, inStore, list: () => store.getState().propertyListReducer };
}
