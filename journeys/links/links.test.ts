/*
 * Checks what links do beyond opening a page: the search they carry, the message for a lost
 * listing, the sign-in on the way, and how they treat open dialogs and the way back. Most tests
 * start the app and then hand it links while it runs; the last one starts the app from a link.
 * Where nothing should happen, the tests compare an address or a request count taken beforehand,
 * after waiting for something that shows the app has had its turn.
 */
import { EXAMPLE_LINKS } from '../../sandbox/areas/links/examples';
import { GET_SPECIFIC_REQUIREMENT } from '../../src/services/endpoints/requirements';
import { RESOLVE_DEEPLINK_URL } from '../../src/services/endpoints/shell';
import { routes } from '../../src/services/names/routes';
import { enterCode } from '../financing/steps';
import { requirement } from '../myRequirements/steps';
import { openLink } from '../support/door';
import { button } from '../support/find';
import { start } from '../support/openAt';
import { expect, open, test } from '../support/test';
import { ownMenu, shownPage } from './steps';

/**
 * Without its query, so that it can be found in the address of any request to the resolver.
 */
const RESOLVER = RESOLVE_DEEPLINK_URL.split('?')[0]!;

test('a search link shows its places and filters, one abroad its country, and a listing that is gone a message', async ({
  page,
  backEnd,
}) => {
  await start(page);
  // Gives undefined until a first search has been made, which the poll simply retries.
  const found = async () => (await backEnd.requests('search/listings')).at(-1)?.body;
  const places = 'cityid=273&districtid=27302,27301';
  await openLink(page, `/link/search?countryid=1&${places}&bedroomsCount=3&min_price=500000&sort=newest`);
  await expect(page.getByRole('button', { name: /Hittin.*1/ })).toBeVisible();
  // The link's text values must arrive typed: "27302,27301" as two numbers in the same order, and
  // min_price=500000 as the lower end of a price range.
  await expect.poll(found).toMatchObject({
    cityId: 273,
    districtId: [27302, 27301],
    bedroomsCount: [3],
    propertyFor: 'sale',
    priceRange: [{ min: 500_000 }],
  });
  await page.getByRole('button', { name: 'Filters 2' }).click();
  const filters = page.getByRole('dialog', { name: 'Filters' });
  await expect(filters.getByRole('checkbox', { name: '3', exact: true }).first()).toBeChecked();
  await filters.getByRole('button', { name: 'Close' }).click();

  await openLink(page, '/link/search?countryid=2&propertyFor=sale');
  await expect(page).toHaveURL(/international/);

  const shown = page.url();
  await openLink(page, '/en/property/sale/villa-1');
  const message = page.getByText('This listing is no longer available');
  await expect(message).toBeVisible();
  // The address is compared after the message has gone, so a navigation that came late would be
  // noticed as well.
  await expect(message).toBeHidden();
  expect(page.url()).toBe(shown);
});

test('a link that leads nowhere opens nothing, and the next one opens', async ({ page }) => {
  await start(page);
  const shown = page.url();
  // The lone % is no valid escape sequence, and the second link names no destination at all.
  for (const link of ['/link/unheard-of?id=%', '/link']) {
    // The wait is set up before the link is opened, because a quick answer could otherwise pass
    // unseen.
    const read = page.waitForResponse(response => response.url().includes(RESOLVER));
    await openLink(page, link);
    await (await read).finished();
    // Nothing visible marks that a link was ignored. Once the answer is complete, an idle browser
    // means that the app has had time to act on it.
    await page.evaluate(() => new Promise(done => requestIdleCallback(done)));
  }
  expect(page.url()).toBe(shown);
  await openLink(page, '/link/add-auction');
  await expect(page).toHaveURL(/add-an-auction/);
});

