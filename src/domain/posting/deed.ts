import { isSubUser, type User } from '#/domain/people/people';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type Id, postPropertyFormModel } from './fields';
import type { DeedFlags } from './sections';

/** The ID of an owner who advertises in person; anyone else has to enter the owner's. */
export function ownIdOf(user?: User | null) {
  const idNumber = user?.absher_id;
  if (!same(user?.roleId, consts.PROPERTY_ADD_BY_OWNER) || isSubUser(user) || idNumber?.length !== 10)
    return undefined;
  return { idType: user?.ksa_citizen === false ? consts.IQAMA : consts.NATION_ID, idNumber };
}

export function idLabel(idType: Id, asksForOwner: boolean) {
  const { idNumber: labels } = postPropertyFormModel;
  if (same(idType, consts.CR_NUMBER)) return asksForOwner ? labels.labelCrOwner : labels.labelCr;
  if (same(idType, consts.IQAMA)) return asksForOwner ? labels.iqmaIdOwner : labels.iqmaId;
  return asksForOwner ? labels.labelNationlIdOwner : labels.labelNationlId;
}

export function deedFlagsOf(record?: DeedFlags | null): Required<DeedFlags> {
  const { isCondtrained = false, isHalt = false, isTestament = false, isPawned = false } = record ?? {};
  return { isCondtrained, isHalt, isTestament, isPawned };
}

export const hasDeedFlags = (record?: DeedFlags | null) => Object.values(deedFlagsOf(record)).some(Boolean);
