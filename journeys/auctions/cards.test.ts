import type { Page } from '@playwright/test';
import { SAVE_FAV_URL } from '../../src/services/endpoints/saved';
import { expect, open, signedIn, test } from '../support/test';

/** The first card's bell. */
const bell = (page: Page, name = 'متابعة المزاد') => page.getByRole('button', { name, exact: true }).first();
const followed = (page: Page) => bell(page, 'إلغاء متابعة المزاد');

test('a guest who follows an auction signs in, comes back and follows it', async ({ page, backEnd }) => {
  await open(page, '/auctions');
  await bell(page).click();
  await page.getByLabel('رقم الجوال').pressSequentially('500000002');
  await page.getByRole('button', { name: 'متابعة', exact: true }).last().click();
  await page.getByLabel('رمز التحقق').fill('1234');

  await expect(followed(page)).toBeVisible();
  const [sent, ...more] = (await backEnd.requests(SAVE_FAV_URL)).filter(({ body }) =>
    JSON.stringify(body).includes('followed_auction'),
  );
  expect(more).toEqual([]);
  expect(sent?.body).toMatchObject({ entityIds: [{ propIdentityType: 95 }], groupId: null });

  await page.reload();
  await followed(page).click();
  await expect(bell(page)).toBeVisible();
  await expect(followed(page)).toHaveCount(0);
  // A tap on what is said about it reaches the page beneath.
  const takesTaps = await page.getByTestId('passingBanner').evaluate(said => {
    const { x, y, width, height } = said.getBoundingClientRect();
    return said.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  });
  expect(takesTaps).toBe(false);
});

test('a follow that is refused without a word, or gets no answer, says so and changes nothing', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd);
  await open(page, '/auctions');
  for (const fault of [{ status: 200, body: { status: false } }, { drop: true }]) {
    await backEnd.mend();
    await backEnd.fault(SAVE_FAV_URL, fault);
    await bell(page).click();
    const problem = page.getByText('حدث خطأ ما، يرجى المحاولة مرة أخرى.');
    await expect(problem).toBeVisible();
    await expect(problem).toHaveCount(0);
  }
  await expect(followed(page)).toHaveCount(0);
});
