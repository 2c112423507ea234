import type { Page } from '@playwright/test';
import { EXAMPLE_LINKS } from '../../sandbox/areas/links/examples';
import { routes } from '../../src/services/names/routes';
import { shownPage } from '../links/steps';
import { openLink } from '../support/door';
import { button, choose, heading } from '../support/find';
import { signOnAs, switchToSignOn } from '../support/identity';
import { goTo, openAt } from '../support/openAt';
import { askForCode, expect, open, settled, signedIn, test } from '../support/test';

const GATE = '/post-property-on-boarding-page';
const storedUser = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('LOGIN_OBJECT') ?? '{}'));

test('a guest signs in, proves their identity and becomes a company broker', async ({ page, backEnd }) => {
  test.slow();
  await open(page, '/more', { language: 'en' });
  await page.getByTestId('bottomPlusIcon').click();
  await page
    .getByRole('button', { name: /^Add a listing/ })
    .last()
    .click();
  await page.getByLabel('Mobile number').pressSequentially('500000002');
  await button(page, 'Continue').click();
  await page.getByLabel('Verification code').fill('1234');
  await expect(heading(page, 'Verify your identity')).toBeVisible();
  await button(page, 'Continue').click();
  await expect(page.getByRole('listitem')).toHaveCount(5);
  await button(page, 'Verify Now').click();

  const id = page.getByRole('textbox', { name: 'National ID' });
  await id.fill('100000020');
  await settled(page);
  await id.press('Enter');
  await expect(page.getByText('National ID should be 10 digit only')).toBeVisible();
  await expect(id).toBeFocused();
  expect(await backEnd.requests('create-request')).toEqual([]);
  await id.fill('1000000201');
  await button(page, 'Continue').click();
  await expect(page.getByRole('timer')).toHaveText(/^02:\d\d$/);

  // The app asks before the user leaves. After a rejection in the identity app, the user can try again.
  await button(page, 'Back').click();
  await expect(heading(page, 'Complete Verification')).toBeVisible();
  await button(page, 'Continue').click();
  await backEnd.steer('POST', 'identity', { status: 'failed' });
  await expect(heading(page, 'Verification Failed')).toBeVisible();
  await button(page, 'Try Again').click();
  await button(page, 'How it works').click();
  await button(page, 'Got it').click();
  await button(page, 'Continue').click();
  await expect(page.getByRole('timer')).toBeVisible();

  // The check goes on although a status request fails and a link opens another page over it.
  await backEnd.fault('iam-verification/status', { status: 500, times: 1 });
  await openLink(page, EXAMPLE_LINKS.unit[0]);
  await expect.poll(() => shownPage(page)).toMatchObject({ name: routes.UNIT_DETAIL_PAGE_ROUTE });
  const { data: confirmed } = await backEnd.steer('POST', 'identity', { status: 'success' });
  await expect(page.getByText(confirmed[0].random, { exact: true })).toBeAttached();
  const success = page.getByText('Verification Successful');
  await expect(success).toBeAttached({ timeout: 10_000 });
  await expect(success).not.toBeAttached();
  expect(await shownPage(page)).toMatchObject({ name: routes.UNIT_DETAIL_PAGE_ROUTE });
  await button(page, 'Back').click();
  await expect(page).toHaveURL(GATE);

  await expect(button(page, 'Continue')).toBeDisabled();
  await choose(page, 'Broker');
  await choose(page, 'Company broker');
  const registration = page.getByLabel('CR number');
  await registration.fill('101000000');
  await expect(button(page, 'Continue')).toBeDisabled();
  await registration.fill('1010000000');
  await button(page, 'Continue').click();
  await expect(page.getByText('This registration can’t be used.')).toBeVisible();
  await registration.fill('1010000001');
  await button(page, 'Continue').click();

  await page.getByRole('textbox', { name: 'Company name' }).fill('360');
  expect((await backEnd.requests('lister/verify')).at(-1)).toMatchObject({
    headers: { module: 'post-property' },
    body: { identityNumber: '3', number: '1010000001', capacity: 'company_broker' },
  });
  await button(page, 'Verify').click();
  await expect(page.getByText('A name has letters, not just digits and symbols')).toBeVisible();
  await page.getByRole('textbox', { name: 'Company name' }).fill('360 Al-Dar');
  await button(page, 'Verify').click();
  await expect(heading(page, 'Ready to advertise?')).toBeVisible();
  expect(await backEnd.requests('company-name')).toMatchObject([{ body: { companyName: '360 Al-Dar' } }]);
});

