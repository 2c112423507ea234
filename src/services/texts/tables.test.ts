import { translationGetters } from './inForce';
import { TABLES } from './tables';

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

test('no key is defined by two features', () => {
  const keys = TABLES.flatMap(table => placeholders(table().en).map(([key]) => key));
  expect(keys.filter((key, at) => keys.indexOf(key) !== at)).toEqual([]);
});
