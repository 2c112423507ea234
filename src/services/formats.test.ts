import { restart } from '#/platform/direction';
import { formateDate, formateTime, getDateSlash, getDateTimeFormat, getFormattedTime } from './dates';
import {
  ago,
  currencyArabicFormatter,
  cut,
  fill,
  inReadingOrder,
  leftToRight,
  oneDecimal,
  plainDigits,
  priceConverter,
  priceConverterEnglish,
  priceRange,
  same,
  withCount,
} from './formats';
import { decodeHTMLEntities, hasHTMLTagsElseMakeHTML } from './markup';
import { type Language, setI18nConfig } from './texts';

const inLanguage = <T>(language: Language, read: () => T) => {
  setI18nConfig(language);
  restart();
  return read();
};
const inBoth = <T>(read: () => T) => [inLanguage('en', read), inLanguage('ar', read)];

test.each([
  [999, 999, 999],
  [1000, '1K', '1 ألف'],
  [1050, '1.05K', '1.05 ألف'],
  ['1500', '1.50K', '1.50 ألف'],
  [999_999, '1000K', '1000 ألف'],
  [1_000_000, '1M', '1 مليون'],
  [3_500_000, '3.50M', '3.50 مليون'],
  [5_000_000, '5M', '5 ملايين'],
  [12_000_000, '12M', '12 مليون'],
  ['undefined', 'undefined', 'undefined'],
  ['cheap', undefined, undefined],
  ['', '', ''],
])('the short price of %j', (price, english, arabic) => {
  expect(inBoth(() => priceConverter(price))).toEqual([english, arabic]);
});

test.each([
  [1_000_000, 2_000_000, '1M - 2M', '1 - 2 مليون'],
  [500_000, 2_000_000, '500K - 2M', '500 ألف - 2 مليون'],
  [5_000_000, 12_000_000, '5M - 12M', '5 - 12 مليون'],
  [1_700_000, 1_701_000, '1.70M', '1.70 مليون'],
])('the range of prices from %d to %d', (least, most, english, arabic) => {
  const [en, ar] = inBoth(() => priceRange(least, most));
  expect([en, ar?.replaceAll('\u200f', '')]).toEqual([english, arabic]);
});

test('a short price in Latin letters everywhere', () => {
  expect(inBoth(() => priceConverterEnglish(2000))).toEqual(['2K', '2K']);
});

test.each([
  [1234567, '1,234,567'],
  ['2500.00', '2,500.00'],
  ['35000+', '35,000+'],
  ['900-12500.1234', '900-12,500.1234'],
  ['1,250', '1,250'],
  [1250.456, '1,250.46'],
  [null, ''],
  [Number.NaN, ''],
])('%j with its thousands apart', (value, text) => {
  expect(currencyArabicFormatter(value)).toBe(text);
});

test.each([
  [7.25, '7.3'],
  [12.04, '12'],
  [-7.25, '-7.3'],
  ['8', '8'],
])('%j to one decimal', (value, text) => {
  expect(oneDecimal(value)).toBe(text);
});

const NOON = new Date(2024, 2, 7, 12, 5);
const minutes = (count: number) => new Date(NOON.getTime() - count * 60_000);

test.each([
  [5, '5 minutes ago', 'منذ 5 دقائق'],
  [12, '12 minutes ago', 'منذ 12 دقيقة'],
  [120, '2 hours ago', 'منذ ساعتين'],
  [24 * 60, 'a day ago', 'منذ يوم'],
  [24 * 60 * 20, '20 days ago', 'منذ 20 يومًا'],
  [-1, 'a few seconds ago', 'منذ لحظات'],
])('%i minutes before', (before, english, arabic) => {
  expect(ago(minutes(before), 'en', NOON)).toBe(english);
  expect(ago(minutes(before), 'ar', NOON)).toBe(arabic);
});

