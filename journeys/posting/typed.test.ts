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
  const unfinished = page.getByRole('heading', { name: 'You have an unfinished listing' });
  const comeBack = async () => {
    await page.getByTestId('bottomPlusIcon').click();
    await button(page, /^Add a listing/).click();
  };
  const leave = () => page.getByRole('button', { name: 'Back' }).first().click();
  const chosen = (name: string) => page.getByRole('radio', { name, exact: true, checked: true }).last();

  await step('3/7');
  await choose(page, 'Commercial');
  await choose(page, 'Commercial land');
  await field(page, 'Yearly rent').fill('45000');
  await leave();
  await expect(field(page, 'Yearly rent')).toBeHidden();
  await start(page);
  await backEnd.fault(urls.PP_STEPS_URL, { status: 500 });
  await comeBack();
  await expect(button(page, 'Try again')).toBeVisible();
  await expect(page.getByText('Ready to advertise?')).toBeHidden();
  await backEnd.mend();
  await button(page, 'Try again').click();
  await button(page, 'Continue').click();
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

  // Another one that is begun beside it is offered in its place.
  await leave();
  await button(page, 'Start a new listing').click();
  await button(page, /^Property An apartment/).click();
  await step('1/7');
  await leave();
  await expect(unfinished).toBeVisible();
});

test('a draft that is to be sold in place of rented stays so until it has a price', async ({
  page,
  backEnd,
}) => {
  await resume(page, backEnd, PEOPLE.owner, {
    [urls.PP_LOCATION_URL]: { lat: 24.8, long: 46.6 },
    [urls.PP_DETAILS_URL]: { mainTypeId: '2', propertyTypeId: '401', price: '45000' },
  });
  const step = (counter: string) => page.getByText(counter, { exact: true }).waitFor();
  const editBasics = async (counter: RegExp) => {
    await button(page, counter).click();
    await button(page, 'Edit: Basic information').click();
    await step('1/7');
  };
  const dropped = page.getByText('Your last changes were not saved');
  await step('4/7');
  for (const purpose of ['For rent', 'For sale']) {
    await editBasics(/^4\/7/);
    await choose(page, purpose);
    await expect(dropped).toBeHidden();
    await button(page, 'Close').click();
    await step('4/7');
  }
  await expect(dropped).toBeVisible();
  await button(page, /^Your last changes/).click();

  // What is on its way to the server is not lost.
  await editBasics(/^4\/7/);
  await choose(page, 'For rent');
  await backEnd.fault(urls.PP_BASIC_URL, { delayMs: 1000 });
  const saved = page.waitForResponse(response => response.url().includes(urls.PP_BASIC_URL));
  await button(page, 'Continue').click();
  await button(page, 'Close').click();
  await saved;
  expect(await dropped.count()).toBe(0);
  await backEnd.mend();

  await editBasics(/^4\/7/);
  await choose(page, 'For sale');
  await button(page, 'Continue').click();
  await step('2/7');
  await editBasics(/^2\/7/);
  await button(page, 'Close').click();
  await step('2/7');
  await page.getByRole('button', { name: 'Back' }).first().click();
  await start(page);
  await page.getByTestId('bottomPlusIcon').click();
  await button(page, /^Add a listing/).click();
  await button(page, 'Continue').click();
  await step('1/7');
  await expect(page.getByRole('radio', { name: 'For sale' })).toBeChecked();
});
