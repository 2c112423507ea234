import * as urls from '../../src/services/endpoints/posting';
import { PEOPLE } from '../../src/testing/visits/visit';
import { button, choose, field } from '../support/find';
import { start } from '../support/openAt';
import { expect, test } from '../support/test';
import { resume } from './resume';

test('a draft is found as it was left, with what was typed in the open step', async ({ page, backEnd }) => {
  await resume(page, backEnd, PEOPLE.owner, { [urls.PP_LOCATION_URL]: { lat: 24.8, long: 46.6 } });
  const step = (counter: string) => page.getByText(counter, { exact: true }).waitFor();
  const next = async (counter: string) => {
    await button(page, 'Next').click();
    await step(counter);
  };
  const comeBack = async () => {
    await page.getByTestId('bottomPlusIcon').click();
    await button(page, /^Add a listing/).click();
    await button(page, 'Continue').click();
  };
  const chosen = (name: string) => page.getByRole('radio', { name, exact: true, checked: true }).last();

  await step('3/7');
  await choose(page, 'Commercial');
  await choose(page, 'Commercial land');
  await field(page, 'Yearly rent').fill('45000');
  await page.getByRole('button', { name: 'Back' }).first().click();
  await expect(field(page, 'Yearly rent')).toBeHidden();
  await start(page);
  await comeBack();
  await step('3/6');
  await expect(chosen('Commercial land')).toBeVisible();
  await expect(field(page, 'Yearly rent')).toHaveValue('45,000');

  // A rent is no sale price.
  for (const counter of ['2/7', '1/7']) {
    await button(page, 'Back').click();
    await step(counter);
  }
  await choose(page, 'For sale');
  await next('2/7');
  await next('3/6');
  await expect(field(page, 'Sale price')).toHaveValue('');
  await expect(chosen('Commercial land')).toBeVisible();
});