test.each([
  ['plain', () => getDateTimeFormat(NOON), '07 Mar 2024', '07 مارس 2024'],
  ['with commas', () => getDateTimeFormat(NOON, { commas: 'all' }), '07 Mar 2024', '07، مارس، 2024'],
  ['with one comma', () => getDateTimeFormat(NOON, { commas: 'year' }), '07 Mar 2024', '07 مارس، 2024'],
  [
    'with time',
    () => getDateTimeFormat(NOON, { withTime: true }),
    '07 Mar 2024, 12:05 pm',
    '07 مارس 2024، 12:05 م',
  ],
  [
    'of an auction',
    () => getDateTimeFormat(new Date(2024, 0, 1, 0, 30), { withTime: true, auctionWords: true }),
    '01 Jan 2024, 12:30 am',
    '01 يناير 2024، 12:30 صباحًا',
  ],
  ['none', () => getDateTimeFormat('never'), '', ''],
  ['the time', () => formateTime(NOON), '12:05 PM', '12:05 م'],
  [
    'a pattern',
    () => formateDate(NOON, 'hh:mm, DD MMMM YYYY'),
    '12:05, 07 March 2024',
    '12:05، 07 مارس 2024',
  ],
])('a date, %s', (_, read, english, arabic) => {
  expect(inBoth(read)).toEqual([english, arabic]);
});

test('dates and times in digits', () => {
  expect([getDateSlash('2024-03-07T10:00:00Z'), getDateSlash('')]).toEqual(['07/03/2024', null]);
  expect([getFormattedTime(75), getFormattedTime(3675.9)]).toEqual(['01:15', '01:15']);
});

test('markers are filled once each, and never from what a value holds', () => {
  expect(fill('/LANG?a=_a&label=_label&a=_a', { LANG: 'ar', _a: '$&_label', _label: 'x' })).toBe(
    '/ar?a=$&_label&label=x&a=_a',
  );
});

test('a long text is cut', () => {
  expect([cut('12345', 5), cut('123456', 5), cut('123456', 5, 2)]).toEqual(['12345', '12345...', '12...']);
});

test('ids are equal as texts, and an empty one equals nothing', () => {
  expect([same(1, '1'), same(0, '0'), same('', ''), same(null, undefined)]).toEqual([
    true,
    true,
    false,
    false,
  ]);
});

test('Arabic and Persian digits become 0-9', () => {
  expect(plainDigits('٠١٢٣٤٥٦٧٨٩ ۹')).toBe('0123456789 9');
});

test('markup: entities are read, twice-written ones whole, and plain text becomes a paragraph', () => {
  expect(decodeHTMLEntities('A &amp;lt; B&nbsp;&quot;&#39;')).toBe('A < B "\'');
  expect(['', 'text 1 < 2', '<b>bold</b>'].map(text => hasHTMLTagsElseMakeHTML(text))).toEqual([
    '',
    '<p>text 1 < 2</p>',
    '<b>bold</b>',
  ]);
});

test.each<[Language, string, string]>([
  ['ar', '1', 'غرفة نوم واحدة'],
  ['ar', '2', 'غرفتا نوم'],
  ['ar', '1، 2', '1، 2 غرف نوم'],
  ['ar', '9+', '9+ غرف نوم'],
  ['ar', '12', '12 غرفة نوم'],
  ['en', '2', '2 beds'],
])('in %s, %s bedrooms read "%s"', (language, numbers, text) => {
  setI18nConfig(language);
  expect(withCount(numbers, 'searchText.Beds')).toBe(text);
});

test('a number keeps its order within Arabic text, whether it comes as a number or as text', () => {
  expect([920001234, '+966 500000001', null, ''].map(leftToRight)).toEqual([
    '\u2066920001234\u2069',
    '\u2066+966\u00a0500000001\u2069',
    '',
    '',
  ]);
});

test('ranges and lists run from right to left in Arabic only', () => {
  setI18nConfig('ar');
  expect(['2-4', '1M - 2M', '2، 3'].map(inReadingOrder)).toEqual([
    '2\u200f-\u200f4',
    '\u200f1M\u200f - \u200f2M',
    '2\u200f، \u200f3',
  ]);
  setI18nConfig('en');
  expect(inReadingOrder('2-4')).toBe('2-4');
});
