import { PP_BASIC_URL } from '../../src/services/endpoints/posting';
import { consts } from '../../src/services/names/consts';
import { listingStatus } from '../../src/services/names/listingStatus';
import { PEOPLE } from '../../src/testing/visits/visit';
import { listed } from '../myListings/myListings';
import { button, choose, field } from '../support/find';
import { toListing } from '../support/listing';
import { goTo, openAt, start } from '../support/openAt';
import { expect, signedIn, test } from '../support/test';

test('a home for sale is for rent only once it has a rent', async ({ page, browser, backEnd, server }) => {
  test.slow();
  const [home] = await listed(backEnd, PEOPLE.owner, listingStatus.TAB_TYPE_ACTIVE);
  const guest = await (await browser.newContext({ baseURL: server })).newPage();
  const expectGuestReads = async (price: string) => {
    await start(guest);
    await toListing(guest, home!.id);
    await expect(guest.getByTestId('detailPrice')).toHaveText(price);
  };
  const form = [
    'POST_PROPERTY_PAGE_ROUTE',
    { screen: 'POST_PROPERTY_FORM_PAGE_ROUTE', params: { propertyId: home!.postPropertyId } },
  ] as const;
  const step = (counter: string) => page.getByText(counter, { exact: true }).waitFor();
  const next = async (counter: string) => {
    await button(page, 'Next').click();
    await step(counter);
  };
  const back = async (...counters: string[]) => {
    for (const counter of counters) {
      await button(page, 'Back').click();
      await step(counter);
    }
  };
  const unsaved = page.getByText('Your last changes were not saved');
  const price = (label: string) => field(page, label);

  await expectGuestReads('1,300,000 SAR');
  await signedIn(page, backEnd, PEOPLE.owner);
  await openAt(page, ...form);
  await step('1/7');

  await test.step('whoever leaves after choosing it changes nothing', async () => {
    await expect(page.getByText('Each step is saved')).toHaveCount(0);
    await choose(page, 'For rent');
    await next('2/7');
    // It waits for its price, also while somebody only looks at the first step again.
    await button(page, /^2\/7/).click();
    await button(page, 'Edit: Basic information').click();
    await step('1/7');
    await button(page, 'Close').click();
    await step('2/7');
    expect(await unsaved.count()).toBe(0);
    await page.goBack();
    await expect(button(page, 'Next')).toBeHidden();
    await expect(unsaved).toBeVisible();
    await expectGuestReads('1,300,000 SAR');
  });

  await test.step('on the way back the choice stands, and can be taken back', async () => {
    await goTo(page, ...form);
    await step('1/7');
    await choose(page, 'For rent');
    await next('2/7');
    await next('3/7');
    await expect(price('Yearly rent')).toHaveValue('');
    await button(page, 'Next').click();
    await expect(page.getByText('Enter the yearly rent')).toBeVisible();
    await back('2/7', '1/7');
    await expect(page.getByRole('radio', { name: 'For rent' })).toBeChecked();
    await choose(page, 'For sale');
    await next('2/7');
    await next('3/7');
    await expect(price('Sale price')).toHaveValue('1,300,000');
  });

  const toRent = async () => {
    await back('2/7', '1/7');
    await choose(page, 'For rent');
    await next('2/7');
    await next('3/7');
    await price('Yearly rent').fill('90000');
  };

  await test.step('a change that has failed can be taken back, and nobody finishes it meanwhile', async () => {
    await toRent();
    await backEnd.fault(PP_BASIC_URL, { method: 'PUT', status: 500 });
    await button(page, 'Next').click();
    await expect(page.getByText(/may have/)).toBeVisible();
    await back('2/7', '1/7');
    await backEnd.mend();
    await choose(page, 'For sale');
    await next('2/7');
    // When the connection returns, the app checks every change whose outcome is unknown.
    await page.context().setOffline(true);
    await page.context().setOffline(false);
    await next('3/7');
    await next('4/7');
    await expectGuestReads('1,300,000 SAR');
    await back('3/7');
  });

  await test.step('a refused change leaves the old price too', async () => {
    await toRent();
    const refusal = { status: 200, body: { status: false, message: 'Not for rent' } };
    await backEnd.fault(PP_BASIC_URL, { method: 'PUT', ...refusal });
    await button(page, 'Next').click();
    await expect(page.getByText('Not for rent')).toBeVisible();
    await backEnd.mend();
    await expectGuestReads('1,300,000 SAR');
  });

  await test.step('the rent and the purpose are saved together, also where a connection breaks between them', async () => {
    await backEnd.fault(PP_BASIC_URL, { method: 'PUT', drop: true, times: 1 });
    await next('4/7');
    await expectGuestReads('90,000 SAR / year');
  });

  await test.step('the purpose follows its price also where the app has closed between them', async () => {
    await page.goBack();
    await expect(button(page, 'Next')).toBeHidden();
    await expect(unsaved).toBeHidden();
    await goTo(page, ...form);
    await step('1/7');
    await choose(page, 'For sale');
    await next('2/7');
    await next('3/7');
    await price('Sale price').fill('1250000');
    await backEnd.fault(PP_BASIC_URL, { method: 'PUT', status: 500 });
    await button(page, 'Next').click();
    await expect
      .poll(async () => (await backEnd.requests(PP_BASIC_URL)).at(-1)?.body)
      .toMatchObject({ listingTypeId: consts.PP_SALE_ID });
    await start(page);
    // If the user only steps through the form meanwhile, the app saves the new price once more.
    await goTo(page, ...form);
    await step('1/7');
    await backEnd.mend();
    await next('2/7');
    await next('3/7');
    await next('4/7');
    await start(page);
    await expect(() => expectGuestReads('1,250,000 SAR')).toPass();
  });
  await guest.context().close();
});
