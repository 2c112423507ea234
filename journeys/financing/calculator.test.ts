import { EXAMPLES } from '../../sandbox/world/examples';
import { CALCULATOR_LEAD_SUBMIT_URL, CALCULATOR_URL } from '../../src/services/endpoints/financing';
import { openLink, recorded } from '../support/door';
import { choose, field, press } from '../support/find';
import { openListing, toListing } from '../support/listing';
import { holdBack } from '../support/moments';
import { start } from '../support/openAt';
import { expect, test } from '../support/test';
import { posted, slide } from './steps';

test.slow();

test('a home for one riyal, whose price is to be asked for, has no instalment', async ({ page }) => {
  await openListing(page, 105_384);
  await expect(page.getByTestId('detailPrice')).toHaveText('1 SAR');
  await expect(page.getByTestId('mortgageEstimate').or(page.getByTestId('calculator'))).toHaveCount(0);
});

test('a mortgage is worked out, broken down and sent to the bank', async ({ page, backEnd }) => {
  await start(page);
  await toListing(page, EXAMPLES.mortgage);
  const calculator = page.getByTestId('calculator');
  const estimate = page.getByTestId('mortgageEstimate');
  await estimate.waitFor();
  await expect(estimate).toContainText('5,625');
  await press(page, 'Calculate');
  await expect(calculator.getByRole('heading')).toBeInViewport();
  await slide(page, 'Down payment', 4);
  await expect(estimate).toContainText('5,000');
  await expect(calculator).toContainText(/25 years.*5,000SAR \/ month.*3\.5%/);

  await press(page, 'Payment breakdown');
  const sheet = page.getByRole('dialog');
  await expect(sheet).toContainText(/1,700,000.*800,000.*700,000/);
  await press(page, 'Apply now');
  await field(page, 'Full name').fill(' Sara Ahmed ');
  await field(page, 'Mobile number').fill('500000009');
  await sheet.getByRole('link', { name: 'Privacy policy' }).click();
  await expect(page.getByRole('heading', { name: 'Privacy policy' })).toBeVisible();
  const policy = page.frameLocator('iframe');
  await expect(policy.getByText('What we keep')).toBeVisible();
  await expect(policy.getByRole('heading', { level: 1 })).toHaveCount(0);
  await page.getByRole('button', { name: 'Back' }).last().click();
  await press(page, 'Send the request');
  await expect(page.getByText('This number cannot be used.').first()).toBeVisible();
  await expect(sheet).toBeHidden();

  await press(page, 'Payment breakdown');
  await press(page, 'Apply now');
  await field(page, 'Mobile number').fill('512345678');
  const letGo = await holdBack(page, CALCULATOR_LEAD_SUBMIT_URL);
  const sent = page.waitForResponse(`**${CALCULATOR_LEAD_SUBMIT_URL}`);
  await press(page, 'Send the request');
  // The confirmation waits until the user is back on the page that sent the request.
  await openLink(page, `/web/en/property/sale/home-${EXAMPLES.bargain}`);
  await expect(estimate.last()).toContainText('5,063');
  letGo();
  await sent;
  await expect(sheet).toBeHidden();
  await page.goBack();
  await press(page, 'Got it');
  expect((await posted(backEnd, CALCULATOR_LEAD_SUBMIT_URL, 2))[1]).toEqual({
    entity_id: EXAMPLES.mortgage,
    mobile: '512345678',
    code: '+966',
    user_name: 'Sara Ahmed',
    client_id: 1,
    total: 1_700_000,
    lead_interval: 25,
    lead_percent: 3.5,
    annuity: 5000,
    calc_type: 'mortgage',
  });
  expect(await recorded(page, 'mortgage_gotit_clicked_eventMortgage')).not.toEqual([]);

  await expect(sheet).toBeHidden();
  await toListing(page, EXAMPLES.bargain);
  await expect(estimate.last()).toContainText('5,063', { timeout: 15_000 });
});

test('eligibility and affordability follow the income, after a retry for the terms', async ({
  page,
  backEnd,
}) => {
  await backEnd.fault(CALCULATOR_URL, { status: 500, times: 1 });
  await start(page);
  await toListing(page, EXAMPLES.mortgage);
  const calculator = page.getByTestId('calculator');
  await calculator.getByRole('button', { name: 'Try again' }).click();

  await choose(page, 'Eligibility');
  await field(page, 'Monthly income').fill('20000');
  await field(page, 'Monthly obligations').fill('3000');
  // The slider starts at the lowest age. The app must not take that for the user's age.
  await expect(calculator).toContainText('Set your age to see the result.');
  await expect(calculator).not.toContainText('800,000');
  await slide(page, 'Age', 22);
  // 5,000 a month for 20 years, at 3 %.
  await expect(calculator).toContainText('750,000');

  await choose(page, 'Affordability');
  await field(page, 'Monthly instalment').fill('6600');
  await expect(calculator).toContainText(/33%.*Easy/);
  await choose(page, 'Instalment');
  await slide(page, 'Down payment', 4);
  await choose(page, 'Affordability');
  await expect(field(page, 'Monthly instalment')).not.toHaveValue('6,600');
  await field(page, 'Monthly instalment').fill('10200');
  await expect(calculator).toContainText(/51%.*Hard/);
  await field(page, 'Monthly income').fill('15000');
  await expect(calculator).toContainText(/68%.*Hard/);

  await press(page, 'Affordability breakdown');
  await press(page, 'Apply now');
  await field(page, 'Full name').fill('Sara Ahmed');
  await field(page, 'Mobile number').fill('512345678');
  await press(page, 'Send the request');
  expect(await posted(backEnd, CALCULATOR_LEAD_SUBMIT_URL, 1)).toMatchObject([
    { calc_type: 'affordability', eligible_amount: 720_000, affordability_status: 68 },
  ]);
});
