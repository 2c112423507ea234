import {
  type NumberLimits,
  numberFault,
  plainNumber,
  shownNumber,
  type Typed,
  typedCode,
  typedDigits,
  typedIban,
  typedMobile,
  typedNumber,
} from './typed';

test.each([
  ['٩٥٠٠٠٠', '950000'],
  ['۱۲۵۰', '1250'],
  ['١٬٥٠٠٫٥٠', '1500.50'],
  ['1،250،000', '1250000'],
  ['1 250 000', '1250000'],
  ['1\u00a0250\u202f000,50', '1250000.50'],
  ['\u200f1,250,000 ر.س.\u200f', '1250000'],
  ['SAR 8,500.00', '8500'],
  ['1250SR', '1250'],
  ['1,250,000 ريال سعودي', '1250000'],
  ['950000.50', '950000.50'],
  ['1500,50', '1500.50'],
  ['1.250.000', '1250000'],
  ['١٫٢٥٠٫٠٠٠', '1250000'],
  ['1.250,5', '1250.5'],
  ['1,500,50', '1500.50'],
  ['007', '7'],
  ['.5', '0.5'],
  ...['', '.', ',', '-5', '1e3', '0x10', '1500,500', '1.250', '1,25,0', '12 34', '1.5 مليون', 'abc'].map(
    (text): [string, undefined] => [text, undefined],
  ),
])('%j stands for %s', (text, number) => expect(plainNumber(text)).toBe(number));

test.each([
  ['850.000', '850000'],
  ['٨٥٠.٠٠٠ ر.س', '850000'],
  ['1.250.000', '1250000'],
  ['850.50', '850.50'],
  ['٨٥٠٫٠٠٠', undefined],
  ['0.500', undefined],
  ['850000.000', undefined],
  ['1,250.000', undefined],
])('an amount of %j is %s', (text, number) => expect(plainNumber(text, true)).toBe(number));

const heldAs = (number: string): Typed => ({ text: number, number });

/** What a field of these limits shows while the keys are pressed one after another; "<" deletes. */
function press(keys: string, limits: NumberLimits = {}) {
  let held = heldAs('');
  for (const key of keys) {
    const shown = shownNumber(held.text);
    held = typedNumber(held, key === '<' ? shown.slice(0, -1) : shown + key, limits);
  }
  return [shownNumber(held.text), numberFault(held.number, limits)];
}

test.each([
  ['1250000', {}, '1,250,000', undefined],
  ['1,250,000', {}, '1,250,000', undefined],
  ['1 250 SAR', {}, '1,250', undefined],
  ['12345<<', {}, '123', undefined],
  ['312.5', {}, '312.5', 'unclear'],
  ['1500,50', {}, '1,500,50', 'unclear'],
  ['1500,50', { decimals: 2 }, '1,500,50', undefined],
  ['1500٫50', { decimals: 2 }, '1,500.50', undefined],
  ['1.255', { decimals: 2 }, '1.25', undefined],
  ['312.500', {}, '312.500', 'unclear'],
  ['1.850.000', { isMoney: true }, '1,850,000', undefined],
  ['850.000<', { isMoney: true }, '85,000', undefined],
  ['850.000.000', { isMoney: true }, '850,000,000', undefined],
  ['850000.000', { isMoney: true }, '850,000.000', 'unclear'],
  ['1.850<<<<850000.000', { isMoney: true }, '850,000.000', 'unclear'],
  ['٨٥٠٫٠٠٠', { isMoney: true }, '850.000', 'unclear'],
  ['١٫٨٥٠٫٠٠٠', { isMoney: true }, '1,850,000', undefined],
  ['12.500.000', { isMoney: true, digits: 7 }, '12,500,000', 'long'],
  ['12345678', { digits: 7 }, '1,234,567', undefined],
  ['05', {}, '5', undefined],
  ['0', {}, '0', undefined],
  ['0', { fromOne: true }, '', undefined],
])('the keys %s with %j read %s', (keys, limits, shown, fault) =>
  expect(press(keys, limits)).toEqual([shown, fault]),
);

