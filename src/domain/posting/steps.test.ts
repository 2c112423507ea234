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
])('a draft saved up to "%s" with %j resumes at %s', (lastSaved, records, name) => {
  expect(getStepsList(shorterKind(records))[getCurrentStep(lastSaved, records)]?.name).toBe(name);
});

test('after the title deed a broker’s index lies one further', () => {
  expect([false, true].map(isBroker => getCurrentStep(STEPS.verification.apiKey, [], isBroker))).toEqual([
    6, 7,
  ]);
});

test.each([
  ['features', 12, 420, true],
  ['amenities', 12, 419, false],
  ['amenities', 11, 420, false],
  ['amenities', 11, 419, true],
  ['amenities', '13', '419', true],
] as const)(
  'at the %s step, role %p with purpose %p may edit past steps: %p',
  (name, roleId, purpose, may) => {
    expect(mayEditPastSteps(STEPS[name], { roleId }, purpose)).toBe(may);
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
