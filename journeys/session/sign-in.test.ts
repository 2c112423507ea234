import type { Page } from '@playwright/test';
import { press } from '../support/find';
import { askForCode, expect, open, signedIn, test } from '../support/test';

test('signs in with the right code only, and stays signed in', async ({ page, backEnd }) => {
  await open(page, '/more');
  await askForCode(page, '500000002');
  const code = page.getByLabel('رمز التحقق');
  await code.pressSequentially('12');
  await press(page, 'متابعة');
  await expect(page.getByText('يرجى إدخال أرقام الرمز الأربعة')).toBeVisible();
  expect(await backEnd.requests('verify-otp')).toEqual([]);

  await page.keyboard.type('35');
  await press(page, 'متابعة');
  await expect(page.getByText('الرمز غير صحيح أو انتهت صلاحيته')).toBeVisible();
  await expect(code).toBeFocused();
  // The first digit after a refusal begins a new code.
  await page.keyboard.type('1234');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Khalid Alotaibi')).toBeVisible();
  await expect(page).toHaveURL(/\/more$/);

  // The token expires while the app is closed, and the app sends its first requests before it has a new one.
  await backEnd.fault('access-token', { delayMs: 1000 });
  await page.goto('/sandbox/leads');
  await backEnd.steer('POST', 'expire');
  await backEnd.steer('DELETE', 'log');
  await page.goto('/more');
  await expect(page.getByText('Khalid Alotaibi')).toBeVisible();
  const lastStatuses = async (part: string) => [
    ...new Set(new Map((await backEnd.requests(part)).map(({ path, status }) => [path, status])).values()),
  ];
  await expect.poll(() => lastStatuses('user/profile')).toEqual([200]);
  await expect.poll(() => lastStatuses('/gateway/')).toEqual([200]);
  expect(await backEnd.requests('access-token')).toHaveLength(1);
  await expect(page.getByText('Khalid Alotaibi')).toBeVisible();
});

const UNANSWERED = {
  'without a connection': { drop: true },
  'at a busy gateway': { status: 429, body: { message: 'Too many requests' } },
};
for (const [where, fault] of Object.entries(UNANSWERED))
  test(`a start ${where} signs nobody out, though the token has expired`, async ({ page, backEnd }) => {
    await signedIn(page, backEnd, '500000002');
    await backEnd.steer('POST', 'expire');
    await backEnd.fault('access-token', fault);
    await open(page, '/more');
    const renewals = async () => (await backEnd.requests('access-token')).map(({ status }) => status);
    const statuses = async () => (await backEnd.requests('user/profile')).map(({ status }) => status);
    await expect.poll(statuses).toContain(401);
    await expect.poll(async () => (await renewals()).length).toBeGreaterThan(1);
    await expect(page.getByText('Khalid Alotaibi')).toBeVisible();

    await backEnd.mend();
    await page.getByRole('tab', { name: 'البحث' }).click();
    await page.getByRole('tab', { name: 'المزيد' }).click();
    await expect.poll(async () => (await statuses()).at(-1)).toBe(200);
    expect((await renewals()).filter(status => status === 200)).toHaveLength(1);
    await expect(page.getByText('Khalid Alotaibi')).toBeVisible();
    expect(await backEnd.requests('user/logout')).toEqual([]);
  });

test('whoever reloads the app time and again while it starts stays signed in, also in a second tab', async ({
  page,
  context,
  backEnd,
}) => {
  test.slow();
  await signedIn(page, backEnd, '500000002', { tokensAt: Date.now() });
  await open(page, '/more');
  const both = [page, await context.newPage()];
  const isKnown = (tab: Page) => expect(tab.getByText('Khalid Alotaibi')).toBeVisible();
  const restart = async (tab: Page) => {
    const hasBegun = tab.waitForRequest(/gateway/);
    await tab.goto('/more', { waitUntil: 'commit' });
    await hasBegun;
  };
  for (let round = 0; round < 10; round++) await Promise.all(both.map(restart));
  await Promise.all(both.map(isKnown));

  // Both tabs need new tokens at the same moment. The old refresh token ends when one tab uses a new one.
  await Promise.all(both.map(tab => tab.goto('/sandbox/leads')));
  await backEnd.steer('POST', 'expire');
  await Promise.all(both.map(restart));
  for (const tab of [...both, page]) {
    await tab.getByRole('tab', { name: 'البحث' }).click();
    await tab.getByRole('tab', { name: 'المزيد' }).click();
    await tab.waitForLoadState('networkidle');
    await isKnown(tab);
  }
  await restart(page);
  await isKnown(page);
  expect(await backEnd.requests('user/logout')).toEqual([]);
});