test.each([
  ['8,500.00', '8500', undefined],
  ['950000.50', '950000.50', 'unclear'],
  ['1500,50', '1500.50', 'unclear'],
  ['1.5 مليون', '1.5 مليون', 'unclear'],
  ['0501234567', '501234567', 'long'],
])('%j, pasted over an amount, becomes %s', (text, held, fault) => {
  const limits = { digits: 7 };
  expect(typedNumber(heldAs('1500000'), text, limits)).toEqual(heldAs(held));
  expect(numberFault(held, limits)).toBe(fault);
});

test.each([
  ['850000', '850.000', '850000'],
  ['12500', '1.500', '1500'],
])('a price of %s becomes %s, which is pasted over it', (before, text, number) =>
  expect(typedNumber(heldAs(before), text, { isMoney: true })).toMatchObject(heldAs(number)),
);

test.each([
  ['10000', '2', '20,000'],
  ['1050000', '2', '2,050,000'],
  ['500000', '', ''],
])('if the first digit of %s becomes %j, the field holds %j', (number, digit, after) => {
  const limits = { isMoney: true, fromOne: true };
  const rest = typedNumber(heldAs(number), shownNumber(number).slice(1), limits);
  const { number: handed } = digit ? typedNumber(rest, digit + shownNumber(rest.text), limits) : rest;
  expect(shownNumber(handed)).toBe(after);
});

test('a phone that still shows the text before misplaces no digit', () => {
  const held = typedNumber(heldAs('1234'), '1,2345');
  expect(typedNumber(held, '1,23456', {}, '1,2345').number).toBe('123456');
  expect(typedNumber(held, '12,3456', {}, '1,2345').number).toBe('123456');
  const half = typedNumber(heldAs('850'), '850٫', { isMoney: true });
  expect(typedNumber(half, '850٫0', { isMoney: true }, '850٫').text).toBe('850.0');
});

test.each([
  ['', '1010-1234 56', '1010123456'],
  ['', '\u200e٠١٠', '010'],
  ['101', '101a', '101'],
  ['1010123456', '10101234567', '1010123456'],
  ['', '10101234567', '10101234567'],
  ['', 'CR 101', 'CR101'],
])('a document number %j changed to %j becomes %s', (held, text, next) =>
  expect(typedDigits(held, text, 10)).toBe(next),
);

test.each([
  ['', '+966 050 000 0001', '500000001'],
  ['512345678', '00966 (0)50-000-0001', '500000001'],
  ['', '\u202a+966500000001\u202c', '500000001'],
  ['', '٠٥٠٠٠٠٠٠٠١', '500000001'],
  ['512345678', '5192345678', '512345678'],
  ['501234567', '01234567', '01234567'],
  ['01234567', '501234567', '501234567'],
  ['591234567', '91234567', '91234567'],
])('a mobile number %j changed to %j becomes %s', (held, text, number) =>
  expect(typedMobile(held, text)).toBe(number),
);

test.each([
  ['sa03 8000 0000 6080 1016 7519', '03 8000 0000 6080 1016 7519'],
  ['SA 0380000000608010167519', '03 8000 0000 6080 1016 7519'],
  ['\u200eIBAN: SA03-8000-0000\u00a06080-1016-7519', '03 8000 0000 6080 1016 7519'],
  ['٠٣٨٠', '03 80'],
  ['038', '038'],
  ['A', ''],
  ['03 ', '03'],
  ['03 8s', '03 8'],
  ['03 80b', '03 80B'],
])('the IBAN field shows %j as %s', (text, shown) => expect(typedIban(text)).toBe(shown));

test.each([
  ['123', '1243', '1234'],
  ['1234', '12345', '1235'],
  ['', 'رمزك ١٢٣٤ صالح لمدة 5 دقائق', '1234'],
  ['', '12 34', '1234'],
  ['4', '41234', '1234'],
])('a code %j changed to %j becomes %s', (held, text, code) => expect(typedCode(held, text, 4)).toBe(code));

test('the digit after a refused code begins a new one', () => {
  expect(typedCode('1299', '12991', 4, true)).toBe('1');
  expect(typedCode('1299', '129', 4, true)).toBe('129');
  // While somebody types fast, the phone still shows the refused one before it.
  expect(typedCode('1', '129912', 4)).toBe('12');
});
