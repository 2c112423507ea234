import { act } from '@testing-library/react-native';
import type { AppAction } from '#/state/actions';
import { start } from '#/testing/store';
import {
  currentGalleryItemOpenedAction,
  fetchAdditionalInfo,
  fetchAmenities,
  fetchPriceChart,
  fetchPropertyDetail,
  fetchSimilarDetail,
} from './actions';
import { selectGallery, selectListingData } from './selectors';

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

function begin() {
  const { store, calls } = start();
  return {
    calls,
    send: (...actions: AppAction[]) => act(async () => actions.forEach(store.dispatch)),
    addresses: () => jest.mocked(fetch).mock.calls.map(([url]) => String(url).replace(/.*\/v\d\//, '')),
    held: () => selectListingData(store.getState()),
    state: store.getState,
  };
}
const auction = { propertyId: 7, auction: true, auctionId: 9 };
const images = (...names: string[]) => ({
  images: { data: names.map(content => ({ type: 'image', content })) },
});

test.each<[string, AppAction, string[]]>([
  [
    "a link's text",
    fetchPropertyDetail({ propertyId: '../a?b', isGroupAuction: true }),
    ['listings/detail/..%2Fa%3Fb?view=DETAIL_PAGE_MOBILE', 'listings/gallery/..%2Fa%3Fb'],
  ],
  [
    'an auction',
    fetchPropertyDetail(auction),
    ['listings/detail/9?view=DETAIL_PAGE_MOBILE&type=auction', 'listings/gallery/9?type=auction'],
  ],
  [
    'a group auction',
    fetchPropertyDetail({ ...auction, isGroupAuction: true }),
    ['groups/detail/9', 'groups/gallery/9'],
  ],
  [
    "an auction's additional information",
    fetchAdditionalInfo(auction),
    ['listings/additional-info/7?view=DETAIL_PAGE_MOBILE&type=auction'],
  ],
])('the addresses for %s', async (_, action, expected) => {
  const { send, addresses, calls } = begin();
  await send(action);
  expect(addresses()).toEqual(expected);
  for (const call of calls) await call.fail();
});

test('a listing and one opened over it each get their own responses, whenever they come', async () => {
  const { store, calls } = start();
  const [below, above] = ['below', 'above'].map(subject => {
    const page = store.of(subject);
    act(() => void page.hold());
    return page;
  });
  act(() => {
    below?.dispatch(fetchPropertyDetail({ propertyId: 1 }));
    below?.dispatch(fetchPriceChart({ propertyId: 1 }));
    above?.dispatch(fetchSimilarDetail({ propertyId: 2 }));
  });
  const [detail, gallery, chart, newDetail, newGallery] = calls;
  await newDetail?.answer({ id: 2 });
  await newGallery?.answer(images('two'));
  await detail?.answer({ id: 1 });
  await gallery?.answer(images('one'));
  await chart?.answer({ predictions: [{}] });
  const held = [below, above].map(page => page && selectListingData(page.getState()));
  expect(held).toMatchObject([
    { detail: { data: { id: 1 } }, gallery: images('one'), chart: { data: { predictions: [{}] } } },
    { detail: { data: { id: 2 } }, gallery: images('two'), chart: undefined },
  ]);
});

test('amenities wait two seconds, join the record, and are not requested for a page that was left', async () => {
  jest.useFakeTimers();
  const { send, calls, held } = begin();
  const wait = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  await send(fetchPropertyDetail({ propertyId: 1 }), fetchAmenities({ propertyId: 1 }));
  await calls[0]?.answer({ id: 1, propertyInfo: { title: 'Villa' } });
  await wait(1999);
  expect(calls).toHaveLength(2);
  await wait(1);
  await calls[2]?.answer({ amenities: [{ name: 'Pool' }], streetInfo: [{ streetWidth: 20 }] });
  expect(held().detail?.data).toEqual({
    id: 1,
    propertyInfo: { title: 'Villa', amenities: [{ name: 'Pool' }] },
    streetInfo: [{ streetWidth: 20 }],
  });

  const left = new AbortController();
  await send(fetchAmenities({ propertyId: 1, signal: left.signal }));
  left.abort();
  await wait(2000);
  expect(calls).toHaveLength(3);
});

test.each([
  [{ content: 'c' }, 'cdeab'],
  [{ content: 'unknown' }, 'abcde'],
  [{}, 'abcde'],
])('opening %j orders the images of a wrapped gallery as %s', async (item, order) => {
  const { send, state } = begin();
  await send(
    { type: 'GALLERY_DETAIL_ACTION', payload: { data: images(...'abcde') } },
    currentGalleryItemOpenedAction(item),
  );
  expect(selectGallery(state())).toEqual(images(...order));
});
