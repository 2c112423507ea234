import { act, render } from '@testing-library/react-native';
import { routes } from '#/services/names/routes';
import { start } from '#/testing/store';
import { PostPropertyTypeSelectionPage } from './PostPropertyTypeSelectionPage';

const GATE = routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE;

test.each([
  ['is carried out once they are signed in', true, routes.POST_PROPERTY_PAGE_ROUTE],
  ['is given up with the page', false, GATE],
])('a link that a guest followed to the listing form %s', async (_, stays, shown) => {
  const { store, navigation, onPage } = start(GATE);
  const link = { module: 'post-property', parameters: {} };
  store.dispatch({ type: 'RESOLVE_DEEPLINK_SUCCESS', payload: { deepLinkData: { data: link } } });
  const { unmount } = render(<PostPropertyTypeSelectionPage />, { wrapper: onPage });
  if (!stays) unmount();
  await act(async () =>
    store.dispatch({ type: 'UPDATE_USER_LOGIN', payload: { data: { data: { id: 1, token: 'a' } } } }),
  );
  if (!stays) render(<PostPropertyTypeSelectionPage />, { wrapper: onPage });
  await act(async () => {});
  expect(navigation.getCurrentRoute()?.name).toBe(shown);
});
