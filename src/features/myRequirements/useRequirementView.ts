import type { RequirementRecord } from '#/domain/requirement/records';
import { requirementView } from '#/domain/requirement/view';
import { selectAppConfig } from '#/features/session/selectors';
import { useApp } from '#/state/actions';

/** A requirement's view, in which the plan is offered only while payments are open. */
export function useRequirementView(requirement: RequirementRecord) {
  const isPaymentBlocked = useApp(state => selectAppConfig(state).appConfig?.isPaymentBlocked);
  return requirementView(requirement, { isPaymentBlocked });
}
