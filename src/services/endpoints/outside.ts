import { address, hosts } from '../address';

/** Outside services with addresses of their own; in development the local back end answers for them. */
const outside = process.env.EXPO_PUBLIC_IP_SERVICE || `${hosts().api}/outside/ip`;
export const GET_IP_ADDRESS_API = outside;
export const getClientDataFromIP = (ipString: string) => address(outside, '/client', { ip: ipString });
export const JSON_FONT_URL = `${hosts().file}/glyphs.json`;
/** Takes one event per request. */
export const JOURNIFY_BASE_URL = process.env.EXPO_PUBLIC_EVENT_SERVICE || `${hosts().api}/outside/v1/t`;
