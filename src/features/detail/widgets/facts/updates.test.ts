import { setI18nConfig } from '#/services/texts';
import { referenceLine } from './updates';

test('the parts of a reference keep their order in Arabic', () => {
  setI18nConfig('ar');
  expect(referenceLine('350000-7')).toContain('\u2066350000-7\u2069');
});
