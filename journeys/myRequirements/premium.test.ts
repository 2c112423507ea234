import { GET_REQUIREMENT_LITE, PAYMENT_DROPOUT_API } from '../../src/services/endpoints/requirements';
import { routes } from '../../src/services/names/routes';
import { atCardPage, orders } from '../payments/steps';
import { button } from '../support/find';
import { goTo } from '../support/openAt';
import { expect, test } from '../support/test';
import { brokers, start } from './steps';

test('the premium plan is declined, then paid, and confirmed once', async ({ page, backEnd }) => {
  const latest = page.getByTestId('requirement').first();
  const upgrade = latest.getByRole('button', { name: 'Upgrade' });
  const activation = page.getByText('is now active');
  async function pay(way: string) {
    await upgrade.click();
    await button(page, 'Upgrade to premium').click();
    await page.getByRole('radio', { name: 'Debit or credit card' }).click();
    await button(page, 'Pay now').click();
    await atCardPage(page, way);
  }

  await start(page, backEnd);
  await goTo(page, routes.MY_REQUIREMENTS_PAGE_ROUTE);
  await upgrade.click();
  await page.getByRole('link', { name: 'See the answers' }).click();
  await page.getByRole('button', { name: 'Will I be charged again?' }).click();
  await expect(page.getByText('You pay once')).toBeVisible();
  await button(page, 'Close').click();
  // The offer has waited beneath the answers.
  await page.getByRole('dialog', { name: 'Premium access' }).getByRole('button', { name: 'Close' }).click();

  await pay('Let the bank refuse the card');
  await expect(page.getByText('Your bank refused the card.')).toBeVisible();
  await button(page, 'Back').click();
  await expect(latest).toBeVisible();
  await expect(latest).not.toContainText('Premium');
  await expect(activation).toHaveCount(0);

  await pay('Pay 150 SAR');
  await activation.click();
  await expect(activation).toHaveCount(0);
  await expect(brokers(page)).toHaveCount(8);
  await expect(page.getByRole('img', { name: 'Premium agent' })).toHaveCount(5);
  await page.getByRole('button', { name: 'You have premium access' }).click();
  await expect(page.getByRole('dialog')).toContainText(/7400002.*150 SAR$/);
  await button(page, 'Close').click();
  await button(page, 'Back').click();
  await expect(latest).toContainText('PremiumActive');
  await expect(upgrade).toHaveCount(0);
  expect(await orders(backEnd)).toEqual([
    [150, 'failed'],
    [150, 'paid'],
  ]);
  // The app reports a drop-out only when the user leaves after the declined payment.
  expect(await backEnd.requests(PAYMENT_DROPOUT_API)).toMatchObject([{ body: { requirementId: 9112 } }]);
});

test('the list recovers from a failure and pages to its end', async ({ page, backEnd }) => {
  await start(page, backEnd);
  await backEnd.fault(GET_REQUIREMENT_LITE, { status: 500 });
  await goTo(page, routes.MY_REQUIREMENTS_PAGE_ROUTE);
  await button(page, 'Try again').waitFor();
  await backEnd.mend();
  await button(page, 'Try again').click();
  await page.getByTestId('requirement').first().hover();
  const oldest = page.getByTestId('requirement').filter({ hasText: /land.*for sale/i });
  await expect(async () => {
    await page.mouse.wheel(0, 1200);
    await expect(oldest).toBeInViewport({ timeout: 300 });
  }).toPass();
  await expect(oldest).toContainText('Inactive');
});
