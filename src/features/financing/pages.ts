import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { MortgageCalZavivoBank } from './screens/MortgageCalZavivoBank';
import { WebViewZavivo, WebViewZozo } from './screens/partnerPages';
import { type RentParams, ZozoForm } from './screens/ZozoForm';
import type { LoanParams } from './state/leads';

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.MORTGAGE_ZAVIVO_BANK_PAGE]: LoanParams | undefined;
    [routes.ZOZO_FORM]: RentParams;
    [routes.WEBVIEW_ZAVIVO_PAGE]: { parentScreen?: string } | undefined;
    [routes.WEBVIEW_ZOZO_PAGE]: { parentScreen?: string } | undefined;
  }
}

export const financingPages = screenTable({
  [routes.MORTGAGE_ZAVIVO_BANK_PAGE]: () => MortgageCalZavivoBank,
  [routes.ZOZO_FORM]: () => ZozoForm,
  [routes.WEBVIEW_ZAVIVO_PAGE]: () => WebViewZavivo,
  [routes.WEBVIEW_ZOZO_PAGE]: () => WebViewZozo,
});
