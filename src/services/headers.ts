import { device } from '#/platform/device';
import { consts } from './names/consts';
import { getLocale } from './texts';

export const version = device.appVersion;
/** The servers' name for the platform; a browser counts as Android. */
export const platformName = () => (device.os === 'ios' ? consts.IOS : consts.ANDROID);

let requestId = '';
/** The id that ties together the requests that follow one press or one change of screen. */
export const generateId = () => {
  requestId = `${Date.now().toString(36)}-${Math.random().toString(36).slice(2, 10)}`;
  return requestId;
};
export const getId = () => requestId || generateId();

/** Phones refuse to send a header with other characters, and some models have such names: "P98 4G八核版". */
export const headerText = (text: string) => text.replace(/[^\x20-\x7e]+/g, '').trim();

const userAgent = () =>
  [getLocale(), consts.SELVAR, headerText(device.brand), version, device.build].filter(Boolean).join('-');

const common = (contentType: string) => ({
  'Content-Type': contentType,
  locale: getLocale(),
  source: platformName(),
  version,
  'x-version': version,
  model: headerText(device.model),
  platform: headerText(device.system),
  'sys-version': device.systemVersion,
  device: headerText(device.hardware),
  brand: headerText(device.brand),
  'User-Agent': userAgent(),
  'current-app': consts.SELVAR,
});

export type Headers = Record<string, string>;

/** The headers of a back-end request, built anew for each; the last flag given names the module. */
export const generateHeaders = (
  token?: string | null,
  isModule = false,
  isInsights = false,
  isAuction = false,
): Headers => ({
  ...common('application/json'),
  'product-type': consts.SUBSCRIPTION_PACKAGE,
  module:
    (isAuction && consts.SELVAR_AUCTION) ||
    (isInsights && consts.PROPERTY_INSIGHTS) ||
    (isModule && 'post-property') ||
    consts.SELVAR_LOWERCASE,
  'x-request-id': getId(),
  ...(token && { authorization: token }),
});

/** The headers of an upload. */
export const generateMultiPartHeaders = (token?: string | null, isModule = false): Headers => ({
  ...common('multipart/form-data'),
  ...(token && { authorization: token }),
  ...(isModule && { module: 'post-property' }),
});

/** The headers of image requests. */
export const getNetworkImageUserAgent = (): Headers => ({ 'User-Agent': userAgent() });

export const getUniqueIdInfo = device.id;
