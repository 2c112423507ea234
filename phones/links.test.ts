import { routes } from '#/services/names/routes';
import { EXAMPLE_LINKS } from '../sandbox/areas/links/examples';
import { app, backEnd, install, settle } from './support/app';
import { phone } from './support/nativeModules';
import { currentParams, currentRoute, go, press, seeHomes } from './support/steps';

const shows = (route: string) => app.waitFor(() => expect(currentRoute()).toBe(route));
async function follow(link: keyof typeof EXAMPLE_LINKS) {
  await app.act(async () => phone.follow(backEnd.address + EXAMPLE_LINKS[link][0]));
  await settle();
}

test.each([
  ['unit', routes.UNIT_DETAIL_PAGE_ROUTE],
  ['auctions', routes.AUCTION_LIST_PAGE_ROUTE],
  ['signInForListing', routes.REQUEST_CALLBACK_SUCCESS_SCREEN],
] as const)('the link of %s starts the app on its page, also in a first run', async (link, route) => {
  await install({ isFirst: true, link: EXAMPLE_LINKS[link][0] });
  await shows(route);
  await go(routes.BOTTOMBAR_HOME_PAGE_ROUTE, { screen: routes.SRP_PAGE_ROUTE });
  await seeHomes();
});

test('a link that needs a sign-in takes over one that is open for a call', async () => {
  await install();
  await seeHomes();
  await press('button', /^اتصال/);
  await shows(routes.LOGIN_PAGE_ROUTE);
  expect(currentParams()).toMatchObject({ openCallDailer: true });
  await follow('saved');
  expect(currentRoute()).toBe(routes.LOGIN_PAGE_ROUTE);
  expect(currentParams()).not.toHaveProperty('openCallDailer');
  expect(currentParams()).toHaveProperty('then');
});
