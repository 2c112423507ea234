import { searchSlug } from '#/domain/search/filterTables';
import { mergeSearches, type StoredSearch } from '#/domain/search/recentSearches';
import { POST_POPULAR_SEARCH } from '#/services/endpoints/home';
import { CREATE_RECENT_SEARCH, GET_RECENT_SEARCH } from '#/services/endpoints/places';
import { consts } from '#/services/names/consts';
import { type Ask, ok, route } from '../../server/route';
import type { Text } from '../../world/records';
import { type Account, ownSession } from '../session/accounts';

export const startSearches = () => ({
  /** What people searched for, the newest first. */
  searches: new Map<Account['id'], StoredSearch[]>(),
});
declare module '../../server/route' {
  interface State extends ReturnType<typeof startSearches> {}
}

const MOST = 20;

/** What many look for: a kind of home and a city. */
const POPULAR = {
  [consts.PROPERTY_BUY]: [
    ['villa', 273],
    ['apartment', 274],
    ['residential-land', 273],
    ['villa', 277],
  ],
  [consts.PROPERTY_RENT]: [
    ['apartment', 273],
    ['floor', 274],
    ['villa', 273],
  ],
} as const;

const purposeIn = (say: Ask<unknown>['say'], purpose?: string) =>
  purpose === consts.PROPERTY_RENT ? say('Rent', 'إيجار') : say('Buy', 'شراء');

/** A device's search in the language that it speaks now; what the world doesn't know keeps its names. */
function inLanguage({ state, language, say }: Ask<unknown>, search: StoredSearch): StoredSearch {
  const { cities, districts, kinds } = state.world;
  const { cityId, districtId, propertySubTypeSlug: slugs } = search;
  const namesOf = (rows: readonly { name: Text }[], held?: readonly string[]) =>
    rows.length === held?.length ? rows.map(({ name }) => name[language]) : held;
  const city = cities.filter(({ id }) => cityId?.some(each => Number(each) === id));
  const district = (districtId ?? []).flatMap(each => districts.filter(({ id }) => id === Number(each)));
  const types = (slugs ?? []).flatMap(
    each => kinds.find(({ slug }) => slug === each || searchSlug(slug) === each) ?? [],
  );
  return {
    ...search,
    propertyFor: purposeIn(say, search.propertyForSlug),
    country: namesOf(
      city.map(({ country }) => country),
      search.country,
    ),
    city: namesOf(city, search.city),
    district: namesOf(district, search.district),
    propertySubType: namesOf(types, search.propertySubType),
  };
}

const popular = ({ state, language, say }: Ask<unknown>, purpose: keyof typeof POPULAR) =>
  POPULAR[purpose].flatMap(([slug, cityId], i): StoredSearch[] => {
    const city = state.world.cities.find(({ id }) => id === cityId);
    const kind = state.world.kinds.find(each => each.slug === slug);
    if (!city || !kind) return [];
    return [
      {
        id: `${purpose}-${i + 1}`,
        country: [city.country.name[language]],
        countryId: [city.country.id],
        city: [city.name[language]],
        cityId: [city.id],
        district: [],
        districtId: [],
        propertyFor: purposeIn(say, purpose),
        propertyForSlug: purpose,
        propertySubType: [kind.name[language]],
        propertySubTypeSlug: [searchSlug(slug)],
      },
    ];
  });

export const searches = [
  route('GET', GET_RECENT_SEARCH, ask => {
    const { account } = ownSession(ask);
    return ok(ask.state.searches.get(account.id) ?? []);
  }),

  // After a sign-in the searches of the device join those of the account.
  route<{ userSearch: StoredSearch[] }>('POST', CREATE_RECENT_SEARCH, ask => {
    const { account } = ownSession(ask);
    const joined = mergeSearches(ask.state.searches.get(account.id), ask.body.userSearch).slice(0, MOST);
    ask.state.searches.set(account.id, joined);
    return ok(joined);
  }),

  // The device sends its own searches and gets them back beside the popular ones.
  route<StoredSearch[]>('POST', POST_POPULAR_SEARCH, ask =>
    ok({
      locale: ask.language,
      recentSearches: Array.isArray(ask.body) ? ask.body.map((search = {}) => inLanguage(ask, search)) : [],
      popularSearches: {
        buy: popular(ask, consts.PROPERTY_BUY),
        rent: popular(ask, consts.PROPERTY_RENT),
      },
    }),
  ),
];
