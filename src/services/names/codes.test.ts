import { GET_SUB_USER_LIST_URL } from '../endpoints/subUsers';
import type * as Codes from './codes';
import type * as NewCodes from './newCodes';

/** The codes of a build with some settings. */
function built(own: Record<string, unknown> = {}) {
  process.env.EXPO_PUBLIC_CODES = JSON.stringify(own);
  let all!: typeof Codes & typeof NewCodes;
  jest.isolateModules(() => {
    all = { ...require('./codes'), ...require('./newCodes') };
  });
  delete process.env.EXPO_PUBLIC_CODES;
  return all;
}

test('a build sets codes that turned out otherwise, and knows them', () => {
  const { codes, newCode } = built({ PROPERTY_ADD_BY_OWNER: '31', COMMERCIAL_ID: 5, RESERVED: 'taken' });
  expect(codes).toMatchObject({
    PROPERTY_ADD_BY_OWNER: 31,
    PROPERTY_ADD_BY_BROKER: 12,
    COMMERCIAL_ID: '5',
    RESERVED: 'taken',
  });
  expect(newCode('roleId', 31, '')).toBeUndefined();
  expect(newCode('roleId', 11, '')).toBe('roleId 11');
});

test('a code that nobody knows is news once, whatever its type; other fields hold none', () => {
  const { newCode } = built();
  expect(['12', 12, 77, '77', 78].map(code => newCode('roleId', code, ''))).toEqual([
    undefined,
    undefined,
    'roleId 77',
    undefined,
    'roleId 78',
  ]);
  expect([undefined, '', 0].map(code => newCode('roleId', code, ''))).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  expect(newCode('cityId', 77, '')).toBeUndefined();
});

test('a name that means other things elsewhere holds codes only in its own answers or records', () => {
  const { newCode } = built();
  const ways = ['/gateway/v1/requirement/mine/data', `${GET_SUB_USER_LIST_URL}/data/rows`];
  expect(ways.map(way => newCode('statusId', 425, way))).toEqual([
    undefined,
    `statusId 425 (${GET_SUB_USER_LIST_URL})`,
  ]);
  expect(newCode('statusTypeId', 572, '/data/auctions')).toBeUndefined();
  expect(newCode('statusTypeId', 572, '/data/auctions/property/propertyInfo')).toBe(
    'statusTypeId 572 (/propertyInfo)',
  );
});
