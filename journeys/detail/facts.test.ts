import type { Page } from '@playwright/test';
import { EXAMPLE_LINKS } from '../../sandbox/areas/links/examples';
import { EXAMPLES } from '../../sandbox/world/examples';
import { PROPERTY_DETAIL_URL, REPORT_SUBMIT_URL } from '../../src/services/endpoints/detail';
import { openLink } from '../support/door';
import { button, field, press } from '../support/find';
import { openListing } from '../support/listing';
import { expect, signedIn, test } from '../support/test';

const section = (page: Page, name: string) =>
  page.getByRole('heading', { name, exact: true }).locator('../..');

test('the blocks follow the record', async ({ page }) => {
  test.slow();
  await openListing(page, EXAMPLES.detailed);
  const detail = page.getByTestId('detailPage');
  await expect(detail.getByText('Managed by a broker')).toBeVisible();
  await detail.getByRole('button', { name: 'See details' }).click();
  await expect(page.getByRole('dialog')).toContainText(/Advertiser number\d+Authorization number\d+/);
  await page.keyboard.press('Escape');
  await expect(detail.getByText('Bedrooms', { exact: true }).first()).toBeVisible();
  await expect(detail.getByText('Parking', { exact: true })).toHaveCount(0);

  const description = section(page, 'Description');
  await expect(description).toContainText('nearb...');
  await description.getByRole('button', { name: 'See more' }).click();
  await expect(description).toContainText('nearby');

  const warnings = section(page, 'Notes on the title deed').getByRole('button');
  await expect(warnings).toHaveText(['Halted']);
  await warnings.click();
  await expect(page.getByText(/Transfers of this deed are halted/)).toBeVisible();
  await page.keyboard.press('Escape');

  await expect(
    section(page, 'Streets')
      .getByText(/^Street \d/)
      .locator('..'),
  ).toHaveText([/^Street 1.*20 m/, /^Street 2/, /^Street 3/]);
  const features = section(page, 'Features and amenities');
  await expect(features.locator('svg')).toHaveCount(3);
  await features.getByRole('button', { name: 'See more' }).click();
  // Eleven features and the close button.
  await expect(page.getByRole('dialog').locator('svg')).toHaveCount(12);
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).last().click();

  await detail.getByRole('link', { name: /Advertising licence/ }).click();
  await expect(page.frameLocator('iframe').last().getByText('Licence number')).toBeVisible();
});

test('the address leads to the map', async ({ page }) => {
  await openListing(page, EXAMPLES.detailed);
  await page.getByRole('link', { name: 'Map view' }).click();
  await expect(page.getByRole('button', { name: 'Centre the map' })).toBeInViewport();
});

test('a listing abroad has no licence, and reads in Arabic', async ({ page }) => {
  await openListing(page, EXAMPLES.abroad, 'ar');
  const detail = page.getByTestId('detailPage');
  await expect(section(page, 'المعلن')).toContainText('الرقم المرجعي');
  await expect(detail.getByText(/ترخيص الإعلان|بإدارة وسيط/)).toHaveCount(0);
});

test('escaped markup in a description never runs', async ({ page, backEnd }) => {
  const description =
    '&lt;img src=x onerror="throw 1"&gt;&lt;b&gt;Tom &amp; Sara&lt;/b&gt; &lt;a href="javascript:x"&gt;here&lt;/a&gt;';
  const data = { id: EXAMPLES.detailed, propertyInfo: { title: 'Villa', description } };
  await backEnd.fault(PROPERTY_DETAIL_URL, { status: 200, body: { status: true, data } });
  await openListing(page, EXAMPLES.detailed);
  await expect(section(page, 'Description')).toHaveText('DescriptionTom & Sara here');
  await expect(section(page, 'Description').locator('img, a, [role=link]')).toHaveCount(0);
});

