import type { Page } from '@playwright/test';
import { EXAMPLE_LINKS } from '../../sandbox/areas/links/examples';
import { listingView } from '../../src/domain/listing/listing';
import type { ListingRecord } from '../../src/domain/listing/listingRecord';
import type { RequirementRecord } from '../../src/domain/requirement/records';
import { MATCHMAKER_BANNER_STRAPI_URL } from '../../src/services/endpoints/banners';
import { PROPERTIES_FILTER_URL_V6 } from '../../src/services/endpoints/listings';
import {
  GET_REQUIREMENT_LITE,
  POST_ABANDON_FORM_DATA_API,
  POST_REQUIREMENT_LITE,
} from '../../src/services/endpoints/requirements';
import { LOGIN_URL } from '../../src/services/endpoints/session';
import { routes } from '../../src/services/names/routes';
import { openLink } from '../support/door';
import { button } from '../support/find';
import { openListing } from '../support/listing';
import { holdBack, leaveSlow, pressBack } from '../support/moments';
import { back, goTo, openAt } from '../support/openAt';
import { type BackEnd, expect, open, pressInFrame, signedIn, test } from '../support/test';

const FROM_HOME = { isHomePage: true, source: 'Home_plus_button', previousScreen: 'HOME' };
const WITHOUT_REQUIREMENTS = '500000002';
const WITH_AN_ACTIVE_ONE = '500000004';

const radio = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
/** The chip for the most bedrooms has invisible direction marks around its text. */
const box = (page: Page, name: string) =>
  page.getByRole('checkbox', { name: new RegExp(`^\u2066?${name.replace('+', '\\+')}\u2069?$`) });
const terms = (page: Page) => page.getByRole('checkbox', { name: /terms|الشروط/ });
const chips = (page: Page) => page.getByRole('button', { name: /^(Remove|إزالة)/ });
const posts = async (backEnd: BackEnd) =>
  (await backEnd.requests(POST_REQUIREMENT_LITE)).filter(({ path }) => path.endsWith(POST_REQUIREMENT_LITE));
const skipButton = (page: Page) =>
  page.getByRole('dialog').frameLocator('iframe').getByRole('button', { name: 'Skip' });
const success = /matchmaker-success-revamp/;

/** Starts from the plus button in the bottom bar. A user without requirements then gets the introduction. */
async function startFromBar(page: Page) {
  await open(page, '/more', { language: 'en' });
  await page.getByTestId('bottomPlusIcon').click();
  await page.getByTestId('PP_CLICK').click();
}
async function choose(page: Page, radios: string[], boxes: string[] = []) {
  for (const name of radios) await radio(page, name).click();
  for (const name of boxes) await box(page, name).click();
}
async function chooseCity(page: Page, name: string) {
  await page.getByRole('button', { name: /City and districts|المدينة والأحياء/ }).click();
  await page.getByText(name, { exact: true }).last().click();
}
/** Chooses two districts in Hail. The map has no outlines for that city, so its districts show as a list. */
async function chooseInHail(page: Page) {
  await chooseCity(page, 'Hail');
  await expect(page.getByRole('heading', { name: /Choose districts in Hail/ })).toBeVisible();
  for (const index of [0, 1]) await page.getByRole('checkbox').nth(index).click();
  await button(page, 'Continue').click();
  await expect(page.getByRole('heading', { name: 'Share your requirement' })).toBeVisible();
  await expect(chips(page)).toHaveCount(2);
}
async function askForVilla(page: Page) {
  await choose(page, ['Buy', 'Residential', 'Cash', 'Up to 1M'], ['Villa', '4']);
  await terms(page).click();
}
/** Presses Back on the loader, which leads to where the user opened the form. */
async function leaveLoader(page: Page) {
  await leaveSlow(page);
  await expect(page).toHaveURL(/more$/);
}
/** Opens a flat that has no advertising licence yet, so that its page offers the form. */
async function openSaleFlat(page: Page, backEnd: BackEnd) {
  const found = await backEnd.ask(PROPERTIES_FILTER_URL_V6, {
    pageSize: 400,
    properties: true,
    propertyFor: 'sale',
  });
  const flat = (found.data.properties as ListingRecord[])
    .map(record => listingView(record))
    .find(
      ({ contact, sold, info }) =>
        !contact.zoziAdvLicNo && !sold && /apartment|شقة/i.test(info.propertySubType ?? ''),
    );
  await openListing(page, Number(flat?.id));
}

