import { Fragment } from 'react';
import type { Vendors } from './vendors/types';

/** The vendors' SDKs are for phones: the browser has none. */
export const vendors: Vendors = {};

/** Blackens what it holds in the recordings of the error monitoring, which can't be paused. */
export const Masked = Fragment;
