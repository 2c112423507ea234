import type { Id } from '#/domain/listing/listingRecord';
import { calcDistance } from '#/domain/places/geography';
import { consts } from '#/services/names/consts';
import { kinds } from '../../world/kinds';
import type { Listing, Offer, Plot, Point, Project, World } from '../../world/records';
import { streetOf } from '../../world/words';
import { districtsOf, homeTest, isSet, placeTest, readPoint, type Wish } from './wishes';

export interface Found {
  offer: Offer;
  /** Kilometres, in a search around a point. */
  distance?: number;
}

/** Still on the market. */
export const isFree = ({ status }: Listing | Plot) => status === 'available' || status === 'reserved';

/** What gives a project or plan its prices and sizes: the available units or plots, else the reserved ones. */
export function priced<T extends Listing | Plot>(free: T[]) {
  const available = free.filter(({ status }) => status === 'available');
  return available.length ? available : free;
}

/** The free units of a project, of its own purpose. */
export const unitsOnOffer = ({ units, purpose }: Project) =>
  units.filter(unit => isFree(unit) && unit.purpose === purpose);

/** Without the number and the plan, which stand beside it. */
const titleOfPlot = ([street, ...others]: Plot['streets']) =>
  street && !others.length
    ? { en: `Plot on ${streetOf(street.width)}`, ar: `قطعة على شارع ${street.width} م` }
    : { en: 'Corner plot on two streets', ar: 'قطعة زاوية على شارعين' };

/** A plot as a home: land for sale in the place of its plan. */
export const plotAsHome = ({ plan, number, use, ...plot }: Plot): Listing => ({
  ...plan,
  ...plot,
  plot: { plan, number },
  type: 'listing',
  kind: kinds.find(({ slug }) => slug === `${use}-land`) as Listing['kind'],
  purpose: consts.PROPERTY_BUY,
  title: titleOfPlot(plot.streets),
  slug: `${plan.slug}-${number}`,
  reference: `${plan.id}-${number}`,
  media: { images: ['aerial-1-day.jpg', `${use}-land-1-day.jpg`, 'street-1-dusk.jpg'], floorPlans: [] },
  amenities: [],
});

// Everything in its orders, made once for a world

interface Item {
  offer: Offer;
  /** What it is found by, which is what its card tells of. */
  homes: readonly Listing[];
  /** What the cheapest costs, and how large the largest is. */
  price: number;
  area: number;
}

/** An offer with a package stands as far up as if only this share of the newer ones were there. */
const PUSHED = { premium: 0.2, featured: 0.4 };
/** What is sold or rented sinks soon. */
const GONE = 4;

/** What each order sorts by; `place` counts from the newest. */
const ORDERS = {
  relevance: ({ offer }: Item, place: number) => {
    if (offer.type === 'listing' && !isFree(offer)) return (place + 1) * GONE;
    return place * (offer.package ? PUSHED[offer.package] : 1);
  },
  newest: (_: Item, place: number) => place,
  lowestPrice: ({ price }: Item) => price,
  highestPrice: ({ price }: Item) => -price,
  largestSize: ({ area }: Item) => -area,
};
type Order = keyof typeof ORDERS;

function itemOf(offer: Offer): Item {
  const homes = priced(
    offer.type === 'listing'
      ? [offer]
      : offer.type === 'project'
        ? unitsOnOffer(offer)
        : offer.plots.filter(isFree).map(plotAsHome),
  );
  const price = Math.min(...homes.map(home => home.price));
  return { offer, homes, price, area: Math.max(...homes.map(home => home.area)) };
}

const prepared = new WeakMap<World, Record<Order, Item[]>>();
function ordersOf(world: World) {
  const held = prepared.get(world);
  if (held) return held;
  const { listings, projects, plans } = world;
  const items = [...listings, ...projects, ...plans].map(itemOf);
  const newest = items.sort((a, b) => b.offer.postedAt - a.offer.postedAt);
  const orders = Object.fromEntries(
    Object.entries(ORDERS).map(([name, rank]) => {
      const ranks = new Map(newest.map((item, place) => [item, rank(item, place)]));
      const rankOf = (item: Item) => ranks.get(item) ?? 0;
      return [name, newest.toSorted((a, b) => rankOf(a) - rankOf(b))];
    }),
  ) as Record<Order, Item[]>;
  prepared.set(world, orders);
  return orders;
}