test.slow();

test('a guest signs in on the way, and their first requirement is posted once', async ({ page, backEnd }) => {
  await open(page, '/more', { language: 'ar' });
  await page.getByTestId('bottomPlusIcon').click();
  await page.getByTestId('PP_CLICK').click();
  await page.getByTestId('SYR_BTN').click();
  await choose(page, ['شراء', 'سكني', 'نقدًا'], ['فيلا', '4']);
  await expect(box(page, '+9')).toBeVisible();
  await page.getByRole('radio', { name: /^من مليونين/ }).click();
  await chooseCity(page, 'الرياض');
  await page.getByTestId('MAPBOXSYR').waitFor();
  await page.getByRole('button', { name: /حي/ }).first().click();
  for (const name of ['الملقا', 'الياسمين'])
    await page.getByRole('dialog').getByRole('checkbox', { name }).click();
  await button(page, 'متابعة').click();
  await page.getByLabel('الاسم الكامل').fill('سارة العلي');
  await button(page, 'حفظ ومتابعة').click();
  await expect(page.getByText(/الموافقة على الشروط/)).toBeInViewport();
  expect(await backEnd.requests(LOGIN_URL)).toEqual([]);

  await terms(page).click();
  await button(page, 'حفظ ومتابعة').click();
  const review = page.getByRole('heading', { name: 'طلبك العقاري', exact: true });
  await expect(review).toBeVisible();
  await back(page);
  await expect(box(page, 'فيلا')).toBeChecked();
  await button(page, 'حفظ ومتابعة').click();
  await expect(review).toBeVisible();
  await button(page, 'إرسال الطلب').click();
  await page.getByLabel('رقم الجوال').fill('500000003');
  const contactPage = page.url();
  await button(page, 'إرسال الرمز').click();
  // The success page has its button to explore homes only if it can't offer the premium plan.
  await backEnd.fault('eligib', { body: { status: true, data: { eligibleToUpgrade: false } } });
  const letGo = await holdBack(page, POST_REQUIREMENT_LITE);
  const posting = page.waitForRequest(
    request => request.method() === 'POST' && request.url().endsWith(POST_REQUIREMENT_LITE),
  );
  await page.getByLabel('رمز التحقق').fill('1234');
  // Leaving now would lose the response, and the form would post again.
  await posting;
  await expect(page).toHaveURL(contactPage);
  await pressBack(page);
  letGo();
  await expect(page).toHaveURL(success);
  expect(await backEnd.requests(LOGIN_URL)).toHaveLength(1);
  const sent = await posts(backEnd);
  expect(sent).toMatchObject([{ status: 200, body: { phoneNumber: '500000003', fullName: 'سارة العلي' } }]);
  expect(sent[0]?.body).toMatchObject({
    purposeType: ['villa'],
    bedrooms: [4],
    purchaseType: 'req-cash',
    minPrice: 2_000_000,
    maxPrice: 10_000_000,
    districtId: [expect.anything(), expect.anything()],
  });

  const { districtId } = (sent[0]?.body ?? {}) as { districtId: number[] };
  await backEnd.steer('DELETE', 'log');
  await page.getByTestId('EXPLORECTA').click();
  const searched = async () =>
    JSON.stringify((await backEnd.requests(PROPERTIES_FILTER_URL_V6))[0]?.body ?? '');
  for (const part of ['villa', ...districtId]) await expect.poll(searched).toContain(String(part));
});

test('a guest’s form keeps its answers and its post beneath others that links open', async ({
  page,
  backEnd,
}) => {
  const openAnother = async () => {
    await openLink(page, EXAMPLE_LINKS.postRequirement[0]);
    await expect(radio(page, 'Buy')).not.toBeChecked();
    await expect(chips(page)).toHaveCount(0);
  };
  const leaveIt = async () => {
    await button(page, 'Back').click();
    await pressInFrame(page, skipButton(page));
  };
  await openAt(page, routes.POST_SHARE_REQUIREMENT, FROM_HOME);
  await askForVilla(page);
  await chooseInHail(page);
  await page.getByLabel('Full name').fill('Sara Alali');
  await button(page, 'Save and continue').click();
  await button(page, 'Submit requirement').click();
  await openAnother();
  await leaveIt();

  await page.getByLabel('Mobile number').fill(WITHOUT_REQUIREMENTS);
  await button(page, 'Send the code').click();
  await backEnd.fault(POST_REQUIREMENT_LITE, { method: 'POST', delayMs: 3000 });
  const [posting, checked] = [
    page.waitForRequest(
      request => request.method() === 'POST' && request.url().endsWith(POST_REQUIREMENT_LITE),
    ),
    page.waitForResponse(/eligib/),
  ];
  await page.getByLabel('Verification code').fill('1234');
  await posting;
  await openAnother();
  await (await checked).finished();
  await radio(page, 'Rent').click();
  await leaveIt();
  await expect(page).toHaveURL(success);
  expect(await posts(backEnd)).toMatchObject([
    { status: 200, body: { purposeType: ['villa'], districtId: [expect.anything(), expect.anything()] } },
  ]);
});

