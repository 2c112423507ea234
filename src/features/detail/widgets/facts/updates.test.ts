import { setI18nConfig } from '#/services/texts';
import { referenceLine, updateLine } from './updates';

test('a time is read in the forms in which databases write it', () => {
  setI18nConfig('en');
  expect(updateLine('Updated', '2020-01-15 09:00:00')).toMatch(/^Updated: \d+ years ago$/);
  expect(updateLine('Updated', 'soon')).toBe('');
});

test('the parts of a reference keep their order in Arabic', () => {
  setI18nConfig('ar');
  expect(referenceLine('350000-7')).toContain('\u2066350000-7\u2069');
});
