import {
  AUCTION_BIDDING_PANEL_URL,
  AUCTION_DETAILS_URL,
  AUCTION_HISTORY_URL,
  AUCTION_SPECIFIC_DATA_URL,
  AUCTION_SPECIFIC_PROPERTIES,
  GROUP_AUCTION_PROPERTIES_URL,
} from '#/services/endpoints/auctions';
import { AUCTION_GROUP_DETAIL_URL, GROUP_AUCTIONS_GALLERY_URL } from '#/services/endpoints/detail';
import { same } from '#/services/formats';
import { type Ask, ok, refuse, route, Stop } from '../../server/route';
import { amenitiesOf } from '../detail/amenities';
import { detailOf } from '../detail/record';
import { galleryOf } from '../gallery/sections';
import { type Auction, assetsOf, findAuction, findGroup, type Group, isPublic } from './engine';
import { groupGalleryOf, groupInfoOf, groupOf } from './groups';
import { panelOf, recordOf } from './record';
import { type Asker, assetOf, bidView, countsOf } from './views';

/** The words by which the app knows that an auction is gone. */
export const notFound = ({ say }: Pick<Ask, 'say'>) => refuse(say('Auction not found', 'المزاد غير موجود'));

const about =
  (view: (ask: Asker, auction: Auction) => object) =>
  (ask: Ask): object => {
    const auction = findAuction(ask.state.house, ask.params.id ?? ask.query.auctionId);
    return auction && isPublic(auction) ? ok(view(ask, auction)) : notFound(ask);
  };

function groupAsked(ask: Asker, id: unknown): Group {
  const group = findGroup(ask.state.house, id);
  if (!group) throw new Stop(404, ask.say('This auction was not found.', 'لم يُعثر على المزاد.'));
  return group;
}

const details = (ask: Asker, auction: Auction) => {
  const { images, videos } = galleryOf(auction.home, ask);
  return {
    ...recordOf(ask, auction),
    gallery: { images, videos },
    zaruvaAuctionGroupInfo: groupInfoOf(ask, auction),
  };
};

/** One record in place of the three parts. */
const whole = (ask: Asker, auction: Auction) => {
  const { auctionUUID: _, ...panel } = panelOf(ask, auction);
  return { ...recordOf(ask, auction), ...panel, zaruvaAuctionInfo: groupInfoOf(ask, auction) };
};

type HistoryQuery = { auctionId: string; limit: number; lastKey: number | string | null };
type AssetsQuery = { auctionId: number; groupId: number; page: number; pageSize: number };

export const auctionPages = [
  route('GET', AUCTION_DETAILS_URL, about(details)),
  route('GET', AUCTION_BIDDING_PANEL_URL, about(panelOf)),
  route(
    'GET',
    `${AUCTION_SPECIFIC_PROPERTIES}:id`,
    about((ask, { home }) => ({
      // The auction's own record names the property.
      ...detailOf(home, ask),
      ...amenitiesOf(home, ask),
      id: undefined,
      description: home.description[ask.language],
    })),
  ),
  route('GET', `${AUCTION_SPECIFIC_DATA_URL}:id`, about(whole)),

  route<HistoryQuery>('POST', AUCTION_HISTORY_URL, ask => {
    const { state, body } = ask;
    const auction = findAuction(state.house, body.auctionId);
    if (!auction) return notFound(ask);
    const bids = auction.bids.toReversed();
    const { limit = 10, lastKey } = body;
    const from = lastKey ? bids.findIndex(({ id }) => same(id, lastKey)) + 1 : 0;
    return ok({
      bids: bids.slice(from, from + limit).map(bid => bidView(state.house, auction, bid)),
      ...countsOf(auction),
    });
  }),

  route('GET', `${AUCTION_GROUP_DETAIL_URL}:id`, ask => ok(groupOf(ask, groupAsked(ask, ask.params.id)))),
  route('GET', `${GROUP_AUCTIONS_GALLERY_URL}:id`, ask =>
    ok(groupGalleryOf(ask, groupAsked(ask, ask.params.id))),
  ),
  route<AssetsQuery>('POST', GROUP_AUCTION_PROPERTIES_URL, ask => {
    const { auctionId, groupId, page = 0, pageSize = 10 } = ask.body;
    const assets = assetsOf(ask.state.house, groupAsked(ask, groupId ?? auctionId)).filter(isPublic);
    const rows = assets.slice(page * pageSize, (page + 1) * pageSize);
    return ok({ properties: rows.map(asset => assetOf(ask, asset)), count: assets.length });
  }),
];