test('a listing fills the form, and switching that off keeps only own choices', async ({ page, backEnd }) => {
  await openSaleFlat(page, backEnd);
  await button(page, /interest|similar/i).click();

  await expect(page.getByRole('switch')).toBeChecked();
  await expect(box(page, 'Apartment')).toBeChecked();
  await expect(
    page.getByRole('radiogroup', { name: /^Budget/ }).getByRole('radio', { checked: true }),
  ).toHaveCount(1);
  await expect(chips(page)).toHaveCount(1);
  await box(page, 'Duplex').click();
  await expect(box(page, 'Duplex')).toBeChecked();

  await page.getByRole('switch').click();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText(['Duplex']);
  await expect(page.getByRole('radio', { checked: true })).toHaveText(['Residential']);
  await expect(chips(page)).toHaveCount(0);
});

test('a refusal and a lost connection keep the form, and a double tap posts once', async ({
  page,
  backEnd,
  context,
}) => {
  await signedIn(page, backEnd, WITH_AN_ACTIVE_ONE);
  await openAt(page, routes.POST_SHARE_REQUIREMENT, FROM_HOME);
  await askForVilla(page);
  await chooseInHail(page);
  await backEnd.fault(POST_REQUIREMENT_LITE, {
    method: 'POST',
    body: { status: false, message: 'Not today' },
    times: 1,
  });
  await button(page, 'Submit').click();
  await expect(page.getByText('A new requirement closes your current one.')).toBeVisible();
  expect(await posts(backEnd)).toEqual([]);
  await button(page, 'Continue').click();
  await expect(page.getByText('Not today')).toBeVisible();
  await expect(box(page, 'Villa')).toBeChecked();

  await context.setOffline(true);
  await expect(page.getByText('No internet connection')).toBeVisible();
  await button(page, 'Submit').click();
  // Checks without a real press that the lasting message about the connection doesn't cover this one.
  await page.getByText(/Something went wrong/).click({ trial: true });
  await context.setOffline(false);

  await backEnd.steer('DELETE', 'log');
  // When this request fails, the server has already created the requirement, so the form must not stay.
  await backEnd.fault('eligib', { status: 500 });
  await button(page, 'Submit').dblclick();
  await expect(page).toHaveURL(success);
  expect(await posts(backEnd)).toHaveLength(1);
});

test('another requirement takes the place of the active one once it is posted, and asks about that once', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, WITH_AN_ACTIVE_ONE);
  const { data } = await backEnd.signIn(WITH_AN_ACTIVE_ONE);
  const states = async () => {
    const own = await backEnd.ask(GET_REQUIREMENT_LITE, undefined, data.token);
    return own.data.requirement.map(({ statusSlug }: RequirementRecord) => statusSlug);
  };
  await openAt(page, routes.MY_REQUIREMENTS_PAGE_ROUTE);
  const question = page.getByText('A new requirement closes your current one.');
  const beginAnother = async () => {
    await button(page, 'Request your property').click();
    await expect(question).toBeVisible();
    await button(page, 'Continue').click();
    await radio(page, 'Buy').click();
  };
  await beginAnother();
  await button(page, 'Back').click();
  await pressInFrame(page, skipButton(page));
  await expect(radio(page, 'Buy')).toHaveCount(0);
  expect(await states()).toEqual(['req-match-in-progress']);

  await beginAnother();
  await askForVilla(page);
  await chooseInHail(page);
  await button(page, 'Submit').click();
  await expect(page).toHaveURL(success);
  expect(await states()).toEqual(['req-match-in-progress', 'req-inactive']);
});

