import type { MyListing } from '../../src/domain/myListings/records';
import {
  MY_POSTED_PROPERTIES_LIST,
  POST_PROPERTY_ASSIGN_SUBUSER,
} from '../../src/services/endpoints/myListings';
import { listingStatus } from '../../src/services/names/listingStatus';
import { PEOPLE } from '../../src/testing/visits/visit';
import { openLink } from '../support/door';
import { button } from '../support/find';
import { expect, open, signedIn, test } from '../support/test';
import {
  act,
  cardOf,
  cards,
  chooseStatus,
  followLink,
  openAs,
  passOffer,
  scrollThrough,
  statusBox,
} from './myListings';

test.slow();

test('the list opens on the status of a link without an earlier filter, changes status, and pages to its end past a failure', async ({
  page,
  backEnd,
}) => {
  const otherFilterInfo = { verifiedToggleEnable: true };
  await signedIn(page, backEnd, PEOPLE.broker, { otherFilterInfo });
  await open(page, '/more', { language: 'en' });
  await followLink(page, { isModuleActive: 'active' });
  await passOffer(page);
  await expect(statusBox(page)).toHaveText('Active (25)');

  await chooseStatus(page, 'Rejected');
  await expect(statusBox(page)).toHaveText('Rejected (2)');
  await expect(page.getByTestId('listingStatus')).toHaveText(['Rejected', 'Rejected']);
  await button(cards(page).first(), 'Comments').click();
  await expect(page.getByRole('dialog')).toContainText('The photos do not show');
  await button(page.getByRole('dialog'), 'Close').click();

  await backEnd.steer('DELETE', 'log');
  await backEnd.fault(MY_POSTED_PROPERTIES_LIST, { sent: '"page":2', status: 500 });
  await chooseStatus(page, 'All');
  await expect(page.getByText('35 properties')).toBeVisible();
  const list = page.getByTestId('myListings');
  await scrollThrough(list, cards(page).getByText(/^\d{6}$/), 30);
  await expect(button(list, 'Try again')).toBeVisible();
  await backEnd.mend();
  await button(list, 'Try again').click();
  await list.evaluate(box => box.scrollTo(0, 0));
  await scrollThrough(list, cards(page).getByText(/^\d{6}$/), 35);
  // Scrolling requests the failed page again too, so there may be more than two requests for it.
  const asked = async () => {
    const requests = await backEnd.requests(MY_POSTED_PROPERTIES_LIST);
    return [...new Set(requests.map(({ body }) => (body as { page: number }).page))];
  };
  await expect.poll(asked).toEqual([0, 1, 2, 3]);
  await expect(page.getByRole('progressbar')).toHaveCount(0);
});

test('a link to the listings leaves an open edit as it was typed, and the list below it at its status', async ({
  page,
  backEnd,
}) => {
  await openAs(page, backEnd, PEOPLE.owner);
  await chooseStatus(page, 'Rejected');
  await expect(page.getByTestId('listingStatus')).toHaveText(['Rejected']);
  await act(cards(page), 'Edit');
  const purposes = page.getByRole('radiogroup', { name: 'The property is' });
  const typed = String(await purposes.getByRole('radio', { checked: false }).textContent());
  await purposes.getByRole('radio', { name: typed }).click();

  await openLink(page, '/link/myproperty?type=active');
  await expect(statusBox(page)).toHaveText(/^Active/);
  await expect(page.getByTestId('listingStatus').last()).toHaveText('Active');
  await page.goBack();
  await expect(purposes.getByRole('radio', { name: typed })).toBeChecked();
  // The old list shows at once, before the app loads it again.
  await backEnd.fault(MY_POSTED_PROPERTIES_LIST, { delayMs: 600_000 });
  await page.goBack();
  await expect(statusBox(page)).toHaveText('Rejected (1)');
  await expect(page.getByTestId('listingStatus')).toHaveText(['Rejected']);
});

test('in Arabic the page is mirrored and the statuses have Arabic names', async ({ page, backEnd }) => {
  await signedIn(page, backEnd);
  await open(page, '/more');
  await followLink(page);
  await expect(statusBox(page)).toHaveText('الكل (11)');
  await expect(page.getByTestId('listingStatus').first()).toHaveText('نشط');
  await expect(page.getByText('11 إعلانًا')).toBeVisible();
  await expect(cards(page).getByText('ر.س / سنة').first()).toBeVisible();
  const [box, filters] = await Promise.all([
    statusBox(page).boundingBox(),
    button(page, 'التصفية').boundingBox(),
  ]);
  expect(box!.x).toBeGreaterThan(filters!.x);
});

