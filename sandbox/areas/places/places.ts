import type { Id } from '#/domain/listing/listingRecord';
import { type City as CityRow, locationTypes, makePlace } from '#/domain/places/places';
import { findRows } from '#/domain/typing/find';
import {
  AUCTION_REGIONS_LOCATION,
  CITY_ZONE_URL,
  FIND_CURR_LOCATION_DISTRICT,
  REGION_LIST_URL,
  SEARCH_AUTO_SUGGEST,
  SEARCH_CITY_LIST_URL,
} from '#/services/endpoints/places';
import { plainDigits } from '#/services/formats';
import { type Ask, ok, refuse, route } from '../../server/route';
import type { City, District, Listing, Point, Text, World } from '../../world/records';
import { countByCity } from '../auctions/lists';
import { countByPlace, kilometres, search } from '../listings/listings';
import { districtsOf, type Position, readPoint } from '../listings/wishes';

/** Hail: a requirement's districts there are chosen from the list alone. */
const CITY_WITHOUT_OUTLINES = 285;

type Asker = Omit<Ask, 'body'>;

/** What is asked of places: a typed text, the districts of a city, or all cities. */
interface Wish {
  propertyFor?: string;
  searchText?: string;
  cityId?: Id | null;
  /** Chosen already: others near them are wanted. */
  districtId?: readonly Id[] | Id | null;
  pageSize?: number;
  currentGeoLocation?: Position | null;
}

/** A text as it is compared: the same for أ and ا, ة and ه, ى and ي, and for small and capital letters. */
export const folded = (text: string) =>
  plainDigits(text)
    .toLowerCase()
    .normalize('NFKD')
    .replace(/[\p{M}ـ]/gu, '')
    .replaceAll('ة', 'ه')
    .replaceAll('ى', 'ي')
    .replace(/[^\p{L}\p{N}]+/gu, ' ')
    .trim();

const bare = (text: string) => folded(text).replaceAll(' ', '');
/** How far a name is from a typed text: 0 when it begins so, with or without its article, 1 when it holds it. */
const distanceOf = ({ en, ar }: Text, text: string) => {
  const names = [bare(en), bare(ar)];
  if (names.some(name => name.startsWith(text) || name.replace(/^(al|ال)/, '').startsWith(text))) return 0;
  return names.some(name => name.includes(text)) ? 1 : 2;
};

type Count = (place: object) => number;
const countFor = ({ state }: Asker, propertyFor?: string, extra = {}) =>
  countByPlace(search(state.world, { propertyFor, ...extra }));

const common = (count: number, centre: Point) => ({
  propertyCount: count,
  searchType: 'location',
  center: { lat: centre[1], lon: centre[0] },
});

const districtRow = (district: District, { language }: Pick<Ask, 'language'>, count: Count) => {
  const { id, name, city, centre } = district;
  return {
    ...makePlace(locationTypes.DISTRICT, {
      name: name[language],
      city: city.name[language],
      countryId: city.country.id,
      cityId: city.id,
      districtId: id,
    }),
    ...common(count(district), centre),
  };
};

/** How high a city is on the map, in degrees: the app calls it a zoom level. */
const heightOf = ({ outline }: City) => {
  const heights = outline.flat().map(([, lat]) => lat);
  return Math.round((Math.max(...heights) - Math.min(...heights)) * 100) / 100;
};

const cityRow = (city: City, { language }: Pick<Ask, 'language'>, count: Count): CityRow => ({
  ...makePlace(locationTypes.CITY, {
    name: city.name[language],
    city: city.name[language],
    countryId: city.country.id,
    cityId: city.id,
  }),
  cityId: city.id,
  ...common(count(city), city.centre),
  popular: city.popular,
  zoomLevel: heightOf(city),
});

const saudi = ({ cities }: World) => cities.filter(({ country }) => country.id === 1);

/** The nearest is the one that a point lies in: each district reaches as far as that. */
const nearest = <T extends { centre: Point }>(places: readonly T[], point: Point) => {
  const [first] = places.toSorted((a, b) => kilometres(a.centre, point) - kilometres(b.centre, point));
  return first;
};

/** Every city with how much it offers of each kind, and the one around the phone. */
function cityList(ask: Asker, { propertyFor, currentGeoLocation }: Wish) {
  const cities = saudi(ask.state.world);
  const count = countFor(ask, propertyFor);
  const plans = countFor(ask, undefined, { plans: 'all' });
  const projects = countFor(ask, propertyFor, { project: true, type: 'residential' });
  const offices = countFor(ask, propertyFor, { project: true, type: 'commercial' });
  const row = (city: City): CityRow => ({
    ...cityRow(city, ask, count),
    zones: city.zones.map(zone => ({
      id: zone.id,
      name: zone.name[ask.language],
      propertyCount: count(zone),
      muhakatatCount: plans(zone),
    })),
    muhakatatCount: plans(city),
    compoundCount: projects(city),
    commercialCompoundCount: offices(city),
  });
  const point = readPoint(currentGeoLocation);
  const around = point ? nearest(cities, point) : cities[0];
  return { allCities: cities.map(row), currentLocationCity: around && row(around) };
}

