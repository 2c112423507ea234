import { problemsOf } from '#/domain/people/rules';
import { projectLiteBody } from './bodies';
import {
  postAuctionLiteValidations,
  postMuhakatatLiteValidation,
  postProjectLiteValidation,
  shortFormTyping,
} from './rules';
import { type ShortFormValues, wholePrices } from './values';

const place = { mainTypeId: '2', cityId: '273', districtId: '5' };
const project = { ...place, projectNameAr: 'برج 2', listingTypeId: '4', projectUnits: '12' };
const SIGNS = 'lite.vallidation.specialCharNotAllowed';
const GENERAL = 'lite.vallidation.general';
const LONG = 'validation.longNumber';

test.each<[ShortFormValues, string]>([
  [{ projectNameAr: '123' }, SIGNS],
  [{ projectNameAr: '١٢٣' }, ''],
  [{ projectNameAr: '' }, GENERAL],
  [{ projectNameEn: '(7)' }, SIGNS],
  [{ projectNameEn: "Al-Nakheel, Omar's" }, ''],
  [{ projectNameEn: '' }, ''],
  [{ projectUnits: '' }, GENERAL],
  [{ projectUnits: '12345' }, LONG],
  [{ youtubeVideoUrl: 'HTTPS://YOUTU.BE/ABC' }, ''],
  [{ youtubeVideoUrl: 'https://example.com' }, 'lite.vallidation.invalidUrl'],
])('a project with %j has the problem %j', (change, problem) => {
  expect(Object.values(problemsOf(postProjectLiteValidation, { ...project, ...change }))).toEqual(
    problem ? [problem] : [],
  );
});

test('a master plan needs no listing type, and an auction a price of digits', () => {
  expect(
    problemsOf(postMuhakatatLiteValidation, { ...place, muhakatatNameAr: 'الواحة', totalPlots: '9' }),
  ).toEqual({});
  const priceProblem = (ExpectedSalePrice: string) =>
    problemsOf(postAuctionLiteValidations, { ExpectedSalePrice }).ExpectedSalePrice;
  expect(['', '1a', '900'].map(priceProblem)).toEqual([
    'postAuctionLite.requiredExpectedPrice',
    'postAuctionLite.invalidExpectedPrice',
    undefined,
  ]);
});

test.each([
  ['name', '  ', '7'],
  ['clearingName', '  ', ''],
] as const)('typing into a %s that holds "7": %j gives %j', (rule, typed, held) => {
  expect(shortFormTyping[rule]('7', typed)).toBe(held);
});

const [, topRent] = wholePrices('projectMinMaxPriceRent');
const [, topSale] = wholePrices('projectMinMaxPrice');

test.each<[ShortFormValues, number[]]>([
  [{}, [0, 100_001]],
  [{ projectMinMaxPriceRent: [5000, 40_000], projectMinMaxPrice: [1, 2] }, [5000, 40_000]],
  [{ projectMinMaxPriceRent: [200_000, topRent] }, [200_000, topRent]],
  [{ listingTypeId: '139', projectMinMaxPriceRent: [1, 2] }, [0, topSale]],
])('a project with %j is priced %j', (change, prices) => {
  const { minPrice, maxPrice } = projectLiteBody({ ...project, ...change });
  expect([minPrice, maxPrice]).toEqual(prices);
});

test('a project sends only uploaded documents, and its link even when empty', () => {
  const imageDocsData = [{ name: 'a.pdf' }, { name: 'b.pdf', isUploaded: true }];
  expect(projectLiteBody({ ...project, imageDocsData }).multimedia).toEqual({
    all: ['b.pdf'],
    videoLink: [''],
  });
});
