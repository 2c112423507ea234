import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { TextKey } from '#/services/texts';
import type { User } from './people';

const OWNER = String(consts.PROPERTY_ADD_BY_OWNER);
const BROKER = String(consts.PROPERTY_ADD_BY_BROKER);
const DEVELOPER = String(consts.PROPERTY_ADD_BY_DEVELOPER);

export type ListerOption = { id: string; name: TextKey };

export const userVerificationTypeList: readonly ListerOption[] = [
  { id: OWNER, name: 'postProperty.userVerification.owner' },
  { id: BROKER, name: 'postProperty.userVerification.broker' },
  { id: DEVELOPER, name: 'postProperty.userVerification.developer' },
];

export const userVerificationBrokerSubTypeList: readonly ListerOption[] = [
  { id: consts.IND_BROKER, name: 'postProperty.userVerification.individualBroker' },
  { id: consts.COMP_BROKER, name: 'postProperty.userVerification.companyBroker' },
];

/** A kind of identity number: the code that the back end knows it by, its option, field label and missing message. */
export type IdType = { code: string; name: TextKey; label: TextKey; required: TextKey };

export const ID_TYPES = {
  nationalId: {
    code: String(consts.NATION_ID),
    name: 'postProperty.userVerification.nationalIdType',
    label: 'postProperty.form.nationId',
    required: 'postProperty.vallidation.nidNumber',
  },
  registration: {
    code: String(consts.CR_NUMBER),
    name: 'postProperty.userVerification.crType',
    label: 'postProperty.form.crNumber',
    required: 'postProperty.vallidation.crNumber',
  },
} as const satisfies Record<string, IdType>;

export type ListerChoice = { type: string; subType: string };

/** The choice that the user's record already implies. */
export const listerChoiceOf = ({ roleId = '', capacity = '' }: User): ListerChoice => ({
  type: same(roleId, consts.DEFAULT_ROLE_ID) ? '' : String(roleId),
  subType: capacity,
});

/** What a choice asks for, and the identity that it is verified with: a company's registration, else the national ID. */
export function identityFor({ type, subType }: ListerChoice, user: User, crNumber = '') {
  const needsCr = type === DEVELOPER || (type === BROKER && subType === consts.COMP_BROKER);
  return {
    needsSubType: type === BROKER,
    needsCr,
    verifyData: {
      identityNumber: (needsCr ? ID_TYPES.registration : ID_TYPES.nationalId).code,
      userVerificationId: type,
      userVerificationNameId: user.fullName ?? '',
      userVerificationSubTypeId: subType,
      number: needsCr ? crNumber : (user.absher_id ?? ''),
      listingRoleId: type,
      fullName: user.fullName ?? '',
      capacity: type === DEVELOPER ? consts.COMP_DEVELOPER : subType,
    },
  };
}
