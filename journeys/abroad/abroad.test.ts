import { PROPERTIES_FILTER_URL } from '../../src/services/endpoints/listings';
import { press } from '../support/find';
import { expect, open, test } from '../support/test';

test('the homes of one country, down to the last one, by type, and then those of another', async ({
  page,
  backEnd,
}) => {
  type Asked = { page: number };
  const asked = async () => (await backEnd.requests(PROPERTIES_FILTER_URL)).map(({ body }) => body as Asked);
  const first = page.getByRole('link', { name: 'للبيع' }).first();

  await open(page, '/international-properties-list-route?countryid=4');
  await expect(first).toHaveAccessibleName(/إسطنبول/);
  await expect(page.getByRole('button', { name: 'تركيا' })).toBeVisible();

  const count = Number.parseInt((await page.getByText(/^\d+ نتيجة$/).textContent()) ?? '', 10);
  // The page after the last home is empty, and no other is asked for.
  const pages = Array.from({ length: Math.ceil(count / 10) + 1 }, (_, i) => i);
  const scroll = async () => {
    await page.mouse.wheel(0, 4000);
    return (await asked()).map(body => body.page);
  };
  await first.hover();
  await expect.poll(scroll, { timeout: 20_000 }).toEqual(pages);
  await page.mouse.wheel(0, -3000);
  await scroll();

  await press(page, 'نوع العقار');
  await page.getByRole('checkbox', { name: 'فيلا' }).click();
  await press(page, 'تطبيق');
  await expect(first).toHaveAccessibleName(/(فيلا|تاون هاوس) للبيع/);
  expect((await asked())[pages.length]).toMatchObject({
    page: 0,
    countryId: '4',
    propertyTypeData: ['villa-townhouse'],
  });

  await press(page, 'اختيار الدولة: تركيا');
  await page.getByRole('radio', { name: 'مصر' }).click();
  await expect(first).toHaveAccessibleName(/القاهرة/);
  await expect(first).toHaveAccessibleName(/(فيلا|تاون هاوس) للبيع/);
});

for (const language of ['ar', 'en'] as const)
  test(`the budget fields show their whole texts on narrow phones (${language})`, async ({ page }) => {
    await page.setViewportSize({ width: 320, height: 640 });
    await open(page, '/international-properties-list-route?countryid=4', { language });
    await page.getByRole('button', { name: /الميزانية|Budget/ }).click();
    const texts = page.getByRole('dialog').getByText(/10,000,000|Maximum|أعلى/);
    await expect(texts.last()).toBeVisible();
    const cut = await texts.evaluateAll(
      all => all.filter(text => text.scrollWidth > text.clientWidth).length,
    );
    expect(cut).toBe(0);
  });
