const WEB = 'https://selvar.example';

beforeAll(() => {
  process.env.EXPO_PUBLIC_ENVIRONMENT = 'PROD';
  const hosts = {
    web: `${WEB}/web`,
    auctionWeb: WEB,
    masterPlanWeb: WEB,
    deepLink: 'https://open.selvar.example',
  };
  process.env.EXPO_PUBLIC_HOSTS = JSON.stringify({ PROD: hosts });
});

test.each([
  [`${WEB}/en/broker-microsite/9`, '?source=selvar&authToken=t%2B1'],
  [`${WEB}/broker-microsite?id=9`, '&source=selvar&authToken=t%2B1'],
  ['https://open.selvar.example/link', '?source=selvar&authToken=t%2B1'],
  ['http://selvar.example/9', '?source=selvar'],
  ['https://selvar.example.evil.example/9', '?source=selvar'],
  ['https://selvar.example@evil.example/9', '?source=selvar'],
  ['https://evil.example/https://selvar.example', '?source=selvar'],
])('%s is opened with %s', (page, query) => {
  const { getMicrositeUrl } = require('./microsite') as typeof import('./microsite');
  expect(getMicrositeUrl(page, 't+1')).toBe(page + query);
});
