import { read, remove } from '#/platform/storage';
import { changeAppLang, getLocale, mergeTexts, setI18nConfig, strings, type TextKey } from './texts';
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
  mergeTexts(table, JSON.parse('{"a":{"b":"new","__proto__":{"bad":1}},"list":[{"t":"one"}],"d":{"e":"f"}}'));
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

test('the language switch notes its time, so that the launch link is not opened again', async () => {
  const before = Date.now();
  await changeAppLang();
  expect(Number(await read('handleDeeplink'))).toBeGreaterThanOrEqual(before);
  expect(await read('LANGUAGE_CODE_ASYNC_KEY')).toBe('en');
});
