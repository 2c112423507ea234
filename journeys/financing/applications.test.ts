import type { Page } from '@playwright/test';
import { EXAMPLES } from '../../sandbox/world/examples';
import {
  CALCULATOR_LEAD_SUBMIT_URL,
  CALCULATOR_ZAVIVO_BANK_SUBMIT_URL as LOAN_URL,
  ZOZO_SUBMIT_URL,
} from '../../src/services/endpoints/financing';
import { RESOLVE_DEEPLINK_URL } from '../../src/services/endpoints/shell';
import { routes } from '../../src/services/names/routes';
import { choose, field, press } from '../support/find';
import { toListing } from '../support/listing';
import { holdBack } from '../support/moments';
import { back, goTo, start } from '../support/openAt';
import { expect, pressInFrame, signedIn, test } from '../support/test';
import { enterCode, posted, slide } from './steps';

async function fillWork(page: Page) {
  await field(page, 'Age').fill('35');
  await choose(page, 'Military');
  await field(page, 'Monthly income').fill('18000');
}

async function closeConfirmation(page: Page) {
  await expect(page.getByRole('dialog')).toContainText('Application sent!');
  await page.getByTestId('closePress').click();
  await expect(page.getByRole('dialog')).toBeHidden();
}

test('a guest asks for a loan offer, and again for a second listing', async ({ page, backEnd }) => {
  test.slow();
  await start(page);
  await toListing(page, EXAMPLES.mortgage);
  await press(page, 'Apply for a loan offer');
  await field(page, 'Full name').fill('Sara Ahmed');
  await field(page, 'Mobile number').fill('500000002');
  await choose(page, 'Yes');
  await press(page, 'Continue');
  await enterCode(page);
  await fillWork(page);
  await press(page, 'Submit');
  await closeConfirmation(page);
  const [opening, completed] = await posted(backEnd, LOAN_URL, 2);
  expect(opening).toMatchObject({
    status: 0,
    leadId: null,
    entityId: EXAMPLES.mortgage,
    propertyType: ['apartment'],
    qualified: 0,
    propertyPrice: 1_000_000,
    downPayment: 100_000,
    monthlyPayment: 5625,
    tenure: 25,
    fullName: 'Sara Ahmed',
    phoneNumber: 500_000_002,
    isREDF: 1,
  });
  expect(completed).toEqual({
    ...opening,
    status: 1,
    leadId: 5001,
    employmentMode: 'Military',
    age: 35,
    monthlyIncome: '18000',
    qualified: 1,
    monthlyObligation: null,
  });

  // The opening lead gets its answer only after step two is submitted, and the completed lead fails once.
  await backEnd.fault(LOAN_URL, { sent: '"status":0', delayMs: 3000 });
  await backEnd.fault(LOAN_URL, {
    sent: '"status":1',
    status: 500,
    body: { message: 'The bank is busy' },
    times: 1,
  });
  await toListing(page, EXAMPLES.deal);
  await press(page, 'Apply for a loan offer');
  await expect(field(page, 'Mobile number')).toHaveValue('500000002');
  await expect(field(page, 'Mobile number')).not.toBeEditable();
  await choose(page, 'No');
  await press(page, 'Continue');
  await fillWork(page);
  await press(page, 'Submit');
  // A user who presses Back meanwhile still learns that the application has failed.
  await page.getByTestId('loader').waitFor();
  await page.goBack();
  await expect(page.getByText('The bank is busy')).toBeVisible({ timeout: 10_000 });
  await expect(field(page, 'Monthly income')).toHaveValue('18,000');
  await press(page, 'Submit');
  await closeConfirmation(page);
  const leads = await posted(backEnd, LOAN_URL, 5);
  expect(leads.map(({ leadId }) => leadId)).toEqual([null, 5001, null, 5002, 5002]);
});

