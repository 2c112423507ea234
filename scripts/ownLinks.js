/** The pages of the web sites that the app has too; all others stay in the browser, also when the app opens them. */
const PAGES = ['property', 'project', 'search', 'auction', 'auction-group', 'broker-microsite'];
const IN_LANGUAGES = ['en', 'ar'].flatMap(language => PAGES.map(page => `/${language}/${page}`));

/**
 * Which https links open the app instead of a browser: those of this build's own sites.
 * @param {Record<string, string | undefined>} env
 */
function ownLinks({ EXPO_PUBLIC_HOSTS, EXPO_PUBLIC_ENVIRONMENT = 'DEV4' }) {
  const sites = JSON.parse(EXPO_PUBLIC_HOSTS || '{}')[EXPO_PUBLIC_ENVIRONMENT] ?? {};
  /** @type {Record<string, string[]>} */
  const paths = {};
  /** @type {(site: string | undefined, pages: string[]) => void} */
  const add = (site, pages) => {
    if (!site?.startsWith('https://')) return;
    const { host, pathname } = new URL(site);
    const prefixes = pages.map(page => pathname.replace(/\/$/, '') + page);
    paths[host] = [...new Set([...(paths[host] ?? []), ...prefixes])];
  };
  add(sites.deepLink, ['/']);
  add(sites.web, IN_LANGUAGES);
  add(sites.auctionWeb, IN_LANGUAGES);
  const domains = Object.keys(paths).map(host => `applinks:${host}`);
  return {
    // Even an empty list would ask for the right to have some, which not every developer's account gives.
    associatedDomains: domains.length ? domains : undefined,
    // One filter a host: within one, Android joins every host with every path.
    intentFilters: Object.entries(paths).map(([host, prefixes]) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: prefixes.map(pathPrefix => ({ scheme: 'https', host, pathPrefix })),
    })),
  };
}

module.exports = { ownLinks };
