import type { Page } from '@playwright/test';
import { PP_FILE_UPLOAD_URL } from '../../src/services/endpoints/files';
import * as urls from '../../src/services/endpoints/posting';
import { events } from '../../src/services/names/events';
import { recorded } from '../support/door';
import { addFiles, pdf } from '../support/files';
import { button, field } from '../support/find';
import { atRest } from '../support/map';
import { type BackEnd, expect, test } from '../support/test';
import { resume } from './resume';

const ADDRESS_LOOKUP = '/geocoding/';
const choose = (page: Page, group: string, name: string) =>
  page.getByRole('radiogroup', { name: group }).getByRole('radio', { name, exact: true }).click();
const saves = async (backEnd: BackEnd, url: string) =>
  (await backEnd.requests(url))
    .filter(({ method }) => method === 'PUT')
    .map(({ body }) => body as Record<string, unknown>);
const lastEvent = async (page: Page, event: string) => (await recorded(page, event)).at(-1)?.params;

async function dragMap(page: Page) {
  await atRest(page);
  const lookup = page.waitForRequest(request => request.url().includes(ADDRESS_LOOKUP));
  await page.mouse.move(260, 520);
  await page.mouse.down();
  await page.mouse.move(200, 480, { steps: 5 });
  await page.mouse.up();
  return lookup;
}

test('the listing is saved where the pin is, whatever becomes of its address', async ({ page, backEnd }) => {
  const district = await resume(page, backEnd, '500000001');
  const search = page.getByLabel('Search for a place');
  const nextAndBack = async () => {
    await button(page, 'Next').click();
    await expect(page.getByRole('radiogroup', { name: 'Category' })).toBeVisible();
    await button(page, 'Back').click();
    return (await saves(backEnd, urls.PP_LOCATION_URL)).at(-1) ?? {};
  };

  await expect(search).toBeVisible();
  // As long as the user hasn't moved the pin, the listing has no location. The large map doesn't change that.
  await button(page, 'Enlarge the map').click();
  await button(page, 'Confirm the location').click();
  await button(page, 'Next').click();
  await expect(page.getByText('Choose the location on the map')).toBeVisible();
  expect(await saves(backEnd, urls.PP_LOCATION_URL)).toEqual([]);

  await dragMap(page);
  await expect(search).not.toHaveValue('');
  const first = await nextAndBack();
  expect(first).toMatchObject({ address: expect.stringMatching(/\w/), exactLocation: false });
  expect(first.lat).toBeCloseTo(district.lat, 1);
  await expect(search).toHaveValue(String(first.address));

  // A look-up that fails, and once more at Next, keeps the new point and drops the old address.
  await backEnd.fault(ADDRESS_LOOKUP, { status: 500, times: 2 });
  await dragMap(page);
  const second = await nextAndBack();
  expect(second.address).toBe('');
  expect(second.long).toBeGreaterThan(Number(first.long));

  // A late look-up doesn't rename the place that was picked after it.
  await backEnd.fault(ADDRESS_LOOKUP, { delayMs: 3000, times: 1 });
  const late = await dragMap(page);
  await search.fill('Jeddah');
  await page
    .getByRole('button', { name: /Jeddah/ })
    .first()
    .click();
  await expect(page.getByTestId('centrePin')).toContainText('Jeddah');
  await expect(page.getByText(/^The pin is far from the district/)).toBeVisible();
  await late.response();
  const third = await nextAndBack();
  expect(third).toMatchObject({ address: expect.stringContaining('Jeddah'), exactLocation: true });
  expect(third.long).toBeCloseTo(39.2, 0);
  expect(await lastEvent(page, events.PP_LOCATION_SEARCHED)).toMatchObject({ address: third.address });

  // When the user chooses another city, the old pin and its address no longer count.
  const moveTo = async (city: string, district: string) => {
    await button(page, 'Back').click();
    for (const [field, name] of [
      ['City,', city],
      ['District, Choose', district],
    ] as const) {
      await page.getByRole('button', { name: field }).click();
      await page.getByRole('dialog').getByRole('button', { name }).first().click();
      await expect(page.getByRole('dialog')).toHaveCount(0);
    }
    await button(page, 'Next').click();
  };
  const saved = expect.poll(async () => (await saves(backEnd, urls.PP_LOCATION_URL)).at(-1));
  await moveTo('Dammam', 'Al Hamra');
  await expect(search).toHaveValue('');
  // The app has already saved a location in the new city, in case the user leaves now.
  await saved.toMatchObject({ address: '', long: expect.closeTo(50.1, 1) });
  // It was a slip.
  await moveTo('Riyadh', 'Al Malqa');
  await expect(search).toHaveValue(String(third.address));
  await saved.toEqual(third);
});

