import type { Locator, Page } from '@playwright/test';
import { makePlace } from '../../src/domain/places/places';
import { PP_IMAGE_UPLOAD_URL } from '../../src/services/endpoints/files';
import * as urls from '../../src/services/endpoints/posting';
import { events } from '../../src/services/names/events';
import { opened, openLink, recorded } from '../support/door';
import { addFiles, photo } from '../support/files';
import { button, field } from '../support/find';
import { atRest } from '../support/map';
import { endSessionAt } from '../support/moments';
import { goTo, openAt } from '../support/openAt';
import { searched } from '../support/searched';
import { type BackEnd, expect, open, signedIn, test } from '../support/test';

const [OWNER, BROKER, DEVELOPER] = ['500000001', '500000004', '500000007'];
const andalus = makePlace('district', { districtId: 27409, name: 'Al Andalus', cityId: 274, city: 'Jeddah' });

const option = (page: Page, group: string, name: string) =>
  page.getByRole('radiogroup', { name: group }).getByRole('radio', { name, exact: true });
const expectStep = (page: Page, counter: string) =>
  expect(page.getByText(counter, { exact: true })).toBeVisible();

async function pick(page: Page, field: RegExp, name: string, search?: string) {
  await page.getByRole('button', { name: field }).first().click();
  const sheet = page.getByRole('dialog');
  if (search) await sheet.getByRole('searchbox').fill(search);
  await sheet.getByRole('button', { name }).first().click();
  await expect(sheet).toHaveCount(0);
}

async function next(page: Page, counter: string) {
  await button(page, 'Next').click();
  await expectStep(page, counter);
}

async function enterGate(page: Page) {
  await open(page, '/more', { language: 'en' });
  await page.getByTestId('bottomPlusIcon').click();
  await button(page, /^Add a listing/).click();
}

/** From the choice page to the third step. */
async function begin(page: Page) {
  await button(page, /^Property An apartment/).click();
  await expectStep(page, '1/7');
  await expect(option(page, 'The property is', 'For sale')).not.toBeChecked();
  await option(page, 'The property is', 'For sale').click();
  await pick(page, /^City/, 'Jeddah', 'JED');
  await pick(page, /^District, Choose/, 'Al Andalus', 'andal');
  await next(page, '2/7');
  await atRest(page);
  await page.mouse.move(260, 520);
  await page.mouse.down();
  await page.mouse.move(250, 510, { steps: 5 });
  await page.mouse.up();
  await expect(page.getByLabel('Search for a place')).not.toHaveValue('');
  await next(page, '3/7');
}

async function describe(page: Page, category: string, type: string, areas: string[], facings = ['North']) {
  await option(page, 'Category', category).click();
  await option(page, 'Property type', type).click();
  if (areas.includes('Built-up area')) await option(page, 'Property status', 'Under construction').click();
  for (const area of areas) await field(page, area).fill('137');
  await option(page, 'Electricity meter', 'Yes').click();
  await option(page, 'Water meter', 'Yes').click();
  await option(page, 'Number of streets', String(facings.length)).click();
  for (const [at, facing] of facings.entries()) {
    await field(page, `Width of street ${at + 1}`).fill('20');
    await pick(page, /^Facing$/, facing);
  }
  await field(page, 'Sale price').fill('873000');
}

/** From the choice page to the photo step of a flat. */
async function flatUpToPhotos(page: Page) {
  await begin(page);
  await describe(page, 'Residential', 'Apartment', ['Built-up area'], ['North', 'East']);
  await next(page, '4/7');
  await option(page, 'Bedrooms', '3').click();
  await option(page, 'Bathrooms', '2').click();
  await field(page, 'Number of floors').fill('5');
  await field(page, 'Floor number').fill('2');
  await next(page, '5/7');
}

/** The method and listing id of every save so far. */
const saves = async (backEnd: BackEnd) =>
  (await backEnd.requests('/post-property/'))
    .filter(({ method, path }) => method !== 'GET' && !path.includes('assignee'))
    .map(({ method, body }) => [method, (body as { id?: string }).id]);

