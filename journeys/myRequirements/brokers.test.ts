import type { Locator, Page } from '@playwright/test';
import {
  AGENT_CTA_URL,
  GET_ASSIGNED_AGENTS,
  GET_NOTIFY_LEAD,
  GET_SPECIFIC_REQUIREMENT,
  REQUEST_MORE_AGENTS,
  SHARE_BROKER_RATING_URL,
} from '../../src/services/endpoints/requirements';
import { events } from '../../src/services/names/events';
import { opened, recorded } from '../support/door';
import { button } from '../support/find';
import { holdBack } from '../support/moments';
import { expect, test } from '../support/test';
import { brokers, openRequirement, requirement, start } from './steps';

const star = (within: Locator, count: number) => within.getByRole('radio', { name: `${count} stars` });
const sheet = (page: Page) => page.getByRole('dialog');

async function openRatingForm(card: Locator, stars: number) {
  await card.getByRole('button', { name: 'Rate this agent' }).click();
  await star(sheet(card.page()), stars).click();
  await button(card.page(), 'Submit').waitFor();
}

test('a page shows only its own brokers, and keeps a contact with one of them', async ({ page, backEnd }) => {
  await start(page, backEnd);
  await openRequirement(page, 9109);
  await expect(brokers(page)).toHaveCount(3);
  const ofFirst = await brokers(page).allTextContents();
  await button(page, 'Back').click();

  const letGo = await holdBack(page, `${GET_SPECIFIC_REQUIREMENT}9111`);
  await openRequirement(page, 9111);
  await expect(page.getByRole('heading', { name: 'Requirement details' })).toBeVisible();
  await expect(brokers(page).or(requirement(page))).toHaveCount(0);
  letGo();
  await expect(brokers(page)).toHaveCount(3);
  expect(await brokers(page).allTextContents()).not.toEqual(ofFirst);

  await brokers(page).first().getByRole('button', { name: /^Call/ }).click();
  expect((await opened(page)).at(-1)).toMatch(/^tel:\+966\d{9}$/);
  await expect(brokers(page).first()).toContainText('Contacted');
  expect(await backEnd.requests(AGENT_CTA_URL)).toMatchObject([{ body: { requirementId: 9111 } }]);

  await backEnd.fault(GET_ASSIGNED_AGENTS, { status: 500 });
  await backEnd.fault(AGENT_CTA_URL, { status: 500 });
  // The app must reload the same kind of brokers as before: a list of another kind might lack some of them.
  const failedReload = page.waitForResponse(response =>
    response.url().endsWith(`${GET_ASSIGNED_AGENTS}9111`),
  );
  await brokers(page)
    .nth(1)
    .getByRole('button', { name: /^WhatsApp/ })
    .click();
  expect((await opened(page)).at(-1)).toMatch(/whatsapp.*Hello.*Jeddah/);
  await failedReload;
  await expect(brokers(page)).toHaveCount(3);

  await backEnd.mend();
  await page.reload();
  await button(page, 'Go to my requirements').click();
  await page.getByRole('button', { name: 'View agents (3)' }).nth(1).click();
  await expect(brokers(page).first()).toContainText('Contacted', { timeout: 10_000 });
  await expect(page.getByText('Contacted', { exact: true })).toHaveCount(1);
});

test('the notice of a match brings its broker to the open requirement, and opens over another one', async ({
  page,
  backEnd,
}) => {
  const notice = page.getByRole('link', { name: 'My requirements' }).last();
  /** Waits for the notice. It soon disappears, but comes again as long as the back end reports the match. */
  async function noticed() {
    const match = { requirementId: 9112, brokerId: 1 };
    await backEnd.fault(GET_NOTIFY_LEAD, { body: { status: true, data: match } });
    // While a request is running, the app sends no new one. So the test tries again until the notice shows.
    await expect
      .poll(async () => {
        await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
        return notice.count();
      })
      .toBe(1);
  }
  async function openNotice() {
    await notice.click();
    await backEnd.mend();
    await expect(notice).toHaveCount(0);
  }
  await start(page, backEnd);
  await openRequirement(page, 9112);
  await expect(brokers(page)).toHaveCount(3);
  const { data } = await backEnd.signIn('500000005');
  const added = await backEnd.ask(REQUEST_MORE_AGENTS, { requirementId: 9112 }, data.token);
  const matched = 3 + added.data.length;
  expect(matched).toBeGreaterThan(3);
  await noticed();
  await expect(brokers(page)).toHaveCount(matched);
  await openNotice();
  await expect(brokers(page)).toHaveCount(matched);

  await openRequirement(page, 9111);
  await expect(brokers(page)).toHaveCount(3);
  await noticed();
  await openNotice();
  await expect(brokers(page)).toHaveCount(matched);
  await button(page, 'Back').click();
  await expect(brokers(page)).toHaveCount(3);
});

