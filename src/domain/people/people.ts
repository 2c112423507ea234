import { isRTL } from '#/platform/direction';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';

/** A person with an account, as the back end tells them; a missing field reads as empty. */
export type User = {
  id?: number;
  token?: string;
  phoneNumber?: string;
  phoneNumberCountryCode?: string;
  /** Empty until the account form is completed. */
  fullName?: string;
  /** The name that the person last typed into the requirement form. */
  previewFullName?: string;
  checkedPreviewFullName?: string;
  email?: string;
  /** From the national identity. */
  englishName?: string;
  arabicName?: string;
  firstName?: string;
  fatherName?: string;
  grandFatherName?: string;
  familyName?: string;
  /** Empty until the identity is verified. */
  absher_id?: string;
  ksa_citizen?: boolean;
  roleId?: number | string;
  role?: string;
  /** Company or individual, for brokers and developers. */
  capacity?: string;
  /** The kind of number that stands for the account. */
  identityNumber?: string;
  /** The managing account of a sub-user. */
  superUserDetails?: { roleId?: number; absher_id?: string; role?: string };
  /** May advertise. */
  isVerified?: boolean;
  isUserFlowCompleted?: boolean;
  isWallet?: boolean;
  activeProperties?: number;
  /** The number of the advertiser's licence. */
  zoziAdvertiserNumber?: string;
  /** Has accepted the terms. */
  termsCheck?: boolean;
  encryptedPhoneNumber?: string;
};
type Person = User | null | undefined;

const {
  PROPERTY_ADD_BY_OWNER: OWNER,
  PROPERTY_ADD_BY_DEVELOPER: DEVELOPER,
  PROPERTY_ADD_BY_BROKER: BROKER,
} = consts;

/** Whether a person advertises in one of these roles, for themselves or for the account that manages theirs. */
const hasRole = (user: Person, ...roles: number[]) =>
  roles.some(role => same(role, user?.roleId) || same(role, user?.superUserDetails?.roleId));

const manager = (user: Person): User => ({ superUserDetails: user?.superUserDetails });
export const isSubUser = (user: Person) => hasRole(manager(user), OWNER, DEVELOPER, BROKER);
export const isSubUserOfBroker = (user: Person) => hasRole(manager(user), BROKER);

export const isUserAbsherVerified = (user: Person) => Boolean(user?.absher_id);
export const isIAMVerified = isUserAbsherVerified;
export const managerIAMVerified = (user: Person) => Boolean(user?.superUserDetails?.absher_id);
export const isKSACitizenCheck = (user: Person) => user?.ksa_citizen;
export const isAbsherVerifiedAndKsa = (user: Person) => isIAMVerified(user) && user?.ksa_citizen === true;
export const isRoleVerified = (user: Person) => isIAMVerified(user) && user?.isVerified === true;

/** Whether a person may post listings. */
export const hasPPAuthority = (user: Person) =>
  user?.isVerified === true || (user?.ksa_citizen === true && isSubUser(user));

/** Whether a verified company still has to tell its name. */
export const isCompanyNameReq = (user: Person) =>
  user?.isVerified === true &&
  !user.isUserFlowCompleted &&
  (same(user.roleId, DEVELOPER) || (same(user.roleId, BROKER) && user.capacity === consts.COMP_BROKER));

/**
 * A person's name, and their number; "" for what is not known. Where the account has the identity's name in the other
 * language, that of the app's stands for it; any other name is the person's own choice.
 * A name that was just saved, as the answer of the account form tells it, goes first.
 */
export function personOf(user: Person, saved?: Pick<User, 'fullName'> | null) {
  const { fullName = '', arabicName, englishName, phoneNumber } = user ?? {};
  const [name, other] = isRTL() ? [arabicName, englishName] : [englishName, arabicName];
  const code = (user?.phoneNumberCountryCode ?? '').replace(/^(?=\d)/, '+');
  return {
    name: saved?.fullName || (fullName && fullName === other && name) || fullName,
    phone: phoneNumber ? `${code} ${phoneNumber}`.trim() : '',
  };
}

/** The kind of number that stands for an account: a national ID or a commercial registration; brokers may have none. */
export function identityNumberOf({ identityNumber, roleId, capacity }: User) {
  if (identityNumber) return identityNumber;
  if (same(roleId, BROKER)) return capacity === consts.COMP_BROKER ? consts.NID : undefined;
  if (same(roleId, DEVELOPER)) return capacity === consts.COMP_DEVELOPER ? consts.CR : consts.NID;
  return same(roleId, OWNER) ? consts.NID : '';
}

/** Whether a person is one or a company; a broker who never told is one. */
export const capacityOf = ({ roleId, capacity }: User) =>
  capacity || (same(roleId, BROKER) ? consts.IND_BROKER : capacity);
