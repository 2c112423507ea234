import { listingView } from '#/domain/listing/listing';
import type { ListingInfo, ListingRecord } from '#/domain/listing/listingRecord';
import { restart } from '#/platform/direction';
import { consts } from '#/services/names/consts';
import { setI18nConfig } from '#/services/texts';
import { classicPrice, classicTags } from './classicFacts';

beforeAll(() => {
  setI18nConfig('en');
  restart();
});

const home = (info: ListingInfo, record?: Partial<ListingRecord>) =>
  listingView({ id: 1, propertyInfo: { propertySubType: 'Villa', ...info }, ...record });
const project = (projectInfo: ListingInfo, record?: Partial<ListingRecord>) =>
  listingView({ id: 2, projectInfo, ...record });

test('a sale without a price says so, and a project for rent names its period', () => {
  expect(classicPrice(home({ propertyFor: 'sale', conversionPrice: 0 })).sale?.amount).toBe('N/A');
  expect(classicPrice(project({ propertyFor: 'rent', conversionPrice: 75_000 }))).toEqual({
    sale: { currency: 'SAR', amount: '75,000', period: '/ year' },
    rent: [],
  });
});

test.each([
  { yearly: 90_000, monthly: 8000, isTwoPrice: true, isInRail: true, lines: ['90,000', '8,000'] },
  { yearly: '', monthly: 8000, isTwoPrice: false, isInRail: false, lines: ['N/A', '8,000'] },
  { yearly: 90_000, monthly: '', isTwoPrice: true, isInRail: true, lines: ['90,000', 'blank'] },
  { yearly: 90_000, monthly: '', isTwoPrice: false, isInRail: true, lines: ['90,000'] },
  { yearly: 90_000, monthly: '', isTwoPrice: true, isInRail: false, lines: ['90,000'] },
])('rents read $lines (isTwoPrice $isTwoPrice, in a rail $isInRail)', row => {
  const rentFreq = { yearly: { amount: row.yearly, default_freq: true }, monthly: { amount: row.monthly } };
  const view = home({ propertyFor: 'rent', rentFreq }, { isTwoPrice: row.isTwoPrice });
  const { rent, hasBlankLine } = classicPrice(view, row.isInRail);
  expect([...rent.map(({ amount }) => amount), ...(hasBlankLine ? ['blank'] : [])]).toEqual(row.lines);
});

const premium = { packageData: { subsPkg: consts.PREMIUM_TAG }, isVerified: true, roiPrediction: 12 };
test.each([
  [
    'verified',
    home({}, { isVerified: true, distance: 2 }),
    false,
    ['VERIFIED', 'TYPE', 'DISTANCE'],
    undefined,
  ],
  ['premium in the results', home({}, premium), true, ['FEATURED_PLUS', 'ROI'], 'VERIFIED'],
  ['premium elsewhere', home({}, premium), false, ['FEATURED_PLUS', 'TYPE'], 'VERIFIED'],
  ['a premium project', project({}, premium), true, ['FEATURED_PLUS', 'PROJECT'], undefined],
])('the tags of a card: %s', (_, view, isSRPScreen, top, bottom) => {
  const tags = classicTags(view, { isSRPScreen, isResidential: true });
  expect([tags.top.map(({ type }) => type), tags.bottom?.type]).toEqual([top, bottom]);
});
