import { waitFor } from '@testing-library/react-native';
import { showSRPMapView } from '#/features/search/state/projects';
import * as analytics from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { start } from '#/testing/store';
import { enterTab } from './navigation/tabs';
import { actionFontDownload } from './state/glyphMap';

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

test.each([
  ['a map', async () => new Response('{"home":1}'), { home: 1 }],
  ['no response', () => Promise.reject(new Error('offline')), {}],
  ['a body that is not JSON', async () => new Response('<html>'), { old: 1 }],
])('the glyph download ends with %s', async (_, respond, fontData) => {
  const { store } = start();
  jest.spyOn(globalThis, 'fetch').mockImplementation(respond);
  store.dispatch({ type: 'FONT_DOWNLOAD_SUCCESS', payload: { fontObject: { old: 1 } } });
  store.dispatch(actionFontDownload());
  await waitFor(() => expect(store.getState().customIconReducer).toEqual({ fontLoading: false, fontData }));
});

test('the lead-generation status is stored', () => {
  const { store } = start();
  store.dispatch({ type: 'GET_REMOTE_CONFIG_STATUS', payload: { data: 'on' } });
  expect(store.getState().userInfoReducer.remoteData).toBe('on');
});
