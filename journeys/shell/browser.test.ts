import type { Locator, Page } from '@playwright/test';
import { cards } from '../support/find';
import { back } from '../support/openAt';
import { expect, open, settled, test } from '../support/test';

const dialogs = (page: Page) => page.getByRole('dialog');
const filters = (page: Page) => page.getByRole('button', { name: /^التصفية/ });
const sort = (page: Page) => page.getByRole('button', { name: 'الترتيب' });
const plus = (page: Page) => page.getByRole('button', { name: 'إضافة', exact: true });
const boxOf = async (element: Locator) => (await element.boundingBox())!;

test.describe('Back', () => {
  for (const [name, opener] of Object.entries({ sort, filters, plus }))
    test(`closes the ${name} sheet each time, and only then leaves the site`, async ({ page }) => {
      await page.goto('/sandbox/log');
      await open(page);
      for (const _ of [1, 2]) {
        await opener(page).click();
        await expect(dialogs(page)).toBeVisible();
        await back(page);
        await expect(dialogs(page)).toHaveCount(0);
        await expect(cards(page).first()).toBeVisible();
      }
      await back(page);
      await expect(page).toHaveURL('/sandbox/log');
    });

  test('closes a sheet over a later page, then returns to the page before', async ({ page }) => {
    await open(page);
    // A sheet that is closed by hand leaves no step behind.
    await sort(page).click();
    await dialogs(page).getByRole('button', { name: 'إغلاق' }).click();
    await page.getByRole('tab').last().click();
    await expect(page).toHaveURL(/\/more$/);
    await plus(page).click();
    await expect(dialogs(page)).toBeVisible();
    await back(page);
    await expect(dialogs(page)).toHaveCount(0);
    await expect(page).toHaveURL(/\/more$/);
    await expect(page.getByRole('tab').last()).toHaveAttribute('aria-selected', 'true');
    await back(page);
    await expect(page.getByRole('tab').first()).toHaveAttribute('aria-selected', 'true');
  });
});

test('cards and their photos follow the width when the phone is turned', async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await open(page);
  const card = cards(page).first();
  await card.waitFor();
  const widths = async () => [
    (await boxOf(card)).width,
    (await boxOf(card.getByTestId('virediroImageItem').first())).width,
  ];
  await expect.poll(widths).toEqual([448, 446]);
  await page.setViewportSize({ width: 390, height: 844 });
  await expect.poll(widths).toEqual([358, 356]);
});

test('the offline banner pushes search and filters down', async ({ page, context }) => {
  await open(page);
  await cards(page).first().waitFor();
  const before = await boxOf(filters(page));
  await context.setOffline(true);
  const banner = page.getByRole('alert').filter({ hasText: 'لا يوجد اتصال بالإنترنت' });
  const { height } = await boxOf(banner);
  await expect.poll(async () => (await boxOf(filters(page))).y).toBeCloseTo(before.y + height, 0);
  await expect(page.getByRole('tab').first()).toBeInViewport({ ratio: 1 });
  await context.setOffline(false);
  await expect.poll(() => boxOf(filters(page))).toEqual(before);
});

test.describe('a mouse', () => {
  test.use({ hasTouch: false });

  async function drag(page: Page, from: Locator, by: number) {
    const { x, y, width, height } = await boxOf(from);
    await page.mouse.move(x + width / 2, y + height / 2);
    await page.mouse.down();
    await page.mouse.move(x + width / 2 + by, y + height / 2, { steps: 8 });
    await page.mouse.up();
  }

  for (const [language, forward, villa] of [
    ['ar', 1, 'فيلا / تاون هاوس'],
    ['en', -1, 'Villa / townhouse'],
  ] as const)
    test(`drags chips and photos without pressing them (${language})`, async ({ page }) => {
      await open(page, '/', { language });
      const photo = cards(page).first().getByTestId('virediroImageItem').first();
      await photo.waitFor();
      await settled(page);
      const start = await boxOf(photo);
      await drag(page, photo, forward * 90);
      await expect.poll(async () => (await boxOf(photo)).x).toBeCloseTo(start.x + forward * start.width, 0);
      await expect(page).toHaveURL('/');

      const chip = page.getByRole('checkbox', { name: villa, exact: true });
      const { x } = await boxOf(chip);
      await drag(page, chip, forward * 40);
      await expect.poll(async () => (await boxOf(chip)).x).toBeCloseTo(x + forward * 40, 0);
      await expect(chip).not.toBeChecked();
      await chip.click();
      await expect(chip).toBeChecked();
    });
});
