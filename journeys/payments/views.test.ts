import { EXAMPLE_LINKS } from '../../sandbox/areas/links/examples';
import { SAVE_INSIGHTS_URL } from '../../src/services/endpoints/insights';
import {
  INITIATE_CHECKOUT_URL,
  NEW_PAYMENT_STATUS_URL,
  PENDING_PAYMENT_STATUS_URL,
} from '../../src/services/endpoints/payments';
import { routes } from '../../src/services/names/routes';
import { openLocked } from '../insights/lock';
import { shownPage } from '../links/steps';
import { openLink } from '../support/door';
import { button, heading } from '../support/find';
import { expect, signedIn, test } from '../support/test';
import { atCardPage, orders } from './steps';

const WITHOUT_VIEWS = '500000005';

test('buying views unlocks the listing beneath', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, WITHOUT_VIEWS);
  await openLocked(page, backEnd);
  await button(page, 'See the plans').click();
  const plans = page.getByRole('radiogroup', { name: 'Choose a plan' }).getByRole('radio');
  await expect(plans).toHaveText([/^10 views/, /^20 views.*Most popular.*Save 15%/, /^50 views.*Save 30%$/]);
  await expect(plans.nth(1)).toBeChecked();
  await plans.first().click();
  // Nothing to tell of an earlier order is no refusal.
  await backEnd.fault(PENDING_PAYMENT_STATUS_URL, { body: { status: false, message: 'No order' } });
  await button(page, 'Continue to payment').dblclick();
  await atCardPage(page, 'Pay 29 SAR');

  await expect(page.getByRole('alert').last()).toContainText(/Payment successful.*10 views.*7400001.*SAR 29/);
  await button(page, 'Done').click();
  await expect(page.getByTestId('insightsLock')).toContainText('10 of 10 views left');
  await button(page, 'Unlock insights').click();
  await expect(page.getByTestId('dealMarker')).toBeVisible();
  expect(await backEnd.requests(INITIATE_CHECKOUT_URL)).toMatchObject([
    { body: { subsPkg: [{ id: 11, quantity: 10 }], amount: 29 }, headers: { module: 'post-property' } },
  ]);
  expect(await backEnd.requests(NEW_PAYMENT_STATUS_URL)).toMatchObject([
    { body: { checkoutId: 'checkout-1', package: 'property-insight' } },
  ]);
});

test('a pending payment is polled to its end, and the next purchase is paid anew', async ({
  page,
  backEnd,
}) => {
  test.slow();
  await signedIn(page, backEnd, WITHOUT_VIEWS);
  await openLocked(page, backEnd);
  await button(page, 'See the plans').click();
  await button(page, 'Continue to payment').click();
  await atCardPage(page, 'Let the bank confirm late');
  await expect(page.getByText('49 SAR')).toBeVisible();
  await expect(page.getByText(/^Please wait for 0(2:00|1:\d\d)$/)).toBeVisible();
  await expect(heading(page, 'Payment successful')).toBeVisible({ timeout: 15_000 });
  expect(await backEnd.requests(NEW_PAYMENT_STATUS_URL)).toHaveLength(1 + 3);

  const { token } = (await backEnd.signIn(WITHOUT_VIEWS)).data;
  for (let propertyId = 1; propertyId <= 20; propertyId++)
    await backEnd.ask(SAVE_INSIGHTS_URL, { propertyId }, token);
  await button(page, 'Done').click();
  await button(page, 'See the plans').click();
  await button(page, 'Continue to payment').click();
  await backEnd.fault(NEW_PAYMENT_STATUS_URL, { sent: 'isPendingRetry', status: 500 });
  await atCardPage(page, 'Let the bank confirm late');
  await expect(page.getByText('Transaction number 7400002')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Continue to payment').click();
  await expect(heading(page, 'Awaiting payment confirmation')).toBeVisible();
  expect(await orders(backEnd)).toEqual([
    [49, 'paid'],
    [49, 'pending'],
  ]);
});

test('a pending payment ends beneath the page that a link has laid over it', async ({ page, backEnd }) => {
  test.slow();
  await signedIn(page, backEnd, WITHOUT_VIEWS);
  await openLocked(page, backEnd);
  await button(page, 'See the plans').click();
  await button(page, 'Continue to payment').click();
  await atCardPage(page, 'Let the bank confirm late');
  await expect(page.getByText('49 SAR')).toBeVisible();
  await openLink(page, EXAMPLE_LINKS.deals[0]);
  await expect(page.getByText('Payment successful')).toBeAttached({ timeout: 15_000 });
  expect(await shownPage(page)).toMatchObject({ name: routes.DEALS_PAGE_ROUTE });
  await button(page, 'Back').click();
  await expect(heading(page, 'Payment successful')).toBeVisible();
});

test('cancelled, refused, then paid without a response: one charge', async ({ page, backEnd }) => {
  test.slow();
  await signedIn(page, backEnd, WITHOUT_VIEWS);
  await openLocked(page, backEnd, 'ar');
  await page.getByTestId('insightsLock').getByRole('button').click();
  await expect(page.getByRole('radio', { name: /^20/ })).toBeChecked();
  await button(page, 'المتابعة إلى الدفع').click();
  await atCardPage(page, 'إلغاء');
  await button(page, 'المتابعة إلى الدفع').click();
  await atCardPage(page, 'رفض متأخر');
  await expect(page.getByText('رفض البنك البطاقة')).toBeVisible({ timeout: 15_000 });

  await backEnd.fault(NEW_PAYMENT_STATUS_URL, { drop: true });
  await button(page, 'إعادة المحاولة').click();
  await atCardPage(page, /^دفع/);
  await expect(heading(page, 'تعذّر تأكيد الدفع')).toBeVisible();
  await backEnd.mend();
  await button(page, 'التحقق من الحالة').click();
  await expect(heading(page, 'تم الدفع بنجاح')).toBeVisible();
  await page.reload();
  await expect(button(page, 'رجوع').or(page.getByRole('tablist')).first()).toBeVisible();
  expect(await orders(backEnd)).toEqual([
    [49, 'cancelled'],
    [49, 'failed'],
    [49, 'paid'],
  ]);
});

test('Back, a second press, another plan and a reload on the card page open no further order', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, WITHOUT_VIEWS);
  await openLocked(page, backEnd);
  await button(page, 'See the plans').click();
  const payLink = page.frameLocator('iframe').getByRole('link', { name: 'Pay 49 SAR' });
  await button(page, 'Continue to payment').click();
  await payLink.waitFor();
  await page.goBack();
  await expect(page).toHaveURL(/plan-screen/);
  await page.getByRole('radio', { name: /^10 views/ }).click();
  await button(page, 'Continue to payment').click();
  await button(page.getByRole('dialog'), 'Back').click();
  await page.getByRole('radio', { name: /^20 views/ }).click();
  await button(page, 'Continue to payment').click();
  await payLink.waitFor();
  await page.reload();
  await expect(heading(page, 'No payment in progress')).toBeVisible();
  await button(page, 'Back').click();
  await expect(page.getByRole('tablist')).toBeVisible();
  expect(await orders(backEnd)).toEqual([[49, 'open']]);
});
