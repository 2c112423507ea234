import { device } from '#/platform/device';
import { openAddress } from '#/platform/phone';
import { GOOGLE_MAP_NAVIGATION_URL } from '#/services/endpoints/mapServices';
import { customLogger } from '#/services/log';
import type { Degrees, LatLon } from '#/services/placeService/client';

/** Round brackets are encoded too: Android reads the label between them. */
const encoded = (value: Degrees = '') =>
  encodeURIComponent(value).replace(/\(/g, '%28').replace(/\)/g, '%29');
const pair = ({ lat, lon }: LatLon) => `${encoded(lat)},${encoded(lon)}`;

const openWebDirections = ({ lat, lon }: LatLon) =>
  openAddress(GOOGLE_MAP_NAVIGATION_URL.replace('LATITUDE', encoded(lat)).replace('LONGITUDE', encoded(lon)));

/** A browser has no maps app: it gets the web page. */
async function openMapsApp(location: LatLon, links: { ios: string; android: string }) {
  const isOpened = await (device.os === 'web' ? openWebDirections(location) : openAddress(links[device.os]));
  if (!isOpened) customLogger('maps app', 'not opened');
  return isOpened;
}

/** Shows a position, with its address as the label, in the phone's maps app. */
export const showInMapsApp = (location: LatLon, address?: string) =>
  openMapsApp(location, {
    ios: `maps:0,0?q=${encoded(address)}@${pair(location)}`,
    android: `geo:0,0?q=${pair(location)}(${encoded(address)})`,
  });

/** Starts directions to a position in the phone's maps app. */
export const navigateToNativeMap = (location: LatLon) =>
  openMapsApp(location, {
    ios: `maps://app?daddr=${pair(location)}`,
    android: `google.navigation:q=${pair(location)}`,
  });

/** Directions in Android's navigation app; on the web page elsewhere, and when that app is missing. */
export async function openDirections(location: LatLon) {
  if (device.os !== 'android' || !(await navigateToNativeMap(location))) openWebDirections(location);
}
