import type { Page } from '@playwright/test';
import { EXAMPLES } from '../../sandbox/world/examples';
import type { Listing } from '../../sandbox/world/records';
import { createWorld } from '../../sandbox/world/world';
import { PROPERTY_DETAIL_URL } from '../../src/services/endpoints/detail';
import { CALCULATOR_URL } from '../../src/services/endpoints/financing';
import { PROPERTIES_FILTER_URL_V6 } from '../../src/services/endpoints/listings';
import { unescaped } from '../../src/services/markup';
import { events } from '../../src/services/names/events';
import { opened, recorded } from '../support/door';
import { button } from '../support/find';
import { openListing, toListing } from '../support/listing';
import { expect, open, signedIn, standStill, test } from '../support/test';

type Card = { id: number; propertyInfo?: { title: string } };

const detail = (page: Page) => page.getByTestId('detailPage').last();
/** The heading with a title, which the back end may have told escaped. */
const heading = (page: Page, title = '') =>
  detail(page)
    .getByRole('heading', { name: unescaped(title) })
    .first();

/** The listing ids of the recorded events with this name. */
const reported = async (page: Page, event: string) =>
  (await recorded(page, event)).map(({ params }) => params.property_Id);

/** Opens the results and returns their listings. */
async function results(page: Page, language: 'ar' | 'en' = 'en'): Promise<Card[]> {
  const response = page.waitForResponse(response => response.url().includes(PROPERTIES_FILTER_URL_V6));
  await open(page, '/', { language });
  return (await (await response).json()).data.properties;
}

async function openCard(page: Page, { id }: Card) {
  const card = page.getByTestId('virediroCard').filter({ has: page.locator(`img[src*="/${id}/"]`) });
  await page.getByTestId('results').hover();
  await expect(async () => {
    if (!(await card.isVisible())) await page.mouse.wheel(0, 400);
    await expect(card).toBeVisible({ timeout: 1000 });
  }).toPass();
  await standStill(card);
  await card.click({ position: { x: 150, y: 100 } });
}

test('there and back: each page has its own title, photos, advertiser, rails and analytics', async ({
  page,
  backEnd,
}) => {
  test.slow();
  const world = createWorld();
  const home = world.find(EXAMPLES.deal) as Listing;
  const rail = (name: string) => detail(page).getByTestId(`${name}Section`).getByTestId('virediroCard');
  const rails = async () => [await rail('similar').allTextContents(), await rail('nearby').allTextContents()];
  const expectPageOf = async ({ id, title, advertiser, slug }: Listing) => {
    await expect(heading(page, title.en)).toBeVisible();
    await expect(detail(page).locator('img[src*="/properties/"]').first()).toHaveAttribute(
      'src',
      new RegExp(`/${id}/`),
    );
    await button(detail(page), 'WhatsApp').click();
    await expect
      .poll(async () => (await opened(page)).at(-1))
      .toMatch(new RegExp(`${advertiser.whatsApp}.*${slug}`));
    await button(detail(page), 'Share').click();
    await expect.poll(async () => (await reported(page, events.SHARE_PROP_DETAILS_EVENT)).at(-1)).toBe(id);
  };
  await signedIn(page, backEnd);
  await openListing(page, home.id);
  // The rails are the last blocks to mount.
  await rail('nearby').first().waitFor();
  await expect(rail('similar')).toHaveCount(5);
  await expect(rail('nearby')).toHaveCount(5);
  const own = await rails();
  await rail('nearby').first().getByRole('link').last().click();
  await expect.poll(() => reported(page, events.PDP_LOADED_EVENT)).toHaveLength(2);
  const other = world.find(Number((await reported(page, events.PDP_LOADED_EVENT))[1])) as Listing;
  await rail('nearby').first().waitFor();
  await expectPageOf(other);

  // The page underneath asks for nothing to be itself again.
  await backEnd.fault(PROPERTY_DETAIL_URL, { status: 500 });
  await page.goBack();
  await expectPageOf(home);
  await expect.poll(rails).toEqual(own);
  expect(await backEnd.requests(`${PROPERTY_DETAIL_URL}/${home.id}`)).toHaveLength(1);
  expect(await reported(page, events.PDP_LOADED_EVENT)).toEqual([home.id, other.id]);
});

