import { SECTIONS, translationGetters } from './tables';

/** What each text must be given, by its key. */
function placeholders(node: unknown, key = ''): [string, string][] {
  if (typeof node === 'string') return [[key, (node.match(/\{\{\w+\}\}/g) ?? []).sort().join()]];
  if (typeof node !== 'object' || !node) return [];
  if ('one' in node && 'other' in node) return placeholders(node.other, key);
  return Object.entries(node).flatMap(([name, child]) => placeholders(child, `${key}.${name}`));
}

test('a text needs the same values in both languages', () => {
  const { en, ar } = translationGetters;
  expect(Object.fromEntries(placeholders(ar))).toEqual(Object.fromEntries(placeholders(en)));
});

test.each(['en', 'ar'] as const)('no group of one section hides that of another: %s', language => {
  const names = SECTIONS.flatMap(section => Object.keys(require(`./${language}/${section}`)[section]));
  expect(names.filter((name, at) => names.indexOf(name) !== at)).toEqual([]);
});