/** Districts of a city: the popular ones, or those around the ones that are chosen already. */
function districtList(ask: Asker, wish: Wish) {
  const chosen = districtsOf({ districtId: wish.districtId });
  const { districts = [] } =
    ask.state.world.cities.find(({ id }) => String(id) === String(wish.cityId)) ?? {};
  const isChosen = ({ id }: District) => chosen.includes(String(id));
  const centres = districts.filter(isChosen).map(({ centre }) => centre);
  const count = countFor(ask, wish.propertyFor);
  const away = ({ centre }: District) => Math.min(...centres.map(point => kilometres(point, centre)));
  const rank = (district: District) => (centres.length ? away(district) : -count(district));
  const rows = districts
    .filter(district => !isChosen(district))
    .sort((a, b) => rank(a) - rank(b))
    .slice(0, wish.pageSize ?? 15)
    .map(district => ({
      ...districtRow(district, ask, count),
      ...(centres.length && { distanceString: `${away(district).toFixed(1)} ${ask.say('km', 'كم')}` }),
    }));
  return { allCities: rows };
}

const referenceRow = ({ id, reference, title, purpose }: Listing, { language }: Asker) => ({
  searchType: 'listing',
  id,
  listingReference: reference,
  title: title[language],
  propertyFor: purpose,
});

/** Places whose name holds a typed text, in either language, or sounds like it, and listings whose number begins with it. */
function suggestions(ask: Asker, { searchText = '', propertyFor, cityId, pageSize = 15 }: Wish) {
  const { world } = ask.state;
  const text = bare(searchText);
  if (!text) return [];
  const count = countFor(ask, propertyFor);
  const cities = saudi(world).filter(({ id }) => !cityId || String(id) === String(cityId));
  const districts = cities.flatMap(city => city.districts);
  const places = [
    ...(cityId ? [] : cities).map(place => ({ place, row: () => cityRow(place, ask, count) })),
    ...districts.map(place => ({ place, row: () => districtRow(place, ask, count) })),
  ].map(entry => ({ ...entry, distance: distanceOf(entry.place.name, text) }));
  const near = places
    .filter(({ distance }) => distance < 2)
    .sort((a, b) => a.distance - b.distance || count(b.place) - count(a.place));
  const rows = (near.length ? near : findRows(places, searchText, ({ place }) => place.name.en))
    .slice(0, pageSize)
    .map(({ row }) => row());
  const isNumber = /^\d{3,}$/.test(text);
  const listings = isNumber ? world.listings.filter(({ reference }) => reference.startsWith(text)) : [];
  return [...rows, ...listings.slice(0, 5).map(listing => referenceRow(listing, ask))];
}

const placesFor = (ask: Ask<Wish>) => {
  const { body } = ask;
  if (body.searchText?.trim()) return ok(suggestions(ask, body));
  return ok(body.cityId ? districtList(ask, body) : cityList(ask, body));
};

/** Farther from the middle of any district than this is nowhere. */
const REACH = 5;

const aroundPhone = ({ state, body, say, language }: Ask<Wish>) => {
  const point = readPoint(body.currentGeoLocation);
  const district = point && nearest(state.world.districts, point);
  if (!district || kilometres(district.centre, point) > REACH)
    return refuse(say('We have no homes around you yet.', 'لا توجد عقارات بالقرب منك حتى الآن.'));
  const count = countByPlace(search(state.world, { districtId: district.id }));
  return ok(districtRow(district, { language }, count));
};

const named = ({ id, name }: { id: number; name: Text }) => ({ id, name: name.en, ar_name: name.ar });

export const places = [
  route('POST', SEARCH_CITY_LIST_URL, placesFor),
  route('POST', SEARCH_AUTO_SUGGEST, placesFor),
  route('POST', FIND_CURR_LOCATION_DISTRICT, aroundPhone),

  // The cities that have something for a purpose, in both languages.
  route('GET', REGION_LIST_URL, ask => {
    const count = countFor(ask, ask.query.propertyFor);
    const cities = saudi(ask.state.world).filter(city => count(city) > 0);
    return ok(cities.map(city => ({ ...named(city), zones: city.zones.map(named) })));
  }),

  route('GET', CITY_ZONE_URL, ask =>
    ok(
      cityList(ask, {}).allCities.map(city => ({
        ...city,
        id: city.cityId,
        isKmlAvailable: city.cityId !== CITY_WITHOUT_OUTLINES,
        centerCoordinates: city.center,
      })),
    ),
  ),

  // Cities by their auctions.
  route<Wish>('POST', AUCTION_REGIONS_LOCATION, ask => {
    const text = bare(ask.body.searchText ?? '');
    const cities = saudi(ask.state.world).filter(({ name }) => distanceOf(name, text) < 2);
    const counts = countByCity(ask.state);
    return ok(
      cities.map(city => {
        const auctionCount = counts.get(city.id) ?? 0;
        return { ...cityRow(city, ask, () => auctionCount), auctionCount };
      }),
    );
  }),
];