test('the next person on the phone gets nothing of the first one’s identity', async ({ page, backEnd }) => {
  const signOn = async (nationalId = '1000000101', start = 'متابعة') => {
    await button(page, start).click();
    await signOnAs(page, nationalId);
  };
  await switchToSignOn(backEnd);
  await signedIn(page, backEnd, '500000002');
  // The content service's latest texts decide which kind of check the app offers.
  const texts = page.waitForResponse(/slug=iamVerification/);
  await open(page, GATE);
  await (await texts).finished();
  await page.evaluate('new Promise(requestIdleCallback)');
  await signOn();
  await expect(page.getByRole('radio', { name: 'مالك' })).toBeVisible();
  await expect(page).toHaveURL(GATE);
  expect(await backEnd.requests('user/identity')).toMatchObject([
    { body: { userId: 2, nationalId: '1000000101', dob_gregorian: '1990-01-01' } },
  ]);

  await goTo(page, 'DELETE_ACCOUNT_PAGE_ROUTE');
  await page.getByRole('textbox').fill('هاتف مشترك');
  await button(page, 'حذف').click();
  await button(page, 'حذف حسابي').click();
  await expect.poll(() => storedUser(page)).toEqual({});
  await goTo(page, 'BOTTOMBAR_HOME_PAGE_ROUTE', { screen: 'MorePage' });
  await askForCode(page, '500000003');
  await page.getByLabel('رمز التحقق').fill('1234');
  await page.getByLabel('الاسم الكامل').fill('Badr Hassan');
  await page.getByRole('checkbox').click();
  await button(page, 'متابعة').click();
  await expect(page.getByText('Badr Hassan')).toBeVisible();

  await goTo(page, 'PostPropertyOnBoardingPage');
  await backEnd.fault('user/identity', { body: { status: true, data: { ksa_citizen: false } }, times: 1 });
  await signOn('2000000102');
  await expect(heading(page, /^تُتاح إضافة الإعلانات/)).toBeVisible();
  await backEnd.fault('user/identity', { delayMs: 1000 });
  await signOn('1000000101', 'إعادة التحقق');
  await expect.poll(() => backEnd.requests('user/identity')).toHaveLength(3);
  expect((await storedUser(page)).absher_id).toBe('');
  await expect(heading(page, 'تعذّر التحقق من هويتك')).toBeVisible();
  await expect(page.getByText('هذه الهوية مرتبطة بحساب آخر.')).toBeVisible();
  await expect(page.getByText(/عبدالله|Abdullah/)).toHaveCount(0);
  expect(await storedUser(page)).toMatchObject({ id: 3, absher_id: '', arabicName: '', ksa_citizen: false });
});

test('a failed number check leads a resident to the single sign-on, which admits only a citizen', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, '500000005');
  await open(page, '/more', { language: 'en' });
  await page.getByText('Maryam').waitFor();
  await goTo(page, 'PostPropertyOnBoardingPage');
  await expect(heading(page, /once your identity as a Saudi citizen/)).toBeVisible();
  await button(page, 'Back').click();
  await goTo(page, 'INDIVIDUAL_VERIFICATION_PAGE_ROUTE', { userTypeVerificationId: 12 });
  await expect(page.getByRole('textbox', { name: 'National ID' })).toHaveValue('2000000005');
  await expect(button(page, 'Verify')).toBeDisabled();
  await choose(page, 'Commercial registration');
  await page.getByRole('textbox', { name: 'CR number' }).pressSequentially('123');
  await page.getByRole('textbox', { name: 'Advertising licence number' }).fill('77');
  await button(page, 'Verify').click();

  const signOn = async (nationalId: string) => {
    await page.getByRole('link', { name: 'Verify through the national single sign-on' }).click();
    await signOnAs(page, nationalId);
  };
  await signOn('2000000102');
  await expect(page.getByText(/once your identity as a Saudi citizen/)).toBeVisible();
  await signOn('1000000101');
  await expect(page).toHaveURL('/more');
  expect(await backEnd.requests('lister/verify')).toMatchObject([
    { body: { identityNumber: '3', number: '123', adNumber: '77', listingRoleId: 12 } },
  ]);
  await goTo(page, 'PostPropertyOnBoardingPage');
  await expect(heading(page, 'Ready to advertise?')).toBeVisible();
});

test('a broker becomes a company broker', async ({ page, backEnd }) => {
  const registration = page.getByRole('textbox', { name: 'CR Number' });
  const save = () => page.getByRole('dialog').getByRole('button', { name: 'Save' }).click();
  const openAccount = async () => {
    await page.getByText('Turki').waitFor();
    await goTo(page, 'ACCOUNT_HOME_PAGE_ROUTE');
    await button(page, 'Edit').click();
  };
  const change = button(page, 'Change User Type');
  await signedIn(page, backEnd, '500000008');
  await open(page, '/more', { language: 'en' });
  await openAccount();
  await change.click();
  await registration.fill('101000000');
  await save();
  await expect(page.getByText('A commercial registration number has 10 digits')).toBeVisible();
  expect(await backEnd.requests('user/persona')).toEqual([]);

  await registration.fill('1010000000');
  const refusal = page.getByRole('dialog').getByText('This registration can’t be used.');
  await save();
  await expect(refusal).toBeVisible();
  await expect(refusal).toBeHidden();
  await save();
  await expect(refusal).toBeVisible();

  await registration.fill('1010000001');
  await save();
  await expect(page.getByText('User type saved successfully.').first()).toBeVisible();
  await expect(page).toHaveURL('/more');

  await page.reload();
  await openAccount();
  await expect(page.getByText('Company Broker', { exact: true })).toBeVisible();
  await expect(change).toHaveCount(0);
});

test('an identity that was confirmed after the phone had ended the app is known at the next start', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, '500000002');
  await openAt(page, routes.NID_VERIFICATION);
  await page.getByRole('textbox', { name: 'National ID' }).fill('1000000201');
  await button(page, 'Continue').click();
  await expect(page.getByRole('timer')).toBeVisible();
  // After a restart of the app, the same check goes on.
  await openAt(page, routes.NID_VERIFICATION);
  await expect(page.getByRole('timer')).toBeVisible();

  await backEnd.steer('POST', 'identity', { status: 'success' });
  await page.goto('/more');
  await expect(page.getByRole('alert').filter({ hasText: 'Verification Successful' })).toBeVisible();
  await expect.poll(async () => (await storedUser(page)).absher_id).toBe('1000000201');
});