test('a price is read as people write it, and a size that is no whole number is told', async ({
  page,
  backEnd,
}) => {
  await resume(page, backEnd, '500000004', { [urls.PP_LOCATION_URL]: { lat: 24.8, long: 46.6 } });
  await choose(page, 'Category', 'Commercial');
  await choose(page, 'Property type', 'Warehouse');
  const price = field(page, 'Yearly rent');
  const paste = (text: string) => page.keyboard.insertText(text);
  const press = async (...keys: string[]) => {
    for (const key of keys) await page.keyboard.press(key);
  };

  await price.focus();
  await paste('\u200f١٬٢٥٠٬٠٠٠٫٠٠ ر.س');
  await expect(price).toHaveValue('1,250,000');
  // The cursor keeps its place while the field moves the commas, and the user can delete across a comma.
  await press('Home', 'ArrowRight', '9', '5');
  await expect(price).toHaveValue('195,250,000');
  await press('ArrowRight', 'Backspace', 'Backspace');
  await expect(price).toHaveValue('19,250,000');

  // Enter leads to the next field, but over no other questions.
  await field(page, 'Built-up area').press('Enter');
  const area = field(page, 'Land area');
  await expect(area).toBeFocused();
  await area.pressSequentially('312.5');
  await expect(area).toHaveValue('312.5');
  await expect(page.getByText('Enter digits only, without decimals')).toBeVisible();
  await press('Enter');
  await expect(area).not.toBeFocused();
  await expect(price).not.toBeFocused();
  // It goes by where they stand, though the price was there before the street.
  await choose(page, 'Number of streets', '1');
  await field(page, 'Width of street 1').press('Enter');
  await expect(price).toBeFocused();
  await price.fill('950000.50');
  await expect(price).toHaveValue('950,000.50');
  await expect(page.getByText('Enter digits only, without decimals')).toHaveCount(2);
});