test('the reminder of a listing that is being typed leads back to just that', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, OWNER);
  await enterGate(page);
  await begin(page);
  await option(page, 'Category', 'Residential').click();
  await option(page, 'Property type', 'Apartment').click();
  await field(page, 'Sale price').fill('873000');
  const read = page.waitForResponse(response => response.url().includes(urls.PP_STEPS_URL));
  await openLink(page, '/link/post-property');
  await (await read).finished();
  await page.evaluate(() => new Promise(done => requestIdleCallback(done)));
  await expect(field(page, 'Sale price')).toHaveValue('873,000');
  await page.goBack();
  await expect(field(page, 'Sale price')).toBeHidden();
});

test('an owner posts a flat, a guest finds and calls it, and the next listing starts clean', async ({
  page,
  browser,
  backEnd,
  server,
}) => {
  test.slow();
  await signedIn(page, backEnd, OWNER);
  await enterGate(page);
  await flatUpToPhotos(page);
  await addFiles(page, 'Add photos', 'Choose from the gallery', await Promise.all([1, 2, 3].map(photo)));
  const tiles = page.getByRole('button', { name: /^Photo \d/ });
  await expect(tiles).toHaveCount(3);
  await page.getByRole('textbox', { name: /YouTube/ }).fill('https://youtu.be/tour1');
  await next(page, '6/7');
  await next(page, '7/7');
  await field(page, 'Title deed number').fill('310112345678');
  await button(page, 'Verify').click();

  await expect(page.getByRole('heading', { name: 'Your listing is submitted' })).toBeVisible();
  const [first, ...later] = await saves(backEnd);
  const id = later[0]?.[1];
  expect([first, ...later]).toEqual([['POST', undefined], ...Array(6).fill(['PUT', id])]);
  await expect(page.getByTestId('infoWidget')).toHaveCount(0);

  await test.step('a change of contact that failed can be sent again', async () => {
    const phone = page.getByRole('textbox', { name: /^Mobile number/ });
    await button(page, 'Save contact').click();
    await expect(page.getByText('This number receives the enquiries already')).toBeVisible();
    await expect(phone).not.toBeEditable();
    await page.getByRole('textbox', { name: /name/i }).fill('Sara Ali');
    await expect(button(page, 'My Properties')).toBeHidden();
    await button(page, 'Save contact').click();
    await expect(page.getByText('Contact updated')).toBeVisible();
    await expect(button(page, 'My Properties')).toBeVisible();
    await button(page, 'Edit').click();
    await expect(phone).toBeFocused();
    await phone.fill('500000009');
    for (const _ of ['first', 'again']) {
      const refusal = page.waitForResponse(response => response.url().includes(urls.PP_ASSIGNEE_URL));
      await button(page, 'Save contact').click();
      await refusal;
      await expect(page.getByText('This number cannot receive enquiries.').last()).toBeVisible();
    }
    await phone.fill(OWNER!);
  });

  const media = (await backEnd.requests(urls.PP_MEDIA_URL)).find(({ method }) => method === 'PUT');
  const cover = (media?.body as { PropertyFiles: { name: string }[] } | undefined)?.PropertyFiles[0]?.name;
  const coverIn = (within: Locator) => within.locator(`img[src*="${cover}"]`).first();
  const isDrawn = (image: Locator) =>
    expect.poll(() => image.evaluate((own: HTMLImageElement) => own.naturalWidth)).toBeGreaterThan(0);
  await button(page, 'My Properties').click();
  await isDrawn(coverIn(page.getByTestId('myListing').first()));

  await test.step('once reviewed, it is on the market', async () => {
    await backEnd.steer('POST', 'listings/review', { id });
    const guest = await (await browser.newContext({ baseURL: server })).newPage();
    await searched(guest, { places: [andalus] });
    await open(guest, '/', { language: 'en' });
    const card = guest.getByTestId('virediroCard').filter({ hasText: '873' });
    await card.click({ position: { x: 100, y: 100 } });
    await guest.getByTestId('nearbySection').waitFor();
    await isDrawn(guest.locator(`img[src*="${cover}"]`).last());
    await button(guest, 'Call').click();
    await guest.getByLabel('Mobile number').pressSequentially('500000002');
    await button(guest, 'Continue').click();
    await guest.getByLabel('Verification code').fill('1234');
    await expect.poll(() => opened(guest)).toEqual([`tel:+966${OWNER}`]);
    await guest.context().close();
  });

  await test.step('a commercial plot has no photo step and no verified deed', async () => {
    await button(page, 'Back').click();
    await begin(page);
    await describe(page, 'Commercial', 'Commercial land', ['Land area']);
    await next(page, '4/6');
    await field(page, 'Land depth').fill('30');
    await field(page, 'Land length').fill('20');
    await next(page, '5/6');
    await expect(field(page, 'Listing title')).toHaveValue('');
    await field(page, 'Listing title').fill('Corner plot');
    await field(page, 'Description').fill('On a main road.');
    await next(page, '6/6');
    await expect(field(page, 'Title deed number')).toHaveValue('');
    await expect(page.getByText('The title deed is verified')).toHaveCount(0);
    await page.getByRole('button', { name: 'Back' }).first().click();
  });

  await test.step('a villa begun beside that draft inherits nothing', async () => {
    await button(page, 'Start a new listing').click();
    await begin(page);
    await describe(page, 'Residential', 'Villa', ['Built-up area', 'Land area']);
    await next(page, '4/7');
    await option(page, 'Bedrooms', '5').click();
    await option(page, 'Bathrooms', '4').click();
    await next(page, '5/7');
    await expect(page.getByRole('textbox', { name: /YouTube/ })).toHaveValue('');
    await expect(tiles).toHaveCount(0);
    await addFiles(page, 'Add photos', 'Choose from the gallery', [await photo(4)]);
    await expect(tiles).toHaveCount(1);
    // Without a generated text, the step shows its own boxes.
    await backEnd.fault(urls.GET_AUTO_DESCRIPTION, { status: 500, times: 1 });
    await next(page, '6/7');
    await expect(field(page, 'Listing title')).toHaveValue('');
    await expect(field(page, 'Description')).toHaveValue('');
    await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0);
  });

  await test.step('a new price reaches the generated description of the posted flat', async () => {
    const params = { screen: 'POST_PROPERTY_FORM_PAGE_ROUTE', params: { propertyId: id } };
    await goTo(page, 'POST_PROPERTY_PAGE_ROUTE', params);
    await expectStep(page, '1/7');
    await next(page, '2/7');
    await next(page, '3/7');
    await field(page, 'Sale price').fill('912000');
    await next(page, '4/7');
    await expect
      .poll(async () => JSON.stringify((await backEnd.requests(urls.PP_AMENITIES_URL)).at(-1)?.body ?? ''))
      .toContain('912,000');
  });
});