test('a reminder signs its guest in and opens its request, the next one another, and nothing jumps back there', async ({
  page,
  backEnd,
}) => {
  await start(page);
  const read = async (id: number) => (await backEnd.requests(GET_SPECIFIC_REQUIREMENT + id)).length;
  await openLink(page, '/link/myrequirements?id=9112&source=whatsapp_communication');
  await expect(requirement(page)).toContainText('Villa');
  await openLink(page, '/link/myrequirements?id=9109&source=whatsapp_communication');
  await expect(requirement(page)).toContainText('Apartment');
  // Shows that the counter finds such requests at all, or an unchanged count further down would
  // prove nothing.
  expect(await read(9112)).toBeGreaterThan(0);

  await button(page, 'Back').click();
  await expect(requirement(page)).toContainText('Villa');
  await button(page, 'Back').click();
  await page.getByRole('tab', { name: 'Projects' }).click();
  // Taken after the way back and before the change of tab. An equal count at the end means that
  // the second request was not opened again.
  const reads = await read(9109);
  await page.getByRole('tab', { name: 'More' }).click();
  await expect(ownMenu(page)).toBeVisible();
  await expect(page).toHaveURL(/more/);
  expect(await read(9109)).toBe(reads);
});

test('a guest signs in on the way to the saved items, whose other tab the next link opens', async ({
  page,
}) => {
  await start(page);
  await openLink(page, '/link/saved?type=properties');
  await page.getByLabel('Mobile number').pressSequentially('500000005');
  await button(page, 'Continue').click();
  await enterCode(page);
  await expect(page.getByRole('tab', { name: /^Properties/ })).toHaveAttribute('aria-selected', 'true');
  await openLink(page, '/link/saved?type=auctions');
  await expect(page.getByRole('tab', { name: /^Master plans/i })).toHaveAttribute('aria-selected', 'true');
  // A reload drops what the app holds in memory, and Back must still lead out to the tabs.
  await page.reload();
  await button(page, 'Back').click();
  await page.getByRole('tab', { name: 'More' }).click();
  await expect(ownMenu(page)).toBeVisible();
});

test('what offers a choice gives way to the page of a link, also to the very page that it lies over', async ({
  page,
}) => {
  await open(page, '/', { language: 'en' });
  const choice = page.getByRole('dialog');
  // The dialog must be seen before the link opens, since a count of zero afterwards would
  // otherwise hold without any dialog having closed.
  const follow = async (link: keyof typeof EXAMPLE_LINKS) => {
    await expect(choice).toBeVisible();
    await openLink(page, EXAMPLE_LINKS[link][0]);
    await expect(choice).toHaveCount(0);
  };
  await page.getByRole('button', { name: /^Filters/ }).click();
  // This link leads to the search page on which the filters are open, so the dialog has to close
  // although the page stays.
  await follow('rentals');
  await expect(page.getByRole('button', { name: /Jeddah/ }).first()).toBeVisible();

  await openLink(page, EXAMPLE_LINKS.listing[0]);
  await button(page, 'More options').click();
  await follow('projects');
  await page
    .getByRole('group', { name: 'Filters' })
    .getByRole('button', { name: /Riyadh/ })
    .click();
  await follow('project');
  await button(page, 'Back').click();
  await expect(page.getByRole('tab', { name: 'Projects' }).last()).toBeVisible();
  // Going back must not bring up the choice that the link had closed.
  await expect(choice).toHaveCount(0);
});

test('an app that a link has started shows its page above the tabs', async ({ page, baseURL }) => {
  const [path] = EXAMPLE_LINKS.unit;
  // Encoding keeps the whole link a single value, even where it has a query of its own.
  await open(page, `/?link=${encodeURIComponent(baseURL + path)}`, { language: 'en' });
  await expect.poll(() => shownPage(page)).toMatchObject({ name: routes.UNIT_DETAIL_PAGE_ROUTE });
  await button(page, 'Back').click();
  await expect(page.getByRole('tablist')).toBeVisible();
  // Back finds the search results, though the app never showed them before the link's page.
  expect(await shownPage(page)).toMatchObject({ name: routes.SRP_PAGE_ROUTE });
});