test('a broker assigns a listing and filters by sub-users, until the More tab opens the page', async ({
  page,
  backEnd,
}) => {
  await openAs(page, backEnd, PEOPLE.broker);
  await passOffer(page);
  const sheet = page.getByRole('dialog');
  const names = page.getByTestId('subUsers');
  await button(page, 'Filters').click();
  await scrollThrough(names, names.getByRole('checkbox'), 23);
  await button(sheet, 'Close').click();
  await expect(sheet).toHaveCount(0);

  await act(cards(page).first(), 'Assign to a sub-user');
  await expect(names.getByRole('button', { pressed: true })).toHaveText('Sultan Fahad Turki Alshehri (5)');
  await scrollThrough(names, names.getByRole('button'), 23);
  await names.evaluate(box => box.scrollTo(0, 0));
  await button(names, 'Abdullah Alzahrani (5)').click();
  await expect(page.getByText('Listing assigned')).toBeVisible();
  await expect(sheet).toHaveCount(0);
  await act(cards(page).first(), 'Assign to a sub-user');
  await expect(names.getByRole('button', { pressed: true })).toHaveText('Abdullah Alzahrani (6)');
  await expect(button(names, 'Sultan Fahad Turki Alshehri (4)')).toBeVisible();
  await button(sheet, 'Close').click();
  await act(cards(page).first(), 'Assign to me');
  await expect
    .poll(() => backEnd.bodies(POST_PROPERTY_ASSIGN_SUBUSER))
    .toMatchObject([{ subuserId: 101 }, { subuserId: 4 }]);

  await button(page, 'Filters').click();
  await sheet.getByRole('checkbox', { name: 'Sultan' }).click();
  await sheet.getByRole('checkbox', { name: 'Abdullah' }).click();
  await sheet.getByRole('switch').click();
  await button(sheet, 'Apply').click();
  await expect(button(page, 'Filters (2)')).toBeVisible();
  await expect(button(page, 'Remove filter: Filters')).toBeVisible();
  await expect(page.getByText('5 properties')).toBeVisible();

  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('root')))
    .toContain('verifiedToggleEnable');
  await page.goto('/more');
  await followLink(page);
  await passOffer(page);
  await expect(button(page, 'Filters (2)')).toBeVisible();
  await button(page, 'Back').click();
  await page.getByRole('button', { name: 'Manage your properties' }).click();
  await page.getByRole('button', { name: 'My Properties' }).click();
  await expect(page.getByText('35 properties')).toBeVisible();
  await expect(button(page, 'Filters')).toBeVisible();
});

test('"Show listing" leads to the one that expires soon, wherever it stands among the others', async ({
  page,
  backEnd,
}) => {
  const { token } = (await backEnd.signIn(PEOPLE.broker)).data;
  const statusTypeId = listingStatus.TAB_TYPE_ACTIVE;
  const later = await backEnd.ask(MY_POSTED_PROPERTIES_LIST, { page: 1, statusTypeId }, token);
  const expiring = later.data.properties.find(({ isExpiringAlert }: MyListing) => isExpiringAlert);
  // The home page warns that this listing expires soon, and an earlier filter doesn't hide the listing.
  await signedIn(page, backEnd, PEOPLE.broker, { otherFilterInfo: { verifiedToggleEnable: true } });
  await page.addInitScript(() => localStorage.setItem('noOfTimesAppOpened', '1'));
  await open(page, '/home-page', { language: 'en' });
  await page.getByRole('link', { name: 'My Properties' }).click();
  await passOffer(page);
  await expect(statusBox(page)).toHaveText('Active (25)');
  await page.getByRole('link', { name: 'Show listing' }).click();
  await expect(cardOf(page, expiring.id)).toBeInViewport();
  await button(cardOf(page, expiring.id), 'Listing actions').click();
  // The user can press each row of the menu over its whole width.
  const row = await page.getByRole('menuitem').first().boundingBox();
  expect(row?.width).toBeGreaterThan(200);

  // In the list of another status, the app doesn't search for the listing.
  await page.keyboard.press('Escape');
  await backEnd.steer('DELETE', 'log');
  for (const status of ['All (35)', 'Active (25)']) {
    await chooseStatus(page, status.split(' ')[0]!);
    await expect(statusBox(page)).toHaveText(status);
    await expect(cards(page).first()).toBeVisible();
  }
  await expect(cardOf(page, expiring.id)).toBeInViewport();
  const asked = (await backEnd.bodies(MY_POSTED_PROPERTIES_LIST)) as { statusTypeId: number }[];
  expect(asked.filter(each => each.statusTypeId !== statusTypeId)).toHaveLength(1);
});
