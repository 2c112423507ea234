import type { Page } from '@playwright/test';
import { CLOSE_REQUIREMENTS } from '../../src/services/endpoints/requirements';
import { button } from '../support/find';
import { expect, test } from '../support/test';
import { openRequirement, requirement, start } from './steps';

async function openCloseForm(page: Page, requirementId: number) {
  await openRequirement(page, requirementId);
  await button(page, 'Requirement options').click();
  await button(page, 'Close requirement').click();
}

test('one requirement is closed, and the next one is refused with its form kept', async ({
  page,
  backEnd,
}) => {
  await start(page, backEnd);
  await openCloseForm(page, 9109);
  await page.getByRole('radio', { name: 'No', exact: true }).click();
  await button(page, 'Submit').click();
  await expect(page.getByText('Choose a reason')).toBeVisible();
  await page.getByRole('checkbox', { name: 'Other' }).click();
  await button(page, 'Submit').click();
  await expect(page.getByRole('textbox')).toHaveAttribute('aria-invalid', 'true');
  await page.getByRole('textbox').fill('We moved abroad');
  await button(page, 'Submit').dblclick();
  await expect(page.getByRole('heading', { name: 'Thank you!' })).toBeVisible();
  expect(await backEnd.requests(CLOSE_REQUIREMENTS)).toMatchObject([
    {
      body: { requirementId: 9109, fulfilled: false, reasonId: [432], reasonDescription: 'We moved abroad' },
    },
  ]);
  await openRequirement(page, 9109);
  await expect(requirement(page)).toContainText('Closed');
  await expect(button(page, 'Requirement options')).toHaveCount(0);

  await openCloseForm(page, 9105);
  await page.getByRole('radio', { name: 'Yes', exact: true }).click();
  await expect(page.getByTestId('agentOption')).toHaveCount(3);
  await page.getByTestId('agentOption').last().click();
  await button(page, 'Submit').click();
  await expect(page.getByText('An agent is still preparing an offer')).toBeVisible();
  await expect(page.getByTestId('agentOption').last()).toBeChecked();
  await expect(button(page, 'Submit')).toBeEnabled();
});
