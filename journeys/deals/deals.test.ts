import { listingView } from '../../src/domain/listing/listing';
import type { ListingRecord } from '../../src/domain/listing/listingRecord';
import { MATCHED_DEALS_LIST } from '../../src/services/endpoints/home';
import { PROPERTIES_FILTER_URL_V6 } from '../../src/services/endpoints/listings';
import { SAVE_LEAD_CONTACTED } from '../../src/services/endpoints/saved';
import { routes } from '../../src/services/names/routes';
import { button, cards } from '../support/find';
import { goTo, openAt } from '../support/openAt';
import { expect, open, test } from '../support/test';

test.slow();

test('deals keep their search while homes are opened, and lead on where there are few', async ({
  page,
  backEnd,
}) => {
  await open(page, '/', { language: 'en' });
  await expect(cards(page).first()).toBeVisible();
  await goTo(page, routes.DEALS_PAGE_ROUTE, {});
  await button(page, /Riyadh/).click();
  await expect(button(page, /Homes in Riyadh/)).toBeVisible();

  // The opened home changes what the next visit looks for, not this list.
  await page.getByTestId('deals').getByRole('link').first().click();
  await expect(page.getByTestId('nearbySection')).toBeAttached();
  await page.goBack();
  await page.getByTestId('deals').hover();
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    expect((await backEnd.bodies(MATCHED_DEALS_LIST)).length).toBe(4);
  }).toPass();
  const asked = await backEnd.bodies(MATCHED_DEALS_LIST);
  expect(asked).toEqual([0, 1, 2, 3].map(number => ({ cityId: 273, page: number, pageSize: 10 })));

  await button(page, /Homes in Riyadh/).click();
  await page.getByRole('dialog').getByText('Jeddah').click();
  await expect(page.getByText('See all homes in Jeddah')).toBeAttached();
  await button(page, 'Show homes').click();
  await expect(page.getByRole('heading', { name: 'Homes for sale in Jeddah' })).toBeVisible();
  await expect
    .poll(async () => (await backEnd.bodies(PROPERTIES_FILTER_URL_V6)).at(-1))
    .toMatchObject({ cityId: 274, page: 0 });
});

test('a guest comes back to the deal that they call about, and asks for a home like one that is withheld', async ({
  page,
  backEnd,
}) => {
  // Asked without a language, the back end answers in Arabic.
  const search = { pageSize: 400, properties: true, propertyFor: 'sale' };
  const found = await backEnd.ask(PROPERTIES_FILTER_URL_V6, search);
  const flats = (found.data.properties as ListingRecord[]).filter(record => {
    const { sold, info } = listingView(record);
    return !sold && info.propertySubType === 'شقة';
  });
  const isLicensed = (record: ListingRecord) => Boolean(listingView(record).contact.zoziAdvLicNo);
  const properties = [flats.find(isLicensed), flats.find(record => !isLicensed(record))];
  await backEnd.fault(MATCHED_DEALS_LIST, { body: { status: true, data: { properties } } });

  await openAt(page, routes.HOME_PAGE_ROUTE, {}, 'ar');
  await page.getByRole('dialog').getByRole('button', { name: 'إغلاق' }).click();
  await button(page, /العروض/).click();
  await button(page, /الرياض/).click();
  await page.getByRole('button', { name: 'اتصال' }).first().click();
  await page.getByLabel('رقم الجوال').fill('500000002');
  await button(page, 'متابعة').click();
  await page.getByLabel('رمز التحقق').fill('1234');
  await expect(button(page, /عقارات في الرياض/)).toBeVisible();
  await expect.poll(() => backEnd.requests(SAVE_LEAD_CONTACTED)).toHaveLength(1);

  await page.getByRole('button', { name: 'تسجيل الاهتمام' }).first().click();
  await expect(page.getByRole('checkbox', { name: 'شقة' })).toBeChecked();
  await expect(page.getByRole('radio', { name: 'شراء' })).toBeChecked();
});
