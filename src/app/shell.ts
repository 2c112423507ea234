import { later } from '#/components/pages/later';
import { routes } from '#/services/names/routes';
import { eventsReducer, screenTrailReducer } from '#/services/screenTrail';
import { appConfigReducer, appConfigSaga } from './state/appConfig';

const webPages = () => import('./pages/webPages');
const WebViewPage = later(webPages, 'WebViewPage');

/** What the shell itself keeps in the store and shows. */
export const shell = {
  slices: { appConfigReducer, eventsReducer, postPropertyReducer: screenTrailReducer },
  watchers: [appConfigSaga],
  screens: {
    [routes.WEBVIEW_PAGE_ROUTE]: WebViewPage,
    [routes.PAYMENT_WEBVIEW_PAGE_ROUTE]: WebViewPage,
    [routes.NEW_HEADER_WEBVIEW]: later(webPages, 'NewHeaderWebView'),
    [routes.PAYMENT_WEBVIEW]: later(webPages, 'PaymentGatewayWebView'),
    [routes.WEBVIEW_PAGE]: later(webPages, 'WebViewHome'),
    [routes.ZOZI_LICENSE_SCREEN]: later(webPages, 'ZoziLicenseScreen'),
  },
};
