import { caretPlace } from './caretPlace';

test.each([
  ['a digit that moves the commas', '1923,456', 2, '1,923,456', 3],
  ['one before a comma', '1,5234', 3, '15,234', 2],
  ['a deleted comma, which comes back', '1234', 1, '1,234', 1],
  ['a comma at the end', '1,500،', 6, '1,500,', 6],
  ['a blank in a text whose digits change', 'شقة ٥  غرف', 6, 'شقة 5  غرف', 6],
  ['one more digit in an IBAN', '87 17800 0000 5', 6, '87 1780 0000 05', 6],
])('after %s the caret goes on in its place', (_, text, caret, shown, place) =>
  expect(caretPlace(shown, text, caret)).toBe(place),
);
