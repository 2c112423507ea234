import { afterAwake } from '#/platform/awake';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';
import { isOnline } from '#/platform/life';
import { type ApiResponse, Unconfirmed } from '#/state/api';
import { hosts } from './address';
import { emit } from './bus';
import { log } from './log';
import { readAnswer } from './readAnswer';

export const API_RESPONSE_SUCCESS = 200;
const CREATED = 201;
export const EXPIRED = 401;
const TIMED_OUT = 408;
const TOO_MANY = 429;
const MAINTENANCE = 699;
export const DEFAULT_ERROR_STATUS = 500;

/**
 * Whether a status leaves open if the server has done what was asked: the server failed, is in maintenance or had no time for
 * the request, or a gateway answered in its place.
 */
export const isUndecided = (status: number) =>
  status >= DEFAULT_ERROR_STATUS || status === TIMED_OUT || status === TOO_MANY;

/** The error text for a response that cannot be parsed. */
export const DEFAULT_ERROR_STRING = isRTL()
  ? 'حدث خطأ، يرجى المحاولة لاحقا'
  : 'Something went wrong try agin after sometime';

/** The error of a request whose session has ended. `failureText` has the words for it. */
export const SIGNED_OUT = Object.freeze({ isSignedOut: true });

/** For requests that only read, or that do no harm when they are sent again. */
export const SOON = { timeout: 10_000 };
/**
 * For requests that change something: the server may do its work although its answer comes late. If the app had reported a
 * failure by then, the user might send the same thing twice, be refused what they already have, or see an older change replace
 * a newer one. A question to a bank may take as long.
 */
export const PATIENT = { timeout: 60_000 };
/** A gateway gives these answers when it can't reach the server behind it, or not in time. */
const UNREACHED = [502, 503, 504];
/** Milliseconds between a lost answer and the second try. */
const PAUSE = 500;

export type NetworkCallConfig = {
  /** The endpoint's path with its leading "/" and any query. */
  url: string;
  method: 'GET' | 'POST' | 'PUT' | 'PATCH';
  headers?: Record<string, string>;
  data?: unknown;
  /** Another server than the API's. */
  baseUrl?: string;
  noCache?: boolean;
  /** A GET that changes something or is timed. */
  once?: boolean;
  /** A POST that only reads. */
  asks?: boolean;
  /** The caller's own cancellation; it takes the place of the time-out. */
  signal?: AbortSignal;
  timeout?: number;
  /** `data` is a form that is sent as it is. */
  file?: boolean;
  /** Called while a form is sent, with the share that is already sent. */
  onSent?: (share: number) => void;
  /** Goes to an outside service: its 401 does not end the session. */
  isExternalAPICall?: boolean;
  /** A token that the address carries; the log shows stars in its place. */
  secret?: string;
  /** Keeps `null` entries in the response's lists. */
  keepGaps?: boolean;
};

type Body = { status?: unknown; message?: string } | null;

/** A multipart body's content type must name its boundary, which only `fetch` knows. */
const withoutContentType = ({ 'Content-Type': _, ...others }: Record<string, string> = {}) => others;

type Received = { status: number; text: string };

/** Longer than any upload takes. Without this limit, an iPhone ends a request after a minute without progress. */
const HOUR = 3_600_000;

/** Sends a form. `fetch` doesn't tell how much is already sent, and on phones it would read the files into memory first. */
const sendForm = (
  address: string,
  { method, headers, data, onSent }: NetworkCallConfig,
  signal: AbortSignal,
) =>
  new Promise<Received>((done, fail) => {
    const request = new XMLHttpRequest();
    request.open(method, address);
    request.timeout = HOUR;
    // A browser sends its own `User-Agent`, and complains when a script sets another.
    for (const [name, value] of Object.entries(withoutContentType(headers)))
      if (name !== 'User-Agent' || device.os !== 'web') request.setRequestHeader(name, value);
    if (onSent) request.upload.onprogress = ({ loaded, total }) => onSent(total ? loaded / total : 0);
    request.onload = () => done({ status: request.status, text: request.responseText });
    // After a success, `onload` comes first, and then this changes nothing.
    request.onloadend = () => fail(new TypeError('The upload was cut off'));
    signal.addEventListener('abort', () => request.abort());
    request.send(data as FormData);
    if (signal.aborted) request.abort();
  });

/**
 * Sends a request a second time if no answer came, only a part of it, or only that of a gateway. Else a part of a page would
 * be missing without any message. Both tries share one time limit, so that the user doesn't wait longer for a failure.
 */
