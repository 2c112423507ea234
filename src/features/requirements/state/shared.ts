import type { Id } from '#/domain/listing/listingRecord';
import type { RequirementRecord } from '#/domain/requirement/records';
import { GET_SPECIFIC_REQUIREMENT, SOURCE_API } from '#/services/endpoints/requirements';

export type Body<Data = unknown> = { status?: boolean; message?: string; data?: Data };
export type Sent<BodyData> = { data: { bodyData: BodyData } };

/** A record that a link may open: a guest gets its owner's sign-in with it. */
export type Linked<Entry> = Body<{ requirement?: readonly Entry[]; auto_login?: object }>;
export type RequirementQuery = { requirementId?: Id; isLogined?: boolean; source?: string };
export type RequirementResponse = Linked<RequirementRecord>;

/** Ids and sources come from links, so both are encoded. */
export const withSource = (path: string, id: Id | undefined, isSignedIn?: boolean, source = '') =>
  path + encodeURIComponent(id ?? '') + (isSignedIn ? '' : SOURCE_API + encodeURIComponent(source));

export const requirementAddress = ({ requirementId, isLogined, source }: RequirementQuery) =>
  withSource(GET_SPECIFIC_REQUIREMENT, requirementId, isLogined, source);

/** What most rows have in common: the body must agree, and the response belongs to the account that asked. */
export const OWN = { headers: 'listing', accept: 'both', errorText: 'always', personal: true } as const;
