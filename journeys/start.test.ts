import { expect, open, test } from './support/test';

test('speaks the language that was chosen, from its side', async ({ page }) => {
  await open(page);
  await expect(page.getByRole('tab', { name: 'المزيد' })).toBeVisible();
  await expect(page.locator('html')).toHaveAttribute('dir', 'rtl');
});

test('shows the texts of the content service, and keeps them while it fails', async ({ page, backEnd }) => {
  const texts = { navigation: { more: 'Everything else' } };
  await backEnd.steer('POST', 'content', { slug: 'common', locale: 'en', texts });
  await open(page, '/', { language: 'en' });
  const more = page.getByRole('tab', { name: 'Everything else' });
  await expect(async () => {
    await page.reload();
    await expect(more).toBeVisible({ timeout: 1000 });
  }).toPass();

  await backEnd.fault('/content/', { status: 500 });
  await page.reload();
  await expect(more).toBeVisible();
});
