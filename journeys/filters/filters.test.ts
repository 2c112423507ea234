import type { Locator } from '@playwright/test';
import { PROPERTIES_FILTER_URL_V6 } from '../../src/services/endpoints/listings';
import { expect, open, settled, test } from '../support/test';

test.beforeEach(({ page }) => open(page));

test('the filters say how much they will show, and the results then have as many', async ({ page }) => {
  await page.getByRole('button', { name: 'التصفية' }).click();
  const filters = page.getByRole('dialog', { name: 'التصفية' });
  const show = filters.getByRole('button', { name: /^عرض/ });
  const all = await show.textContent();
  await filters.getByRole('checkbox', { name: 'فيلا' }).click();
  await expect(show).not.toHaveText(all ?? '');
  const [count] = (await show.textContent())?.match(/[\d,]+/) ?? [];
  await show.click();
  await expect(filters).toBeHidden();
  await expect(page.getByText(`${count} نتيجة`)).toBeVisible();
  await expect(page.getByRole('button', { name: 'التصفية 1' })).toBeVisible();
});

test('cleared filters leave a search for rent, and once it is for sale the dearest villas are found too', async ({
  page,
  backEnd,
}) => {
  const openFilters = () => page.getByRole('button', { name: /^التصفية/ }).click();
  const filters = page.getByRole('dialog', { name: 'التصفية' });
  const turnTo = async (purpose: string) => {
    await filters.getByRole('radio', { name: purpose }).click();
    await filters.getByRole('button', { name: /^(عرض|تطبيق)/ }).click();
  };
  await openFilters();
  await filters.getByRole('checkbox', { name: 'شقة' }).click();
  await turnTo('إيجار');
  await expect(page.getByRole('button', { name: 'التصفية 1' })).toBeVisible();

  await openFilters();
  await filters.getByRole('button', { name: 'مسح' }).click();
  await filters.getByRole('button', { name: 'إغلاق' }).click();
  await expect(page.getByRole('button', { name: 'التصفية', exact: true })).toBeVisible();
  await expect(page.getByRole('heading', { name: /للإيجار/ })).toBeVisible();
  await openFilters();
  await turnTo('شراء');
  await expect(page.getByRole('heading', { name: /للبيع/ })).toBeVisible();
  await expect(filters).toBeHidden();
  await page.getByRole('checkbox', { name: 'فيلا' }).first().click();
  await page.getByRole('button', { name: 'الترتيب' }).click();
  await page.getByRole('radio', { name: 'الأعلى سعرًا' }).click();

  const villas = { propertyFor: 'sale', type: 'residential', propertyTypeData: ['villa-townhouse'] };
  const dearest = { ...villas, countryId: 1, sort: 'highestPrice', page: 0, pageSize: 1 };
  const { data } = await backEnd.ask(PROPERTIES_FILTER_URL_V6, dearest);
  const price: number = data.properties[0].propertyInfo.conversionPrice;
  await expect(page.getByText(price.toLocaleString('en')).first()).toBeVisible();
});

test('the handles of a range that lie on each other are drawn apart to either side', async ({ page }) => {
  await page.getByRole('button', { name: 'التصفية' }).click();
  const low = page.getByRole('slider', { name: 'الحد الأدنى' }).first();
  const high = page.getByRole('slider', { name: 'الحد الأعلى' }).first();
  await settled(page);
  /** Arabic scales grow to the left. */
  const drag = async (handle: Locator, by: number) => {
    const { x, y, width, height } = (await handle.boundingBox()) as Record<
      'x' | 'y' | 'width' | 'height',
      number
    >;
    await page.mouse.move(x + width / 2, y + height / 2);
    await page.mouse.down();
    await page.mouse.move(x + width / 2 + by, y + height / 2, { steps: 8 });
    await page.mouse.up();
  };
  await drag(high, 400);
  await expect(high).toHaveAttribute('aria-valuenow', '0');
  await drag(high, -150);
  await expect(high).not.toHaveAttribute('aria-valuenow', '0');
  await expect(low).toHaveAttribute('aria-valuenow', '0');
});