test('a draft resumes after a restart, and going back never makes a second one', async ({
  page,
  backEnd,
}) => {
  test.slow();
  await signedIn(page, backEnd, OWNER);
  await enterGate(page);
  await flatUpToPhotos(page);
  // The address doesn't name the listing.
  await page.reload();
  await expect(page.getByText('This form is not open any more')).toBeVisible();

  await enterGate(page);
  await expect(page.getByRole('heading', { name: 'You have an unfinished listing' })).toBeVisible();
  expect(await recorded(page, events.PP_POST_YOUR_PROPERTY_REACHED)).toMatchObject([
    { params: { Previous_screen: 'pp_profile_screen' } },
  ]);
  await backEnd.fault(urls.PP_STEPS_URL, { status: 500, times: 1 });
  await button(page, 'Continue').click();
  await button(page, 'Try again').click();
  await expectStep(page, '5/7');

  // A type that is chosen and not saved leaves the steps as they were.
  await button(page, /^5\/7/).click();
  await button(page, 'Edit: Details and price').click();
  await expect(field(page, 'Sale price')).toHaveValue('873,000');
  await expect(option(page, 'Property type', 'Apartment')).toBeChecked();
  await option(page, 'Category', 'Commercial').click();
  await option(page, 'Property type', 'Commercial land').click();
  await expectStep(page, '3/6');
  await button(page, 'Close').click();
  await expectStep(page, '5/7');

  // Nor does the way back cost what was added and typed.
  const tiles = page.getByRole('button', { name: /^Photo \d/ });
  const link = page.getByRole('textbox', { name: /YouTube/ });
  await addFiles(page, 'Add photos', 'Choose from the gallery', [await photo(1)]);
  await expect(tiles).toHaveCount(1);
  await link.fill('https://youtu.be/tour1');
  for (const counter of ['4/7', '3/7', '2/7', '1/7']) {
    await button(page, 'Back').click();
    await expectStep(page, counter);
  }
  await expect(page.getByRole('button', { name: 'District, Al Andalus' })).toBeVisible();
  await backEnd.fault(urls.PP_BASIC_URL, {
    method: 'PUT',
    body: { status: false, message: 'Not now' },
    status: 200,
    times: 1,
  });
  await button(page, 'Next').click();
  await expect(page.getByText('Not now')).toBeVisible();
  await next(page, '2/7');
  expect((await saves(backEnd)).filter(([method]) => method === 'POST')).toHaveLength(1);

  // The session ends while the form is open: whoever signs in again goes on, with the photos that nobody saved yet.
  for (const counter of ['3/7', '4/7', '5/7']) await next(page, counter);
  await expect(tiles).toHaveCount(1);
  await expect(link).toHaveValue('https://youtu.be/tour1');
  await endSessionAt(page, backEnd, PP_IMAGE_UPLOAD_URL);
  await addFiles(page, 'Add photos', 'Choose from the gallery', [await photo(2)]);
  await expect(button(page, 'Sign in')).toBeVisible();
  await expect(button(page, 'Back')).toBeVisible();
  await button(page, 'Sign in').click();
  await page.getByRole('textbox', { name: 'Mobile number' }).pressSequentially(OWNER);
  await button(page, 'Continue').click();
  await page.getByLabel('Verification code').fill('1234');
  await expectStep(page, '5/7');
  await expect(tiles).toHaveCount(2);
  await next(page, '6/7');
});