test('further brokers show also where the answer doesn’t list them', async ({ page, backEnd }) => {
  await start(page, backEnd);
  await openRequirement(page, 9112);
  await expect(brokers(page)).toHaveCount(3);
  const { data } = await backEnd.signIn('500000005');
  const added = await backEnd.ask(REQUEST_MORE_AGENTS, { requirementId: 9112 }, data.token);
  await backEnd.fault(REQUEST_MORE_AGENTS, { body: { status: true } });
  await button(page, 'Request more agents').click();
  await expect(brokers(page)).toHaveCount(3 + added.data.length);
  await expect(button(page, 'Request more agents')).toBeEnabled();
});

test('only an accepted rating is thanked for, and further brokers run out', async ({ page, backEnd }) => {
  await start(page, backEnd);
  await openRequirement(page, 9105);
  await expect(brokers(page)).toHaveCount(3);
  const [accepted, refused] = [brokers(page).first(), brokers(page).last()];
  await openRatingForm(refused, 2);
  await page.getByRole('textbox').fill('Never called');
  await button(page, 'Submit').click();
  await expect(page.getByText('This rating was not accepted.')).toBeVisible();
  await expect(page.getByRole('textbox')).toHaveValue('Never called');
  await button(page, 'Close').click();

  await openRatingForm(accepted, 4);
  await page.getByRole('checkbox', { name: 'More choice' }).click();
  await page.getByRole('textbox').fill('Slow');
  await star(sheet(page), 5).click();
  await expect(page.getByRole('textbox')).toHaveValue('Slow');
  await page.getByRole('checkbox', { name: 'Knows the area' }).click();
  await button(page, 'Submit').click();
  await expect(page.getByRole('heading', { name: 'Awesome!' })).toBeVisible();
  await button(page, 'Close').click();
  await expect(star(accepted, 5)).toBeChecked();
  await expect(refused.getByRole('radio', { checked: true })).toHaveCount(0);
  expect(await backEnd.requests(SHARE_BROKER_RATING_URL)).toMatchObject([
    { body: { ratingValue: 2, ratingAttributesIds: [] } },
    {
      body: {
        ratingValue: 5,
        entityType: 'mm_requirement',
        entityId: 9105,
        reviewText: 'Slow',
        ratingAttributesIds: [8],
      },
    },
  ]);
  expect(await recorded(page, events.RATINGS_SUBMITTED_SCREEN)).toHaveLength(1);

  await button(page, 'Request more agents').click();
  await expect(page.getByRole('heading', { name: 'No more agents for now' })).toBeVisible();
  await button(page, 'Close').click();
  await expect(button(page, 'Request more agents')).toBeDisabled();
});

test('a slow rating leaves the review of the next agent as it is', async ({ page, backEnd }) => {
  await start(page, backEnd);
  await openRequirement(page, 9109);
  const letGo = await holdBack(page, SHARE_BROKER_RATING_URL);
  await openRatingForm(brokers(page).first(), 4);
  await button(page, 'Submit').click();
  await button(page, 'Close').click();
  await openRatingForm(brokers(page).last(), 2);
  await page.getByRole('textbox').fill('Never called');
  letGo();
  await expect(star(brokers(page).first(), 4)).toBeChecked();
  await expect(page.getByRole('textbox')).toHaveValue('Never called');
});

test('a requirement without brokers leads to the listings in its district', async ({ page, backEnd }) => {
  await start(page, backEnd);
  await backEnd.fault('district', { delayMs: 1500 });
  await openRequirement(page, 9107);
  await button(page, 'Explore homes').click();
  await expect(requirement(page)).toHaveCount(0);
  await expect
    .poll(async () => JSON.stringify((await backEnd.requests('search/listings')).at(-1)?.body))
    .toMatch(/^(?=.*27514)(?=.*"sale")(?=.*2000000)/);
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Our services' })).toBeVisible();
});
