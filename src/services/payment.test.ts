import { AFTER_PAYMENT_URI, REDIRECT_URI } from './address';
import { pageResult } from './payment';

test.each([
  [
    'an identity comes back still encoded',
    `${REDIRECT_URI}?data=%7B%22a%22%3A1%7D&x=1`,
    'data',
    '%7B%22a%22%3A1%7D',
  ],
  ['a payment comes back whole', `${REDIRECT_URI}/?id=c1&data=x`, 'all', { id: 'c1', data: 'x' }],
  ['so does one that ends on the web site', `${AFTER_PAYMENT_URI}/en?id=c1`, 'data', { id: 'c1' }],
  ['a value may hold an equals sign', `${REDIRECT_URI}?id=a==#end`, 'all', { id: 'a==' }],
  ['the time is up', 'https://pay.example/timesUp?id=1', 'timed', 'timesUp'],
  ['only where it is watched', 'https://pay.example/timesUp?id=1', 'all', undefined],
  ['nothing in the query', REDIRECT_URI, 'all', undefined],
  ['no data in it', `${REDIRECT_URI}?id=c1`, 'data', undefined],
  ['a host that begins like ours', `${REDIRECT_URI}.example?id=c1&data=x`, 'all', undefined],
  ['a page that begins like ours', `${AFTER_PAYMENT_URI}less?id=c1`, 'data', undefined],
  ['our address inside another', `https://x.example/?to=${REDIRECT_URI}?id=c1`, 'all', undefined],
] as const)('%s', (_, address, mode, expected) => {
  expect(pageResult(address, mode)).toEqual(expected);
});

test('a payment may end on the site’s second domain', () => {
  process.env.EXPO_PUBLIC_SECOND_SITE = 'https://second.example';
  jest.isolateModules(() => {
    const { pageResult } = require('./payment');
    expect(pageResult('https://second.example/home?id=c1', 'all')).toEqual({ id: 'c1' });
  });
  delete process.env.EXPO_PUBLIC_SECOND_SITE;
});
