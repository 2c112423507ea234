import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { MMMicrosite } from './screens/MMMicrosite';
import { MMOnboardingScreen } from './screens/MMOnboardingScreen';
import { SuccessPostRequirement } from './screens/SuccessPostRequirement';

/** Banners and menus pass more; only these three go on to the form. */
type IntroductionParams = {
  previousScreen?: string;
  source?: string;
  isHomePage?: boolean;
  [more: string]: unknown;
};

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.MM_ONBOARDING_SCREEN]: IntroductionParams | undefined;
    [routes.CLOSED_REQUEST_SUCCESS_SCREEN]: undefined;
    [routes.MM_MICROSITE_ROUTE]: { microSiteUrl: string };
  }
}

export const matchingPages = screenTable({
  [routes.MM_ONBOARDING_SCREEN]: () => MMOnboardingScreen,
  [routes.CLOSED_REQUEST_SUCCESS_SCREEN]: () => SuccessPostRequirement,
  [routes.MM_MICROSITE_ROUTE]: () => MMMicrosite,
});
