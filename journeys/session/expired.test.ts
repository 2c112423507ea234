import type { Page } from '@playwright/test';
import { DELETE_ACCOUNT_URL } from '../../src/services/endpoints/account';
import { routes } from '../../src/services/names/routes';
import { PEOPLE } from '../../src/testing/visits/visit';
import { field, press } from '../support/find';
import { FORMS, type Form, fillIn, seeFilled } from '../support/forms';
import { endSessionAt } from '../support/moments';
import { goTo, leaveTo, openAt, start } from '../support/openAt';
import { type BackEnd, expect, open, signedIn, test } from '../support/test';

async function signInAgain(page: Page, phone: string) {
  await press(page, 'Sign in');
  await field(page, 'Mobile number').fill(phone);
  await press(page, 'Continue');
  await field(page, 'Verification code').fill('1234');
}

/** Presses the button with a session that has just ended, and sees that one is told. */
async function sendTooLate(page: Page, backEnd: BackEnd, name: string, url: string) {
  await backEnd.steer('DELETE', 'log');
  await endSessionAt(page, backEnd, url);
  await press(page, name);
  await expect(page.getByText('You have been signed out.').last()).toBeVisible();
  await expect(page.getByRole('progressbar')).toHaveCount(0);
}

test.slow();

for (const [person, forms] of Object.entries(FORMS))
  test(`whoever is signed out at the button goes on with what was typed: ${person}`, async ({
    page,
    backEnd,
  }) => {
    const phone = PEOPLE[person as keyof typeof FORMS];
    await signedIn(page, backEnd, phone);
    await open(page, '/more', { language: 'en' });
    for (const [name, form] of Object.entries(forms))
      await test.step(name, async () => {
        const { button, url } = form;
        await page.getByRole('tablist').waitFor();
        await fillIn(page, form);

        await sendTooLate(page, backEnd, button, url);
        await signInAgain(page, phone);
        await seeFilled(page, form);
        await press(page, button);
        await expect
          .poll(async () =>
            (await backEnd.requests(url))
              .filter(({ method, path }) => method !== 'GET' && path === url)
              .map(({ status }) => status),
          )
          .toEqual([401, 200]);
        await leaveTo(page, routes.MORE_PAGE_SCREEN);
      });
  });

test('a guest who sends what takes an account is asked to sign in, and finds what was typed', async ({
  page,
}) => {
  const form = FORMS.developer?.['master plan'] as Form;
  await start(page);
  await fillIn(page, form);
  await press(page, form.button);
  await expect(page.getByText('Sign in to go on')).toBeVisible();
  await expect(page.getByText('You have been signed out.')).toHaveCount(0);
  await signInAgain(page, PEOPLE.developer);
  await seeFilled(page, form);
  await press(page, form.button);
  await expect(page.getByText(/^Your request number/)).toBeVisible();
});

test('somebody else finds nothing of it', async ({ page, backEnd }) => {
  await signedIn(page, backEnd, PEOPLE.plain);
  await openAt(page, routes.DELETE_ACCOUNT_PAGE_ROUTE);
  await field(page, 'Why are you leaving?').fill('I found a home');
  await press(page, 'Delete');
  await sendTooLate(page, backEnd, 'Delete my account', DELETE_ACCOUNT_URL);
  expect(await backEnd.requests(DELETE_ACCOUNT_URL)).toMatchObject([{ status: 401 }]);
  await signInAgain(page, PEOPLE.resident);
  await expect(page.getByText('Maryam Hassan Idris Karim')).toBeVisible();
  await expect(page).toHaveURL(/\/more$/);
  await goTo(page, routes.DELETE_ACCOUNT_PAGE_ROUTE);
  await expect(field(page, 'Why are you leaving?')).toHaveValue('');
});
