import { address, hosts } from '#/services/address';

/** Whether an address is on one of the marketplace's own sites, and safe from listeners on its way. */
function isOwnPage(page: string) {
  const { web, auctionWeb, masterPlanWeb, deepLink } = hosts();
  const originOf = (url: string) => /^https:\/\/[^/?#\\]+/i.exec(url)?.[0].toLowerCase();
  const origin = originOf(page);
  return Boolean(origin) && [web, auctionWeb, masterPlanWeb, deepLink].some(own => originOf(own) === origin);
}

/** The address of a broker's own web page. Only the marketplace's own sites learn who comes. */
export function getMicrositeUrl(link: string, token?: string) {
  const [page = ''] = link.split('#');
  return address('', page, { source: 'selvar', authToken: (isOwnPage(page) && token) || undefined });
}
