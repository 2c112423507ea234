import { createWorld } from '../../sandbox/world/world';
import { MATCHMAKER_BANNER_STRAPI_URL } from '../../src/services/endpoints/banners';
import { PROPERTIES_FILTER_URL_V6 } from '../../src/services/endpoints/listings';
import { AGENT_CTA_URL, GET_ASSIGNED_AGENTS } from '../../src/services/endpoints/requirements';
import { SAVE_FAV_URL, UN_SAVE_FAV_URL } from '../../src/services/endpoints/saved';
import { routes } from '../../src/services/names/routes';
import { testIds } from '../../src/services/names/testIds';
import { atCardPage } from '../payments/steps';
import { opened } from '../support/door';
import { button } from '../support/find';
import { goTo, openAt } from '../support/openAt';
import { expect, open, pressInFrame, signedIn, test } from '../support/test';

const RESIDENT = '500000005';
const AGENTS = GET_ASSIGNED_AGENTS.replace(/\?.*/, '');

test.slow();

test('matched agents are called and rated, and stay when the connection fails', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, RESIDENT);
  const cards = page.getByTestId(testIds.MATCHEDAGENTS);
  const call = (index: number) =>
    cards
      .nth(index)
      .getByRole('button', { name: /^Call / })
      .click();
  const openNewest = async () => {
    await openAt(page, routes.MY_REQUIREMENTS_PAGE_ROUTE);
    await page.getByText('Villa for sale in Riyadh').click();
    await expect(cards).toHaveCount(3);
  };
  await openNewest();

  await call(0);
  await expect(cards.first()).toContainText('Contacted');
  await expect(cards.filter({ hasText: 'Contacted' })).toHaveCount(1);
  const contacts = (await backEnd.bodies(AGENT_CTA_URL)) as { agentId: number }[];
  expect(contacts).toEqual([{ agentId: expect.any(Number), requirementId: 9112, actionType: 'contacted' }]);
  const broker = createWorld().advertisers.find(({ id }) => id === contacts[0]?.agentId);
  expect(await opened(page)).toEqual([`tel:+966${broker?.phone}`]);

  await backEnd.fault('/requirement/agent', { drop: true });
  const reloadFails = page.waitForEvent('requestfailed', request => request.url().includes(AGENTS));
  await call(1);
  await reloadFails;
  await expect(cards).toHaveCount(3);
  await expect(cards.filter({ hasText: 'Contacted' })).toHaveCount(1);
  await backEnd.mend();

  await cards.first().getByRole('button', { name: 'Rate this agent' }).click();
  await page.getByRole('dialog').getByRole('radio', { name: '5 stars' }).click();
  await button(page, 'Submit').click();
  await expect(page.getByRole('heading', { name: 'Awesome!' })).toBeVisible();

  await openNewest();
  await expect(cards.first().getByRole('radio', { checked: true })).toHaveAccessibleName('5 stars');
  await expect(cards.first()).toContainText('Contacted');
});

test('the confirmation that a link opens leads to rentals like the requirement', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, RESIDENT);
  // On a slow line the button waits for the places.
  await backEnd.fault('district', { delayMs: 3000 });
  await openAt(page, routes.MATCHMAKER_SUCCESS_REVAMP, { matchmakerReqId: 9109, isdeeplink: true });
  // Its proportions come from the content service: other ones would leave its picture without round corners.
  const finance = button(page, 'Finance your home');
  await expect
    .poll(() => finance.evaluate(({ clientWidth, clientHeight }) => clientWidth / clientHeight))
    .toBeCloseTo(375 / 180, 1);
  await button(page, 'Explore homes').click();
  await expect(page.getByTestId(testIds.SUCCESS_SCREEN_REVAMP)).toHaveCount(0);
  await expect
    .poll(async () => JSON.stringify((await backEnd.bodies('search/listings')).at(-1)))
    .toMatch(/^(?=.*27310)(?=.*27314)(?=.*"rent")(?=.*apartment)/);
});

test('after the plan is paid from the confirmation, back does not offer it again', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, RESIDENT);
  await openAt(page, routes.MATCHMAKER_SUCCESS_REVAMP, { matchmakerReqId: 9112, isdeeplink: true });
  await button(page, 'Upgrade to premium').click();
  await page.getByRole('radio', { name: 'Debit or credit card' }).click();
  await button(page, 'Pay now').click();
  await atCardPage(page, 'Pay 150 SAR');
  await page.getByText('is now active').click();
  await button(page, 'Back').click();
  await expect(page.getByRole('tablist')).toBeVisible();
  await expect(page.getByTestId(testIds.SUCCESS_SCREEN_REVAMP)).toHaveCount(0);
});

test('results without a match invite again after the introduction has replaced their invitation', async ({
  page,
  backEnd,
}) => {
  const nothing = { status: true, data: { properties: [], count: 0 } };
  await backEnd.fault(PROPERTIES_FILTER_URL_V6, { status: 200, body: nothing });
  await open(page, '/', { language: 'en' });
  const invitation = button(page, 'Request your property');
  await Promise.all([
    page.waitForResponse(response => response.url().includes(MATCHMAKER_BANNER_STRAPI_URL)),
    invitation.click(),
  ]);
  await button(page, 'Back').click();
  await expect(invitation).toBeVisible();
});

test('a microsite saves each listing with its own purpose, and opens it above itself', async ({
  page,
  backEnd,
  baseURL,
}) => {
  const { listings } = createWorld();
  const offered = listings.filter(
    ({ advertiser, status }) => advertiser.id === 9030 && status === 'available',
  );
  const [sale, rent] = ['sale', 'rent'].map(wanted =>
    offered.slice(0, 6).find(({ purpose }) => purpose === wanted),
  );
  await signedIn(page, backEnd, '500000002');
  await openAt(page, routes.PROPERTY_DETAIL_PAGE_ROUTE, { params: { id: rent?.id } });
  await goTo(page, routes.MM_MICROSITE_ROUTE, { microSiteUrl: `${baseURL}/web/en/broker-microsite/9030` });
  const link = (id: number | undefined, name: string) =>
    page.frameLocator('iframe').locator(`#listing-${id}`).getByRole('link', { name });
  const press = (id: number | undefined, name: string) => pressInFrame(page, link(id, name));

  await backEnd.fault(`/card/${sale?.id}`, { delayMs: 1000, times: 1 });
  await press(sale?.id, 'Save');
  await press(rent?.id, 'Save');
  await press(rent?.id, 'Save');
  const [sold, rented] = [sale, rent].map(listing => ({
    entityIds: [{ id: listing?.id }],
    propertyFor: listing?.purpose,
  }));
  await expect.poll(() => backEnd.bodies(UN_SAVE_FAV_URL)).toMatchObject([rented]);
  const marks = (await backEnd.bodies(SAVE_FAV_URL)) as { type: string }[];
  expect(marks.filter(({ type }) => type === 'saved_property')).toMatchObject([sold, rented]);

  await press(sale?.id, 'View');
  await expect(page.getByText(sale?.title.en ?? '').last()).toBeVisible();
  await button(page, 'Back').click();
  await expect(link(sale?.id, 'View')).toBeVisible();
});
