/*
 * Sample visits for the general web views and for routes that only forward to another page.
 * `terms` and `payment` build addresses on the local back end from the scene, and several web
 * views reuse them.
 */
import { routes } from '#/services/names/routes';
import type { FeatureVisits, Scene } from './visit';

const terms = ({ address, language }: Scene) =>
  ({
    url: `${address}/web/${language}/s/terms-and-conditions`,
    title: 'scheduleProperty.termsAndCondition',
    isBack: false,
  }) as const;

/**
 * The return address is encoded because it is a query value inside another address: its `:` and
 * `/` become `%3A` and `%2F`.
 */
const payment = ({ address, language }: Scene) => ({
  url: `${address}/pages/payment/${language}?amount=500&checkoutId=1&card=mada&back=${encodeURIComponent(`${address}/web/return`)}`,
});

/**
 * A forwarding visit names the page that finally shows, so it has to change whenever the route's
 * target does. The profile route also needs someone signed in.
 */
export const shell = {
  [routes.WEBVIEW_PAGE_ROUTE]: { params: terms },
  [routes.PAYMENT_WEBVIEW_PAGE_ROUTE]: { person: 'owner', params: payment },
  [routes.NEW_HEADER_WEBVIEW]: {
    // Adds a header title to the shared parameters; the translated text is chosen here because
    // `terms` has no such field.
    params: scene => ({ ...terms(scene), headerTitle: scene.language === 'ar' ? 'الشروط' : 'Terms' }),
  },
  [routes.PAYMENT_WEBVIEW]: { person: 'owner', params: payment },
  [routes.WEBVIEW_PAGE]: { params: scene => ({ url: terms(scene).url }) },
  [routes.ZOZI_LICENSE_SCREEN]: { params: { param: 0 } },
  [routes.SEARCH_PAGE_ROUTE]: { forwardsTo: routes.SRP_PAGE_ROUTE },
  [routes.PROJECT_SRP_ROUTE]: { forwardsTo: routes.PROJECT_PAGE_ROUTE },
  [routes.AUCTION_PAGE_ROUTE]: { forwardsTo: routes.AUCTION_LIST_PAGE_ROUTE },
  [routes.MAIN_SEARCH_PAGE_ROUTE]: { forwardsTo: routes.SEARCH_REVAMP_ROUTE_V2 },
  [routes.PROPERTY_SEARCH_CRITERIA_ROUTE]: { forwardsTo: routes.SEARCH_REVAMP_ROUTE_V2 },
  [routes.WORLD_PAGE_ROUTE]: { forwardsTo: routes.INTERNATIONAL_PROPERTIES_LIST_ROUTE },
  [routes.MUHAKATAT_LIST_PAGE_ROUTE]: { forwardsTo: routes.PROJECT_PAGE_ROUTE },
  [routes.PROFILE_PAGE_ROUTE]: { person: 'owner', forwardsTo: routes.PROFILE_PAGE_SCREEN },
  [routes.MB_SEARCH_RETRIEVE_PINDROP]: { forwardsTo: routes.MB_GEOCODING_DIRECTION_SCREEN },
} satisfies FeatureVisits;
