import { moduleTypes } from '#/domain/links/modules';
import { locationTypes } from '#/domain/places/places';
import { RESOLVE_DEEPLINK_URL } from '#/services/endpoints/shell';
import { consts } from '#/services/names/consts';
import { link, page, paragraph } from '../../server/page';
import { ok, route, Stop } from '../../server/route';
import type { World } from '../../world/records';
import { offerOf } from '../listings/listings';
import { EXAMPLE_LINKS } from './examples';

type Query = Record<string, string>;

/** What an address begins with: the sites that one process plays here, each with its own name elsewhere. */
const SITES = ['web', 'link', 'auctions'];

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
    countryid: country?.id,
    countryNameEn: country?.name.en,
    countryNameAr: country?.name.ar,
    cityid: city?.id,
    cityNameEn: city?.name.en,
    cityNameAr: city?.name.ar,
    districtid: chosen.map(({ id }) => id),
    districtNameEn: chosen.map(({ name }) => name.en),
    districtNameAr: chosen.map(({ name }) => name.ar),
    propertyTypeData: listed('propertyTypeData'),
    bedroomsCount: listed('bedroomsCount'),
    bathroomsCount: listed('bathroomsCount'),
    project: query.project === consts.TRUE,
  };
}

/** An address as its reader sees it: its parts after the site and the language, and its query. */
interface Read {
  world: World;
  path: readonly string[];
  query: Query;
}
type Reader = (read: Read) => object | undefined;

/** The end of a page's address is the slug of what it shows, and a slug ends with an id. */
const idAt = (path: readonly string[]) => /\d+$/.exec(path.at(-1) ?? '')?.[0];

/** One that has left the market is named too, so that the app can say so. */
const readProperty: Reader = ({ world, path, query }) => {
  const id = idAt(path);
  const offer = offerOf(world, id);
  const isProperty = offer?.type === 'listing';
  return {
    identifier: offer?.id ?? id,
    isProperty,
    type: isProperty ? offer.purpose : undefined,
    parameters: { ...query, isSimilar: query.isSimilar === consts.TRUE },
  };
};

/** A project, or below its id one of its units: a unit's slug ends with its place. */
const readProject: Reader = ({ world, path, query }) => {
  const whole = offerOf(world, path.at(-2));
  const unit = whole?.type === 'project' && whole.units[Number(idAt(path)) - 1];
  if (unit) return { identifier: unit.id, parameters: { ...query, projectId: whole.id } };
  const offer = offerOf(world, idAt(path));
  return offer?.type === 'project' ? { identifier: offer.id } : undefined;
};

const { search, property, project, auction, auctionGroup, masterPlan } = moduleTypes;

/** Links that say more than a page's name and their own query. */
const READERS: Partial<Record<string, Reader>> = {
  // The type of a search is a category and no purpose.
  [search]: ({ world, query }) => ({ type: undefined, parameters: searchLink(world, query) }),
  [property]: readProperty,
  [project]: readProject,
  [auctionGroup]: ({ path: [identifier] }) => ({ module: auction, type: auctionGroup, identifier }),
  [masterPlan]: ({ world, query }) => ({ isMasterplan: offerOf(world, query.masterplanId)?.type === 'plan' }),
};
const MODULES: string[] = Object.values(moduleTypes);

/** Reads an address as the screen that it opens; undefined when it opens none. */
export function readLink(world: World, address: string) {
  if (!URL.canParse(address, 'http://localhost')) return undefined;
  const { protocol, host, pathname, searchParams } = new URL(address, 'http://localhost');
  // In an address of the app's own scheme, the path begins where others have the host.
  const whole = protocol.startsWith('http') ? pathname : `/${host}${pathname}`;
  const parts = whole.split('/').filter(Boolean);
  const inSite = parts.slice(parts.findIndex(part => !SITES.includes(part)));
  const language = [consts.EN, consts.AR].find(code => code === inSite[0]);
  const [module = '', ...path] = language ? inSite.slice(1) : inSite;
  const query: Query = Object.fromEntries(searchParams);
  if (!MODULES.includes(module)) return undefined;
  const read = READERS[module] ?? (() => ({ identifier: path[0] }));
  const told = read({ world, path, query });
  return told && { module, locale: language ?? consts.AR, type: query.type, parameters: query, ...told };
}

/** In a browser the pages that the app shares open the app, as they do on a phone. */
const opensApp = (path: string) =>
  route('GET', path, ({ origin }, reply) =>
    reply.redirect(`/?link=${encodeURIComponent(origin + reply.request.url)}`),
  );

export const links = [
  route('GET', RESOLVE_DEEPLINK_URL, ({ state, query: { url }, say }) => {
    const data = url && readLink(state.world, url);
    if (!data) throw new Stop(404, say('This link leads nowhere.', 'هذا الرابط لا يؤدي إلى أي صفحة.'));
    return ok(data);
  }),

  ...[
    '/link/*',
    '/web/auctions/*',
    '/web/masterplan/*',
    '/web/:language/property/*',
    '/web/:language/project/*',
  ].map(opensApp),

  // An installed app takes its own scheme without owning a domain. Only a broker's web page is loaded from the link's
  // own address, which must be one of the web then.
  route('GET', '/pages/links', ({ origin }, reply) =>
    page(
      reply,
      'en',
      'Links that open the app',
      ...Object.values(EXAMPLE_LINKS).map(([path, opens]) => {
        const here = link('In this browser', `/?link=${encodeURIComponent(origin + path)}`, 'main');
        const onPhone =
          path === EXAMPLE_LINKS.microsite[0] ? '' : link('In the phone’s app', `selvar:/${path}`);
        return `<section>${paragraph(opens)}<dl style="margin-top:12px">${here}${onPhone}</dl></section>`;
      }),
    ),
  ),
];