test('a guest signs in at the gate, and as a developer is offered the business app first', async ({
  page,
  backEnd,
}) => {
  await enterGate(page);
  await button(page, 'Back').click();
  expect(await recorded(page, events.LOGIN_FORM_BACK)).toHaveLength(1);

  await enterGate(page);
  await page.getByLabel('Mobile number').pressSequentially(DEVELOPER);
  await button(page, 'Continue').click();
  await page.getByLabel('Verification code').fill('1234');
  await button(page, /^Property An apartment/).click();
  await button(page, 'Download the app').click();
  expect(await opened(page)).toEqual([expect.stringMatching(/\/business$/)]);
  await button(page, 'Continue here').click();

  // Another city drops the district, and without one nothing is saved.
  await option(page, 'The property is', 'For rent').click();
  await pick(page, /^City/, 'Jeddah', 'jed');
  await pick(page, /^District, Choose/, 'Al Andalus', 'andal');
  await pick(page, /^City/, 'Riyadh');
  await button(page, 'Next').click();
  await expect(page.getByText('Choose the city and the district')).toBeVisible();
  expect(await saves(backEnd)).toEqual([]);
});

test('a broker who declines the business app is not offered it again on the way to their listings', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, BROKER);
  await openAt(page, 'SoftPromptView', { myPropertyList: true, isSubUser: false });
  await button(page, 'Continue here').click();
  await expect(page.getByTestId('myListing').first()).toBeVisible();
  await expect(button(page, 'Continue here')).toHaveCount(0);
});
