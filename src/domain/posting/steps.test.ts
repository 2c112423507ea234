import {
  getCurrentStep,
  getFacingItemName,
  getStepsList,
  mayEditPastSteps,
  STEPS,
  shorterKind,
} from './steps';

const without = (...keys: string[]) => keys.map(key => ({ key, isRequired: false }));
const land = without(STEPS.media.apiKey, STEPS.amenities.apiKey);
const shop = without(STEPS.amenities.apiKey);

test.each([
  ['', [], 'basic'],
  ['unknown', [], 'basic'],
  [STEPS.basic.apiKey, [], 'location'],
  ['Property-Features', [], 'media'],
  [STEPS.features.apiKey, shop, 'media'],
  [STEPS.features.apiKey, land, 'amenities'],
  [STEPS.amenities.apiKey, [], 'verification'],
  [STEPS.amenities.apiKey, land, 'verification'],
  ['location', [], 'details'],
  ['propertyMedia', [], 'amenities'],
])('a draft saved up to "%s" with %j resumes at %s', (lastSaved, records, name) => {
  expect(getStepsList(shorterKind(records))[getCurrentStep(lastSaved, records)]?.name).toBe(name);
});

test('after the title deed a broker’s index lies one further', () => {
  expect([false, true].map(isBroker => getCurrentStep(STEPS.verification.apiKey, [], isBroker))).toEqual([
    6, 7,
  ]);
});

test.each([
  ['features', 12, false, true],
  ['amenities', 12, true, false],
  ['amenities', 11, false, false],
  ['amenities', 11, true, true],
  ['amenities', '13', true, true],
] as const)(
  'at the %s step, role %p with a home for sale (%p) may edit past steps: %p',
  (name, roleId, isForSale, may) => {
    expect(mayEditPastSteps(STEPS[name], { roleId }, isForSale)).toBe(may);
  },
);

test.each([
  [[], ''],
  [[3, 4], 'North|East'],
  [[9, 4], '|East'],
])('the facings %j read "%s"', (ids, text) => {
  const types = [
    { id: '3', name: 'North' },
    { id: '4', name: 'East' },
  ];
  expect(
    getFacingItemName(
      ids.map(facingTypeId => ({ facingTypeId })),
      types,
    ),
  ).toBe(text);
});
