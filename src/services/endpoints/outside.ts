import { hosts } from '../address';

/** Outside services with addresses of their own; in development the local back end answers for them. */
/** The remote values as one JSON record, for builds without Firebase. */
export const REMOTE_VALUES_URL =
  process.env.EXPO_PUBLIC_REMOTE_VALUES || `${hosts().api}/gateway/v1/remote-config`;
/** Takes one event per request. */
export const JOURNIFY_BASE_URL = process.env.EXPO_PUBLIC_EVENT_SERVICE || `${hosts().api}/outside/v1/t`;