test('a requirement that was posted although its answer was lost is not replaced unasked', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, WITHOUT_REQUIREMENTS);
  await openAt(page, routes.POST_SHARE_REQUIREMENT, FROM_HOME);
  await askForVilla(page);
  await chooseInHail(page);
  await backEnd.fault(POST_REQUIREMENT_LITE, { method: 'POST', lost: true, times: 1 });
  await button(page, 'Submit').click();
  await expect(page.getByText(/No confirmation yet/)).toBeVisible();
  await button(page, 'Submit').click();
  await expect(page.getByText('A new requirement closes your current one.')).toBeVisible();
  expect(await posts(backEnd)).toHaveLength(1);
});

for (const [outcome, news, drafts] of [
  ['arrives', 'Your request has been sent', 0],
  ['is refused', 'Too many requirements', 1],
] as const)
  test(`a form that is left while it is sent has a draft only if it doesn’t arrive: it ${outcome}`, async ({
    page,
    backEnd,
  }) => {
    await page.clock.install();
    await signedIn(page, backEnd, WITHOUT_REQUIREMENTS);
    await openAt(page, routes.POST_SHARE_REQUIREMENT, FROM_HOME);
    await askForVilla(page);
    await chooseInHail(page);
    if (drafts)
      await backEnd.fault(POST_REQUIREMENT_LITE, { method: 'POST', body: { status: false, message: news } });
    const letGo = await holdBack(page, POST_REQUIREMENT_LITE);
    await button(page, 'Submit').click();
    await leaveLoader(page);
    letGo();
    await expect(page.getByText(news)).toBeVisible();
    await expect.poll(() => backEnd.requests(POST_ABANDON_FORM_DATA_API)).toHaveLength(drafts);
  });

test('a guest who leaves the contact page while it posts can’t post once more from the form', async ({
  page,
}) => {
  await page.clock.install();
  await openAt(page, routes.POST_SHARE_REQUIREMENT, FROM_HOME);
  await askForVilla(page);
  await chooseInHail(page);
  await page.getByLabel('Full name').fill('Sara Alali');
  await button(page, 'Save and continue').click();
  await button(page, 'Submit requirement').click();
  await page.getByLabel('Mobile number').fill(WITHOUT_REQUIREMENTS);
  await button(page, 'Send the code').click();
  const letGo = await holdBack(page, POST_REQUIREMENT_LITE);
  const posting = page.waitForRequest(request => request.url().endsWith(POST_REQUIREMENT_LITE));
  await page.getByLabel('Verification code').fill('1234');
  await posting;
  await leaveLoader(page);
  letGo();
  await expect(page.getByText('Your request has been sent')).toBeVisible();
});

test('whoever signs in at the contact page posts in their own name, whatever a guest typed', async ({
  page,
  backEnd,
}) => {
  await openAt(page, routes.POST_SHARE_REQUIREMENT, FROM_HOME);
  await askForVilla(page);
  await chooseInHail(page);
  await page.getByLabel('Full name').fill('Huda Salem');
  await button(page, 'Save and continue').click();
  await button(page, 'Submit requirement').click();
  await page.getByLabel('Mobile number').fill('512345678');
  await goTo(page, routes.SIGNIN_SIGNUP_ROUTE, { screen: routes.LOGIN_PAGE_ROUTE });
  await page.getByLabel('Mobile number').last().fill(WITHOUT_REQUIREMENTS);
  await button(page, 'Continue').click();
  await page.getByLabel('Verification code').fill('1234');
  await expect(page.getByLabel('Full name').last()).toHaveValue('Khalid Alotaibi');
  await expect(page.getByLabel('Mobile number').last()).toHaveValue(WITHOUT_REQUIREMENTS);
  await button(page, 'Submit').click();
  await expect(page).toHaveURL(success);
  expect(await posts(backEnd)).toMatchObject([
    { body: { fullName: 'Khalid Alotaibi', phoneNumber: WITHOUT_REQUIREMENTS } },
  ]);
});

