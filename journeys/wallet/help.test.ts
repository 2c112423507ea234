import { expect, open, test } from '../support/test';

test('a guest finds the support line and the terms of advertising', async ({ page }) => {
  await open(page, '/more', { language: 'en' });
  await page.getByRole('button', { name: 'Help and support' }).click();
  await expect(page.getByText('800 000 0000')).toBeVisible();
  await expect(page.getByText('(9 AM to 5 PM)')).toBeVisible();
  await page.getByRole('button', { name: 'Terms of advertising' }).click();
  await expect(page.frameLocator('iframe').getByText('valid advertising licence')).toBeVisible();
});