test('whoever reloads the app while its start renews the session stays signed in', async ({
  page,
  backEnd,
}) => {
  test.skip(Boolean(process.env.OTHERWISE), 'A back end that takes a refresh token once ends this session.');
  await signedIn(page, backEnd, '500000002');
  await backEnd.fault('access-token', { lateMs: 60_000, times: 1 });
  await open(page, '/more');
  const renewals = async () => (await backEnd.requests('access-token')).map(({ status }) => status);
  await expect.poll(renewals).toHaveLength(1);
  await page.reload();
  await expect.poll(renewals).toEqual([undefined, 200]);
  await expect.poll(async () => (await backEnd.requests('user/profile')).at(-1)?.status).toBe(200);
  await expect(page.getByText('Khalid Alotaibi')).toBeVisible();
  expect(await backEnd.requests('user/logout')).toEqual([]);
});

test('who signs out in one tab is not signed in again by another that was busy', async ({
  page,
  context,
  backEnd,
}) => {
  await signedIn(page, backEnd, '500000002', { tokensAt: Date.now() });
  await open(page, '/more');
  const other = await context.newPage();
  await other.goto('/more');
  await expect(other.getByText('Khalid Alotaibi')).toBeVisible();
  await page.getByTestId('userProfile').click();
  await press(page, 'تسجيل الخروج');

  // The other tab is busy during the sign-out. Afterwards it writes back the record that it read before.
  const busy = other.evaluate(() => {
    const record = localStorage.getItem('root') ?? '';
    const end = Date.now() + 3000;
    while (Date.now() < end);
    localStorage.setItem('root', record);
  });
  await press(page, 'تسجيل الخروج');
  await expect(page.getByRole('button', { name: 'تسجيل الدخول' })).toBeVisible();
  await busy;
  await expect(other.getByRole('button', { name: 'تسجيل الدخول' })).toBeVisible();
  await expect
    .poll(() => page.evaluate(() => JSON.stringify(localStorage)))
    .not.toMatch(/Khalid|500000002|refreshToken/);
});

test('names a new account, which keeps what was typed', async ({ page }) => {
  await open(page, '/more');
  await askForCode(page, '500000003');
  // The app submits a pasted or auto-filled code without a press.
  await page.getByLabel('رمز التحقق').fill('1234');
  await page.getByLabel('البريد الإلكتروني').fill('ali@mail.example');
  await page.getByLabel('الاسم الكامل').fill('Al');
  await press(page, 'متابعة');
  await expect(page.getByText('يرجى إدخال اسم من 3 أحرف على الأقل')).toBeVisible();
  await expect(page.getByText('يرجى الموافقة على الشروط والأحكام للمتابعة')).toBeVisible();

  await page.getByLabel('الاسم الكامل').fill("Ra'ed Al-Otaibi");
  await page.getByRole('checkbox').click();
  await expect(page.getByLabel('البريد الإلكتروني')).toHaveValue('ali@mail.example');
  await press(page, 'متابعة');
  await expect(page.getByText("Ra'ed Al-Otaibi")).toBeVisible();
  await expect(page).toHaveURL(/\/more$/);
});

test('a rejected session ends where the person is, without a word, and leaves nothing of them', async ({
  page,
  backEnd,
}) => {
  await open(page, '/more');
  await askForCode(page, '500000001');
  await page.getByLabel('رمز التحقق').fill('1234');
  await expect(page.getByText('نورة سعد علي الحربي')).toBeVisible();

  // A user who comes back to the app stays signed in, although the access token may have expired meanwhile.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await backEnd.steer('POST', 'expire');
  await page.getByRole('tab', { name: 'البحث' }).click();
  await page.getByRole('tab', { name: 'المزيد' }).click();
  await expect.poll(async () => (await backEnd.requests('access-token')).length).toBe(1);
  await expect.poll(async () => (await backEnd.requests('user/profile')).at(-1)?.status).toBe(200);
  await expect(page.getByText('نورة سعد علي الحربي')).toBeVisible();

  await backEnd.steer('POST', 'expire');
  await page.getByRole('tab', { name: 'البحث' }).click();
  await page.getByRole('tab', { name: 'المزيد' }).click();
  await expect(page.getByRole('button', { name: 'تسجيل الدخول' })).toBeVisible();
  await expect(page.getByText('نورة سعد علي الحربي')).toBeHidden();
  await expect(page.getByRole('alert')).toBeHidden();
  expect(await backEnd.requests('user/logout')).toHaveLength(1);
  const stored = () => page.evaluate(() => JSON.stringify(localStorage));
  await expect.poll(stored).not.toMatch(/نورة|500000001|noura@/);
});
