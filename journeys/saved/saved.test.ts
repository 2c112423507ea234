import type { Page } from '@playwright/test';
import { SAVE_ALL_SERVER_FAV_URL, UN_SAVE_FAV_URL } from '../../src/services/endpoints/saved';
import { consts } from '../../src/services/names/consts';
import { askForCode, expect, open, test } from '../support/test';

const heart = (page: Page, row: number) => page.getByRole('button', { name: /^(حفظ|محفوظ)$/ }).nth(row);
const isFull = (page: Page, row: number) => expect(heart(page, row)).toHaveAccessibleName('محفوظ');
const isHollow = (page: Page, row: number) => expect(heart(page, row)).toHaveAccessibleName('حفظ');

test('a heart follows the person into their account, and goes when it is taken back elsewhere', async ({
  page,
  backEnd,
}) => {
  const results = page.waitForResponse(/search\/listings$/);
  await open(page);
  const { id } = (await (await results).json()).data.properties[1];
  await heart(page, 1).click();
  await isFull(page, 1);
  await page.reload();
  await isFull(page, 1);
  await isHollow(page, 0);
  expect(await backEnd.requests('user-activity')).toEqual([]);

  await page.getByRole('tab', { name: 'المزيد' }).click();
  await askForCode(page, '500000002');
  await page.getByLabel('رمز التحقق').fill('1234');
  await expect(page.getByText('Khalid Alotaibi')).toBeVisible();
  const { token } = (await backEnd.signIn('500000002')).data;
  const type = consts.SAVE_TYPE_PROPERTY;
  const held = async () => {
    const answer = await backEnd.ask(SAVE_ALL_SERVER_FAV_URL, { type }, token);
    return (answer.data.properties as { id: number }[]).map(({ id }) => id);
  };
  await expect.poll(held).toEqual([id]);
  await page.getByRole('tab', { name: 'البحث' }).click();
  await isFull(page, 1);
  await isHollow(page, 0);

  await backEnd.ask(UN_SAVE_FAV_URL, { type, entityIds: [{ id }] }, token);
  // Back from another app.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await isHollow(page, 1);
  await page.reload();
  await isHollow(page, 1);
});

test('two people on one phone see and keep only their own', async ({ page, backEnd, context }) => {
  const type = consts.SAVE_TYPE_PROPERTY;
  const heldBy = async (phone: string) => {
    const { token } = (await backEnd.signIn(phone)).data;
    const answer = await backEnd.ask(SAVE_ALL_SERVER_FAV_URL, { type }, token);
    return (answer.data.properties as unknown[]).length;
  };
  const enter = async (phone: string, name: RegExp) => {
    await page.getByRole('tab', { name: 'المزيد' }).click();
    await askForCode(page, phone);
    await page.getByLabel('رمز التحقق').fill('1234');
    await expect(page.getByText(name)).toBeVisible();
    await page.getByRole('tab', { name: 'البحث' }).click();
  };
  const before = await heldBy('500000005');
  await open(page);
  await enter('500000002', /Khalid/);
  // The account hears of it once there is a connection again.
  await context.setOffline(true);
  await heart(page, 1).click();
  await isFull(page, 1);
  await context.setOffline(false);
  await expect.poll(() => heldBy('500000002')).toBe(1);

  await page.getByRole('tab', { name: 'المزيد' }).click();
  await page.getByTestId('userProfile').click();
  await page.getByRole('button', { name: 'تسجيل الخروج' }).click();
  await page.getByRole('button', { name: 'تسجيل الخروج' }).last().click();
  await expect(page.getByRole('button', { name: 'تسجيل الدخول' })).toBeVisible();

  await enter('500000005', /مريم|Maryam/);
  await isHollow(page, 1);
  await expect(page.getByText(/Khalid/)).toHaveCount(0);
  expect(await heldBy('500000005')).toBe(before);
});
