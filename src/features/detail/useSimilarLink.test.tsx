import { act, renderHook } from '@testing-library/react-native';
import { listingView } from '#/domain/listing/listing';
import type { OpenListing } from '#/features/listings/openListing';
import { showSimilarPropertyDeeplinkAction } from '#/features/listings/state/detail/actions';
import { routes } from '#/services/names/routes';
import { start } from '#/testing/store';
import type { Opened } from './useOpenListing';
import { useSimilarLink } from './useSimilarLink';

const mockNavigate = jest.fn();
jest.mock('#/services/navigation', () => ({ useAppNavigation: () => ({ navigate: mockNavigate }) }));
afterEach(() => mockNavigate.mockClear());

const loaded = { listing: { view: listingView({ id: 7 }), ready: true } as OpenListing };

test.each<[string, Partial<Opened>, number[]]>([
  ['opens its similar listings once it has loaded', loaded, [7]],
  ['opens nothing while it is loading', {}, []],
  ['opens nothing when it is gone', { failed: 'gone' }, []],
])('a linked listing %s, and the next listing opens no list', async (_, outcome, asked) => {
  const { store, inStore } = start();
  const show = (initialProps: Partial<Opened>) =>
    renderHook((opened: Partial<Opened>) => useSimilarLink({ retry() {}, ...opened }), {
      wrapper: inStore,
      initialProps,
    });
  store.dispatch(showSimilarPropertyDeeplinkAction({ isSimilar: true }));
  const page = show({});
  expect(mockNavigate).not.toHaveBeenCalled();
  await act(async () => page.rerender(outcome));
  show(loaded);
  expect(mockNavigate.mock.calls).toEqual(
    asked.map(propertyId => [routes.EXPAND_LIST_VIEW_VIA_DEEPLINK, expect.objectContaining({ propertyId })]),
  );
});
