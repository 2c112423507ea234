import { PLACE_BID_URL } from '#/services/endpoints/auctions';
import { PP_MEDIA_URL } from '#/services/endpoints/posting';
import { SAVE_LEAD_CONTACTED } from '#/services/endpoints/saved';
import { routes } from '#/services/names/routes';
import { PEOPLE } from '#/testing/visits/visit';
import { AUCTIONS, startAuctions } from '../sandbox/areas/auctions/seeds';
import { EXAMPLES } from '../sandbox/world/examples';
import type { Listing } from '../sandbox/world/records';
import { app, backEnd, install, settle, world } from './support/app';
import { phone } from './support/nativeModules';
import { currentRoute, go, press, pressBackKey, seeHomes, signIn } from './support/steps';

const isAndroid = process.env.EXPO_OS === 'android';
const BID = 'تقديم مزايدة';

/** The page in front: those beneath it stay rendered. */
const front = () =>
  app.within(app.screen.UNSAFE_root.findAll(({ type }) => String(type) === 'RNSScreen').at(-1)!);
const says = (text: string) => app.waitFor(() => expect(front().queryAllByText(text)).not.toHaveLength(0));

/** By the system's key, or the page's own button where the phone has none. */
async function back() {
  if (isAndroid) await pressBackKey();
  else await app.fireEventAsync.press(front().getAllByRole('button', { name: /^(رجوع|إغلاق)$/ })[0]!);
  await settle();
}
async function follow(path: string) {
  await app.act(async () => phone.follow(backEnd.address + path));
  await settle();
}
async function lastSent(path: string) {
  const log = await (await fetch(`${backEnd.address}/sandbox/log?path=${path}`)).json();
  return log.at(-1)?.body;
}

beforeEach(async () => {
  await install();
  await seeHomes();
  await signIn(PEOPLE.owner);
});

test('a home that a link has covered is itself again, and calls its own advertiser', async () => {
  const [own, other] = [EXAMPLES.deal, EXAMPLES.bargain].map(id => world.find(id) as Listing);
  await go(routes.PROPERTY_DETAIL_PAGE_ROUTE, { params: { id: own!.id } });
  await says(own!.title.ar);
  await follow(`/web/ar/property/sale/home-${other!.id}`);
  await says(other!.title.ar);
  await back();
  await says(own!.title.ar);
  await press('button', 'اتصال');
  await app.waitFor(async () =>
    expect(await lastSent(SAVE_LEAD_CONTACTED)).toMatchObject({ entityId: own!.id }),
  );
});

test('a bid goes to the auction whose page shows, also after a link has opened another', async () => {
  const [own, other] = [AUCTIONS.live, AUCTIONS.liveWithoutBids];
  const { auctions } = startAuctions(world).house;
  const titleOf = (auction: number) => auctions.find(({ number }) => number === auction)!.home.title.ar;
  await go(routes.AUCTION_DETAILS_PAGE_ROUTE, { params: { auctionId: own } });
  await press('button', BID);
  await says(titleOf(own));
  await follow(`/web/auctions/ar/auction/${other}`);
  await press('button', BID);
  await says(titleOf(other));
  await back();
  await says(titleOf(other));
  // The tip about following closes first.
  while (currentRoute() !== routes.AUCTION_DETAIL_BID_PLACE_PAGE_ROUTE) await back();
  await says(titleOf(own));
  await press('button', BID);
  await press('button', /^المزايدة بمبلغ/);
  await app.waitFor(async () => expect(await lastSent(PLACE_BID_URL)).toMatchObject({ tempAuctionId: own }));
});

test('a listing form keeps its photos and what was typed while a link’s form lies over it', async () => {
  const [own, other, videoURL] = ['700001', '700002', 'https://youtu.be/tour1'];
  const photos = () => front().queryAllByRole('button', { name: /^الصورة \d/ }).length;
  const toPhotos = async () => {
    for (const _ of ['description', 'photos']) await press('button', 'رجوع');
    await app.waitFor(() => expect(photos()).not.toBe(0));
    return photos();
  };
  await go(routes.POST_PROPERTY_PAGE_ROUTE, {
    screen: routes.POST_PROPERTY_FORM_PAGE_ROUTE,
    params: { propertyId: own, draftProperty: true },
  });
  const held = await toPhotos();
  await app.fireEventAsync.changeText(front().getByLabelText('فيديو من يوتيوب (اختياري)'), videoURL);
  await follow(`/link/post-property?id=${other}`);
  await toPhotos();
  await back();
  expect(photos()).toBe(held);
  front().getByDisplayValue(videoURL);
  await press('button', 'التالي');
  await app.waitFor(async () => expect(await lastSent(PP_MEDIA_URL)).toMatchObject({ id: own, videoURL }));
});
