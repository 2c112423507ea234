import type { Api, CallOptions, HeaderKind } from '#/state/api';
import { content, hosts } from './address';
import { generateHeaders, type Headers } from './headers';
import { makeNetworkCall, type NetworkCallConfig } from './network';

const HEADERS: Record<HeaderKind, (token?: string) => Headers> = {
  plain: () => generateHeaders(),
  user: token => generateHeaders(token),
  listing: token => generateHeaders(token, true),
  plainListing: () => generateHeaders(undefined, true),
  insights: token => generateHeaders(token, false, true),
  auction: token => generateHeaders(token, false, false, true),
};

/** A client for one kind of headers; `currentToken` is read anew for every call. */
export function createApi(kind: HeaderKind, currentToken: () => string | undefined = () => undefined): Api {
  const send = async <Body>(
    method: NetworkCallConfig['method'],
    url: string,
    data: unknown,
    { token = currentToken(), headers, ...options }: CallOptions = {},
  ) =>
    makeNetworkCall<Body>({
      ...options,
      method,
      url,
      data,
      headers: { ...HEADERS[kind](token), ...headers },
    });
  return {
    get: (url, options) => send('GET', url, undefined, options),
    post: (url, body, options) => send('POST', url, body, options),
    put: (url, body, options) => send('PUT', url, body, options),
    content: (collection, slug) =>
      makeNetworkCall({
        method: 'GET',
        baseUrl: hosts().content,
        url: content(collection, slug),
        isExternalAPICall: true,
      }),
  };
}
