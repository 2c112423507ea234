import { render, screen } from '@testing-library/react-native';
import { Text } from '#/components/words/Text';
import { tone } from './colors';
import { fontSize, fonts, isEnglishLang, shadow } from './theme';

test.each([
  ['Villa 12 (new)', true],
  ['Villa 12, new', false],
  ['Villa\n12', false],
  ['Villa فيلا', false],
  ['', false],
])('%j is English: %s', (text, isEnglish) => {
  expect(isEnglishLang(text)).toBe(isEnglish);
  expect(fonts.fontFamilyDescription(text).fontFamily).toMatch(isEnglish ? /^Jost/ : /^NotoKufi/);
});

test('each getter hands out a record of its own', () => {
  Object.assign(fontSize.fontSizeRegular(), { fontSize: 99 });
  expect(fontSize.fontSizeRegular()).toEqual({ fontSize: 14 });
  expect(shadow.shadow('red')).toMatchObject({ shadowColor: 'red', borderColor: 'red' });
});

test('Arabic letters run smaller on a taller line, also inside other text, Latin ones at their size', () => {
  render(
    <Text style={[fontSize.fontSizeLarge(), { lineHeight: 20 }]}>
      فيلا <Text style={fontSize.fontSizeMedium()}>جديدة</Text>
      <Text style={{ fontFamily: 'Jost-Regular', fontSize: 16 }}>Villa</Text>
    </Text>,
  );
  expect(screen.getByText(/فيلا/)).toHaveStyle({ fontSize: 17, lineHeight: 29, textAlign: 'right' });
  expect(screen.getByText('جديدة')).toHaveStyle({ fontSize: 15 });
  expect(screen.getByText('Villa')).toHaveStyle({ fontSize: 16 });
});

const light = (colour: string) =>
  [0.2126, 0.7152, 0.0722].reduce((sum, weight, i) => {
    const part = Number.parseInt(colour.slice(1 + i * 2, 3 + i * 2), 16) / 255;
    return sum + weight * (part <= 0.03928 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4);
  }, 0.05);

test.each([
  ['ink', 'page'],
  ['quiet', 'mist'],
  ['muted', 'page'],
  ['accent', 'accentTint'],
  ['green', 'greenTint'],
  ['gold', 'goldTint'],
  ['red', 'redTint'],
] as const)('%s can be read on white and on %s, and white on it', (ink, ground) => {
  expect(light(tone[ground]) / light(tone[ink])).toBeGreaterThanOrEqual(4.5);
  expect(light(tone.white) / light(tone[ink])).toBeGreaterThanOrEqual(4.5);
});
