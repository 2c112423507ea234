import type { Page } from '@playwright/test';
import {
  ADD_UPDATE_SUBUSER_URL,
  CANCEL_INVITATION,
  GET_SUB_USER_LIST_URL,
  INVITE_SUB_USER_URL,
} from '../../src/services/endpoints/subUsers';
import { button } from '../support/find';
import { expect, open, signedIn, test } from '../support/test';

const LIST = '/sub-user-activity-page-route';
const row = (page: Page, name: string) => page.getByTestId('subUserRow').filter({ hasText: name });

test('a broker pages through the sub-users, renames one abroad and deletes another', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd, '500000004');
  await backEnd.fault(GET_SUB_USER_LIST_URL, { status: 500, times: 1 });
  await page.setViewportSize({ width: 390, height: 1100 });
  await open(page, LIST, { language: 'en' });
  await button(page, 'Try again').waitFor();
  await expect(page.getByText('You have not added any subuser yet.')).toBeHidden();
  await button(page, 'Try again').click();

  await expect(async () => {
    await page.getByTestId('subUserRow').last().scrollIntoViewIfNeeded();
    const pages = await backEnd.bodies(GET_SUB_USER_LIST_URL);
    expect(pages).toMatchObject([0, 0, 1, 2, 3].map(page => ({ page, pageSize: '10' })));
  }).toPass();
  await expect(page.getByTestId('subUserRow')).toHaveCount(23);
  expect(new Set(await page.getByTestId('subUserRow').allInnerTexts()).size).toBe(23);

  await row(page, 'Sara').click();
  await expect(page.getByText('(+971) 550000102')).toBeVisible();
  await button(page, 'Edit').click();
  await page.getByLabel('Full name').fill(' Sara Alali ');
  await button(page, 'Update Subuser').click();
  await expect(row(page, 'Sara Alali')).toContainText('+971');
  expect(await backEnd.bodies(ADD_UPDATE_SUBUSER_URL)).toEqual([
    { id: 102, fullName: 'Sara Alali', phoneNumberCountryCode: '971', phoneNumber: '550000102' },
  ]);

  // Whoever is deleted is gone from the list, also if that can't be read again.
  await row(page, 'Abdullah').click();
  await backEnd.fault(GET_SUB_USER_LIST_URL, { status: 500 });
  await button(page, 'Delete Subuser').click();
  await button(page, 'Delete').click();
  await expect(page.getByText('Subuser has been deleted')).toBeVisible();
  await expect(row(page, 'Sara Alali')).toBeVisible();
  await expect(row(page, 'Abdullah')).toHaveCount(0);
});

test('an invitation is refused, corrected, and cancelled', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, '500000007');
  await page.clock.install();
  await open(page, LIST, { language: 'en' });
  const [name, phone] = [page.getByLabel('Full name'), page.getByLabel(/number/i)];
  const refusal = page.getByText('This number cannot be invited.');

  await button(page, 'Invite Subuser').click();
  await name.fill('Salma Alharbi');
  await phone.fill('500000009');
  await button(page, 'Invite Subuser').click();
  await expect(refusal).toBeVisible();
  await expect(refusal).toBeHidden();
  await expect(name).toHaveValue('Salma Alharbi');

  await backEnd.fault(INVITE_SUB_USER_URL, { lost: true, times: 1 });
  await button(page, 'Invite Subuser').click();
  const unconfirmed = page.getByText('No confirmation yet.');
  await expect(unconfirmed).toBeVisible();
  await page.clock.runFor(5000);
  await expect(unconfirmed).toBeVisible();
  await button(page, 'Invite Subuser').click();
  await expect(refusal).toBeVisible();
  await phone.fill('512345678');
  await button(page, 'Invite Subuser').click();
  await expect(page.getByText('Invitation Sent!')).toBeVisible();
  await page.clock.runFor(2500);
  await expect(page.getByText('Invitation Sent!')).toBeVisible();

  await page.getByTestId('sheetShade').click({ position: { x: 20, y: 20 } });
  await expect(row(page, 'Salma Alharbi')).toContainText('Invited');
  await expect(page.getByTestId('sheetShade')).toBeHidden();
  await button(page, 'Invite Subuser').click();
  await expect(name).toHaveValue('');
  await button(page, 'Close').click();

  const cancel = async () => {
    await row(page, 'Salma Alharbi').click();
    await button(page, 'Cancel Invite').click();
    await button(page, 'Yes').click();
  };
  const ground = (text: string) =>
    page.getByText(text).evaluate(function find(element: Element): string {
      const { backgroundColor } = getComputedStyle(element);
      return backgroundColor === 'rgba(0, 0, 0, 0)' ? find(element.parentElement!) : backgroundColor;
    });
  await backEnd.fault(CANCEL_INVITATION, { body: { status: false, message: 'Too late' }, times: 1 });
  await cancel();
  const refused = await ground('Too late');
  await cancel();
  expect(await ground('The invitation is cancelled.')).not.toBe(refused);
  await expect(row(page, 'Tariq')).toBeVisible();
  await expect(row(page, 'Salma Alharbi')).toHaveCount(0);
});
