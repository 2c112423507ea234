import { EXAMPLES } from '../../sandbox/world/examples';
import type { StoredSearch } from '../../src/domain/search/recentSearches';
import { PROPERTIES_FILTER_URL, PROPERTIES_FILTER_URL_V6 } from '../../src/services/endpoints/listings';
import { consts } from '../../src/services/names/consts';
import { button } from '../support/find';
import { type BackEnd, expect, open, test, visited } from '../support/test';

const recent: StoredSearch = {
  id: 1,
  countryId: [1],
  country: ['Saudi Arabia'],
  cityId: [273],
  city: ['Riyadh'],
  districtId: [27301, 27302, 27303],
  district: ['Al Malqa', 'Hittin', 'Al Yasmin'],
  propertyFor: 'Rent',
  propertyForSlug: consts.PROPERTY_RENT,
  propertySubType: ['Apartment', 'Villa', 'Floor'],
  propertySubTypeSlug: ['apartment', 'villa', 'floor'],
  searchTimestamp: 1,
};
const CHIP = 'Rent apartment, ...+2 in Al Malqa, ...+2';

const lastBody = async (backEnd: BackEnd, path: string) =>
  (await backEnd.requests(path)).at(-1)?.body as Record<string, unknown>;

test('a recent search searches again, and stays as it is', async ({ page, backEnd }) => {
  const prices = [{ name: consts.PROPERTY_PRICE, data: [{ min: 500_000, max: 1_000_000 }] }];
  await visited(page, {
    userInfoReducer: {
      previousRecentSearchItems: [recent],
      srpSelectedFilter: prices,
      selectedFilter: prices,
    },
    personalizeDataReducer: { favoriteRentItems: [{ id: EXAMPLES.rental, propIdentityType: 95 }] },
  });
  // The pop-up of the first launches is not what this is about.
  await page.addInitScript(() => localStorage.setItem('noOfTimesAppOpened', '1'));
  await open(page, '/', { language: 'en' });
  await button(page, 'Home').click();
  await expect(page.getByRole('heading', { name: 'Your saved homes' })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'Recommended homes' })).toBeVisible();

  await button(page, CHIP).click();
  await expect(page.getByRole('heading', { name: /for rent in/ })).toBeVisible();
  const asked = () => lastBody(backEnd, PROPERTIES_FILTER_URL_V6);
  await expect.poll(asked).toMatchObject({
    propertyFor: consts.PROPERTY_RENT,
    districtId: recent.districtId,
    propertyTypeData: expect.arrayContaining(['apartment', 'villa-townhouse', 'floor']),
  });
  expect(await asked()).not.toHaveProperty('priceRange');

  // Projects are for the whole city; the stored search keeps its districts.
  await button(page, 'Home').click();
  const projects = page.getByRole('heading', { name: 'Recommended projects' });
  await projects.locator('..').getByRole('button', { name: 'See all' }).click();
  await expect(page.getByRole('heading', { name: 'Projects for sale in Riyadh' })).toBeVisible();
  await expect.poll(() => lastBody(backEnd, PROPERTIES_FILTER_URL)).toMatchObject({ cityId: 273 });
  await page.getByRole('tab', { name: 'Search' }).click();
  await button(page, 'Home').click();
  await expect(button(page, CHIP)).toBeVisible();
});

test('what the home page opens in a tab leads back to it', async ({ page }) => {
  await visited(page, { userInfoReducer: { previousRecentSearchItems: [recent] } });
  await page.addInitScript(() => localStorage.setItem('noOfTimesAppOpened', '1'));
  await open(page, '/', { language: 'en' });
  await button(page, 'Home').click();

  const projects = page.getByRole('heading', { name: 'Recommended projects' });
  await projects.locator('..').getByRole('button', { name: 'See all' }).click();
  await expect(page.getByRole('heading', { name: 'Projects for sale in Riyadh' })).toBeVisible();
  await page.goBack();
  await expect(projects).toBeInViewport();
  await button(page, CHIP).click();
  await expect(page.getByRole('heading', { name: /for rent in/ })).toBeVisible();
  await page.goBack();
  await expect(button(page, CHIP)).toBeVisible();

  // So does a search that begins in its own field.
  await button(page, 'Search by city, then district').click();
  await button(page, 'Show homes').click();
  await expect(page.getByRole('heading', { name: /in Saudi Arabia/ })).toBeVisible();
  await page.goBack();
  await expect(button(page, CHIP)).toBeVisible();
});
