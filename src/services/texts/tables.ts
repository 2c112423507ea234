import { abroad } from './byFeature/abroad';
import { account } from './byFeature/account';
import { auctionCards } from './byFeature/auctionCards';
import { auctionDetail } from './byFeature/auctionDetail';
import { auctionEntry } from './byFeature/auctionEntry';
import { auctionHelp } from './byFeature/auctionHelp';
import { auctionLists } from './byFeature/auctionLists';
import { auctionPages } from './byFeature/auctionPages';
import { auctions } from './byFeature/auctions';
import { banners } from './byFeature/banners';
import { deals } from './byFeature/deals';
import { detail } from './byFeature/detail';
import { detailFacts } from './byFeature/detailFacts';
import { detailPage } from './byFeature/detailPage';
import { filters } from './byFeature/filters';
import { financing } from './byFeature/financing';
import { gallery } from './byFeature/gallery';
import { groupAuctions } from './byFeature/groupAuctions';
import { home } from './byFeature/home';
import { homeWidgets } from './byFeature/homeWidgets';
import { identity } from './byFeature/identity';
import { insights } from './byFeature/insights';
import { invoices } from './byFeature/invoices';
import { leads } from './byFeature/leads';
import { links } from './byFeature/links';
import { listings } from './byFeature/listings';
import { maps } from './byFeature/maps';
import { matching } from './byFeature/matching';
import { myListings } from './byFeature/myListings';
import { myRequirements } from './byFeature/myRequirements';
import { ownAuctions } from './byFeature/ownAuctions';
import { payments } from './byFeature/payments';
import { payouts } from './byFeature/payouts';
import { places } from './byFeature/places';
import { plans } from './byFeature/plans';
import { plotsMap } from './byFeature/plotsMap';
import { posting } from './byFeature/posting';
import { postingFields } from './byFeature/postingFields';
import { postingSteps } from './byFeature/postingSteps';
import { projectPages } from './byFeature/projectPages';
import { projects } from './byFeature/projects';
import { projectsTab } from './byFeature/projectsTab';
import { requirementForm } from './byFeature/requirementForm';
import { requirementPlaces } from './byFeature/requirementPlaces';
import { requirements } from './byFeature/requirements';
import { reservations } from './byFeature/reservations';
import { results } from './byFeature/results';
import { saved } from './byFeature/saved';
import { savedItems } from './byFeature/savedItems';
import { session } from './byFeature/session';
import { shared } from './byFeature/shared';
import { shortForms } from './byFeature/shortForms';
import { subUsers } from './byFeature/subUsers';
import { units } from './byFeature/units';
import { uploads } from './byFeature/uploads';
import { wallet } from './byFeature/wallet';
import { walletHelp } from './byFeature/walletHelp';
import { welcome } from './byFeature/welcome';
import type { Counted } from './same';

/** The content service's name of each section, in the order in which they are asked for and joined. */
export const SECTIONS = [
  'auction',
  'common',
  'eWallet',
  'lite',
  'postProperty',
  'profile',
  'property',
  'strapiConstants',
  'iamVerification',
] as const;

/**
 * The built-in tables. One runs when it is first looked into, so those that the first pages read stand first. No text
 * is in two of them, but several may add to the same group: a table adds no level to a key.
 */
export const TABLES = [
  () => shared,
  () => filters,
  () => places,
  () => results,
  () => listings,
  () => detail,
  () => home,
  () => detailPage,
  () => detailFacts,
  () => gallery,
  () => leads,
  () => insights,
  () => financing,
  () => abroad,
  () => account,
  () => auctions,
  () => auctionCards,
  () => auctionDetail,
  () => auctionEntry,
  () => auctionPages,
  () => groupAuctions,
  () => auctionLists,
  () => auctionHelp,
  () => ownAuctions,
  () => banners,
  () => homeWidgets,
  () => identity,
  () => invoices,
  () => maps,
  () => matching,
  () => myListings,
  () => myRequirements,
  () => payments,
  () => payouts,
  () => plans,
  () => plotsMap,
  () => posting,
  () => postingFields,
  () => postingSteps,
  () => projects,
  () => projectPages,
  () => projectsTab,
  () => requirementForm,
  () => requirementPlaces,
  () => requirements,
  () => reservations,
  () => saved,
  () => session,
  () => shortForms,
  () => subUsers,
  () => units,
  () => uploads,
  () => wallet,
  () => walletHelp,
  () => deals,
  () => savedItems,
  () => welcome,
  () => links,
] as const;

type Merged<Tables, All = unknown> = Tables extends readonly [() => { en: infer First }, ...infer Rest]
  ? Merged<Rest, All & First>
  : All;
export type Texts = Merged<typeof TABLES>;

export type Content = Record<string, unknown>;
export const isTable = (value: unknown): value is Content => typeof value === 'object' && value !== null;
const UNSAFE = new Set(['__proto__', 'constructor', 'prototype']);

/** What a table holds at a dotted key. */
export const lookUp = (table: unknown, key: string) =>
  key.split('.').reduce((at, step) => (at as Content | undefined)?.[step], table);

export const isCounted = (value: unknown): value is Counted =>
  isTable(value) && 'one' in value && 'other' in value;

type Choose = (value: unknown, held: unknown, key: string) => unknown;

/**
 * Lays one table over another, records and lists position by position; what the newer one lacks stays.
 * `choose` may take something else in a value's place.
 */
export function mergeTexts(into: Content, from: Content, choose: Choose = value => value, group = '') {
  for (const [name, given] of Object.entries(from)) {
    if (UNSAFE.has(name) || given == null) continue;
    const held = into[name];
    const value = choose(given, held, group + name);
    if (!isTable(value)) into[name] = value;
    else {
      const isLike = isTable(held) && Array.isArray(value) === Array.isArray(held);
      if (!isLike) into[name] = Array.isArray(value) ? [] : {};
      mergeTexts(into[name] as Content, value, choose, `${group}${name}.`);
    }
  }
}
