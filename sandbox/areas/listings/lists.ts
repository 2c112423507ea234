import type { Id } from '#/domain/listing/listingRecord';
import {
  NEAR_BY_PROPERTY_URL,
  PROPERTIES_FILTER_URL,
  PROPERTIES_FILTER_URL_V5,
  PROPERTIES_FILTER_URL_V6,
  PROPERTIES_NEARBY_FILTER_URL,
  SIMILER_PROPERTY_URL,
} from '#/services/endpoints/listings';
import { TRENDING_PROJECT_URL } from '#/services/endpoints/projects';
import { FEATURED_AGENT_URL } from '#/services/endpoints/results';
import { type Ask, ok, route } from '../../server/route';
import { cardsFor } from '../saved/marks';
import { listerOf } from './cards';
import { type Found, isFree, offerOf, pageOf, search } from './listings';
import type { Wish } from './wishes';

interface Body extends Wish {
  /** False asks for the counts alone. */
  includeProperties?: boolean;
  includeSelectedDistrictIdCount?: boolean;
  /** Asks for the one before and the one after `selectedIndex`, or without that `selectedEntityId`. */
  isNextPrevious?: boolean;
  selectedIndex?: number;
  selectedEntityId?: Id;
}

/** Who helps when nothing fits. */
const EXPERT = { name: 'Selvar', phone: '500000000', whatsApp: '500000000', phoneNumberCountryCode: '966' };

type Asker = Omit<Ask, 'body'>;

/** A found list as the app gets it: one page of full records, and how many there are in all. */
export const listOf = (ask: Asker, found: readonly Found[], { includeProperties, ...page }: Body = {}) => ({
  properties: includeProperties === false ? [] : pageOf(found, page).map(cardsFor(ask)),
  count: found.length,
  contactDetails: EXPERT,
});

const results = (ask: Ask<Body>) => {
  const { body, state } = ask;
  const found = search(state.world, body);
  if (body.isNextPrevious) {
    const at =
      body.selectedIndex ??
      found.findIndex(({ offer }) => String(offer.id) === String(body.selectedEntityId));
    const around = at < 0 ? [] : [found[at - 1], found[at + 1]];
    const card = cardsFor(ask);
    return ok({ properties: around.map(entry => (entry ? card(entry) : null)), count: found.length });
  }
  const inDistricts = { ...body, neighborhoodsData: null };
  return ok({
    ...listOf(ask, found, body),
    ...(body.includeSelectedDistrictIdCount && {
      selectedDistrictCount: [body.districtId ?? []].flat().length
        ? search(state.world, inDistricts).length
        : 0,
    }),
  });
};

interface Around extends Body {
  property_id?: Id;
  distance?: Id;
}

const similar = (ask: Ask<Around>) => {
  const offer = offerOf(ask.state.world, ask.body.property_id);
  if (!offer) return ok(listOf(ask, []));
  const isHome = offer.type === 'listing';
  const kinds = isHome ? [offer.kind] : offer.type === 'project' ? offer.kinds : [];
  const found = search(ask.state.world, {
    propertyFor: offer.type === 'plan' ? null : offer.purpose,
    propertyTypeData: kinds.map(({ slug }) => slug),
    priceRange: isHome ? [{ min: offer.price * 0.7, max: offer.price * 1.3 }] : null,
    countryId: offer.district.city.country.id,
    cityId: offer.district.city.id,
    excludePropertiesId: [offer.id],
    ...(offer.type === 'plan' && { plans: 'all' }),
    project: offer.type === 'project',
  }).filter(({ offer: other }) => other.type === offer.type && (other.type !== 'listing' || isFree(other)));
  // The app names the district above them.
  const isNear = ({ offer: other }: Found) => other.district === offer.district;
  const nearest = found.sort((a, b) => Number(isNear(b)) - Number(isNear(a)));
  return ok(listOf(ask, nearest.slice(0, 10)));
};

const aroundListing = (ask: Ask<Around>) => {
  const { property_id, distance, page, pageSize = 10 } = ask.body;
  const offer = offerOf(ask.state.world, property_id);
  if (!offer) return ok(listOf(ask, []));
  const found = search(ask.state.world, {
    propertyFor: offer.type === 'plan' ? null : offer.purpose,
    excludePropertiesId: [offer.id],
    nearbySearch: { distance, location: offer.point },
  });
  return ok(listOf(ask, found, { page, pageSize }));
};

/** Brokers who pay to stand among the results, those with most listings in the chosen districts first. */
const featuredAgents = (ask: Ask<Body>) => {
  const counts = new Map<number, number>();
  for (const { offer } of search(ask.state.world, ask.body)) {
    const { id } = offer.advertiser;
    counts.set(id, (counts.get(id) ?? 0) + 1);
  }
  const countOf = ({ id }: { id: number }) => counts.get(id) ?? 0;
  const agent = ask.state.world.advertisers
    .filter(broker => broker.featured && broker.phone && countOf(broker) > 0)
    .sort((a, b) => countOf(b) - countOf(a))
    .slice(0, 6)
    .map(broker => ({ id: broker.id, ...listerOf(broker, ask), propertyCount: countOf(broker) }));
  // The app reads the agents beside the envelope.
  return { ...ok(), agent };
};

const trendingProjects = (ask: Ask<Body>) => {
  const { properties, count } = listOf(
    ask,
    search(ask.state.world, { ...ask.body, project: true }),
    ask.body,
  );
  return ok({ projects: properties, count });
};

/** Lists of listings; all of them ask the one search. */
export const lists = [
  route('POST', PROPERTIES_FILTER_URL, results),
  route('POST', PROPERTIES_FILTER_URL_V5, results),
  route('POST', PROPERTIES_FILTER_URL_V6, results),
  route('POST', PROPERTIES_NEARBY_FILTER_URL, results),
  route('POST', SIMILER_PROPERTY_URL, similar),
  route('POST', NEAR_BY_PROPERTY_URL, aroundListing),
  route('POST', TRENDING_PROJECT_URL, trendingProjects),
  route('POST', FEATURED_AGENT_URL, featuredAgents),
];
