import { act, renderHook } from '@testing-library/react-native';
import {
  currentGalleryItemOpenedAction,
  fetchAdditionalInfo,
  fetchGroupGallery,
  fetchPriceChart,
  galleryDetailAction,
} from '#/features/listings/state/detail/actions';
import { device } from '#/platform/device';
import { start } from '#/testing/store';
import { useOpenListing } from './useOpenListing';

let mockIsFocused = true;
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => mockIsFocused,
}));
jest.useFakeTimers();
const { os } = device;
afterEach(() => {
  device.os = os;
  jest.restoreAllMocks();
});

const photo = (content: string) => ({ type: 'image', content });
const card = { id: 7, propertyFiles: { images: ['a.jpg', 'b.jpg'] } };

function openPage() {
  const { store, calls, inStore } = start();
  const page = renderHook(
    () =>
      useOpenListing('project', card.id, {
        place: { screen: 'page' },
        request: propertyId => fetchPriceChart({ propertyId }),
        extras: (auctionId, { gallery }) =>
          gallery ? [] : [fetchGroupGallery({ data: { auction: true, isGroupAuction: true, auctionId } })],
        later: propertyId => [fetchAdditionalInfo({ propertyId })],
        eventsOf: () => ({}),
        card,
      }),
    { wrapper: inStore },
  );
  const requests = (path: string) => calls.filter(call => call.path.includes(path));
  return {
    requests,
    photos: () => page.result.current.listing?.gallery.images?.data?.map(({ content }) => content),
    tapPhoto: (content: string) =>
      act(() => void store.dispatch(currentGalleryItemOpenedAction({ content }))),
    receive: (...contents: string[]) =>
      act(() => void store.dispatch(galleryDetailAction({ images: { data: contents.map(photo) } }))),
    focus(isFocused: boolean) {
      mockIsFocused = isFocused;
      page.rerender({});
    },
    rest: () => act(() => jest.runOnlyPendingTimersAsync()),
  };
}

test("a phone's page asks for its gallery at once, and again after a look at the card's photos if it never came", async () => {
  device.os = 'ios';
  const { requests, photos, tapPhoto, focus, rest } = openPage();
  const galleries = () => requests('gallery');
  expect([galleries().length, requests('additional-info').length]).toEqual([1, 0]);

  tapPhoto('b.jpg');
  focus(false);
  await galleries()[0]?.fail();
  await rest();
  expect(requests('additional-info')).toHaveLength(0);

  focus(true);
  expect(photos()).toEqual(['a.jpg', 'b.jpg']);
  expect(galleries()).toHaveLength(2);
  await galleries()[1]?.answer({ images: { data: [photo('c.jpg')] } });
  await rest();
  expect([photos(), requests('additional-info').length]).toEqual([['c.jpg'], 1]);

  focus(false);
  focus(true);
  expect(galleries()).toHaveLength(2);
});

test('a browser shows the card first, and asks for nothing more if the page is left before', async () => {
  device.os = 'web';
  const { requests, focus, rest } = openPage();
  focus(false);
  for (const _frame of [1, 2, 3]) await rest();
  expect(requests('gallery')).toHaveLength(0);
  focus(true);
  for (const _frame of [1, 2, 3]) await rest();
  expect(requests('gallery')).toHaveLength(1);
});

test('the photos keep their order when one is opened, and give way to those of an edited listing', () => {
  const { photos, tapPhoto, receive } = openPage();
  receive('c.jpg', 'd.jpg', 'e.jpg');
  tapPhoto('d.jpg');
  expect(photos()).toEqual(['c.jpg', 'd.jpg', 'e.jpg']);
  receive('c.jpg', 'f.jpg');
  expect(photos()).toEqual(['c.jpg', 'f.jpg']);
});
