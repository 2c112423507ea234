import type { Page } from '@playwright/test';
import { PROPERTIES_FILTER_URL, PROPERTIES_FILTER_URL_V6 } from '../../src/services/endpoints/listings';
import { routes } from '../../src/services/names/routes';
import { testIds } from '../../src/services/names/testIds';
import { atCardPage } from '../payments/steps';
import { button } from '../support/find';
import { openAt } from '../support/openAt';
import { type BackEnd, expect, signedIn, test } from '../support/test';

test.slow();

const DISTRICTS = [27301, 27304];
const LAST = {
  countryId: [1],
  country: ['Saudi Arabia'],
  cityId: [273],
  city: ['Riyadh'],
  districtId: DISTRICTS,
  district: ['Al Malqa', 'Al Narjis'],
  propertyFor: 'Rent',
  propertyForSlug: 'rent',
  searchTimestamp: 1,
  propertySubType: ['Villa', 'Apartment'],
  propertySubTypeSlug: ['villa-townhouse', 'apartment'],
};
const card = (page: Page, name: string) => page.getByRole('link', { name, exact: true });

/** The home page of the resident, who has requirements and searched before. */
async function openHome(page: Page, backEnd: BackEnd) {
  await signedIn(page, backEnd, '500000005', { previousRecentSearchItems: [LAST] });
  // At the first launch and at every third one after it, a pop-up covers the page.
  await page.addInitScript(() => localStorage.setItem('noOfTimesAppOpened', '1'));
  await openAt(page, routes.HOME_PAGE_ROUTE, {});
}

test('a service and a rail lead to searches of their own, and the last search stays', async ({
  page,
  backEnd,
}) => {
  /** The last search for homes, or for projects. */
  const asked = async (url = PROPERTIES_FILTER_URL_V6) => (await backEnd.requests(url)).at(-1)?.body;
  const chip = page.getByRole('button', { name: /Rent.*Al Malqa/ });
  await openHome(page, backEnd);
  await expect(chip).toBeVisible();
  const seeAll = (rail: string) =>
    page.getByRole('heading', { name: rail }).locator('..').getByRole('button', { name: 'See all' }).click();

  await seeAll('Recommended homes');
  const { propertySubTypeSlug: propertyTypeData } = LAST;
  await expect
    .poll(() => asked())
    .toMatchObject({ pageSize: 16, propertyFor: 'rent', districtId: DISTRICTS, propertyTypeData });

  await button(page, 'Home').click();
  await seeAll('Recommended projects');
  const projects = () => asked(PROPERTIES_FILTER_URL);
  // The home page's own requests name the city as text.
  await expect.poll(projects).toMatchObject({ project: true, cityId: 273 });
  expect(await projects()).not.toHaveProperty('districtId');

  await page.goBack();
  await expect(chip).toBeVisible();
  await card(page, 'Riyadh homes').click();
  await expect.poll(() => asked()).toMatchObject({ pageSize: 16, propertyFor: 'sale', cityId: 273 });
  expect(await asked()).not.toHaveProperty('districtId');
});

test('the requirement on the home page is upgraded there, and shows its brokers', async ({
  page,
  backEnd,
}) => {
  const status = page.getByTestId(testIds.REQUIREMENT_STATUS_CARD);
  await openHome(page, backEnd);
  await status.getByTestId(testIds.STATUS_CARD_BUTTON).click();
  await button(page, 'Upgrade to premium').click();
  await page.getByRole('radio', { name: 'Debit or credit card' }).click();
  await button(page, 'Pay now').click();
  await atCardPage(page, 'Pay 150 SAR');
  await page.getByText('is now active').click();

  await page.goBack();
  await expect(status).toContainText('Premium');
  await status.getByTestId(testIds.STATUS_CARD_CLICK).click();
  await expect(page.getByTestId(testIds.MATCHEDAGENTS)).toHaveCount(8);
  await button(page, 'Requirement options').click();
  await button(page, 'Close requirement').click();
  await page.getByRole('radio', { name: 'No', exact: true }).click();
  await expect(page.getByRole('checkbox', { name: 'Other' })).toBeVisible();
});