test('a long description folds again around its button, not away from it', async ({ page, backEnd }) => {
  const description = 'A calm street near the park. '.repeat(100);
  const data = { id: EXAMPLES.detailed, propertyInfo: { title: 'Villa', description } };
  await backEnd.fault(PROPERTY_DETAIL_URL, { status: 200, body: { status: true, data } });
  await openListing(page, EXAMPLES.detailed);
  await press(section(page, 'Description'), 'See more');
  await press(section(page, 'Description'), 'See less');
  await expect(button(section(page, 'Description'), 'See more')).toBeInViewport();
});

test('a refused report keeps what was typed; an accepted one is confirmed', async ({ page, backEnd }) => {
  test.slow();
  await signedIn(page, backEnd);
  await openListing(page, EXAMPLES.detailed);
  const detail = page.getByTestId('detailPage');
  await detail.getByRole('button', { name: 'More options' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Report the listing' }).click();
  const form = page.getByRole('dialog', { name: 'Report the listing' });
  // The person is known, and may give another number.
  await expect(form.getByLabel('Mobile number')).toHaveValue('500000001');
  await form.getByLabel('Mobile number').clear();
  await form.getByLabel('Mobile number').pressSequentially('0501234567');
  await expect(form.getByLabel('Mobile number')).toHaveValue('501234567');
  await expect(form.getByText(/Enter a name/)).toHaveCount(0);
  await form.getByLabel('Full name').fill('Noura Saad');
  await form.getByRole('button', { name: /^Reason/ }).click();
  await page.getByRole('checkbox', { name: 'Wrong price' }).click();
  await page.getByRole('button', { name: 'Confirm' }).click();

  await backEnd.fault(REPORT_SUBMIT_URL, {
    status: 200,
    body: { status: false, message: 'Not now' },
    times: 1,
  });
  await form.getByRole('button', { name: 'Send the report' }).click();
  await expect(form.getByText('Not now')).toBeVisible();
  await expect(form.getByLabel('Full name')).toHaveValue('Noura Saad');

  await form.getByRole('button', { name: 'Send the report' }).click();
  await expect(form.getByText(/Thank you for telling us about “.*Villa/i)).toBeVisible();
  await form.getByRole('button', { name: 'Return to the property' }).click();
  await expect(form).toBeHidden();
  const sent = (await backEnd.requests(REPORT_SUBMIT_URL)).at(-1)!;
  expect(sent.headers).not.toHaveProperty('authorization');
  expect(sent.body).toEqual({
    firstName: 'Noura Saad',
    phone: '+966-501234567',
    email: 'noura@mail.example',
    comments: '',
    reasons: ['Wrong price'],
    userTypeId: 1,
    propertyId: EXAMPLES.detailed,
  });
});

test('whoever signs in by a link over a report finds it as it was, and need not say who they are', async ({
  page,
}) => {
  test.slow();
  await openListing(page, EXAMPLES.mortgage);
  await press(page, 'Report the listing');
  const comment = field(page, 'Comment (optional)');
  await comment.fill('Sold long ago');
  const isBack = async (name: string) => {
    await page.goBack();
    await expect(page.getByRole('dialog', { name: 'Report the listing' })).toBeVisible();
    await expect(comment).toHaveValue('Sold long ago');
    await expect(field(page, 'Full name')).toHaveValue(name);
  };

  await openLink(page, `/web/en/property/sale/home-${EXAMPLES.bargain}`);
  await expect(page.getByTestId('nearbySection')).toHaveCount(2);
  await isBack('');
  await openLink(page, '/link/myrequirements');
  await expect(button(page, 'Continue')).toBeVisible();
  await isBack('');
  await openLink(page, EXAMPLE_LINKS.signInForListing[0]);
  await expect(page.getByTestId('sellerInfo')).toBeVisible();
  await isBack('Noura Saad Ali Alharbi');
  await expect(field(page, 'Mobile number')).toHaveValue('500000001');
});
