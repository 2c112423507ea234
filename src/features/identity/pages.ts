import { routes } from '#/services/names/routes';
import type { Returned } from '#/services/payment';
import { screenTable } from '#/services/screens';
import type { TextKey } from '#/services/texts';
import { AbsherErrorPage } from './screens/AbsherVerifyPage';
import { EwalletIamVerification } from './screens/EwalletIamVerification';
import { IAmVerification } from './screens/IAmVerification';
import { NIDVerification } from './screens/NIDVerification';
import { ListerTypePage } from './screens/PPTypeSelectionPage';
import { UserIndividualVerificationPage } from './screens/UserIndividualVerificationPage';

type CheckParams =
  | {
      /** Called once, after the national-ID check has passed. */
      callBackFunction?: () => void;
      /** Called each time that it was refused, failed or expired; the person may try again. */
      refused?: () => void;
    }
  | undefined;
/** The lister type that the user wants to be verified for. */
type ListerParams = { userTypeVerificationId?: string | number } | undefined;

declare module '#/services/names/routes' {
  interface RouteParams {
    [routes.EWALLET_IAM_VERIFICATION]: CheckParams;
    [routes.NID_VERIFICATION]: CheckParams;
    [routes.EWALLET_I_AM_VERIFICATION_ROUTE]: {
      url: string;
      /** Names the screen-view event. */
      title?: TextKey | '';
      /** Gets the page's result, and is called without one whenever the screen closes. */
      callBackFunction?: (result?: Returned) => void;
      pdfEnable?: boolean;
      incognito?: boolean;
    };
    [routes.PP_TYPE_SELECTION_PAGE_ROUTE]: undefined;
    [routes.INDIVIDUAL_VERIFICATION_PAGE_ROUTE]: ListerParams;
    [routes.ABSHER_ERROR_PAGE_ROUTE]: ListerParams;
  }
}

export const identityPages = screenTable({
  [routes.EWALLET_IAM_VERIFICATION]: () => EwalletIamVerification,
  [routes.NID_VERIFICATION]: () => NIDVerification,
  [routes.EWALLET_I_AM_VERIFICATION_ROUTE]: () => IAmVerification,
  [routes.PP_TYPE_SELECTION_PAGE_ROUTE]: () => ListerTypePage,
  [routes.INDIVIDUAL_VERIFICATION_PAGE_ROUTE]: () => UserIndividualVerificationPage,
  [routes.ABSHER_ERROR_PAGE_ROUTE]: () => AbsherErrorPage,
});
