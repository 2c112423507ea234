import { read, remove } from '#/platform/storage';
import { textsWithValues } from '../../sandbox/areas/content/texts';
import {
  changeAppLang,
  getLocale,
  type Language,
  mergeTexts,
  setI18nConfig,
  strings,
  type TextKey,
} from './texts';
import { placesOf } from './texts/delivered';
import { translationGetters } from './texts/inForce';
import { type Content, isCounted } from './texts/tables';
import { getTranslation } from './translations';

const held: Record<string, string> = {};
Object.assign(globalThis, {
  localStorage: {
    getItem: (key: string) => held[key] ?? null,
    setItem: (key: string, value: string) => Object.assign(held, { [key]: value }),
    removeItem: (key: string) => delete held[key],
  },
});
const serve = (texts: Record<string, object | number>) =>
  jest.spyOn(globalThis, 'fetch').mockImplementation(async address => {
    const section = texts[new URL(String(address)).searchParams.get('slug') ?? ''] ?? {};
    return typeof section === 'number'
      ? new Response('{}', { status: section })
      : new Response(JSON.stringify({ translation_data: section }));
  });

test('texts are looked up by language, filled, and absent ones are empty', () => {
  expect(getLocale()).toBe('ar');
  expect(strings('navigation.more')).toBe('المزيد');
  setI18nConfig('en', { en: { probe: { hello: 'Hello {{name}}, {{rest}}' } } });
  expect(strings('probe.hello' as TextKey, { name: 'Sara' })).toBe('Hello Sara, {{rest}}');
  expect([strings(''), strings('probe.nothing' as TextKey)]).toEqual([null, '']);
});

test.each([
  [0, '0 results', '0 نتيجة'],
  [1, '1 result', 'نتيجة واحدة'],
  [2, '2 results', 'نتيجتان'],
  [10, '10 results', '10 نتائج'],
  [11, '11 results', '11 نتيجة'],
  [102, '102 results', '102 نتيجة'],
  [1203, '1,203 results', '1,203 نتائج'],
  ['1,001', '1,001 results', '1,001 نتيجة'],
  ['10+', '10+ results', '10+ نتائج'],
])('a counted text takes the form for %s', (count, english, arabic) => {
  setI18nConfig('en');
  expect(strings('newfilter.results', { count })).toBe(english);
  setI18nConfig('ar');
  expect(strings('newfilter.results', { count })).toBe(arabic);
});

test('merging keeps what is not delivered, lengthens lists and touches no prototype', () => {
  const table = { a: { b: 'old', c: 'stays' }, list: [{ t: '1' }, { t: '2' }] };
  mergeTexts(
    table,
    JSON.parse('{"a":{"b":"new","c":null,"__proto__":{"bad":1}},"list":[{"t":"one"}],"d":{"e":"f"}}'),
  );
  expect(table).toEqual({ a: { b: 'new', c: 'stays' }, list: [{ t: 'one' }, { t: '2' }], d: { e: 'f' } });
  expect(({} as { bad?: number }).bad).toBeUndefined();
});

test('delivered texts are stored for the next start; a failed section changes nothing', async () => {
  serve({ common: { navigation: { more: 'أكثر' } }, profile: 500 });
  expect(await getTranslation()).toEqual({ ar: { navigation: { more: 'أكثر' } } });
  serve({ common: 500, profile: { hub: 'الملف' } });
  await getTranslation();
  expect(JSON.parse((await read('SERVER_TRANSLATIONS')) ?? '')).toEqual({
    ar: { navigation: { more: 'أكثر' }, hub: 'الملف' },
  });
  jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('offline'));
  await expect(getTranslation()).rejects.toThrow();
  await remove('SERVER_TRANSLATIONS');
});

test('the language switch keeps the other language for the next start', async () => {
  await changeAppLang();
  expect(await read('LANGUAGE_CODE_ASYNC_KEY')).toBe('en');
});

/** The built-in texts that need a value, by their keys. */
function withValues(node: unknown, path: string[] = []): [string, string][] {
  const text = isCounted(node) ? node.other : node;
  if (typeof text === 'string') return placesOf(text).length ? [[path.join('.'), text]] : [];
  return Object.entries(text ?? {}).flatMap(([name, child]) => withValues(child, [...path, name]));
}
const NEEDY = { en: withValues(translationGetters.en), ar: withValues(translationGetters.ar) };

