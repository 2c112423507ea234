import { locationTypes } from '#/domain/places/places';
import { RESOLVE_DEEPLINK_URL } from '#/services/endpoints/shell';
import { consts } from '#/services/names/consts';
import { ok, route, Stop } from '../../server/route';
import type { World } from '../../world/records';
import { offerOf } from '../listings/listings';

type Query = Record<string, string>;

/** What a search link says, with the names of its places; lists run side by side. */
function searchLink({ cities, countries, districts }: World, query: Query) {
  const listed = (name: string) => query[name]?.split(',').filter(Boolean) ?? [];
  const chosen = listed('districtid').flatMap(id => districts.find(each => String(each.id) === id) ?? []);
  const city = cities.find(({ id }) => String(id) === query.cityid) ?? chosen[0]?.city;
  const country = countries.find(({ id }) => String(id) === (query.countryid ?? consts.COUNTRY_ID));
  const kind = city ? locationTypes.CITY : locationTypes.COUNTRY;
  return {
    locationType: chosen.length ? locationTypes.DISTRICT : kind,
    ...query,
    ...{ countryid: country?.id, countryNameEn: country?.name.en, countryNameAr: country?.name.ar },
    ...{ cityid: city?.id, cityNameEn: city?.name.en, cityNameAr: city?.name.ar },
    districtid: chosen.map(({ id }) => id),
    districtNameEn: chosen.map(({ name }) => name.en),
    districtNameAr: chosen.map(({ name }) => name.ar),
    propertyTypeData: listed('propertyTypeData'),
    bedroomsCount: listed('bedroomsCount'),
    bathroomsCount: listed('bathroomsCount'),
    project: query.project === consts.TRUE,
  };
}

/** The listing that a page of the web site shows: the end of its address is its slug. */
function offerAt(world: World, path: readonly string[]) {
  const [slug = '', parent = ''] = path.toReversed();
  const whole = offerOf(world, parent);
  if (whole?.type === 'project') return whole.units.find(unit => unit.slug === slug);
  const offer = offerOf(world, /\d+$/.exec(slug)?.[0]);
  return offer?.type === 'plan' ? undefined : offer;
}

/** Reads an address as the screen that it opens: its first part names it, after the site and the language. */
export function readLink(world: World, link: string) {
  const { pathname, searchParams } = new URL(link, 'http://localhost');
  const parts = pathname.split('/').filter(part => part && part !== 'web' && part !== 'link');
  const language = [consts.EN, consts.AR].find(code => code === parts[0]);
  const [module, ...path] = language ? parts.slice(1) : parts;
  const query: Query = Object.fromEntries(searchParams);
  const data = { module, locale: language ?? consts.AR, type: query.type, parameters: query };

  // The type of a search is a category and no purpose.
  if (module === consts.SEARCH) return { ...data, type: undefined, parameters: searchLink(world, query) };
  if (module === 'masterplan') {
    const isMasterplan = offerOf(world, query.masterplanId)?.type === 'plan';
    return { ...data, isMasterplan };
  }
  if (module !== consts.PROPERTY && module !== consts.PROJECT) return { ...data, identifier: path[0] };
  const offer = offerAt(world, path);
  const parent = offer?.type === 'listing' ? offer.unit?.project.id : undefined;
  return {
    ...data,
    ...{ identifier: offer?.id, isProperty: offer?.type === 'listing' },
    type: offer?.type === 'listing' ? offer.purpose : undefined,
    parameters: { ...query, projectId: parent, isSimilar: query.isSimilar === consts.TRUE },
  };
}

export const links = [
  route('GET', RESOLVE_DEEPLINK_URL, ({ state, query, say }) => {
    const { url = '' } = query;
    const link = URL.canParse(url, 'http://localhost') ? readLink(state.world, url) : undefined;
    if (!link?.module)
      throw new Stop(404, say('This link leads nowhere.', 'هذا الرابط لا يؤدي إلى أي صفحة.'));
    return ok(link);
  }),
];
