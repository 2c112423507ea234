import { findRows } from './find';

const PLACES = [
  ['Riyadh', 'الرياض'],
  ['Makkah', 'مكة المكرمة'],
  ['Madinah', 'المدينة المنورة'],
  ['Al Ahsa', 'الأحساء'],
  ['Al Arid', 'العارض'],
  ['Al Malqa', 'الملقا'],
  ['Al Olaya', 'العليا'],
  ['Al Sulaymaniyah', 'السليمانية'],
  ['King Fahd', 'الملك فهد'],
  ['Al Naseem Al Sharqi', 'النسيم الشرقي'],
] as const;

// In the English app and in the Arabic one.
test.each([
  ['RIYAD', 'Riyadh'],
  ['ar-riyadh', 'Riyadh'],
  ['arriyad', 'Riyadh'],
  ['الرِّيـــاض', 'Riyadh'],
  ['mecca', 'Makkah'],
  ['مكه', 'Makkah'],
  ['المدينه المنوره', 'Madinah'],
  ['al hasa', 'Al Ahsa'],
  ['الاحسا', 'Al Ahsa'],
  ['almalga', 'Al Malqa'],
  ['حي الملقى', 'Al Malqa'],
  ['alolayya', 'Al Olaya'],
  ['suleimania', 'Al Sulaymaniyah'],
  ['nasim sharqi', 'Al Naseem Al Sharqi'],
  ['london', undefined],
  ['zz', undefined],
  ['(', undefined],
])('%s finds %s first', (typed, expected) => {
  const first = [0, 1].map(language => findRows(PLACES, typed, names => names[language]!)[0]);
  expect(first.map(place => place?.[0])).toEqual([expected, expected]);
});

test('where the letters tell enough, only they count, and the list keeps its order', () => {
  const find = (typed: string) => findRows(['Jazan', 'Najran', 'Al Zahra', 'Zahrat'], typed, name => name);
  expect([find('az'), find('Zahra'), find('jz')]).toEqual([['Jazan'], ['Al Zahra', 'Zahrat'], ['Jazan']]);
  expect([find(' '), find('ji')]).toEqual([['Jazan', 'Najran', 'Al Zahra', 'Zahrat'], []]);
});
