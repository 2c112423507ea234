import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { DeactivationReason } from './records';

export const inOrder = (reasons: readonly DeactivationReason[] = []) =>
  [...reasons].sort((a, b) => Number(a.id) - Number(b.id));

/** Whether a reason is "other", which asks for a text. */
export const asksForText = ({ id, slug = '' }: DeactivationReason = {}) =>
  /(^|[^a-z])others?$/i.test(slug) || same(id, consts.DEACTIVATE_OTHERS);
