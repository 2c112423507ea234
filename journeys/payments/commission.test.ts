import type { Page } from '@playwright/test';
import {
  PAYMENT_CHECKOUT_ID_GENERATE_API,
  PAYMENT_INTENT_URL,
  PAYMENT_STATUS_API,
  PROPERTY_COMMISSION_URL,
  UPDATE_PROPERTY_COMMISSION_URL,
} from '../../src/services/endpoints/payments';
import { routes } from '../../src/services/names/routes';
import { act, cards, chooseStatus, openAs, passOffer, statusBox } from '../myListings/myListings';
import { button } from '../support/find';
import { holdBack, pressBack } from '../support/moments';
import { back, goTo } from '../support/openAt';
import { expect, test } from '../support/test';
import { atCardPage, bankPage, orders } from './steps';

async function markFirst(page: Page, as: 'sold' | 'rented') {
  await act(cards(page).first(), `Mark as ${as}`);
  await button(page, 'Yes').click();
}

test('a sale’s commission is paid once, and a rental’s is declined', async ({ page, backEnd }) => {
  await openAs(page, backEnd, '500000001');
  await chooseStatus(page, 'Active');
  await markFirst(page, 'sold');
  await expect(page.getByText(/^[\d,]+ SAR$/).last()).toBeVisible();
  await page.getByRole('radio', { name: 'Pay another amount' }).click();
  await button(page, 'Continue').click();
  await expect(page.getByText('Enter an amount')).toBeVisible();
  await page.getByLabel('Amount').pressSequentially('5a0&0');
  await expect(page.getByLabel('Amount')).toHaveValue('500');
  await button(page, 'Continue').click();

  await button(page, 'Pay now').click();
  await expect(page.getByText('Choose a payment method')).toBeVisible();
  expect(await backEnd.requests(PAYMENT_CHECKOUT_ID_GENERATE_API)).toEqual([]);
  await page.getByRole('radio', { name: 'Debit or credit card' }).click();
  await button(page, 'Pay now').click();
  await atCardPage(page, 'Let the bank refuse the card');
  await expect(page.getByText('Your bank refused the card.')).toBeVisible();
  await button(page, 'Pay now').click();
  const letGo = await holdBack(page, PAYMENT_STATUS_API);
  await atCardPage(page, 'Pay 500 SAR');
  // Back must not lose the verdict that is on its way.
  await expect(page).toHaveURL(/payment-section/);
  await pressBack(page);
  letGo();
  await expect(page.getByRole('alert').last()).toContainText(/Payment successful.*7400002.*500 SAR/);
  await button(page, 'Done').click();

  await markFirst(page, 'rented');
  await page.getByRole('radio', { name: 'I don’t wish to pay' }).click();
  await button(page, 'Continue').click();
  await expect(statusBox(page)).toBeVisible();
  await expect
    .poll(() => backEnd.requests(UPDATE_PROPERTY_COMMISSION_URL))
    .toMatchObject([{ body: { paymentIntentId: '2', amount: 500 } }, { body: { paymentIntentId: '3' } }]);
  expect(await orders(backEnd)).toEqual([
    [500, 'failed'],
    [500, 'paid'],
  ]);
});

test('a deal without a fee is thanked for, and the listings return by themselves', async ({
  page,
  backEnd,
}) => {
  await openAs(page, backEnd, '500000007');
  await passOffer(page);
  await chooseStatus(page, 'Active');
  await button(page, 'Listing actions').click();
  await page.getByRole('menuitem', { name: /^Mark as/ }).click();
  await button(page, 'Yes').click();
  await page.getByRole('radio', { name: 'Pay the standard fees' }).click();
  await button(page, 'Continue').click();
  await expect(page.getByText('Thank you!')).toBeVisible();
  await expect(page).toHaveURL(/my-list/);
  expect(await orders(backEnd)).toEqual([]);
});

test('an answer that the app doesn’t know leads to no payment', async ({ page, backEnd }) => {
  await backEnd.fault(PAYMENT_INTENT_URL, { body: { status: true, data: [{ id: 77, name: 'Pay later' }] } });
  await openAs(page, backEnd, '500000001');
  await goTo(page, routes.COMMISSION_PAGE_ROUTE, { id: '700001', RentedFlag: false });
  await page.getByRole('radio', { name: 'Pay later' }).click();
  await button(page, 'Continue').click();
  await expect(page.getByText('Thank you!')).toBeVisible();
  const [update] = await backEnd.requests(UPDATE_PROPERTY_COMMISSION_URL);
  expect(update?.body).toEqual({ postPropertyId: '700001', paymentIntentId: '77' });
});

test('the bank’s page opens also if the order has its id where reservations have theirs', async ({
  page,
  backEnd,
}) => {
  const body = { status: true, data: { checkoutId: 'checkout-1' } };
  await backEnd.fault(PAYMENT_CHECKOUT_ID_GENERATE_API, { body });
  await openAs(page, backEnd, '500000001');
  await goTo(page, routes.PAYMENT_SECTION_SCREEN, { postPropertyId: '700001', amount: '500' });
  await page.getByRole('radio', { name: 'Debit or credit card' }).click();
  await button(page, 'Pay now').click();
  await expect(bankPage(page)).toHaveAttribute('href', /checkout-1/);
});

test('each listing keeps its own fees while another one’s page lies above', async ({ page, backEnd }) => {
  await openAs(page, backEnd, '500000001');
  const open = (id: string) => goTo(page, routes.COMMISSION_PAGE_ROUTE, { id, RentedFlag: false });
  await open('700001');
  await expect(page.getByText('6,500 SAR')).toBeVisible();
  await open('700002');
  await expect(page.getByText('305 SAR')).toBeVisible();
  await back(page);
  await expect(page.getByText('305 SAR')).toHaveCount(0);
  await expect(page.getByText('6,500 SAR')).toBeVisible();
});

for (const end of ['late', 'failed'])
  test(`a deal never shows the fee of the one before, while its own is ${end}`, async ({ page, backEnd }) => {
    await openAs(page, backEnd, '500000001');
    await chooseStatus(page, 'Active');
    await markFirst(page, 'sold');
    await expect(page.getByText('6,500 SAR')).toBeVisible();
    await back(page);

    if (end === 'failed') await backEnd.fault(PROPERTY_COMMISSION_URL, { status: 500 });
    const letGo = await holdBack(page, PROPERTY_COMMISSION_URL);
    await markFirst(page, 'rented');
    await page.getByRole('radio', { name: 'Pay the standard fees' }).click();
    if (end === 'failed') {
      letGo();
      await expect(page.getByText('We couldn’t load the standard fees.')).toBeVisible();
    }
    await expect(button(page, 'Continue')).toBeDisabled();
    await expect(page.getByText('6,500 SAR')).toHaveCount(0);

    await backEnd.mend();
    if (end === 'failed') await page.getByRole('link', { name: 'Try again' }).click();
    letGo();
    await expect(page.getByText('305 SAR')).toBeVisible();
    await button(page, 'Continue').click();
    await expect(button(page, 'Pay now')).toBeVisible();
    await expect(page.getByText('305 SAR').last()).toBeVisible();
  });