test('fast next, slow server: the last listing opened stays, and one step back leads to the results', async ({
  page,
  backEnd,
}) => {
  test.slow();
  const cards = await results(page);
  const at = cards.findIndex((_, at) => at > 1 && cards.slice(at, at + 3).every(card => card.propertyInfo));
  const [first, slow, last] = cards.slice(at) as [Card, Card, Card];
  await backEnd.fault(`${PROPERTY_DETAIL_URL}/${slow.id}`, { delayMs: 3000 });
  await openCard(page, first);
  await expect(heading(page, first.propertyInfo?.title)).toBeVisible();

  const late = page.waitForResponse(response => response.url().includes(`${PROPERTY_DETAIL_URL}/${slow.id}`));
  await button(detail(page), 'Next').click();
  // Its card's record shows while the server takes its time.
  await expect(heading(page, slow.propertyInfo?.title)).toBeVisible();
  await button(detail(page), 'Next').click();
  await expect.poll(() => reported(page, events.PDP_LOADED_EVENT)).toContain(last.id);
  await (await late).finished();
  await page.evaluate(() => new Promise(done => requestIdleCallback(done)));
  await expect(heading(page, last.propertyInfo?.title)).toBeVisible();
  expect(await reported(page, events.N_PDP_CARD_CLICK_EVENT)).toEqual([first.id, slow.id]);

  await button(detail(page), 'Back').click();
  await expect(page.getByTestId('detailPage')).toHaveCount(0);
  expect(await reported(page, events.PDP_SRP_BACK_EVENT)).toEqual([last.id]);

  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, -20_000);
  await page.getByTestId('virediroCard').first().waitFor();
  await openCard(page, cards[0] as Card);
  await expect(button(detail(page), 'Next')).toBeVisible();
  await expect(button(detail(page), 'Previous')).toHaveCount(0);
});

test("a failing listing offers a retry and an unknown one the way back, never the last listing's facts", async ({
  page,
  backEnd,
}) => {
  const { title } = createWorld().find(EXAMPLES.deal) as Listing;
  await results(page);
  await backEnd.fault(PROPERTY_DETAIL_URL, { status: 500 });
  await toListing(page, EXAMPLES.deal);
  await expect(heading(page, "The listing couldn't be loaded")).toBeVisible();
  await backEnd.mend();
  await button(detail(page), 'Try again').click();
  await expect(detail(page)).toContainText(title.en);

  await toListing(page, 1);
  await expect(heading(page, 'This listing is not available')).toBeVisible();
  await expect(detail(page)).not.toContainText(title.en);
  await expect(detail(page).getByRole('button')).toHaveCount(2);
  await button(detail(page), 'Keep looking').click();
  await expect(page.getByTestId('detailPage')).toHaveCount(1);
  await expect(detail(page)).toContainText(title.en);
});

for (const language of ['ar', 'en'] as const)
  test(`nothing on the first screen moves when the record and the instalment arrive (${language})`, async ({
    page,
  }) => {
    test.slow();
    const card = (await results(page, language)).find(card => card.propertyInfo) as Card;
    let respond = () => {};
    const held = new Promise<void>(resolve => {
      respond = resolve;
    });
    for (const path of [PROPERTY_DETAIL_URL, CALCULATOR_URL])
      await page.route(
        url => url.pathname.startsWith(path),
        route => held.then(() => route.continue()),
      );
    await openCard(page, card);
    // The attributes are the last thing that a card's record fills.
    const area = detail(page)
      .getByText(/^(Area|المساحة)$/)
      .first();
    const place = async () => (await area.boundingBox())?.y;
    await area.waitFor();
    const before = await place();
    respond();
    await expect(detail(page).getByTestId('mortgageEstimate')).toBeVisible();
    await detail(page).getByTestId('nearbySection').waitFor();
    expect(await place()).toBe(before);
  });

test('scrolling tucks the tabs away and reports the calculator once; a second visit is marked as seen', async ({
  page,
}) => {
  test.slow();
  const card = (await results(page)).find(card => card.propertyInfo) as Card;
  await openCard(page, card);
  await detail(page).getByTestId('mortgageEstimate').waitFor();
  await expect(detail(page).getByText('Seen', { exact: true })).toHaveCount(0);
  const views = () => reported(page, events.MORTGAGE_VIEW_EVENT);
  expect(await views()).toHaveLength(0);
  await detail(page).getByTestId('mortgageEstimate').getByRole('button').click();
  await expect.poll(views).toHaveLength(1);

  const tabStart = async () => Math.round((await button(detail(page), 'Next').boundingBox())?.x ?? 0);
  const scrolling = await detail(page)
    .getByTestId('detailBlocks')
    .evaluate(blocks => {
      let step = 2;
      return Number(
        setInterval(() => {
          step = -step;
          blocks.scrollTop += step;
        }, 50),
      );
    });
  await expect.poll(tabStart).toBe(390 - 33);
  await page.evaluate(timer => clearInterval(timer), scrolling);
  await expect.poll(tabStart).toBeLessThan(390 - 60);
  expect(await views()).toHaveLength(1);

  await button(detail(page), 'Back').click();
  await openCard(page, card);
  await expect(detail(page).getByText('Seen', { exact: true }).first()).toBeVisible();
});

test('the title comes up over the photo with the white bar, not before it', async ({ page }) => {
  await openListing(page, EXAMPLES.deal);
  const isSudden = await detail(page)
    .getByTestId('detailBlocks')
    .evaluate(async blocks => {
      blocks.scrollTop = 600;
      for (;;) {
        await new Promise(requestAnimationFrame);
        const hidden = document.querySelectorAll('[data-testid=detailHeader] [aria-hidden=true]');
        const title = [...hidden].find(({ textContent }) => textContent);
        if (title) return title.checkVisibility({ visibilityProperty: true, opacityProperty: true });
      }
    });
  expect(isSudden).toBe(false);
});
