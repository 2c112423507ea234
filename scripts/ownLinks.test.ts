import { ownLinks } from './ownLinks';

test('links of the own sites open the app, by the pages that it has', () => {
  const site = 'https://www.selvar.example';
  const { associatedDomains, intentFilters } = ownLinks({
    EXPO_PUBLIC_ENVIRONMENT: 'QA',
    EXPO_PUBLIC_HOSTS: JSON.stringify({
      QA: { web: site, auctionWeb: `${site}/auctions`, deepLink: 'https://go.selvar.example' },
      PROD: { web: 'https://other.example' },
    }),
  });
  expect(associatedDomains).toEqual(['applinks:go.selvar.example', 'applinks:www.selvar.example']);
  const prefixes = intentFilters.map(({ data }) => data.map(({ pathPrefix }) => pathPrefix));
  expect(prefixes[0]).toEqual(['/']);
  expect(prefixes[1]).toEqual(expect.arrayContaining(['/en/property', '/auctions/ar/auction-group']));
  // A page of terms that the app opens in the browser must not lead back to it.
  expect(prefixes[1]?.some(prefix => '/en/s/terms-and-conditions'.startsWith(prefix))).toBe(false);
});

test.each([{}, { EXPO_PUBLIC_HOSTS: '{"DEV4": {"web": "http://localhost:8080/web"}}' }])(
  'a build without own https sites claims none: %j',
  env => expect(ownLinks(env)).toEqual({ intentFilters: [] }),
);
