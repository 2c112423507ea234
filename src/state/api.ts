/**
 * What every network call gives; `data` is the parsed body with the server's own `status`, `message` and `data`. `mayStand`:
 * nobody told whether what was to be changed is.
 */
export type ApiResponse<Body = unknown> = {
  status: number;
  data?: Body;
  message?: string;
  mayStand?: boolean;
};

/** Thrown where no answer came to what changes something: it may be done all the same. */
export class Unconfirmed extends Error {}

/**
 * The headers that a request carries. `plain` has no token and `user` has the session's; `listing`, `insights` and
 * `identity` (the national-ID check) name another module than `user`, and `plainListing` another than `plain`. `upload`
 * is for multipart forms, with the session's token. `none` sends no headers at all.
 */
export type HeaderKind =
  'plain' | 'user' | 'listing' | 'plainListing' | 'insights' | 'identity' | 'upload' | 'none';

export type CallOptions = {
  /** Replaces the session's token, as during sign-up, when the new account is not signed in yet. */
  token?: string;
  /** Added to the standard headers. */
  headers?: Record<string, string>;
  /** Else a request that only reads has 10 seconds, and any other a minute. */
  timeout?: number;
  /** Aborts the request; it replaces the time-out. */
  signal?: AbortSignal;
  noCache?: boolean;
  /** For a GET that changes something or is timed: it isn't sent again when its answer is lost. */
  once?: boolean;
  /** The body is a multipart form, which is sent as it is. */
  file?: boolean;
  /** Called while a form is sent, with the share that has left. */
  onSent?: (share: number) => void;
  /** Keeps `null` entries in the response's lists, where an entry's position has a meaning. */
  keepGaps?: boolean;
};

/** The client that a request sends with. Each call builds its headers from the token that the store holds then. */
export type Api = {
  get<Body = unknown>(url: string, options?: CallOptions): Promise<ApiResponse<Body>>;
  /** A POST that only reads: a search, a list, a status. */
  ask<Body = unknown>(url: string, body?: unknown, options?: CallOptions): Promise<ApiResponse<Body>>;
  post<Body = unknown>(url: string, body?: unknown, options?: CallOptions): Promise<ApiResponse<Body>>;
  put<Body = unknown>(url: string, body?: unknown, options?: CallOptions): Promise<ApiResponse<Body>>;
  patch<Body = unknown>(url: string, body?: unknown, options?: CallOptions): Promise<ApiResponse<Body>>;
  /** Reads from the content service in the app's language: with the headers of `plain`, else with none. */
  content<Body = unknown>(collection: string, slug?: string): Promise<ApiResponse<Body>>;
};
