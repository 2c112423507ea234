import type { Id } from '#/domain/listing/listingRecord';
import { hasPPAuthority, isAbsherVerifiedAndKsa, isCompanyNameReq, type User } from '#/domain/people/people';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type Destination, routes } from '#/services/names/routes';

/** A new listing (`freshProperty`), a draft to resume (`propertyId` and `draftProperty`) or an edit (`propertyId`). */
export type FormParams = {
  propertyId?: Id;
  draftProperty?: boolean;
  freshProperty?: boolean;
  screen?: string;
  /** The listing was rejected: the last step hands it in again. */
  isRejected?: boolean;
};

/** Which form this is. A new listing, a draft and an edit are never the same one. */
export const formOf = ({ propertyId, draftProperty }: FormParams = {}) =>
  propertyId ? `${draftProperty ? 'draft' : 'edit'} ${propertyId}` : 'new';

/** The listing form, on a draft or else on a new listing. */
export const stepForm = (draftId?: Id): Destination => ({
  route: routes.POST_PROPERTY_PAGE_ROUTE,
  params: {
    screen: routes.POST_PROPERTY_FORM_PAGE_ROUTE,
    params: draftId ? { propertyId: draftId, draftProperty: true } : { freshProperty: true },
  },
});

/** What a user must do next on the way to posting. */
export function gateBody(user: User | null | undefined, isSignedIn: boolean, ppSession = false) {
  if (!isSignedIn) return 'signIn';
  if (!isAbsherVerifiedAndKsa(user)) return 'identity';
  if (isCompanyNameReq(user)) return 'companyName';
  return hasPPAuthority(user) || ppSession ? 'drafts' : 'listerType';
}

const isBusiness = (roleId?: Id) =>
  same(roleId, consts.PROPERTY_ADD_BY_BROKER) || same(roleId, consts.PROPERTY_ADD_BY_DEVELOPER);

/** Once the business app is launched, verified brokers and developers and their sub-users are offered it first. */
export const usesBusinessApp = (user: User | null | undefined, isLaunched?: boolean) =>
  Boolean(isLaunched) &&
  ((user?.isVerified === true && isBusiness(user.roleId)) || isBusiness(user?.superUserDetails?.roleId));

/** The form that a link asks for, if it asks for one. */
export function listingLink(module?: string, parameters?: { id?: unknown }): Destination | undefined {
  switch (module) {
    case consts.POSTPROPERTY:
      return stepForm(parameters?.id ? String(parameters.id) : undefined);
    case 'add-project':
      return { route: routes.POST_PROJECT_LITE };
    case 'add-auction':
      return { route: routes.ADD_AN_AUCTION };
    case 'add-masterplan':
      return { route: routes.POST_MUHAKATAT_LITE };
  }
}
