import { showSRPMapView } from '#/features/search/state/projects';
import * as analytics from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { start } from '#/testing/store';
import { enterTab } from './navigation/tabs';

afterEach(() => jest.restoreAllMocks());

test('the results stay on the map until the tab changes', () => {
  const track = jest.spyOn(analytics, 'trackEventName').mockResolvedValue(undefined);
  const { store } = start();
  store.dispatch(showSRPMapView(true));
  store.dispatch({ type: 'GET_PREVIOUS_SCREEN', payload: { data: false } });
  enterTab(store, routes.SRP_PAGE_ROUTE, 0);
  expect(store.getState().projectListReducer.isSRPMapView).toBe(true);
  expect(store.getState().matchMakerReducer.isPreviousHome).toBe(true);

  enterTab(store, routes.PROJECT_PAGE_ROUTE, 3);
  enterTab(store, routes.PROJECT_PAGE_ROUTE, 3);
  expect(store.getState().projectListReducer.isSRPMapView).toBe(false);
  expect(store.getState().userInfoReducer.projectStatus).toBe(consts.PROJECT_STATUS);
  expect(track.mock.calls).toEqual([['screen_navigation_project']]);
});
