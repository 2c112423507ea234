import { consts } from '#/services/names/consts';
import type { DeactivationReason } from './records';

const KNOWN: readonly number[] = [
  consts.NOT_INTERESTED_SELLING,
  consts.NOT_GETTING_RESP,
  consts.DEACTIVATE_OTHERS,
];

export const inOrder = (reasons: readonly DeactivationReason[] = []) =>
  [...reasons].sort((a, b) => Number(a.id) - Number(b.id));

/** The id to send for a reason; undefined for one that the app doesn't know. */
export const reasonIdOf = (reason?: DeactivationReason) => KNOWN.find(id => id === Number(reason?.id));
