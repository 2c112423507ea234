import { MY_POSTED_PROPERTIES_LIST } from '../../src/services/endpoints/myListings';
import { PP_AMENITIES_URL, PP_DETAILS_URL, PP_VERIFICATION_URL } from '../../src/services/endpoints/posting';
import { listingStatus } from '../../src/services/names/listingStatus';
import { cardOf, cards, listed, openAs } from '../myListings/myListings';
import { openLink } from '../support/door';
import { button, field } from '../support/find';
import { expect, test } from '../support/test';
import { resume } from './resume';

test('an owner verifies a title deed from its card', async ({ page, backEnd }) => {
  await openAs(page, backEnd, '500000001');
  const [listing] = await listed(backEnd, '500000001', listingStatus.TAB_TYPE_ACTIVE);
  const card = cardOf(page, listing?.id);
  const sheet = page.getByRole('dialog');
  const deed = sheet.getByRole('textbox', { name: 'Title deed number' });
  const checks = async () =>
    (await backEnd.requests(PP_VERIFICATION_URL)).filter(({ method }) => method === 'PUT');
  const firstPages = async () =>
    (await backEnd.requests(MY_POSTED_PROPERTIES_LIST)).filter(
      ({ path, body }) => path === MY_POSTED_PROPERTIES_LIST && (body as { page: number }).page === 0,
    );

  await button(card, 'Verify').click();
  await deed.fill('99999999999');
  await button(sheet, 'Verify').click();
  await expect(sheet.getByText('A title deed number has 12 digits')).toBeVisible();
  expect(await checks()).toEqual([]);

  await deed.fill('999999999999');
  await button(sheet, 'Verify').click();
  const refusal = sheet.getByText('The registry has no such title deed');
  await expect(refusal).toBeInViewport();
  await deed.fill('99999');
  await expect(refusal).toHaveCount(0);

  const loads = (await firstPages()).length;
  await deed.fill('444444444444');
  await button(sheet, 'Verify').click();
  await expect(sheet.getByRole('heading', { name: 'Property verified' })).toBeVisible();
  await expect(sheet.getByRole('alert').getByRole('button')).toHaveText([/Mortgaged/]);
  expect((await checks()).at(-1)?.body).toMatchObject({
    id: listing?.postPropertyId,
    deedNumber: '444444444444',
  });

  await button(sheet, 'Got it').click();
  await expect(card.getByText('Verified', { exact: true })).toBeVisible();
  await expect(button(card, 'Verify')).toHaveCount(0);
  expect(await firstPages()).toHaveLength(loads + 1);
});

test('a draft that is finished in a second sitting ends verified, also beneath a link', async ({
  page,
  backEnd,
}) => {
  await page.clock.install();
  await resume(page, backEnd, '500000001', {
    [PP_DETAILS_URL]: { mainTypeId: '2', propertyTypeId: '401', price: '45000' },
    [PP_AMENITIES_URL]: { amenities: ['balcony'] },
  });
  const deed = field(page, 'Title deed number');
  await deed.fill('310112345678');
  await backEnd.fault(PP_VERIFICATION_URL, { method: 'PUT', delayMs: 3000, times: 1 });
  const answer = page.waitForResponse(
    response => response.url().includes(PP_VERIFICATION_URL) && response.request().method() === 'PUT',
  );
  await button(page, 'Verify').click();
  // The registry may take long.
  await page.clock.runFor(20_000);
  await openLink(page, '/link/myproperty?type=active');
  await expect(cards(page).first()).toBeVisible();
  await answer;

  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Your listing is submitted' })).toBeVisible();
  await expect(page.getByTestId('infoWidget')).toHaveCount(0);
  await page.goBack();
  await expect(page.getByRole('tablist')).toBeVisible();
  await expect(deed).toHaveCount(0);
});