test('an abandoned form comes back from its draft', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, WITHOUT_REQUIREMENTS);
  await startFromBar(page);
  await page.getByTestId('SYR_BTN').click();
  const radios = ['Rent', 'Residential', '30K to 60K'];
  await choose(page, radios, ['Apartment', 'Studio']);
  await chooseInHail(page);
  await page.getByTestId('FORM_BACK').click();
  await pressInFrame(page, skipButton(page));
  await expect(radio(page, 'Rent')).toHaveCount(0);

  const [{ id: draftId }] = await backEnd.steer('GET', 'requirement-drafts');
  await goTo(page, routes.POST_SHARE_REQUIREMENT, { isHomePage: true, previousScreen: 'Home', draftId });
  await expect(page.getByRole('radio', { checked: true })).toHaveText(radios);
  await expect(page.getByRole('checkbox', { checked: true })).toHaveText(['Apartment', 'Studio']);
  await expect(chips(page)).toHaveCount(2);

  await openAt(page, routes.POST_SHARE_REQUIREMENT, { isHomePage: true, isLinkExpired: true });
  await expect(page.getByRole('switch')).not.toBeChecked();
  await expect(page.getByRole('radio', { checked: true })).toHaveCount(0);
});

test('the browser’s Back asks once before it leaves the form', async ({ page }) => {
  await startFromBar(page);
  // The second time, the prompt is loaded before the form opens.
  for (let visit = 0; visit < 2; visit++) {
    await page.getByTestId('SYR_BTN').click();
    await radio(page, 'Rent').click();
    await back(page);
    await expect(skipButton(page)).toBeVisible();
    await back(page);
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(radio(page, 'Rent')).toBeChecked();
    await back(page);
    await expect(radio(page, 'Rent')).toHaveCount(0);
    await expect(page).toHaveURL(/onboarding/);
  }
});

test('the review posts what was filled in from a listing', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, WITHOUT_REQUIREMENTS);
  await openSaleFlat(page, backEnd);
  const prompt = page.waitForResponse(response => response.url().includes(MATCHMAKER_BANNER_STRAPI_URL));
  await button(page, /interest|similar/i).click();
  await (await prompt).finished();
  await page.getByTestId('FORM_BACK').click();
  await pressInFrame(page, skipButton(page));
  await expect(page.getByTestId('FORM_BACK')).toHaveCount(0);
  await goTo(page, routes.POST_SHARE_REQUIREMENT, { showPreviewScreen: true, previousScreen: 'PDP' });

  await expect(page.getByRole('heading', { name: 'Your requirement', exact: true })).toBeVisible();
  await page.getByTestId('FORM_SUBMIT').click();
  await expect(page.getByText('Accept the terms to continue')).toBeVisible();
  expect(await posts(backEnd)).toEqual([]);
  await terms(page).click();
  await page.getByTestId('FORM_SUBMIT').click();
  await expect(page).toHaveURL(success);
  expect(await posts(backEnd)).toMatchObject([
    { status: 200, body: { purposeType: ['apartment'], districtId: [expect.anything()] } },
  ]);
});

test('five districts from the map and the list reach the post', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, WITHOUT_REQUIREMENTS);
  await openAt(page, routes.POST_SHARE_REQUIREMENT, FROM_HOME);
  await askForVilla(page);
  await chooseInHail(page);
  await chooseCity(page, 'Jeddah');
  await button(page, 'Back').click();
  await button(page, 'Back').click();
  await expect(chips(page)).toHaveCount(2);
  await chooseCity(page, 'Riyadh');
  await expect(chips(page)).toHaveCount(0);

  const name = (text: string) => page.getByTestId('TAP_HANDLE').and(button(page, text));
  for (const text of ['King Fahd', 'Al Wurud', 'Al Murooj', 'Al Mursalat'])
    await name(text).dispatchEvent('click', {}, { timeout: 20_000 });
  await expect(name('King Fahd')).toHaveAttribute('aria-pressed', 'true');
  await button(page, 'Remove King Fahd').click();
  await expect(name('King Fahd')).toHaveAttribute('aria-pressed', 'false');

  await page.getByRole('button', { name: /Search/ }).click();
  const free = page.getByRole('dialog').getByRole('checkbox', { checked: false });
  for (let count = 0; count < 3; count++) await free.first().dispatchEvent('click');
  const limit = page.getByText('You have chosen 5 districts, the maximum');
  await expect(page.getByRole('dialog').filter({ has: limit })).toBeVisible();
  // The page below the sheet has the same footer, but only one of them may tell screen readers the limit.
  await expect(page.locator('[aria-live]', { has: limit })).toHaveCount(1);
  await button(page, 'Continue').click();
  await expect(box(page, 'Villa')).toBeChecked();
  await expect(chips(page)).toHaveCount(5);

  await button(page, 'Submit').click();
  await expect(page).toHaveURL(success);
  const [sent] = await posts(backEnd);
  expect(sent?.body).toMatchObject({ city: 'Riyadh', districtId: Array(5).fill(expect.anything()) });
});
