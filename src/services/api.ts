import type { Api, CallOptions, HeaderKind } from '#/state/api';
import { content, hosts } from './address';
import { generateHeaders, generateMultiPartHeaders, type Headers } from './headers';
import { EXPIRED, makeNetworkCall, type NetworkCallConfig } from './network';

const HEADERS: Record<HeaderKind, (token?: string) => Headers> = {
  plain: () => generateHeaders(),
  user: token => generateHeaders(token),
  listing: token => generateHeaders(token, true),
  plainListing: () => generateHeaders(undefined, true),
  insights: token => generateHeaders(token, false, true),
  identity: token => generateHeaders(token, false, false, true),
  upload: token => generateMultiPartHeaders(token),
  none: () => ({}),
};

type Tokens = {
  /** Read anew for every call. */
  current: () => string | undefined;
  /** The token that has replaced a rejected one in the same session, if any. */
  successorOf: (rejected: string) => Promise<string | undefined>;
};

/** A client for one kind of headers. A request that was rejected for a token since renewed is sent once more. */
export function createApi(kind: HeaderKind, tokens?: Tokens): Api {
  const send = async <Body>(
    method: NetworkCallConfig['method'],
    url: string,
    data: unknown,
    { token = tokens?.current(), headers, ...options }: CallOptions & Pick<NetworkCallConfig, 'asks'> = {},
  ) => {
    const sendWith = (own: Headers) =>
      makeNetworkCall<Body>({ ...options, method, url, data, headers: { ...own, ...headers } });
    const first = HEADERS[kind](token);
    const response = await sendWith(first);
    if (response.status !== EXPIRED || !first.authorization) return response;
    const successor = await tokens?.successorOf(first.authorization);
    return successor ? sendWith(HEADERS[kind](successor)) : response;
  };
  return {
    get: (url, options) => send('GET', url, undefined, options),
    ask: (url, body, options) => send('POST', url, body, { ...options, asks: true }),
    post: (url, body, options) => send('POST', url, body, options),
    put: (url, body, options) => send('PUT', url, body, options),
    patch: (url, body, options) => send('PATCH', url, body, options),
    content: (collection, slug) =>
      makeNetworkCall({
        method: 'GET',
        baseUrl: hosts().content,
        url: content(collection, slug),
        headers: kind === 'plain' ? generateHeaders() : undefined,
        isExternalAPICall: true,
      }),
  };
}
