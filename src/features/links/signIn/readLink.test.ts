/*
 * Checks which links yield a listing beside their token, by adding query parts to one base link
 * that lacks type and page.
 */
import { readSignInLink } from './readLink';

const link = 'https://selvar.example/in?auth_token=t&entId=7&redi_url=https%3A%2F%2Fselvar.example%2Fhome-7';
const address = 'https%3A%2F%2Fselvar.example%2Fhome-7';

// In the last case entId stands twice and the later x wins, which is no number, so the listing is
// dropped.
test.each([
  ['a property', `${link}&entType=95&srcPage=921`, { id: 7, type: 95, page: 921, address }],
  [
    'a plot, whose id goes into its address',
    `${link}&entType=97&srcPage=927&plotId=12`,
    { id: 7, type: 97, page: 927, address: `${address}&plotId=12` },
  ],
  ['no listing without its page', `${link}&entType=95`, undefined],
  ['no listing with an id that is none', `${link}&entType=95&srcPage=921&entId=x`, undefined],
])('a sign-in link names %s', (_, url, listing) => {
  expect(readSignInLink(url)).toEqual({ token: 't', listing });
});

test('a link without a query has no token', () => {
  expect(readSignInLink('https://selvar.example/auth_token')).toEqual({ token: '' });
});
