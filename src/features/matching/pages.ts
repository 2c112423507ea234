import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { LeadSuccessScreen } from './screens/LeadSuccessScreen';
import { MatchmakerSuccessRevamp } from './screens/MatchmakerSuccessRevamp';
import { MatchmakerSuccessScreen } from './screens/MatchmakerSuccessScreen';
import { MMMicrosite } from './screens/MMMicrosite';
import { MMOnboardingScreen } from './screens/MMOnboardingScreen';
import { SuccessPostRequirement } from './screens/SuccessPostRequirement';
import type { SuccessParams } from './useLeaveToResults';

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
    /** A link has no `srpData`. */
    [routes.MATCHMAKER_SUCCESS_REVAMP]: SuccessParams & { isdeeplink?: boolean };
    [routes.MATCHMAKER_SUCCESS_SCREEN]: SuccessParams;
    [routes.LEAD_SUCCESS_SCREEN]: undefined;
    [routes.CLOSED_REQUEST_SUCCESS_SCREEN]: undefined;
    [routes.MM_MICROSITE_ROUTE]: { microSiteUrl: string };
  }
}

export const matchingPages = screenTable({
  [routes.MM_ONBOARDING_SCREEN]: () => MMOnboardingScreen,
  [routes.MATCHMAKER_SUCCESS_REVAMP]: () => MatchmakerSuccessRevamp,
  [routes.MATCHMAKER_SUCCESS_SCREEN]: () => MatchmakerSuccessScreen,
  [routes.LEAD_SUCCESS_SCREEN]: () => LeadSuccessScreen,
  [routes.CLOSED_REQUEST_SUCCESS_SCREEN]: () => SuccessPostRequirement,
  [routes.MM_MICROSITE_ROUTE]: () => MMMicrosite,
});