/** Projects stand between the listings in groups of four, those of the best package first. */
function weave(items: Item[]) {
  const listings = items.filter(({ offer }) => offer.type !== 'project');
  const projects = items.filter(({ offer }) => offer.type === 'project');
  const isPremium = ({ offer }: Item) => offer.package === 'premium';
  const ranked = [...projects.filter(isPremium), ...projects.filter(item => !isPremium(item))];
  const rounds = Math.max(Math.ceil(listings.length / 12), Math.ceil(ranked.length / 4));
  return Array.from({ length: rounds }, (_, i) => [
    ...listings.slice(i * 12, i * 12 + 5),
    ...ranked.slice(i * 4, i * 4 + 4),
    ...listings.slice(i * 12 + 5, i * 12 + 12),
  ]).flat();
}

function typesOf({ plans, project, properties }: Wish): Offer['type'][] {
  if (plans) return ['plan'];
  if (isSet(project) && String(project) !== 'false') return ['project'];
  return properties ? ['listing'] : ['listing', 'project'];
}

function matching(world: World, wish: Wish, isThere: ReturnType<typeof placeTest>): Offer[] {
  const fits = homeTest(wish);
  const excluded = new Set(wish.excludePropertiesId?.map(String));
  const types = typesOf(wish);
  const order = wish.sort && Object.hasOwn(ORDERS, wish.sort) ? (wish.sort as Order) : 'relevance';
  const fitting = ordersOf(world)[order].filter(
    ({ offer, homes }) =>
      types.includes(offer.type) &&
      isThere(offer) &&
      (!wish.isVerified || offer.verified) &&
      (wish.plans !== 'master' || (offer.type === 'plan' && offer.master)) &&
      !excluded.has(String(offer.id)) &&
      homes.some(fits),
  );
  const mixes = order === 'relevance' && types.length > 1;
  return (mixes ? weave(fitting) : fitting).map(({ offer }) => offer);
}

/** From where a search around something measures: the districts chosen, else the city, else the point sent. */
function centresOf({ cities, districts }: World, wish: Wish): Point[] {
  const chosen = districtsOf(wish);
  const places = chosen.length
    ? districts.filter(({ id }) => chosen.includes(String(id)))
    : cities.filter(({ id }) => String(id) === String(wish.cityId));
  const point = readPoint(wish.nearbySearch?.location);
  return places.length || !point ? places.map(({ centre }) => centre) : [point];
}

export const kilometres = ([lon, lat]: Point, [otherLon, otherLat]: Point) =>
  calcDistance(lat, lon, otherLat, otherLon);

/** Like the search, but around its place and not in it; the nearest first. */
function nearby(world: World, wish: Wish): Found[] {
  const centres = centresOf(world, wish);
  const chosen = districtsOf(wish);
  const radius = Number(wish.nearbySearch?.distance ?? consts.NEARBY_SEARCH_RADIUS);
  return matching(world, { ...wish, sort: 'newest' }, ({ district }) => !chosen.includes(String(district.id)))
    .map(offer => ({
      offer,
      distance: Math.min(...centres.map(centre => kilometres(centre, offer.point))),
    }))
    .filter(({ distance }) => distance <= radius)
    .sort((a, b) => a.distance - b.distance);
}

/** What an id stands for. */
export const offerOf = (world: World, id: Id = ''): Offer | undefined => {
  const held = world.find(id);
  return held?.type === 'plot' ? plotAsHome(held) : held;
};

/** The one search behind all lists: everything that fits, in order. */
export function search(world: World, wish: Wish = {}): Found[] {
  if (wish.fav)
    return wish.fav.flatMap(entry => {
      const offer = offerOf(world, typeof entry === 'object' ? entry.id : entry);
      return offer ? { offer } : [];
    });
  if (wish.nearbySearch) return nearby(world, wish);
  return matching(world, wish, placeTest(wish)).map(offer => ({ offer }));
}

/** One page of a list; pages count from 0. */
export const pageOf = <T>(list: readonly T[], { page, pageSize }: Pick<Wish, 'page' | 'pageSize'>) => {
  const [at, size] = [Number(page ?? 0), Number(pageSize ?? 16)];
  return list.slice(at * size, (at + 1) * size);
};

/** How many there are in each district, zone, city and country. */
export function countByPlace(found: readonly Found[]) {
  const counts = new Map<object, number>();
  const add = (place?: object) => place && counts.set(place, (counts.get(place) ?? 0) + 1);
  for (const { offer } of found) {
    const { district } = offer;
    for (const place of [district, district.zone, district.city, district.city.country]) add(place);
  }
  return (place: object) => counts.get(place) ?? 0;
}
