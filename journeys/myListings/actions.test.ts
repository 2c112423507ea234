import { isForRent } from '../../src/domain/myListings/card';
import type { StatusChange } from '../../src/domain/myListings/records';
import {
  MARK_PROPERTY_AS_OCCUPIED,
  MY_POSTED_PROPERTIES_LIST,
  POST_PROPERTY_ACTIVATE_DEACTIVATE,
  STATUS_LISTING_PROPERTY,
} from '../../src/services/endpoints/myListings';
import { PEOPLE } from '../../src/testing/visits/visit';
import { button } from '../support/find';
import { expect, test } from '../support/test';
import { currentRoute } from '../sweeps/visiting';
import {
  act,
  cardOf,
  cards,
  chooseStatus,
  listed,
  openAs,
  passOffer,
  scrollThrough,
  statusBox,
} from './myListings';

test.slow();

test('deactivating takes a reason and confirms, and an activation is not mistaken for it', async ({
  page,
  backEnd,
}) => {
  await openAs(page, backEnd, PEOPLE.owner);
  const [first, second] = await listed(backEnd, PEOPLE.owner, 505);
  await expect(cardOf(page, first!.id)).toContainText('1,300,000 SAR');
  await expect(cardOf(page, second!.id)).toContainText('61,000 SAR / year');
  const sent = async () =>
    (await backEnd.requests(POST_PROPERTY_ACTIVATE_DEACTIVATE)).map(({ body }) => {
      const { propertyId, ...rest } = body as StatusChange;
      return { ...rest, propertyId: Number(propertyId) };
    });

  await act(cardOf(page, first!.id), 'Deactivate');
  await button(page, 'Yes').click();
  await button(page, 'Submit').click();
  await expect(page.getByText('Choose one of the options')).toBeVisible();
  expect(await sent()).toEqual([]);

  await page.getByRole('radio', { name: 'Other' }).click();
  await page.getByRole('textbox').pressSequentially('x'.repeat(101));
  await expect(page.getByText('100/100')).toBeVisible();
  await button(page, 'Submit').click();
  const done = page.getByRole('heading', { name: 'Listing deactivated' });
  await expect(done).toBeVisible();
  await expect(page.getByText(/in \d seconds?$/)).toBeVisible();
  await expect(done).toBeHidden();
  expect(await sent()).toMatchObject([
    { action: 'deactivate', propertyId: first!.id, reason: 'x'.repeat(100) },
  ]);
  await expect(cardOf(page, first!.id).getByTestId('listingStatus')).toHaveText('Inactive');
  await statusBox(page).click();
  await expect(page.getByRole('menuitem', { name: 'Inactive (3)' })).toBeVisible();
  await page.getByRole('menuitem', { name: 'All (11)' }).click();

  // The activation's response arrives while the other listing's form is open.
  let release = () => {};
  const held = new Promise<void>(then => (release = then));
  await page.route(`**${POST_PROPERTY_ACTIVATE_DEACTIVATE}`, route => held.then(() => route.continue()));
  await act(cardOf(page, first!.id), 'Activate');
  await button(page, 'Activate').click();
  await expect(cardOf(page, first!.id).getByRole('progressbar')).toBeVisible();
  await expect(button(cardOf(page, first!.id), 'Listing actions')).toHaveCount(0);
  await act(cardOf(page, second!.id), 'Deactivate');
  await button(page, 'Yes').click();
  await expect(button(page, 'Submit')).toBeVisible();
  release();
  await expect(page.getByRole('dialog').getByText('Listing activated')).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Reason for deactivating' })).toBeVisible();
});

