import { Fragment } from 'react';
import type { Vendors } from './vendors/types';

// An SDK without its setting is not linked (scripts/vendors.js), so it must not be imported either.
// Each `require` stands directly behind its setting, which lets the bundler drop it.
const firebase = process.env.EXPO_PUBLIC_FIREBASE
  ? (require('./vendors/firebase') as typeof import('./vendors/firebase')).firebase
  : undefined;

export const vendors: Vendors = {
  ...firebase,
  errorMonitoring: process.env.EXPO_PUBLIC_MONITORING
    ? (require('./vendors/sentry') as typeof import('./vendors/sentry')).sentry(
        process.env.EXPO_PUBLIC_MONITORING,
      )
    : undefined,
  productAnalytics: process.env.EXPO_PUBLIC_PRODUCT_ANALYTICS_TOKEN
    ? (require('./vendors/mixpanel') as typeof import('./vendors/mixpanel')).mixpanel(
        process.env.EXPO_PUBLIC_PRODUCT_ANALYTICS_TOKEN,
      )
    : undefined,
  attribution: process.env.EXPO_PUBLIC_ATTRIBUTION_KEY
    ? (require('./vendors/appsFlyer') as typeof import('./vendors/appsFlyer')).appsFlyer({
        devKey: process.env.EXPO_PUBLIC_ATTRIBUTION_KEY,
        appId: process.env.EXPO_PUBLIC_APP_STORE_ID,
        apnsToken: firebase?.push.apnsToken,
      })
    : undefined,
  recording: process.env.EXPO_PUBLIC_RECORDING_KEY
    ? (require('./vendors/uxCam') as typeof import('./vendors/uxCam')).uxCam(
        process.env.EXPO_PUBLIC_RECORDING_KEY,
      )
    : undefined,
  heatmaps: process.env.EXPO_PUBLIC_CLARITY_ID
    ? (require('./vendors/clarity') as typeof import('./vendors/clarity')).clarity(
        process.env.EXPO_PUBLIC_CLARITY_ID,
      )
    : undefined,
};

export const Masked = process.env.EXPO_PUBLIC_MONITORING
  ? (require('./vendors/sentry') as typeof import('./vendors/sentry')).Masked
  : Fragment;