test('a broker describes a commercial plot for rent, proves the authorisation and verifies its deed', async ({
  page,
  backEnd,
}) => {
  test.slow();
  await resume(page, backEnd, '500000004', { [urls.PP_LOCATION_URL]: { lat: 24.8, long: 46.6 } });
  const next = button(page, 'Next');

  // A property type that the user has chosen but not saved doesn't shorten the form.
  await choose(page, 'Category', 'Commercial');
  await choose(page, 'Property type', 'Commercial land');
  await button(page, 'Back').click();
  await expect(page.getByText('2/7')).toBeVisible();
  await next.click();

  // Another property type empties the fields that depend on the type. The price stays.
  await choose(page, 'Category', 'Residential');
  await choose(page, 'Property type', 'Villa');
  await choose(page, 'Property status', 'Ready to move in');
  await page.getByRole('button', { name: /^Year built/ }).click();
  await button(page, '2021').click();
  await field(page, 'Land area').fill('500');
  await next.click();
  await expect(page.getByText('Enter the yearly rent')).toBeVisible();
  await expect(field(page, 'Built-up area')).toBeInViewport();
  await field(page, 'Yearly rent').pressSequentially('١٢٠.x٠٠٠');
  await choose(page, 'Category', 'Commercial');
  await choose(page, 'Property type', 'Commercial land');
  await expect(page.getByText('3/6')).toBeVisible();
  await expect(field(page, 'Yearly rent')).toHaveValue('120,000');
  await expect(field(page, 'Land area')).toHaveValue('');

  await field(page, 'Land area').fill('900');
  await choose(page, 'Electricity meter', 'Yes');
  await choose(page, 'Water meter', 'No');
  await choose(page, 'Number of streets', '2');
  for (const [at, facing] of ['North', 'East'].entries()) {
    await field(page, `Width of street ${at + 1}`).fill(`${at + 2}0`);
    // The facing comes next, and isn't typed.
    await page.keyboard.press('Enter');
    await expect(page.locator('input:focus')).toHaveCount(0);
    await page
      .getByRole('button', { name: /^Facing/ })
      .nth(at)
      .click();
    await page.getByRole('dialog').getByRole('button', { name: facing }).click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
  }
  for (const slip of ['1', '2']) await choose(page, 'Number of streets', slip);
  await next.click();
  await field(page, 'Land depth').pressSequentially('12345');
  expect(await saves(backEnd, urls.PP_DETAILS_URL)).toMatchObject([
    {
      price: '120000',
      buildYear: '',
      waterMeter: false,
      streetInfo: [
        { facingTypeId: 471, streetWidth: '20', position: 1 },
        { facingTypeId: 473, streetWidth: '30', position: 2 },
      ],
    },
  ]);
  expect(await lastEvent(page, events.PP_PROP_DETAILS_EVENT)).toMatchObject({
    Street: 2,
    Facing: 'North|East',
    Land_area: '900 m²',
  });
  await field(page, 'Land length').fill('30');
  await next.click();

  await field(page, 'Listing title').fill('x'.repeat(60));
  expect(await saves(backEnd, urls.PP_FEATURES_URL)).toMatchObject([{ landDepth: '1234', Bedroom: null }]);
  await expect(page.getByText('51/50')).toBeVisible();
  await next.click();
  await expect(page.getByText('Confirm the owner’s authorisation')).toBeInViewport();
  await page.getByRole('checkbox', { name: /this property for rent/ }).click();
  await page.getByRole('button', { name: /^Proof of authorisation/ }).click();
  await page.getByRole('radio', { name: 'Zozi authorisation number' }).click();
  await field(page, 'Zozi authorisation number').fill(' 6200000123 ');
  await page.getByRole('radio', { name: 'Upload documents' }).click();
  await page.getByRole('radio', { name: 'Zozi authorisation number' }).click();
  await next.click();
  await expect(page.getByText('The title can have up to 50 characters')).toBeInViewport();
  await field(page, 'Listing title').fill('Corner plot');
  await page.keyboard.press('Enter');
  await expect(field(page, 'Description')).toBeFocused();
  await expect(field(page, 'Listing title')).toHaveValue('Corner plot');
  await page.keyboard.type('On two streets.');
  await next.click();

  await page.getByRole('radio', { name: 'Commercial registration' }).click();
  expect(await saves(backEnd, urls.PP_AMENITIES_URL)).toMatchObject([
    { title: 'Corner plot', isOwnerAuthorized: true, zoziAuthNumber: '6200000123' },
  ]);
  await button(page, 'Verify').click();
  await expect(page.getByText('Enter the commercial registration number')).toBeVisible();
  await button(page, 'Skip for now').click();
  await button(page, 'Verify now').click();
  await page.getByRole('radio', { name: 'Residence permit' }).click();
  await field(page, 'Owner’s residence permit number').fill('1010000001');
  await page.getByRole('radio', { name: 'Commercial registration' }).click();
  await field(page, 'Title deed number').fill('555555555555');
  await button(page, 'Verify').click();
  await expect(page.getByRole('dialog').getByText('Mortgaged')).toBeVisible();
  await button(page, 'Got it').click();
  await expect(field(page, 'Title deed number')).toHaveCount(0);
  expect(await saves(backEnd, urls.PP_VERIFICATION_URL)).toMatchObject([
    { idType: 3, idNumber: '1010000001' },
  ]);
});

