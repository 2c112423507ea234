import { consts } from '#/services/names/consts';
import type { DetailRecord } from './detailRecord';
import { managerOf } from './licence';

const { SELVAR_MANAGED_PROPERTY: MARKETPLACE, BROKER_MANAGED_PROPERTY: ADVERTISER } = consts;
const owner = { name: 'Noura', postedAs: String(consts.PROPERTY_ADD_BY_OWNER) };

test.each<[string, Partial<DetailRecord>, string | undefined]>([
  ['an owner, whose role comes as text', {}, 'owner'],
  ['a listing abroad', { propertyRegionId: consts.INTERNATIONAL_REGION }, undefined],
  ['an unknown manager code', { managedById: 7 }, undefined],
  ['an advertiser without a role', { propertyOwner: { name: 'Noura' } }, undefined],
  ['neither name nor number', { propertyOwner: { postedAs: owner.postedAs } }, undefined],
  [
    'the marketplace, with one number',
    { managedById: MARKETPLACE, propertyOwner: { zoziAdvertiserNumber: '1' } },
    'marketplace',
  ],
])('the licence block of %s', (_, fields, manager) => {
  expect(managerOf({ id: 1, managedById: ADVERTISER, propertyOwner: owner, ...fields })).toBe(manager);
});

test('a project is judged by its own code', () => {
  const record = {
    id: 1,
    managedById: ADVERTISER,
    projectInfo: { managedById: MARKETPLACE },
    propertyOwner: owner,
  };
  expect(managerOf(record, true)).toBe('marketplace');
});
