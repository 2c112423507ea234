import { openAddress } from '#/platform/phone';
import { expo } from '../../app.json';
import { getAppShareLink, handleContactClick, isOtherPhone, openWhastApp, phoneOf } from './phone';

jest.mock('#/platform/phone', () => ({ openAddress: jest.fn() }));
beforeEach(() => jest.mocked(openAddress).mockClear());
const opened = () => jest.mocked(openAddress).mock.calls.map(([address]) => address);

test.each([
  ['501234567', undefined, '+966501234567', '+966501234567'],
  ['0501234567', '+966', '+966501234567', '+966501234567'],
  ['٥٠١٢٣٤٥٦٧', '966', '+966501234567', '+966501234567'],
  ['966501234567', '966', '966501234567', '+966501234567'],
  ['+966 50 123 4567', '966', '+966 50 123 4567', '+966501234567'],
  ['00971501234567', '966', '00971501234567', '+971501234567'],
  ['501234567', '971', '+971501234567', '+971501234567'],
])('the number %j of %s', (raw, code, shown, dialled) => {
  expect(phoneOf(raw, code)).toEqual({ shown, dialled });
});

test.each([null, undefined, '', '+', 'none'])('%j is no number', raw => {
  expect(phoneOf(raw)).toBeNull();
});

test.each([
  ['501234567', '0501234567', false],
  ['501234567', '+966 50 123 4567', false],
  [501234567, '966501234567', false],
  ['501234567', '501234568', true],
  ['501234567', '', false],
  [undefined, '501234567', false],
])('%j and %j are two numbers: %s', (one, another, isOther) => {
  expect(isOtherPhone(one, another)).toBe(isOther);
});

test('a chat opens with the message; a number cannot add to the address', () => {
  openWhastApp('501234567&text=x', 'Hello & welcome', 'ar');
  openWhastApp('');
  expect(opened()).toEqual([
    'https://api.whatsapp.com/send/?phone=%2B966501234567&lang=ar&text=Hello%20%26%20welcome&app_absent=1',
  ]);
});

test('an advertiser is called; a guest signs in first', () => {
  const navigate = jest.fn();
  const contact = {
    contactNum: '501234567',
    navigateTo: 'SIGNIN_SIGNUP_ROUTE',
    screen: 'LOGIN_PAGE_ROUTE',
  } as const;
  handleContactClick(false, contact, { navigate });
  expect(navigate).toHaveBeenCalledWith('SIGNIN_SIGNUP_ROUTE', {
    screen: 'LOGIN_PAGE_ROUTE',
    params: contact,
  });
  expect(opened()).toEqual([]);
  handleContactClick(true, contact, { navigate });
  expect(opened()).toEqual(['tel:+966501234567']);
});

test('whoever shares the app sends its page in a store when the settings name none', () => {
  expect(getAppShareLink('web', 'apple', 'google')).toBe('web');
  expect(getAppShareLink('', 'apple')).toBe('apple');
  expect(getAppShareLink()).toContain(`?id=${expo.android.package}`);
});
