import { address, isOwnSite } from '#/services/address';

/** The address of a broker's own web page. Only our own sites learn who comes, and no listener on the way. */
export function getMicrositeUrl(link: string, token?: string) {
  const [page = ''] = link.split('#');
  const isSafe = isOwnSite(page) && /^https:/i.test(page);
  return address('', page, { source: 'selvar', authToken: (isSafe && token) || undefined });
}
