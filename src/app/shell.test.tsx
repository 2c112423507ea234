/*
 * Runs navigation code against a store from `start` and checks what ends up in its state. The
 * first test passes the store straight to `enterTab`; the second mounts `useCloseOthers` inside
 * the store's wrapper, so that a login action reaches the hook as a change of state.
 */
import { act, renderHook } from '@testing-library/react-native';
import { keepTyped } from '#/features/posting/state/typed';
import { showSRPMapView } from '#/features/search/state/projects';
import * as analytics from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { start } from '#/testing/store';
import { enterTab } from './navigation/tabs';
import { useCloseOthers } from './navigation/useCloseOthers';

afterEach(() => jest.restoreAllMocks());

test('the results stay on the map until the tab changes', () => {
  const track = jest.spyOn(analytics, 'trackEventName').mockResolvedValue(undefined);
  const { store } = start();
  store.dispatch(showSRPMapView(true));
  store.dispatch({ type: 'GET_PREVIOUS_SCREEN', payload: { data: false } });
  enterTab(store, routes.SRP_PAGE_ROUTE, 0);
  expect(store.getState().projectListReducer.isSRPMapView).toBe(true);
  expect(store.getState().matchMakerReducer.isPreviousHome).toBe(true);

  // Entering the same tab twice must report it once: the single expected event covers all three
  // entries, so neither the results tab nor the repeat may add one.
  enterTab(store, routes.PROJECT_PAGE_ROUTE, 3);
  enterTab(store, routes.PROJECT_PAGE_ROUTE, 3);
  expect(store.getState().projectListReducer.isSRPMapView).toBe(false);
  expect(store.getState().userInfoReducer.projectStatus).toBe(consts.PROJECT_STATUS);
  expect(track.mock.calls).toEqual([['screen_navigation_project']]);
});

test.each([
  [1, 1],
  [2, 0],
])(
  'what somebody typed before their session ended and the app with it waits for them alone: %i',
  async (id, left) => {
    const { store, navigation, besidePages } = start();
    // The claim comes before the typing, so the typed step counts as account 1's. A login with id
    // 1 leaves one entry, and one with id 2 leaves none.
    store.dispatch({ type: 'MARKS_CLAIMED', payload: { account: 1 } });
    store.dispatch(keepTyped({ propertyId: '', name: 'basic', typed: { values: { cityId: '3' } } }));
    renderHook(() => useCloseOthers(navigation as never), { wrapper: besidePages });
    await act(async () =>
      store.dispatch({ type: 'UPDATE_USER_LOGIN', payload: { data: { data: { id, token: 't' } } } }),
    );
    expect(Object.keys(store.getState().typedStepsReducer.typed)).toHaveLength(left);
  },
);
