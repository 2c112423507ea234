/*
 * Ties the requirement routes to their screens and declares which parameters each route takes. The
 * type declaration guides callers that navigate, while the table gives the screen to show; a new
 * route needs an entry in both.
 */
import type { Id } from '#/domain/listing/listingRecord';
import type { RequirementRecord } from '#/domain/requirement/records';
import { routes } from '#/services/names/routes';
import { screenTable } from '#/services/screens';
import { CloseRequest } from './screens/CloseRequest';
import { MonetizationFaqs } from './screens/MonetizationFaqs';
import { MyRequirementSummary } from './screens/MyRequirementSummary';
import { MyRequirements } from './screens/MyRequirements';
import { RequirementDetailsPage, RequirementLandingScreen } from './screens/RequirementDetailsPage';

/**
 * Both fields are optional, so the landing screen has to cope without an id.
 */
type Linked = { requirementId?: Id; source?: string };

/**
 * Merges into the shared `RouteParams` interface, so these routes are typed wherever it is used.
 * Routes whose type includes undefined can be opened without parameters.
 */
declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.MY_REQUIREMENTS_PAGE_ROUTE]:
      | {
          source?: string;
          previousScreen?: string;
          /** The campaign whose link led here. */
          linkSource?: string;
        }
      | undefined;
    [routes.MY_REQUIREMENT_PAGE_DETAILS]: {
      /** Only its id is used: the page requests the requirement. */
      data?: RequirementRecord;
      source?: string;
      /** The requirement whose premium plan has just been paid. */
      matchmakerReqId?: Id;
      isPaymentSuccess?: boolean;
    };
    /** A link passes `data`; the sign-in passes the same fields bare. */
    [routes.REQUIREMENT_LANDING_SCREEN]: (Linked & { data?: Linked }) | undefined;
    /**
     * Unlike the details page, this route requires the whole record.
     */
    [routes.MY_REQUIREMENT_SUMMARY]: { data: RequirementRecord };
    [routes.CLOSE_REQUEST]: { requirementId: Id; eventData?: Record<string, unknown> };
    [routes.MONETIZATION_FAQS]: { source?: string; request_id?: Id } | undefined;
  }
}

/**
 * The entries are functions, so a screen is looked up when its entry is called, not while this
 * table is being built.
 */
export const myRequirementsPages = screenTable({
  [routes.MY_REQUIREMENTS_PAGE_ROUTE]: () => MyRequirements,
  [routes.MY_REQUIREMENT_PAGE_DETAILS]: () => RequirementDetailsPage,
  [routes.REQUIREMENT_LANDING_SCREEN]: () => RequirementLandingScreen,
  [routes.MY_REQUIREMENT_SUMMARY]: () => MyRequirementSummary,
  [routes.CLOSE_REQUEST]: () => CloseRequest,
  [routes.MONETIZATION_FAQS]: () => MonetizationFaqs,
});
