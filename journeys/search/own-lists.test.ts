import type { Page } from '@playwright/test';
import type { StoredSearch } from '../../src/domain/search/recentSearches';
import { routes } from '../../src/services/names/routes';
import { button, heading, tab } from '../support/find';
import { goTo } from '../support/openAt';
import { expect, open, test, visited } from '../support/test';

test.slow();

const recent: StoredSearch = {
  id: 1,
  countryId: [1],
  country: ['Saudi Arabia'],
  cityId: [274],
  city: ['Jeddah'],
  propertyFor: 'Rent',
  propertyForSlug: 'rent',
  propertySubType: ['Apartment'],
  propertySubTypeSlug: ['apartment'],
  searchTimestamp: 1,
};
const CHIP = 'Rent apartment in Jeddah';

const toPlans = (page: Page) => tab(page, 'Master plans').click();

test('home, the projects, the plans and the results each keep their own choice', async ({ page }) => {
  await visited(page, { userInfoReducer: { previousRecentSearchItems: [recent] } });
  await page.addInitScript(() => localStorage.setItem('noOfTimesAppOpened', '1'));
  await open(page, '/projects', { language: 'en' });
  const filters = page.getByRole('dialog');

  // Verified projects in Riyadh, and plans up to a price that none has.
  await button(page, /All of Saudi Arabia|^Saudi Arabia/).click();
  await button(page, /^Riyadh \(/).click();
  await button(page, 'Filters').click();
  await filters.getByRole('switch', { name: 'Verified only' }).click();
  await filters.getByRole('button', { name: /^(Show|Apply)/ }).click();
  const count = page.getByTestId('projects').getByText(/^\d+ results?$/);
  await expect(button(page, 'Filters 1')).toBeVisible();
  await expect(heading(page, 'Projects for sale in Riyadh')).toBeVisible();
  const found = await count.innerText();
  const expectProjects = async () => {
    await expect(heading(page, 'Projects for sale in Riyadh')).toBeVisible();
    await expect(button(page, 'Filters 1')).toBeVisible();
    await expect(count).toHaveText(found);
  };
  await toPlans(page);
  await button(page, 'Budget').click();
  await filters.getByRole('slider', { name: 'Maximum' }).press('Home');
  await filters.getByRole('button', { name: 'Apply' }).click();
  const expectPlans = () => expect(heading(page, 'No master plans match your search')).toBeVisible();
  await expectPlans();

  // Home shows plans at any price, whichever category it is turned to, and its search field can be closed again.
  await tab(page, 'Search').click();
  await button(page, 'Home').click();
  await expect(heading(page, 'Master plans')).toBeVisible();
  await page.getByRole('radio', { name: /Commercial/ }).click();
  await button(page, 'Search by city, then district').click();
  await button(page, 'Close').click();
  const toProjects = () => page.getByTestId(routes.PROJECT_PAGE_ROUTE).last().click();
  const expectOwn = async () => {
    await expectPlans();
    await tab(page, 'Projects').first().click();
    await expectProjects();
    await toPlans(page);
  };
  await toProjects();
  await expectOwn();

  // A search that home repeats is for the results alone, and it is what the requirement form fills in.
  await tab(page, 'Search').click();
  await button(page, 'Home').click();
  await button(page, CHIP).click();
  await expect(heading(page, 'Homes for rent in Jeddah')).toBeVisible();
  await expect(button(page, 'Filters 1')).toBeVisible();
  await toProjects();
  await expectOwn();
  await goTo(page, routes.POST_SHARE_REQUIREMENT, { isHomePage: true });
  await page.getByRole('switch', { name: 'Fill in the form for me' }).click();
  await expect(page.getByRole('radio', { name: 'Rent', exact: true })).toBeChecked();
  await expect(page.getByRole('checkbox', { name: 'Apartment' })).toBeChecked();
  await expect(page.getByText('Jeddah').last()).toBeVisible();

  await page.goto('/projects');
  await expectProjects();
  await toPlans(page);
  await expectPlans();
  await tab(page, 'Search').click();
  await expect(heading(page, 'Homes for rent in Jeddah')).toBeVisible();
});
