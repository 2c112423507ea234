/*
 * Turns the exports of the feature placeholder modules into samples, so a placeholder newly
 * exported from one of them turns up without being listed here. Each module comes in as a
 * namespace object; a function found in it is taken for a component and drawn once per record in
 * `FORMS`, or once without properties. The names made here are the keys under which
 * `skeletons.test.tsx` keeps its expected sizes, so renaming an export or a property changes the
 * key needed there.
 */
import type { ComponentType } from 'react';
import type { Sample } from '#/components/samples';
import * as abroad from '#/features/abroad/widgets/placeholders';
import * as auctionDetail from '#/features/auctions/widgets/detailPlaceholders';
import * as auctionLists from '#/features/auctions/widgets/listPlaceholders';
import * as deals from '#/features/deals/widgets/placeholders';
import * as detail from '#/features/detail/widgets/placeholders';
import * as home from '#/features/home/widgets/placeholders';
import * as leads from '#/features/leads/widgets/placeholders';
import * as planBanner from '#/features/listings/widgets/MasterPlanBannerSkeleton';
import * as listings from '#/features/listings/widgets/placeholders';
import * as results from '#/features/listings/widgets/resultPlaceholders';
import * as myListings from '#/features/myListings/widgets/placeholders';
import * as places from '#/features/places/kit/placeholders';
import * as posting from '#/features/posting/kit/placeholders';
import * as projects from '#/features/projects/widgets/placeholders';
import * as subUsers from '#/features/subUsers/widgets/placeholders';
import * as wallet from '#/features/wallet/widgets/placeholders';

/** The properties to show each placeholder with, a record for every form; the others have one and need none. */
const FORMS: Record<string, object[]> = {
  InternationalPropertySkeleton: [{}, { direction: 'l' }],
  AuctionCardSkeleton: [{ noMargin: true }],
  AuctionTabItemSekeleton: [{}, { isSearch: true }],
  ZaruvaFilterTabItemSkeleton: [{}, { isSeller: true }],
  HighestBidSkeleton: [{}, { isBidDetailShow: true }],
  NumberOfBidsSkeleton: [{}, { bids: true }],
  HomeScreenCarouselSkeleton: [{}, { isVertical: true }],
  VirediroPropertyListSkeleton: [{ noOfCards: 2 }, { noOfCards: 3, horizontalScroll: true }],
  UnitListSkeleton: [{ firstStyle: { height: 50 } }],
  MdpSquareKMLSkeleton: [{ kmlDataPlots: {} }],
  MdpRectKMLSkeleton: [{ kmlDataPlots: {} }],
};

const families: Record<string, unknown>[] = [
  listings,
  leads,
  results,
  planBanner,
  places,
  abroad,
  detail,
  posting,
  myListings,
  wallet,
  projects,
  auctionLists,
  auctionDetail,
  deals,
  home,
  subUsers,
];

/** All placeholders, gathered from the features. */
export const samples: Sample[] = families.flatMap(family =>
  Object.entries(family).flatMap(([name, member]) => {
    // Constants exported beside the components are dropped. So is a component wrapped in `memo` or
    // `forwardRef`, as that is an object; an exported helper function would be drawn.
    if (typeof member !== 'function') return [];
    const Placeholder = member as ComponentType;
    // The name joins the export with the property names, not their values: `{ noOfCards: 3,
    // horizontalScroll: true }` gives 'VirediroPropertyListSkeleton noOfCards horizontalScroll',
    // and `{}` the bare export name. Two records with the same properties would share one name.
    return (FORMS[name] ?? [{}]).map(props => ({
      name: [name, ...Object.keys(props)].join(' '),
      element: <Placeholder {...props} />,
      isWide: true,
    }));
  }),
);
