/*
 * Opens the lead form of a media grid in both its variants and checks that typed details outlive a
 * look at the terms. FORMS pairs each opener with the manager id that brings it up and with the
 * lead that must reach the back end. Name and number are not typed again after the terms close, so
 * a lead that carries them proves that the form kept its state.
 */
import type { Page } from '@playwright/test';
import { EXAMPLES } from '../../sandbox/world/examples';
import { consts } from '../../src/services/names/consts';
import { routes } from '../../src/services/names/routes';
import { openAt } from '../support/openAt';
import { expect, test } from '../support/test';

/** The footer of the media grid opens the viewing form for a listing that we manage, else the WhatsApp sheet. */
async function openGrid(page: Page, managedById: number) {
  const data = {
    id: EXAMPLES.media,
    propIdentityTypeId: consts.PROPERTY_TYPE_ID,
    managedById,
    propertyOwner: { phone: '501234567', whatsApp: '501234567' },
  };
  await openAt(page, routes.PROPERTY_GRID_GALLERY_ROUTE, { data });
}

/**
 * The two forms send the same details under different keys, hence a separate expected lead for
 * each.
 */
const FORMS = [
  {
    opener: 'Request a viewing',
    manager: consts.SELVAR_MANAGED_PROPERTY,
    submit: 'Send the request',
    lead: { Name: 'Sara Ali', Phone: '551234567' },
  },
  {
    opener: 'WhatsApp',
    manager: consts.BROKER_MANAGED_PROPERTY,
    submit: 'Start the chat',
    lead: { name: 'Sara Ali', mobile: '551234567' },
  },
];

for (const { opener, manager, submit, lead } of FORMS)
  test(`"${opener}" keeps what was typed while the user reads the terms`, async ({ page, backEnd }) => {
    await openGrid(page, manager);
    await page.getByRole('button', { name: opener, exact: true }).click();
    await page.getByLabel('Full name').fill('Sara Ali');
    await page.getByLabel('Mobile number').fill('551234567');

    await page.getByRole('link', { name: /terms/i }).click();
    const terms = page.getByTestId('legalSheet');
    await expect(terms.frameLocator('iframe').getByText('What we do')).toBeVisible();
    // A count of zero would also hold for an empty frame, so the text is awaited first.
    await expect(terms.frameLocator('iframe').getByRole('heading', { level: 1 })).toHaveCount(0);
    await terms.getByRole('button', { name: 'Close' }).click();
    await expect(terms).toHaveCount(0);

    await page.getByRole('button', { name: submit }).click();
    await expect.poll(() => backEnd.steer('GET', 'leads')).toMatchObject([lead]);
  });
