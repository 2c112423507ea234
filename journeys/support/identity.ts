import type { Page } from '@playwright/test';
import { button } from './find';
import { type BackEnd, expect, pressInFrame } from './test';

/** From the explainer, in either language, through the national-ID check and back to the page that opened it. */
export async function passIdentityCheck(page: Page, backEnd: BackEnd, nationalId = '1000000201') {
  await expect(
    page.getByRole('heading', { name: /IAM Verification|التحقق عبر النفاذ الوطني/ }),
  ).toBeVisible();
  await button(page, /^(Verify Now|متابعة)$/).click();
  await page.getByRole('textbox', { name: /National ID|الهوية الوطنية/ }).fill(nationalId);
  await button(page, /^(Continue|متابعة)$/).click();
  await expect(page.getByRole('timer')).toBeVisible();
  await backEnd.steer('POST', 'identity', { status: 'success' });
  const success = page.getByRole('heading', { name: /Verification Successful|تم التحقق بنجاح/ });
  await expect(success).toBeVisible();
  await expect(success).toBeHidden();
}

/** Makes every identity check use the single-sign-on web page; call it before the app opens. */
export async function switchToSignOn(backEnd: BackEnd) {
  const texts = { iamVerification: { isNafathVerificationEnable: false } };
  for (const locale of ['en', 'ar-sa'])
    await backEnd.steer('POST', 'content', { slug: 'iamVerification', locale, texts });
}

/** Picks a person on the single-sign-on page. */
export const signOnAs = (page: Page, nationalId: string) =>
  pressInFrame(page, page.frameLocator('iframe').getByRole('link', { name: nationalId }));