async function sendTwice(send: () => Promise<Received>, end: AbortSignal) {
  const first = await send().then(
    response => ({ response }),
    thrown => ({ response: undefined, thrown }),
  );
  const isLost = !first.response || UNREACHED.includes(first.response.status);
  if (isLost && !end.aborted && (await isOnline())) {
    await new Promise(done => setTimeout(done, PAUSE));
    if (!end.aborted) return send();
  }
  if (first.response) return first.response;
  throw first.thrown;
}

/**
 * Sends a request and turns every HTTP response into one envelope, whose body has `undefined` in place of `null`.
 * It rejects only when no response comes: no connection, the time-out, the caller's cancellation.
 *
 * All requests to the back end and the content service pass here. The only others are those of maps and place search,
 * pictures, web pages, documents, downloads, sockets, the outlines of plans, and the third-party services.
 */
export async function makeNetworkCall<T = unknown>(config: NetworkCallConfig): Promise<ApiResponse<T>> {
  const { url, method, headers, data, baseUrl, noCache, once, asks, signal, file, secret } = config;
  const address = (baseUrl || hosts().api) + url;
  log(secret ? address.replaceAll(secret, '***') : address);

  const reads = method === 'GET' && !once;
  const { timeout = (reads || asks ? SOON : PATIENT).timeout } = config;
  const changes = !reads && !asks && !file;
  // Without a connection, the request never leaves the phone.
  const leaves = changes && isOnline();
  const limit = new AbortController();
  // The time-out doesn't count the time in the background. Else a user who comes back would read of a failure, although the
  // answer is there or the app could ask once more.
  const release = signal ? undefined : afterAwake(timeout, () => limit.abort());
  try {
    const end = signal ?? limit.signal;
    const send = async (): Promise<Received> => {
      const response = await fetch(address, {
        method,
        headers: { ...headers, ...(noCache && { pragma: 'no-cache', 'cache-control': 'no-cache' }) },
        body: data === undefined ? undefined : JSON.stringify(data),
        signal: end,
      });
      return { status: response.status, text: await response.text() };
    };
    const response = await (file ? sendForm(address, config, end) : reads ? sendTwice(send, end) : send());
    log(String(response.status));
    const answer = envelope(response, config) as ApiResponse<T>;
    return changes && isUndecided(answer.status) ? { ...answer, mayStand: true } : answer;
  } catch (thrown) {
    throw (await leaves) ? new Unconfirmed(String(thrown)) : thrown;
  } finally {
    release?.();
  }
}

function envelope(
  { status, text }: Received,
  { url, isExternalAPICall, headers, keepGaps }: NetworkCallConfig,
): ApiResponse {
  if (status === EXPIRED) {
    if (!isExternalAPICall) {
      const token = headers?.authorization ?? '';
      emit('ACCESS_TOKEN_EXPIRE_ERROR', { data: {}, status, message: DEFAULT_ERROR_STRING, token });
    }
    return { status, data: {} };
  }
  let data: Body;
  try {
    data = readAnswer(JSON.parse(text), keepGaps, url.split('?')[0]);
  } catch {
    // An outside service may say "Not Found" or "Bad Request" in plain words; any other page may be a proxy's.
    const isRefused = isExternalAPICall && [400, 404].includes(status);
    return { status: isRefused ? status : DEFAULT_ERROR_STATUS, message: DEFAULT_ERROR_STRING };
  }
  if (status === API_RESPONSE_SUCCESS || status === CREATED) return { status: API_RESPONSE_SUCCESS, data };
  if (data === null) return { status: DEFAULT_ERROR_STATUS, data, message: DEFAULT_ERROR_STRING };
  if (status === MAINTENANCE) emit('MAINTENAINCE_ERROR', { data, status });
  // The body may have a status of its own, but that may also be a word such as "error".
  const own = typeof data.status === 'number' && data.status;
  return { status: own || status, data, message: data.message };
}

/** Reads a public JSON file, without headers. Undefined when no response comes; throws when the body is not JSON. */
export async function getJsonFromApi(address: string): Promise<unknown> {
  const limit = new AbortController();
  const release = afterAwake(SOON.timeout, () => limit.abort());
  const text = await fetch(address, { signal: limit.signal })
    .then(response => response.text())
    .catch(() => undefined);
  release();
  return text === undefined ? undefined : JSON.parse(text);
}
