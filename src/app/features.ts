import { abroad } from '#/features/abroad/feature';
import { auctionEntry } from '#/features/auctionEntry/feature';
import { auctionHelp } from '#/features/auctionHelp/feature';
import { auctionLists } from '#/features/auctionLists/feature';
import { auctionPages } from '#/features/auctionPages/feature';
import { auctions } from '#/features/auctions/feature';
import { banners } from '#/features/banners/feature';
import { deals } from '#/features/deals/feature';
import { detail } from '#/features/detail/feature';
import { developments } from '#/features/developments/feature';
import { filters } from '#/features/filters/feature';
import { financing } from '#/features/financing/feature';
import { groupAuctions } from '#/features/groupAuctions/feature';
import { home } from '#/features/home/feature';
import { identity } from '#/features/identity/feature';
import { insights } from '#/features/insights/feature';
import { leads } from '#/features/leads/feature';
import { listings } from '#/features/listings/feature';
import { maps } from '#/features/maps/feature';
import { myListings } from '#/features/myListings/feature';
import { payments } from '#/features/payments/feature';
import { places } from '#/features/places/feature';
import { plans } from '#/features/plans/feature';
import { posting } from '#/features/posting/feature';
import { projects } from '#/features/projects/feature';
import { requirementForm } from '#/features/requirementForm/feature';
import { requirements } from '#/features/requirements/feature';
import { reservations } from '#/features/reservations/feature';
import { results } from '#/features/results/feature';
import { resultsMap } from '#/features/resultsMap/feature';
import { saved } from '#/features/saved/feature';
import { search } from '#/features/search/feature';
import { session } from '#/features/session/feature';
import { shortForms } from '#/features/shortForms/feature';
import { subUsers } from '#/features/subUsers/feature';
import { units } from '#/features/units/feature';
import { unsettled } from '#/features/unsettled/feature';
import { wallet } from '#/features/wallet/feature';
import { welcome } from '#/features/welcome/feature';
import { joinFeatures, type RoutesOf, type SlicesOf } from './feature';
import type { latePages } from './latePages';
import { shell } from './shell';

/** All features, from the lowest to the highest; their watchers start in this order. */
const features = [
  session,
  banners,
  saved,
  unsettled,
  identity,
  maps,
  listings,
  leads,
  search,
  financing,
  filters,
  places,
  abroad,
  results,
  resultsMap,
  insights,
  detail,
  posting,
  shortForms,
  myListings,
  subUsers,
  payments,
  wallet,
  plans,
  projects,
  developments,
  units,
  reservations,
  requirements,
  requirementForm,
  auctions,
  auctionHelp,
  auctionEntry,
  auctionPages,
  groupAuctions,
  auctionLists,
  deals,
  home,
  welcome,
  shell,
] as const;

export const { slices, watchers, screens } = joinFeatures(features);

/** The routes that have a screen. */
export type BuiltRoute = RoutesOf<(typeof features)[number]> | keyof typeof latePages;

/** The slices that have a reducer. */
export type BuiltSlice = SlicesOf<(typeof features)[number]>;
