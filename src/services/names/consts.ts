import { named } from './named';

/** Values shared by features, the back end and analytics. */
export const consts = named(['IOS', 'ANDROID'], {
  AR: 'ar',
  EN: 'en',
  ARSA: 'ar-sa',
  SELVAR: 'Selvar',
  SELVAR_LOWERCASE: 'selvar',
  SELVAR_AUCTION: 'selvar-auction',
  PROPERTY_INSIGHTS: 'property-insight',
  SUBSCRIPTION_PACKAGE: 'subscription-package',
});
