import type { Id } from '#/domain/listing/listingRecord';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { AssignedAgent } from './records';

/** The failure reason that needs a description. */
export const OTHER = '432';

export type Reason = { id: Id; name: string };

/** The answers with which a requirement is closed. */
export type Closing = {
  fulfilled?: boolean;
  agentId?: Id;
  isOutSide?: boolean;
  /** The outside reasons under Yes, the failure reasons under No. */
  reasonIds: readonly Id[];
  otherReason: string;
  isSubmitted?: boolean;
};

export type ClosingChoice =
  | { type: 'answer'; fulfilled: boolean }
  | { type: 'agent'; agentId?: Id }
  | { type: 'outside' }
  | { type: 'reason'; id: Id }
  | { type: 'text'; text: string }
  | { type: 'submit' };

export const UNANSWERED: Closing = { reasonIds: [], otherReason: '' };

export const toggled = (ids: readonly Id[], id: Id) =>
  ids.some(each => same(each, id)) ? ids.filter(each => !same(each, id)) : [...ids, id];

/** Each change of an answer clears those that depend on it. */
export function answered(form: Closing, choice: ClosingChoice): Closing {
  switch (choice.type) {
    case 'answer':
      return choice.fulfilled === form.fulfilled ? form : { ...UNANSWERED, fulfilled: choice.fulfilled };
    case 'agent':
      return { ...form, ...UNANSWERED, isOutSide: false, agentId: choice.agentId };
    case 'outside':
      return form.isOutSide ? form : { ...form, ...UNANSWERED, isOutSide: true, agentId: undefined };
    case 'reason':
      return { ...form, otherReason: '', reasonIds: toggled(form.reasonIds, choice.id) };
    case 'text':
      return { ...form, otherReason: choice.text };
    case 'submit':
      return { ...form, isSubmitted: true };
  }
}

export const needsDescription = ({ fulfilled, reasonIds }: Closing) =>
  fulfilled === false && reasonIds.some(id => same(id, OTHER));

/** What keeps the form from being sent. */
export function closingProblem(form: Closing) {
  if (form.fulfilled === false) {
    if (!form.reasonIds.length) return 'reason';
    return needsDescription(form) && !form.otherReason.trim() ? 'description' : undefined;
  }
  return form.agentId !== undefined || form.reasonIds.length ? undefined : 'choice';
}

export const closeBody = (requirementId: Id, form: Closing) => ({
  requirementId,
  fulfilled: form.fulfilled === true,
  agentId: form.agentId ?? null,
  outsideSelvar: form.isOutSide === true,
  reasonId: [...form.reasonIds],
  reasonDescription: form.otherReason,
});

export function closeEvent(form: Closing, agents: readonly AssignedAgent[], reasons: readonly Reason[]) {
  if (form.fulfilled === false) {
    const first = reasons.find(({ id }) => form.reasonIds.some(each => same(each, id)));
    const request_reason = same(first?.id, OTHER) ? form.otherReason : (first?.name ?? '');
    return { response_type: consts.NO, agent_type: '', agent_details: '', request_reason };
  }
  const agent = agents.find(({ agentId }) => same(agentId, form.agentId));
  return {
    response_type: consts.YES,
    agent_type: form.isOutSide ? consts.OUTSIDE : consts.SELVAR,
    agent_details: form.isOutSide ? consts.OUTSIDE_SELVAR : agent?.name,
    request_reason: '',
  };
}
