import type { Page } from '@playwright/test';
import { routes } from '../../src/services/names/routes';
import { openAt } from '../support/openAt';
import { expect, open, settled, tabTo, test } from '../support/test';

/** The button names the order that is in force. */
const SORT = /الترتيب|الأقل سعرًا/;

const sheet = (page: Page) => page.getByRole('dialog');

test.describe('a select list in a sheet', () => {
  test('is answered by a finger', async ({ page }) => {
    await open(page);
    // The close button has the focus while the sheet still slides in from below the window.
    await page.evaluate("addEventListener('scroll', () => document.body.classList.add('pulledUp'))");
    const button = page.getByRole('button', { name: SORT });
    await button.tap();
    await sheet(page).getByRole('radio', { name: 'الأقل سعرًا' }).tap();
    await expect(sheet(page)).toHaveCount(0);
    await expect(page.locator('.pulledUp')).toHaveCount(0);

    await button.tap();
    await expect(sheet(page).getByRole('radio', { name: 'الأقل سعرًا' })).toBeChecked();
    // Beside the sheet lies the page: a tap there closes it, once it stands still.
    await settled(page);
    await page.touchscreen.tap(195, 60);
    await expect(sheet(page)).toHaveCount(0);
  });

  test('is answered by the keyboard, which then returns to where it was', async ({ page }) => {
    await open(page);
    const button = page.getByRole('button', { name: SORT });
    await button.waitFor();
    await settled(page);
    await button.press('Enter');
    await expect(sheet(page).getByRole('heading')).toBeFocused();
    const cheapest = sheet(page).getByRole('radio', { name: 'الأقل سعرًا' });
    await tabTo(page, cheapest);
    await page.keyboard.press('Space');
    await expect(sheet(page)).toHaveCount(0);

    await expect(button).toBeFocused();
    await settled(page);
    await page.keyboard.press('Enter');
    await expect(cheapest).toBeChecked();
    await page.keyboard.press('Escape');
    await expect(sheet(page)).toHaveCount(0);
  });
});

test('Escape closes the newest panel that is part of its page, and nothing more', async ({ page }) => {
  await open(page, '/auctions', { language: 'en' });
  // The one below is out of a screen reader's reach.
  const panels = page.locator('[role=dialog]');
  for (const [place, name] of ['Auction status', 'Add'].entries()) {
    await page.getByRole('button', { name, exact: true }).click();
    await expect(panels).toHaveCount(place + 1);
  }
  for (const left of [1, 0]) {
    await page.keyboard.press('Escape');
    await expect(panels).toHaveCount(left);
  }
  await expect(page).toHaveURL(/auctions/);
});

test('a field says what is wrong with it, and keeps what was typed', async ({ page }) => {
  await open(page, '/more');
  await page.getByRole('button', { name: 'تسجيل الدخول' }).tap();
  const field = page.getByLabel('رقم الجوال');
  await field.tap();
  await page.keyboard.type('٤١٢٣');
  await page.keyboard.press('Enter');
  await expect(field).toHaveAttribute('aria-invalid', 'true');
  await expect(field).toHaveValue('4123');
  const problem = page.getByText('يرجى إدخال رقم جوال صحيح');
  await expect(problem).toBeVisible();
  await field.fill('500000001');
  await expect(problem).toHaveCount(0);
});

for (const way of ['a finger', 'the keyboard'])
  test(`the banner on top is closed by ${way}`, async ({ page, context }) => {
    await open(page);
    await expect(page.getByRole('tab').first()).toBeVisible();
    await context.setOffline(true);
    const notice = page.getByText('لا يوجد اتصال بالإنترنت');
    await expect(notice).toBeVisible();
    const close = page.getByRole('button', { name: 'إغلاق' });
    if (way === 'a finger') await close.tap();
    else await close.press('Enter');
    await expect(notice).toHaveCount(0);
  });

test('from the banner on top the keyboard enters the page in front, not those below it', async ({
  page,
  context,
}) => {
  await openAt(page, routes.HELP_SUPPORT_PAGE_ROUTE);
  const back = page.getByRole('button', { name: 'Back' });
  await expect(back).toBeVisible();
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Close' }).press('Tab');
  await expect(back).toBeFocused();
});
