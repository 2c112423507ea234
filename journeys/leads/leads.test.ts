/*
 * Follows a lead from the listing page to what comes after it: the screen with similar sellers, or
 * the chat. The tests read three records against each other: what the page shows, the addresses
 * that the app has opened, and the leads that the back end holds. Counts build up within a test,
 * so each step relies on the ones before it, and a new click in the middle shifts the later
 * numbers.
 */
import type { Page } from '@playwright/test';
import { EXAMPLES } from '../../sandbox/world/examples';
import { SIMILLAR_SUCCESS_PROPERTIES_API } from '../../src/services/endpoints/leads';
import { routes } from '../../src/services/names/routes';
import { opened } from '../support/door';
import { button } from '../support/find';
import { goTo, openAt } from '../support/openAt';
import { type BackEnd, expect, signedIn, test } from '../support/test';

const go = (page: Page, route: string, params: object) => goTo(page, route, { params });

const openListing = (page: Page, language: 'ar' | 'en') =>
  openAt(page, routes.PROPERTY_DETAIL_PAGE_ROUTE, { params: { id: EXAMPLES.detailed } }, language);
/**
 * Stops where the code is asked for, so that a caller can check what has happened before the
 * sign-in completes.
 */
async function signIn(page: Page) {
  await page.getByLabel('رقم الجوال').pressSequentially('500000002');
  await page.getByRole('button', { name: 'متابعة' }).last().click();
}
/**
 * Keeps the leads made on the after-lead screen, so that the lead from the listing itself does not
 * enter the counts.
 */
const sellerLeads = async (backEnd: BackEnd) =>
  ((await backEnd.steer('GET', 'leads')) as { sourcePg: string; entityId: number }[]).filter(
    lead => lead.sourcePg === 'success_screen',
  );

// Each passes through several pages, with pauses that the app itself makes.
test.slow();

test('after a lead each similar seller becomes a lead once, and a failed request shows no old sellers', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, '500000002');
  await openListing(page, 'en');
  const sellers = page.getByTestId('similarSeller');
  const banner = page.getByText('Call back requested');
  await button(page, 'Call').click();
  await expect(sellers).toHaveCount(3);
  await expect(banner).toBeHidden();
  // The call has opened a tel: address. Its number is kept, because the screen opened next must
  // name the same seller.
  const [dialled = ''] = await opened(page);
  await button(page, 'Close').click();

  // The same screen after a call-back request, as a sign-in link opens it.
  await go(page, routes.REQUEST_CALLBACK_SUCCESS_SCREEN, { isRCB: true });
  await expect(banner).toBeVisible();
  // The banner goes away by itself, so it has to be seen before its absence means anything.
  await expect(banner).toBeHidden();
  await expect(page.getByTestId('sellerInfo')).toContainText(dialled.replace('tel:', ''));
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(3);
  await expect(page.getByText('3 advertisers selected')).toBeVisible();

  // All three sellers start out ticked. This click unticks the third, so showing the contacts
  // makes two leads, not three.
  await sellers.nth(2).click();
  await button(page, 'Show contacts').click();
  const lead = (entityType: string) => ({
    entityId: expect.any(Number),
    entityType,
    sourcePg: 'success_screen',
    ctaType: 'call',
  });
  await expect.poll(() => sellerLeads(backEnd)).toHaveLength(2);
  // The leads may arrive in either order. With the length already known to be two, this leaves one
  // of each type.
  expect(await sellerLeads(backEnd)).toEqual(expect.arrayContaining([lead('property'), lead('Project')]));
  // Revealing the third seller singly adds the third lead. Calling the first, whose lead exists,
  // opens a second address and must leave the count at three.
  await button(page, 'Show number').click();
  await expect(page.getByTestId('phoneCardContact')).toHaveCount(3);
  await page.getByTestId('phoneCardContact').first().click();
  await expect.poll(() => opened(page)).toHaveLength(2);
  await expect.poll(() => sellerLeads(backEnd)).toHaveLength(3);

  await page.getByRole('link', { name: 'Learn more' }).last().click();
  await expect(page.getByRole('heading', { name: 'Protect yourself from fraud' })).toBeVisible();
  await button(page, 'Got it').click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'Close').click();

  await backEnd.fault(SIMILLAR_SUCCESS_PROPERTIES_API, { status: 500 });
  await go(page, routes.DETAIL_SIMILAR_PROPERTY_PAGE_ROUTE, { id: EXAMPLES.deal });
  await expect(page.getByText('1,240,000').first()).toBeVisible();
  await button(page, 'Call').click();
  // The two earlier visits each asked for sellers once. The empty objects accept those requests as
  // they are, and the third must be the one that failed.
  await expect
    .poll(() => backEnd.requests(SIMILLAR_SUCCESS_PROPERTIES_API))
    .toMatchObject([{}, {}, { status: 500 }]);
  const screen = page.getByTestId('rootViewContainerRCB');
  await expect(screen.getByTestId('sellerInfo')).toBeVisible();
  // While the request is still loading there would be no sellers either, so the spinner must be
  // gone before they are counted.
  await expect(screen.getByRole('progressbar')).toHaveCount(0);
  // Searched on the whole page and not just in the new screen, so sellers left from an earlier
  // visit would fail it too.
  await expect(sellers).toHaveCount(0);
});

