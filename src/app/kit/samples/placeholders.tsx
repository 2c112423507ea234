import type { ComponentType } from 'react';
import * as auctionDetail from '#/components/skeletons/auctionDetail';
import * as auctionLists from '#/components/skeletons/auctionLists';
import * as home from '#/components/skeletons/home';
import * as listings from '#/components/skeletons/listings';
import * as profile from '#/components/skeletons/profile';
import * as projects from '#/components/skeletons/projects';
import type { Sample } from './words';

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

const families: Record<string, unknown>[] = [listings, profile, auctionLists, auctionDetail, home, projects];

/** All placeholders, for the kit page alone: screens import theirs from its family. */
export const gallery: Sample[] = families.flatMap(family =>
  Object.entries(family).flatMap(([name, member]) => {
    if (typeof member !== 'function') return [];
    const Placeholder = member as ComponentType;
    return (FORMS[name] ?? [{}]).map(props => ({
      name: [name, ...Object.keys(props)].join(' '),
      element: <Placeholder {...props} />,
      isWide: true,
    }));
  }),
);
