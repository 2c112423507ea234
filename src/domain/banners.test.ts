import { consts } from '#/services/names/consts';
import { type BannerRules, getCardToBeShown } from './banners';
import type { User } from './people';

const { PROPERTY_ADD_BY_OWNER: owner, PROPERTY_ADD_BY_BROKER: broker } = consts;
const citizen: User = {
  roleId: owner,
  ksa_citizen: true,
  absher_id: '1',
  isVerified: true,
  activeProperties: 2,
};
const resident: User = { roleId: String(broker), absher_id: '2', activeProperties: 0 };
const member: User = {
  ksa_citizen: true,
  absher_id: '3',
  superUserDetails: { roleId: broker, absher_id: '' },
};
const people = { guest: undefined, citizen, resident, member };

test.each<[BannerRules | undefined, (keyof typeof people)[]]>([
  [undefined, []],
  [{ showToAll: true, KSACitizenOnly: true }, ['guest', 'citizen', 'resident', 'member']],
  [{ hasNonZeroActiveProperties: true, allRoles: [broker] }, ['citizen']],
  [{ isManagerIAMVerified: true, allRoles: [broker] }, ['resident']],
  [{ isIAMVerified: true }, ['citizen', 'resident']],
  [{ isIAMVerified: true, KSACitizenOnly: true }, ['citizen', 'resident', 'member']],
  [{ isRoleVerified: true }, ['citizen']],
  [{ KSACitizenOnly: true, nonKSACitizenOnly: true }, ['guest', 'resident']],
  [{ KSACitizenOnly: true }, ['citizen', 'member']],
  [{ allRoles: [owner, broker] }, ['citizen', 'resident']],
])('%j is for %j', (ruleData, expected) => {
  const cards = [
    { uid: 'shown', isActive: true, ruleData },
    { uid: 'switched off', ruleData: { showToAll: true } },
  ];
  const readers = Object.entries(people).filter(([, user]) => getCardToBeShown(cards, user).length);
  expect(readers.map(([name]) => name)).toEqual(expected);
});
