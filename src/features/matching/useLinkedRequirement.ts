import type { Id } from '#/domain/listing/listingRecord';
import { useSearchOf } from '#/features/myRequirements/useSearchOf';
import {
  getReqDataForSuccess,
  selectIsLinkLoading,
  selectLinkedRequirement,
} from '#/features/requirements/state/retargeting';
import { useIsSignedIn } from '#/features/session/selectors';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';

/** The requirement that a reminder's link names, and the search for it. */
export function useLinkedRequirement(requirementId?: Id) {
  const record = useApp(selectLinkedRequirement);
  const isLoading = useApp(selectIsLinkLoading);
  const isMissing = useIsSignedIn() && Boolean(requirementId) && !record;
  useAsk(isMissing && getReqDataForSuccess({ bodyData: { requirementId, isLogined: true } }));
  return { record, isLoading, ...useSearchOf(record) };
}