const readAll = (language: Language, key: string, values: Record<string, string | number>[]) => {
  setI18nConfig(language, { [language]: textsWithValues(language) });
  return values.map(value => strings(key as TextKey, value)).join(' - ');
};

test.each([
  [
    'newfilter.results',
    '0 results - 1 result - 2 results - 5 results - 11 results - 1,250 results',
    '0 نتيجة - نتيجة واحدة - نتيجتان - 5 نتائج - 11 نتيجة - 1,250 نتيجة',
  ],
  [
    'propertyDetail.viewPropertiesCount',
    'Show 0 homes - Show 1 home - Show 2 homes - Show 5 homes - Show 11 homes - Show 1,250 homes',
    'عرض 0 عقار - عرض عقار واحد - عرض عقارين - عرض 5 عقارات - عرض 11 عقارًا - عرض 1,250 عقارًا',
  ],
  [
    'newfilter.viewPlots',
    'Show 0 master plans - Show 1 master plan - Show 2 master plans - Show 5 master plans - Show 11 master plans - Show 1,250 master plans',
    'عرض المخططات (0) - عرض المخططات (1) - عرض المخططات (2) - عرض المخططات (5) - عرض المخططات (11) - عرض المخططات (1,250)',
  ],
  [
    'postProperty.item.property',
    '0 properties - 1 property - 2 properties - 5 properties - 11 properties - 1,250 properties',
    '0 إعلان - إعلان واحد - إعلانان - 5 إعلانات - 11 إعلانًا - 1,250 إعلانًا',
  ],
  [
    'deals.bedrooms',
    '0 bedrooms - 1 bedroom - 2 bedrooms - 5 bedrooms - 11 bedrooms - 1,250 bedrooms',
    '0 غرفة نوم - غرفة نوم واحدة - غرفتا نوم - 5 غرف نوم - 11 غرفة نوم - 1,250 غرفة نوم',
  ],
  [
    'lite.postRequirement.sharedText',
    'Shared 0 days ago - Shared 1 day ago - Shared 2 days ago - Shared 5 days ago - Shared 11 days ago - Shared 1,250 days ago',
    'أُضيف قبل 0 يوم - أُضيف قبل يوم - أُضيف قبل يومين - أُضيف قبل 5 أيام - أُضيف قبل 11 يومًا - أُضيف قبل 1,250 يومًا',
  ],
])('%s is delivered in one form and agrees with every number', (key, english, arabic) => {
  const values = [0, 1, 2, 5, 11, 1250].map(count => ({ count, value: count }));
  expect([readAll('en', key, values), readAll('ar', key, values)]).toEqual([english, arabic]);
});

test.each([
  ['lite.postRequirement.morethan', { amount: '500K' }, 'More than 500K', 'أكثر من 500K'],
  ['search.allZoneIn', { city: 'Riyadh' }, 'All of Riyadh', 'كل Riyadh'],
  ['detailCarousal.nearbyKmArea', { count: 5 }, '5 km', '5 كم'],
  ['zaruva.bids', { bidNumber: 5 }, 'Bids (5)', 'المزايدات (5)'],
  ['postProperty.paymentScreen.sarDeducted', { amount: 500 }, '500 SAR will be deducted', 'سيتم خصم 500 ر.س'],
])('%s is delivered with its value elsewhere and shows it', (key, values, english, arabic) => {
  expect([readAll('en', key, [values]), readAll('ar', key, [values])]).toEqual([english, arabic]);
});

test.each(['en', 'ar'] as const)('no text in %s loses a value, whatever is delivered', language => {
  const lost = NEEDY[language].flatMap(([key, text]) => {
    const places = placesOf(text).map((place, at) => {
      const value = String(71 + at);
      return { name: place.replace(/\W/g, ''), value, shown: place.startsWith('{') ? value : place };
    });
    const values = { count: 71, ...Object.fromEntries(places.map(({ name, value }) => [name, value])) };
    return ['words', 'COUNT words'].flatMap(delivered => {
      const table = key.split('.').reduceRight<unknown>((inner, name) => ({ [name]: inner }), delivered);
      setI18nConfig(language, { [language]: table as Content });
      const read = strings(key as TextKey, values);
      return places.every(({ shown }) => read.includes(shown)) ? [] : [`${key}: ${read}`];
    });
  });
  expect(lost).toEqual([]);
});