test('refusals are told, a refresh has its result, and a sale leads to the commission', async ({
  page,
  backEnd,
}) => {
  await openAs(page, backEnd, PEOPLE.owner);
  await chooseStatus(page, 'Inactive');
  await expect(cards(page)).toHaveCount(2);
  await act(cards(page).last(), 'Activate');
  await button(page, 'Activate').click();
  await page.getByText('The advertising licence of this listing has ended.').click();

  await chooseStatus(page, 'Rejected');
  await act(cards(page), 'Send for review');
  await expect(page.getByText('It goes online once it is approved.')).toBeVisible();
  await button(page, 'Send for review').click();
  await expect(page.getByText('Listing sent for review')).toBeVisible();

  await chooseStatus(page, 'Expired');
  await expect(page.getByTestId('listingStatus')).toHaveText(['Expired', 'Expired']);
  await backEnd.fault(STATUS_LISTING_PROPERTY, { drop: true });
  await act(cards(page).first(), 'Refresh');
  await page.getByText('No confirmation yet').click();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
  await backEnd.mend();

  for (const result of ['Listing refreshed', 'This listing can’t be refreshed']) {
    await act(cards(page).first(), 'Refresh');
    await expect(page.getByRole('heading', { name: result })).toBeVisible();
    await button(page.getByRole('dialog'), 'Close').click();
    await expect(statusBox(page)).toHaveText('Expired (1)');
  }

  await act(cards(page).first(), 'Mark as sold');
  await button(page, 'Yes').click();
  await expect.poll(() => currentRoute(page)).toBe('COMMISSION_PAGE_ROUTE');
  await page.goBack();
  await button(page, 'Show all listings').click();
  await chooseStatus(page, 'Sold');
  await expect(page.getByTestId('listingStatus')).toHaveText(['Sold', 'Sold']);

  // The server records the next sale, but its answer gets lost.
  await chooseStatus(page, 'Active');
  const sale = (await listed(backEnd, PEOPLE.owner, 505)).find(listing => !isForRent(listing))!;
  await backEnd.fault(MARK_PROPERTY_AS_OCCUPIED, { lost: true });
  await act(cardOf(page, sale.id), 'Mark as sold');
  await button(page, 'Yes').click();
  await page.getByText('No confirmation yet').click();
  await expect(cardOf(page, sale.id)).toHaveCount(0);
});

test('editing opens the form or resumes a draft, but not once the edit window has closed', async ({
  page,
  backEnd,
}) => {
  await openAs(page, backEnd, PEOPLE.owner);
  await chooseStatus(page, 'Under review');
  await expect(page.getByTestId('listingStatus')).toHaveText(['Under review']);
  await backEnd.steer('DELETE', 'log');
  await page.clock.setSystemTime(Date.now() + 31 * 60_000);
  await act(cards(page), 'Edit');
  await page.getByText('The time for editing this listing has passed').click();
  await expect
    .poll(() => backEnd.requests(MY_POSTED_PROPERTIES_LIST))
    .toContainEqual(expect.objectContaining({ body: expect.objectContaining({ page: 0 }) }));
  expect(await currentRoute(page)).toBe('POST_PROPERTY_MY_LIST_PAGE_ROUTE');

  await chooseStatus(page, 'Rejected');
  await expect(page.getByTestId('listingStatus')).toHaveText(['Rejected']);
  await act(cards(page), 'Edit');
  await expect(page.getByText('1/7')).toBeVisible();

  await openAs(page, backEnd, PEOPLE.owner);
  await chooseStatus(page, 'Draft');
  await button(page, 'Complete').click();
  await expect.poll(() => currentRoute(page)).toBe('POST_PROPERTY_FORM_PAGE_ROUTE');
  await expect(page.getByText('5/7')).toBeVisible();
});

test('a listing that was posted on the website is edited there', async ({ page, context, backEnd }) => {
  await openAs(page, backEnd, PEOPLE.broker, { isModuleActive: 'active' });
  await passOffer(page);
  await scrollThrough(page.getByTestId('myListings'), cards(page).getByText(/^\d{6}$/), 25);
  await act(cards(page).last(), 'Edit');
  await expect(page.getByRole('dialog')).toContainText('can’t be edited in the app');
  const opened = context.waitForEvent('request', request => request.url().endsWith('/en/edit-property'));
  await page.getByText('Open the website').click();
  await opened;
  await expect(page.getByRole('dialog')).toHaveCount(0);
});