test('a loan that is granted under the page of another home closes its own form, and the next is for that home', async ({
  page,
  backEnd,
}) => {
  test.slow();
  const apply = async () => {
    await press(page, 'Apply for a loan offer');
    await choose(page, 'No');
    await press(page, 'Continue');
  };
  await signedIn(page, backEnd);
  await start(page);
  await toListing(page, EXAMPLES.mortgage);
  await apply();
  await fillWork(page);
  const letGo = await holdBack(page, LOAN_URL);
  const granted = page.waitForResponse(
    response => response.request().postData()?.includes('"status":1') === true,
  );
  await press(page, 'Submit');
  await toListing(page, EXAMPLES.deal);
  letGo();
  await granted;
  await apply();
  const leads = await posted(backEnd, LOAN_URL, 3);
  expect(leads.map(({ entityId }) => entityId)).toEqual([
    EXAMPLES.mortgage,
    EXAMPLES.mortgage,
    EXAMPLES.deal,
  ]);

  await page.getByRole('button', { name: 'Close', exact: true }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await closeConfirmation(page);
  await expect(page.getByTestId('detailPage')).toHaveCount(1);
});

for (const [number, name, income, eligible] of [
  ['512345678', 'Khalid Alotaibi', '', undefined],
  ['500000002', 'Huda Salem', '9,000', 316_800],
] as const)
  test(`a guest told a bank ${number}: who signs in finds "${name}" there`, async ({ page, backEnd }) => {
    test.slow();
    const askAdviser = async () => {
      await press(page, 'Affordability breakdown');
      await press(page, 'Apply now');
    };
    await start(page);
    await toListing(page, EXAMPLES.mortgage);
    await choose(page, 'Eligibility');
    await slide(page, 'Age', 20);
    await choose(page, 'Affordability');
    await field(page, 'Monthly income').fill('9000');
    await askAdviser();
    await field(page, 'Full name').fill('Huda Salem');
    await field(page, 'Mobile number').fill(number);
    await press(page, 'Send the request');
    await press(page, 'Got it');

    await goTo(page, routes.SIGNIN_SIGNUP_ROUTE, { screen: routes.LOGIN_PAGE_ROUTE });
    await field(page, 'Mobile number').fill('500000002');
    await press(page, 'Continue');
    await enterCode(page);
    await expect(field(page, 'Monthly income')).toHaveValue(income);
    await field(page, 'Monthly income').fill('3000');
    await askAdviser();
    await expect(field(page, 'Full name')).toHaveValue(name);
    await press(page, 'Send the request');
    await press(page, 'Got it');
    const leads = await posted(backEnd, CALCULATOR_LEAD_SUBMIT_URL, 2);
    expect(leads).toMatchObject([
      { user_name: 'Huda Salem', mobile: number, affordability_status: 63 },
      { user_name: name, mobile: '500000002', affordability_status: 100 },
    ]);
    // The eligible amount depends on the age too.
    expect(leads[1]?.eligible_amount).toBe(eligible);
  });

test('Back leads from the second step of a loan offer to the first, and what was typed there stays', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd);
  await start(page);
  await goTo(page, routes.MORTGAGE_ZAVIVO_BANK_PAGE);
  await choose(page, 'No');
  await press(page, 'Continue');
  await field(page, 'Age').fill('35');
  await page.goBack();
  await press(page, 'Continue');
  await expect(field(page, 'Age')).toHaveValue('35');
  await page.goBack();
  await expect(field(page, 'Full name')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/more$/);
});

test('a guest applies for rent now, pay later: refused, then accepted', async ({ page, backEnd }) => {
  await start(page);
  await toListing(page, EXAMPLES.rental);
  await expect(page.getByTestId('rentOffer')).toContainText(/60,000 SAR \/ year5,250/);
  await press(page, 'Apply now');
  await field(page, 'Full name').fill('Sara Ahmed');
  await field(page, 'Mobile number').fill('512345678');
  await field(page, 'Monthly income').fill('3000');
  await choose(page, 'Government');
  await press(page, 'Submit');
  await enterCode(page);
  expect(await posted(backEnd, ZOZO_SUBMIT_URL, 1)).toEqual([
    {
      fullName: 'Sara Ahmed',
      phoneNumber: '512345678',
      monthlyIncome: '3000',
      employmentMode: 'Government',
      propertyPrice: 60_000,
      monthlyPayment: 5250,
      sourceModule: 'OnDetailPage',
      entityId: EXAMPLES.rental,
    },
  ]);

  await expect(page.getByText('The income is too low.')).toBeVisible();
  await expect(field(page, 'Monthly income')).toHaveValue('3,000');
  await field(page, 'Monthly income').fill('12000');
  await choose(page, 'Private sector');
  await press(page, 'Submit');
  // The confirmation stays when the form closes. The browser's Back closes the confirmation.
  await expect(page).not.toHaveURL(/zozo/i);
  await expect(page.getByRole('dialog')).toContainText('Application sent!');
  await back(page);
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByTestId('rentOffer')).toHaveCount(1);
  await expect(page).toHaveURL(/detail/i);
  await page.goBack();
  await expect(page.getByTestId('rentOffer')).toHaveCount(0);
});

for (const [route, partner, link] of [
  [routes.WEBVIEW_ZAVIVO_PAGE, 'zavivo', '/web/en/myrequirements/mortgage-success'],
  [routes.WEBVIEW_ZOZO_PAGE, 'zozo', '/link/myrequirements'],
] as const)
  test(`${route} is told who comes, and its success is resolved`, async ({ page, backEnd, baseURL }) => {
    await signedIn(page, backEnd);
    await start(page);
    await goTo(page, route);
    await pressInFrame(page, page.frameLocator('iframe').getByRole('link', { name: 'Apply' }));
    const [opened] = await backEnd.requests(`/partners/${partner}`);
    expect(opened?.query).toMatchObject({ source: 'appWebView', number: '500000001', previousPage: 'home' });
    await expect
      .poll(async () =>
        (await backEnd.requests(RESOLVE_DEEPLINK_URL.split('?')[0])).map(({ query }) => query),
      )
      .toEqual([{ url: baseURL + link }]);
    await expect(page.getByText('Application sent!').first()).toBeVisible();
    await expect(page.locator('iframe')).toHaveCount(0);
    await expect(page.getByRole('heading', { name: 'My requirements' })).toBeVisible();
  });
