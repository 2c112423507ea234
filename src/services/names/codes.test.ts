import type * as Codes from './codes';

/** The codes of a build with some settings. */
function built(own: Record<string, unknown> = {}) {
  process.env.EXPO_PUBLIC_CODES = JSON.stringify(own);
  let codes!: typeof Codes;
  jest.isolateModules(() => {
    codes = require('./codes');
  });
  delete process.env.EXPO_PUBLIC_CODES;
  return codes;
}

test('a build sets codes that turned out otherwise, and knows them', () => {
  const { codes, isNewCode } = built({ PROPERTY_ADD_BY_OWNER: '31', COMMERCIAL_ID: 5, RESERVED: 'taken' });
  expect(codes).toMatchObject({
    PROPERTY_ADD_BY_OWNER: 31,
    PROPERTY_ADD_BY_BROKER: 12,
    COMMERCIAL_ID: '5',
    RESERVED: 'taken',
  });
  expect(isNewCode('roleId', 31)).toBe(false);
  expect(isNewCode('roleId', 11)).toBe(true);
});

test('a code that nobody knows is news once, whatever its type; other fields hold none', () => {
  const { isNewCode } = built();
  expect(['12', 12, 77, '77', 78].map(code => isNewCode('roleId', code))).toEqual([
    false,
    false,
    true,
    false,
    true,
  ]);
  expect([undefined, '', 0].map(code => isNewCode('roleId', code))).toEqual([false, false, false]);
  expect(isNewCode('cityId', 77)).toBe(false);
});
