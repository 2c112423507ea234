import { consts } from '#/services/names/consts';
import {
  capacityOf,
  hasPPAuthority,
  identityNumberOf,
  isAbsherVerifiedAndKsa,
  isCompanyNameReq,
  isIAMVerified,
  isKSACitizenCheck,
  isRoleVerified,
  isSubUser,
  isSubUserOfBroker,
  isUserAbsherVerified,
  managerIAMVerified,
  personOf,
  type User,
} from './people';

const { PROPERTY_ADD_BY_OWNER: OWNER, PROPERTY_ADD_BY_DEVELOPER: DEVELOPER, COMP_BROKER } = consts;
const BROKER = consts.PROPERTY_ADD_BY_BROKER;

/** All that is said of a person by yes or no; what is not named is not so. */
const predicates = {
  isSubUser,
  isSubUserOfBroker,
  isUserAbsherVerified,
  isIAMVerified,
  managerIAMVerified,
  isKSACitizenCheck,
  isAbsherVerifiedAndKsa,
  isRoleVerified,
  hasPPAuthority,
  isCompanyNameReq,
};
type Predicate = keyof typeof predicates;

test.each<[string, User | undefined, Predicate[]]>([
  ['nobody', undefined, []],
  ['without a role', { roleId: '10', absher_id: '' }, []],
  [
    'a citizen who works for a broker',
    { ksa_citizen: true, superUserDetails: { roleId: BROKER, absher_id: '1' } },
    ['isSubUser', 'isSubUserOfBroker', 'managerIAMVerified', 'isKSACitizenCheck', 'hasPPAuthority'],
  ],
  [
    'a verified company broker who has not named the company',
    { roleId: BROKER, capacity: COMP_BROKER, isVerified: true, absher_id: '1', ksa_citizen: true },
    [
      'isUserAbsherVerified',
      'isIAMVerified',
      'isKSACitizenCheck',
      'isAbsherVerifiedAndKsa',
      'isRoleVerified',
      'hasPPAuthority',
      'isCompanyNameReq',
    ],
  ],
  [
    'a verified individual broker',
    { roleId: BROKER, capacity: consts.IND_BROKER, isVerified: true },
    ['hasPPAuthority'],
  ],
  [
    'a verified developer who has named the company',
    { roleId: DEVELOPER, isVerified: true, isUserFlowCompleted: true },
    ['hasPPAuthority'],
  ],
])('what holds for %s', (_, user, expected) => {
  const held = Object.entries(predicates).filter(([, holds]) => holds(user));
  expect(held.map(([name]) => name)).toEqual(expected);
});

test('a person is called by the name they chose, else by the identity’s in the language of the app', () => {
  const user = { fullName: 'Noura', englishName: 'Noura', arabicName: 'نورة', phoneNumber: '500000001' };
  expect(personOf({ ...user, phoneNumberCountryCode: '966' })).toEqual({
    name: 'نورة',
    phone: '+966 500000001',
  });
  expect(personOf({ ...user, phoneNumberCountryCode: '+966' }, { fullName: 'Nora' })).toEqual({
    name: 'Nora',
    phone: '+966 500000001',
  });
  for (const fullName of ['نورة سعد', 'Noura Saad'])
    expect(personOf({ ...user, fullName }).name).toBe(fullName);
  // The identity's name stands only for somebody who has an account with a name.
  expect(personOf({ ...user, fullName: '', phoneNumber: undefined })).toEqual({ name: '', phone: '' });
});

test.each([
  ['a company broker', { roleId: BROKER, capacity: COMP_BROKER }, consts.NID, COMP_BROKER],
  ['a broker who never told', { roleId: BROKER }, undefined, consts.IND_BROKER],
  [
    'a company developer',
    { roleId: DEVELOPER, capacity: consts.COMP_DEVELOPER },
    consts.CR,
    consts.COMP_DEVELOPER,
  ],
  ['somebody without a role', { roleId: '10' }, '', undefined],
  ['whoever has a number already', { roleId: OWNER, identityNumber: consts.CR }, consts.CR, undefined],
])('the number and kind of %s', (_, user, number, capacity) => {
  expect([identityNumberOf(user), capacityOf(user)]).toEqual([number, capacity]);
});