test('a flat gets a generated description, or typed texts when that fails, and may verify its deed later', async ({
  page,
  backEnd,
}) => {
  await resume(page, backEnd, '500000001', {
    [urls.PP_DETAILS_URL]: { mainTypeId: '2', propertyTypeId: '401', price: '45000', builtUpArea: '120' },
  });
  await choose(page, 'Bedrooms', 'Studio');
  await choose(page, 'Bathrooms', '1');
  await field(page, 'Number of floors').fill('4');
  await field(page, 'Floor number').fill('5');
  await button(page, 'Next').click();
  await expect(page.getByText('The floor can’t be above the number of floors')).toBeVisible();
  await field(page, 'Floor number').fill('0');
  await button(page, 'Next').click();
  await expect(page.getByText('5/7')).toBeVisible();
  expect(await lastEvent(page, events.PP_PROP_FEATURES_EVENT)).toMatchObject({
    Bedroom: 'Studio',
    Property_Floor: '0',
  });

  await backEnd.fault(urls.GET_AUTO_DESCRIPTION, { status: 500, times: 1 });
  await backEnd.fault(urls.TYPE_MASTER_URL, { sent: 'property_amenities', delayMs: 4000, times: 1 });
  await button(page, 'Next').click();
  await expect(field(page, 'Listing title')).toBeVisible();
  // The amenities appear together with the form, not later while the user types.
  expect(await page.getByRole('checkbox', { name: 'Balcony' }).count()).toBe(1);
  await button(page, 'Next').click();
  await expect(field(page, 'National ID number')).not.toBeEditable();
  await button(page, 'Back').click();

  await page.getByRole('checkbox', { name: 'Balcony' }).click();
  await expect(page.getByRole('checkbox', { name: 'Loading bay' })).toHaveCount(0);
  await expect(page.getByText(/arrange a viewing/)).toHaveCount(0);
  await page.getByText('View more').click();
  await expect(page.getByText(/arrange a viewing/)).toBeVisible();
  await button(page, 'Next').click();

  // A later failure leaves the saved texts as they are.
  await expect(field(page, 'Title deed number')).toBeVisible();
  await backEnd.fault(urls.GET_AUTO_DESCRIPTION, { status: 500, times: 1 });
  await button(page, 'Back').click();
  await expect(page.getByRole('checkbox', { name: 'Balcony' })).toBeChecked();
  await button(page, 'Next').click();
  await button(page, 'Skip for now').click();
  await button(page, 'Skip and submit').click();
  await expect(field(page, 'Title deed number')).toHaveCount(0);
  expect((await saves(backEnd, urls.PP_AMENITIES_URL)).at(-1)).toMatchObject({
    title: expect.stringContaining('Apartment for rent'),
    amenities: ['balcony'],
  });
  expect(await saves(backEnd, urls.PP_VERIFICATION_URL)).toMatchObject([{ isSkipped: true }]);

  const offer = page.getByRole('link', { name: /verify/i });
  await offer.click();
  await field(page, 'Title deed number').fill('444444444444');
  await expect(button(page, 'Skip for now')).toHaveCount(0);
  await button(page, 'Continue').click();
  await expect(page.getByRole('dialog').getByText('Mortgaged')).toBeVisible();
  await button(page, 'Got it').click();
  await expect(button(page, 'My Properties')).toBeVisible();
  await expect(offer).toHaveCount(0);
});

test('a broker’s documents are saved only once they are uploaded, and come back with the step', async ({
  page,
  backEnd,
}) => {
  await resume(page, backEnd, '500000004', {
    [urls.PP_DETAILS_URL]: { mainTypeId: '2', propertyTypeId: '401', price: '45000' },
    [urls.PP_AMENITIES_URL]: { amenities: ['balcony'] },
  });
  // The list of amenities doesn't load, but the listing keeps the amenities that it has.
  await backEnd.fault(urls.TYPE_MASTER_URL, { sent: 'property_amenities', status: 400 });
  const confirmAndGoOn = async () => {
    await page.getByRole('checkbox', { name: /this property for rent/ }).click();
    await button(page, 'Next').click();
    await expect(field(page, 'Title deed number')).toBeVisible();
    return (await saves(backEnd, urls.PP_AMENITIES_URL)).at(-1);
  };
  await expect(field(page, 'Title deed number')).toBeVisible();
  await button(page, 'Back').click();
  await page.getByRole('button', { name: /^Proof of authorisation/ }).click();
  await page.getByRole('radio', { name: 'Upload documents' }).click();

  // Next sends a failed file again.
  await backEnd.fault(PP_FILE_UPLOAD_URL, { status: 500, times: 1 });
  await addFiles(page, /^Add photos or PDF files/, 'Choose a PDF file', [pdf('mandate.pdf')]);
  await expect(page.getByText('Not sent')).toBeVisible();
  const proof = { authType: '2', authDocuments: [expect.stringMatching(/^mandate.*\.pdf$/)] };
  const amenities = ['balcony'];
  await expect(page.getByText('The amenities couldn’t be loaded.')).toBeVisible();
  expect(await confirmAndGoOn()).toMatchObject({ ...proof, amenities });

  await button(page, 'Back').click();
  await expect(page.getByText(/mandate.*\.pdf/)).toBeVisible();
  expect(await confirmAndGoOn()).toMatchObject(proof);
  expect(await backEnd.requests(PP_FILE_UPLOAD_URL)).toHaveLength(2);
});
