import type { Vendors } from './vendors/types';

/** The vendors' SDKs are for phones: the browser has none. */
export const vendors: Vendors = {};
