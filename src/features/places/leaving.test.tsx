/*
 * Checks what `useLeaveSearch` does on the way back from search results: which events it records,
 * which actions it dispatches and where it goes. Each case renders the hook with a fake store and
 * navigation that write into arrays, calls the returned function once and compares all three
 * records.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { recorder } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useLeaveSearch } from './useLeaveSearch';

beforeEach(() => {
  // The recorder is one array shared by all cases, so it is emptied in place; events of an earlier
  // case would otherwise count.
  recorder.length = 0;
});

const { SRP_HOME_BACK_EVENT: LEFT, NRP_EXIT, LRP_EXIT } = events;
const FIRST_RUN_ENDS = ['ON_BOARDING_SCREEN_RENDER', 'SET_PROPERTY_SERACH_CRITERIA'];
const HOME = routes.HOME_PAGE_ROUTE;

// Columns: case, argument, first-run flag, events, actions, destination. One listing is thin, but
// `LRP_MIN_COUNT` itself no longer is. Deals go home without ending the first run, though its flag
// is set.
test.each([
  ['a search without an answer', {}, false, [LEFT], [], 'back'],
  ['an empty search', { propertyCount: 0 }, false, [LEFT, NRP_EXIT], [], 'back'],
  ['a thin one', { propertyCount: 1 }, false, [LEFT, LRP_EXIT], [], 'back'],
  ['a full one', { propertyCount: consts.LRP_MIN_COUNT }, false, [LEFT], [], 'back'],
  ['the first run', { propertyCount: 9 }, true, [LEFT], FIRST_RUN_ENDS, HOME],
  ['deals', { propertyCount: 9, screenParam: { fromDeals: true } }, true, [LEFT], [], HOME],
])('back from the results of %s', async (_, left, isPropertySerachCriteria, told, sent, to) => {
  const went: string[] = [];
  const actions: string[] = [];
  const navigation = { goBack: () => went.push('back'), navigate: (route: string) => went.push(route) };
  const store = {
    getState: () => ({ appConfigReducer: { isPropertySerachCriteria } }),
    dispatch: ({ type }: { type: string }) => actions.push(type),
    subscribe: () => () => {},
  };
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store as never}>
      <NavigationContext value={navigation as never}>{children}</NavigationContext>
    </Provider>
  );
  const { result } = renderHook(() => useLeaveSearch(), { wrapper });
  expect(result.current(left)).toBe(true);
  // Lets work still pending after the immediate `true` finish before the records are compared.
  await act(async () => {});
  expect([recorder.map(({ name }) => name), actions, went]).toEqual([told, sent, [to]]);
});