test('a guest who taps the viewing line signs in, leaves one lead and reaches the chat', async ({
  page,
  backEnd,
}) => {
  await openListing(page, 'ar');
  const line = page.getByText(/يشاهد/).last();
  // Read before the sign-in, to show at the end that the line has the same text once the user is
  // back.
  const before = (await line.textContent()) ?? '';
  await page.getByRole('button', { name: 'تواصل عبر واتساب' }).click();
  await signIn(page);
  // Tapping alone must not leave a lead; it is made after the code has been accepted.
  expect(await backEnd.steer('GET', 'leads')).toEqual([]);
  await page.getByLabel('رمز التحقق').fill('1234');

  await expect.poll(() => opened(page)).toHaveLength(1);
  const [chat = ''] = await opened(page);
  expect(new URL(chat).searchParams.get('text')).toContain('/ar/property/sale/');
  await expect
    .poll(() => backEnd.steer('GET', 'leads'))
    .toMatchObject([{ entityId: EXAMPLES.detailed, ctaType: 'whatsapp' }]);
  await expect(line).toHaveText(before);
});

test('a guest who calls signs in, reaches the after-lead screen and reveals sellers one by one', async ({
  page,
  backEnd,
}) => {
  await openListing(page, 'ar');
  await button(page, 'اتصال').click();
  await signIn(page);
  await page.getByLabel('رمز التحقق').fill('1234');

  const sellers = page.getByTestId('similarSeller');
  await expect(sellers).toHaveCount(3);
  expect(await opened(page)).toEqual([expect.stringMatching(/^tel:\+9665/)]);
  // Each click unticks one seller. With none left the button is disabled, and ticking the first
  // again gives one number, two hidden ones and one lead.
  for (const seller of await sellers.all()) await seller.click();
  await expect(button(page, 'عرض الأرقام')).toBeDisabled();
  await sellers.first().click();
  await button(page, 'عرض الأرقام').click();
  const [numbers, hidden] = [page.getByTestId('phoneCardContact'), page.getByTestId('showContactButtonSS')];
  await expect(numbers).toHaveCount(1);
  await expect(hidden).toHaveCount(2);
  await expect.poll(() => sellerLeads(backEnd)).toHaveLength(1);
  await hidden.first().click();
  await expect(numbers).toHaveCount(2);
  await expect.poll(() => sellerLeads(backEnd)).toHaveLength(2);

  await button(page, 'إغلاق').click();
  await expect(button(page, 'واتساب')).toBeVisible();
});
