import { routes } from '#/services/names/routes';
import { EXAMPLE_LINKS } from '../sandbox/areas/links/examples';
import { app, backEnd, install, restarted, settle } from './support/app';
import { phone } from './support/nativeModules';
import {
  currentParams,
  currentRoute,
  go,
  leaveTo,
  press,
  pressBackKey,
  seeHomes,
  type,
} from './support/steps';

const isAndroid = process.env.EXPO_OS === 'android';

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
  await leaveTo(routes.SRP_PAGE_ROUTE);
  await seeHomes();
});

test('neither restart into the other language opens the links of the run before it again', async () => {
  await install({ link: EXAMPLE_LINKS.unit[0] });
  await shows(routes.UNIT_DETAIL_PAGE_ROUTE);
  await follow('auctions');
  await shows(routes.AUCTION_LIST_PAGE_ROUTE);
  // Android names the last link, iOS the first one.
  if (isAndroid) phone.link = backEnd.address + EXAMPLE_LINKS.auctions[0];
  for (let times = 0; times < 2; times++) {
    require('#/services/texts').changeAppLang();
    await restarted();
    await seeHomes();
    expect(currentRoute()).toBe(routes.SRP_PAGE_ROUTE);
  }
  await follow('unit');
  expect(currentRoute()).toBe(routes.UNIT_DETAIL_PAGE_ROUTE);
});

test('an auction stays open when its menu changes the language', async () => {
  await install({ link: EXAMPLE_LINKS.auction[0] });
  await shows(routes.AUCTION_DETAILS_PAGE_ROUTE);
  const { params } = currentParams() as { params: object };
  if (isAndroid) {
    await press('button', 'خيارات أخرى');
    await press('button', /English/);
  } else {
    // There an entry acts once the system has taken the menu away, which nothing here does.
    require('#/services/texts').changeAppLang({ comesBackTo: backEnd.address + EXAMPLE_LINKS.auction[0] });
  }
  await restarted();
  await shows(routes.AUCTION_DETAILS_PAGE_ROUTE);
  expect(currentParams()).toMatchObject({ params });
});

test('a search link leaves the form that somebody is filling in one tap away', async () => {
  await install();
  await seeHomes();
  await go(routes.ADD_AN_AUCTION);
  await type('سعر البيع المتوقع', '900000');
  await follow('rentals');
  await shows(routes.SRP_PAGE_ROUTE);
  await seeHomes();
  if (isAndroid) await pressBackKey();
  else await press('button', 'المتابعة من حيث توقفت');
  await shows(routes.ADD_AN_AUCTION);
  app.screen.getByDisplayValue('900,000');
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
