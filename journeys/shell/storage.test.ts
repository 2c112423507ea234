import { askForCode, expect, test } from '../support/test';

/** What a browser does whose storage is blocked, and one that has no room left. */
const REFUSALS = {
  blocked: () => {
    const refuse = () => {
      throw new DOMException('Access is denied for this document.', 'SecurityError');
    };
    for (const name of ['localStorage', 'sessionStorage'])
      Object.defineProperty(window, name, { get: refuse });
    navigator.locks.request = async () => refuse();
  },
  full: () => {
    // It took the language, and then nothing more.
    localStorage.setItem('LANGUAGE_CODE_ASYNC_KEY', 'ar');
    localStorage.setItem('direction', 'ltr');
    Storage.prototype.setItem = () => {
      throw new DOMException('Exceeded the quota.', 'QuotaExceededError');
    };
  },
};

for (const [name, refuse] of Object.entries(REFUSALS)) {
  test(`a browser whose storage is ${name} starts anew in the other language`, async ({ page }) => {
    await page.addInitScript(refuse);
    await page.goto('/');
    await page.getByRole('button', { name: 'English' }).click();
    await expect(page.getByRole('button', { name: /^Auctions/ })).toBeVisible();
    await expect(page.locator('html')).toHaveAttribute('dir', 'ltr');
    await page.getByRole('button', { name: 'عربي' }).click();
    await expect(page.getByRole('button', { name: /^المزادات/ })).toBeVisible();
    await expect(page.locator('html')).toHaveAttribute('dir', 'rtl');
  });

  test(`a browser whose storage is ${name} starts the app, and keeps a session as long as the page`, async ({
    page,
    backEnd,
  }) => {
    test.slow();
    await page.addInitScript(refuse);
    await page.goto('/');
    await page.getByRole('button', { name: /^المزادات/ }).click();
    await page.getByRole('tab', { name: 'المزيد' }).click();
    await askForCode(page, '500000002');
    await page.getByLabel('رمز التحقق').fill('1234');
    await expect(page.getByText('Khalid Alotaibi')).toBeVisible();

    // Back from another app.
    await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    await backEnd.steer('POST', 'expire');
    await page.getByRole('button', { name: /^إدارة إعلاناتك/ }).click();
    await expect.poll(() => backEnd.requests('access-token')).toHaveLength(1);
    await page.goBack();
    await page.getByRole('tab', { name: 'المزيد' }).click();
    await expect(page.getByText('Khalid Alotaibi')).toBeVisible();
  });
}
