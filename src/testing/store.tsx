import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act } from '@testing-library/react-native';
import type { PropsWithChildren, ReactNode } from 'react';
import { Provider } from 'react-redux';
import { slices, watchers } from '#/app/features';
import '#/app/navigation/quietParams';
import { mainRouter } from '#/app/navigation/mainRouter';
import * as life from '#/platform/life';
import { type ParamList, type RouteName, routes } from '#/services/names/routes';
import type { Api } from '#/state/api';
import type { KitServices } from '#/state/request';
import { makeStore } from '#/state/store';
import { testServices } from './services';

type Call = {
  path: string;
  headers: Record<string, string>;
  body: Record<string, unknown>;
  answer: (data: unknown, status?: number) => Promise<void>;
  fail: () => Promise<void>;
};

/** The requests of the app that was started last. */
let newest: Call[] = [];
const unheard = new Proxy({} as Api, { get: () => () => new Promise(() => {}) });

/** For tests: the whole app's store, and a back end whose requests wait until the test answers them. */
export function start(firstPage: RouteName = routes.BOTTOMBAR_HOME_PAGE_ROUTE) {
  const calls: Call[] = [];
  // What fails has failed for good: without a connection nothing is sent once more.
  jest.spyOn(life, 'isOnline').mockResolvedValue(false);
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
  newest = calls;
  // An app of an earlier test may still have something to send, which is no business of this one.
  const api: KitServices['api'] = (...given) => (newest === calls ? testServices.api(...given) : unheard);
  const store = makeStore({ slices, watchers }, { ...testServices, api });
  const inStore = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
  const list = () => store.getState().propertyListReducer;
  return { store, calls, inStore, list, ...pagesWithin(inStore, firstPage) };
}

const PAGES = Object.values(routes);
const Empty = () => null;

/**
 * A real navigation over empty pages, for tests about coming back, focus or what lies beneath. What is rendered
 * `onPage` stands on the first page; what is rendered `besidePages` lies beside them all, as links do.
 */
function pagesWithin(Store: (props: PropsWithChildren) => ReactNode, first: RouteName) {
  const Stack = createNativeStackNavigator<ParamList>();
  const navigation = createNavigationContainerRef<ParamList>();
  const pages = (Page: () => ReactNode, beside?: ReactNode) => (
    <Store>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator initialRouteName={first} UNSTABLE_router={mainRouter}>
          {PAGES.map(name => (
            <Stack.Screen key={name} name={name}>
              {name === first ? Page : Empty}
            </Stack.Screen>
          ))}
        </Stack.Navigator>
        {beside}
      </NavigationContainer>
    </Store>
  );
  return {
    /** Moves between the pages, and tells which one shows. */
    navigation,
    onPage: ({ children }: PropsWithChildren) => pages(() => children),
    besidePages: ({ children }: PropsWithChildren) => pages(Empty, children),
  };
}
