/*
 * Follows saved, seen and contacted items through the lists that show them, for a guest, for an
 * account and across the move from one to the other. State builds up within a journey: the numbers
 * on the tabs follow from the saves, visits and calls made earlier, so a step added or moved
 * changes later counts. Pages are checked against both the screen and the request bodies that the
 * back end received. The last two journeys also write straight to the back end with a token of
 * their own, as a second device would.
 */
import type { Page } from '@playwright/test';
import { DEVELOPMENTS } from '../../sandbox/world/developments';
import { EXAMPLES } from '../../sandbox/world/examples';
import type { Plan } from '../../sandbox/world/records';
import { createWorld } from '../../sandbox/world/world';
import { SAVE_ALL_SERVER_FAV_URL, SAVE_FAV_URL, UN_SAVE_FAV_URL } from '../../src/services/endpoints/saved';
import { consts } from '../../src/services/names/consts';
import { routes } from '../../src/services/names/routes';
import { button, cards, tab } from '../support/find';
import { toListing } from '../support/listing';
import { holdBack } from '../support/moments';
import { goTo, start } from '../support/openAt';
import { askForCode, type BackEnd, expect, open, signedIn, test } from '../support/test';

/**
 * Only read here, for ids and titles that the pages are expected to show.
 */
const world = createWorld();

const choice = (page: Page, name: string) => page.getByRole('radio', { name, exact: true });
const plans = (page: Page) => page.getByTestId('masterPlanListCard');
/**
 * Details can be opened one after another, so the last header is taken as that of the latest page.
 */
const header = (page: Page) => page.getByTestId('detailHeader').last();

const openPlan = (page: Page, id: number) => goTo(page, routes.MUHAKATAT_DETAIL_PAGE, { param: { id } });

/** From there to one of the pages behind the first card. */
async function openFromMore(page: Page, name: string) {
  // Begins from the start page, so it can be called wherever a journey stands.
  await start(page, 'ar');
  await page
    .getByRole('button', { name: /^العقارات/ })
    .first()
    .click();
  await button(page, name).click();
}

/**
 * The cast checks nothing: a body may lack entityIds, so readers that look inside need a default.
 */
const told = async (backEnd: BackEnd, path: string) =>
  (await backEnd.requests(path)).map(({ body }) => body as { type: string; entityIds: { id: number }[] });

test.slow();

test('a guest finds what they saved and saw, and takes it along into their account', async ({
  page,
  backEnd,
}) => {
  await open(page);
  // A saved button changes its name, so first() finds the next unsaved card in the second round.
  for (const count of [1, 2]) {
    await page.getByRole('button', { name: 'حفظ', exact: true }).first().click();
    await expect(page.getByRole('button', { name: 'محفوظ', exact: true })).toHaveCount(count);
  }
  await toListing(page, EXAMPLES.rental);
  await header(page).getByRole('button', { name: 'حفظ', exact: true }).click();
  await openPlan(page, DEVELOPMENTS.masterPlan);
  await header(page).getByRole('button', { name: 'حفظ', exact: true }).click();
  await expect(header(page).getByRole('button', { name: 'محفوظ', exact: true })).toBeVisible();

  await openFromMore(page, 'العقارات المحفوظة');
  await expect(tab(page, 'العقارات (3)')).toBeVisible();
  await expect(tab(page, 'المخططات (1)')).toBeVisible();
  // Counted before the removal, to show that a guest's change sends no such request.
  const before = await backEnd.requests('user-activity');
  const rental = cards(page).filter({ hasText: 'للإيجار' });
  await rental.getByRole('button', { name: 'محفوظ', exact: true }).click();
  await expect(rental).toHaveCount(0);
  await expect(tab(page, 'العقارات (2)')).toBeVisible();
  expect(await backEnd.requests('user-activity')).toHaveLength(before.length);
  await tab(page, 'المخططات (1)').click();
  await expect(plans(page)).toHaveCount(1);

  await openFromMore(page, 'ما شاهدته أو تواصلت بشأنه');
  // The page opens on contacted items, and this guest has only looked. The rental is the one
  // listing they opened, so it alone appears under seen.
  await expect(page.getByText('لا توجد نتائج')).toBeVisible();
  await choice(page, 'تمت المشاهدة').click();
  await expect(cards(page)).toHaveCount(1);
  await expect(cards(page)).toContainText('للإيجار');

  await start(page, 'ar');
  await askForCode(page, '500000002');
  await page.getByLabel('رمز التحقق').fill('1234');
  await expect(page.getByText('Khalid Alotaibi')).toBeVisible();
  // One request carries all three: the two homes left after the removal and the plan, which is
  // saved under the same type as homes.
  await expect
    .poll(async () =>
      (await told(backEnd, SAVE_FAV_URL)).filter(({ type }) => type === consts.SAVE_TYPE_PROPERTY),
    )
    .toEqual([expect.objectContaining({ entityIds: Array(3).fill(expect.anything()) })]);
  // The second round shows that the numbers last, and that nothing is added twice.
  for (const _ of ['signed in', 'after a reload']) {
    await openFromMore(page, 'العقارات المحفوظة');
    await expect(tab(page, 'العقارات (2)')).toBeVisible();
    await expect(tab(page, 'المخططات (1)')).toBeVisible();
    await expect(cards(page).getByRole('button', { name: 'محفوظ', exact: true })).toHaveCount(2);
  }
});

test('contacted, seen and saved never mix, and a failure is no empty list', async ({ page, backEnd }) => {
  // The first plan is opened and called, the second only opened. As the second is opened later, it
  // is expected first among the seen.
  const [contacted, seen] = [world.find(DEVELOPMENTS.masterPlan), world.plans[0]] as [Plan, Plan];
  await signedIn(page, backEnd, '500000002');
  await start(page, 'ar');
  await openPlan(page, contacted.id);
  await button(page, 'اتصال').click();
  await openPlan(page, seen.id);
  const isSeen = async () =>
    (await told(backEnd, SAVE_FAV_URL)).some(
      ({ type, entityIds = [] }) =>
        type === consts.SAVE_TYPE_PROPERTY_SEEN && entityIds.some(({ id }) => id === seen.id),
    );
  // Visits are reported in the background, so the lists are opened only once the server knows of
  // this one.
  await expect.poll(isSeen).toBe(true);

  await openFromMore(page, 'ما شاهدته أو تواصلت بشأنه');
  await tab(page, 'المخططات').click();
  const showsContacted = async () => {
    await expect(plans(page)).toHaveCount(1);
    await expect(plans(page)).toContainText(contacted.title.ar);
  };
  await showsContacted();
  await choice(page, 'تمت المشاهدة').click();
  await expect(plans(page).first()).toContainText(seen.title.ar);
  await tab(page, 'العقارات').click();
  await choice(page, 'تمت المشاهدة').click();
  // No listing was opened, so a plan showing up here would mean that the two kinds are mixed.
  await expect(page.getByText('لا توجد نتائج')).toBeVisible();
  // The tab comes back with seen still chosen, without choosing it again.
  await tab(page, 'المخططات').click();
  await expect(plans(page).first()).toContainText(seen.title.ar);
  await choice(page, 'تم التواصل').click();
  await showsContacted();

  // With the request dropped, the page must offer a retry and not claim that nothing is saved.
  await backEnd.fault(SAVE_ALL_SERVER_FAV_URL, { drop: true });
  await goTo(page, routes.SAVED_ITEMS_PAGE_ROUTE, {});
  const retry = button(page, 'إعادة المحاولة');
  await expect(retry).toBeVisible();
  await expect(page.getByText('لا توجد محفوظات بعد')).toHaveCount(0);
  // Neither a card: what lies beneath the page has no roles.
  await expect(page.getByRole('button', { name: /^(حفظ|محفوظ)$/ })).toHaveCount(0);
  await backEnd.mend();
  // From another phone.
  const { token } = (await backEnd.signIn('500000002')).data;
  const entityIds = [{ id: EXAMPLES.media, propIdentityType: consts.PROPERTY_TYPE_ID }];
  // Saved while the page still shows the failure, so only a fresh request can bring this listing
  // to the screen after the retry.
  await backEnd.ask(SAVE_FAV_URL, { type: consts.SAVE_TYPE_PROPERTY, entityIds }, token);
  await retry.click();
  await expect(tab(page, 'العقارات (1)')).toBeVisible();

  // A removal that the server refuses brings the card back.
  const held = cards(page);
  // The refusal comes with HTTP status 200 and is told only by the body, so the page has to read
  // status there.
  await backEnd.fault(UN_SAVE_FAV_URL, {
    status: 200,
    body: { status: false, message: 'ليس الآن' },
  });
  // Holds the exchange until letGo is called. That leaves time to see the card vanish before the
  // server has answered, and only then return.
  const letGo = await holdBack(page, UN_SAVE_FAV_URL);
  await held.getByRole('button', { name: 'محفوظ', exact: true }).click();
  await expect(held).toHaveCount(0);
  letGo();
  await expect(held).toHaveCount(1);
});

test('an account finds all that it has saved, and its plots and units open as what they are', async ({
  page,
  backEnd,
}) => {
  // The plot and the unit have the ids right after those of their plan and project.
  const [plot, unit] = [DEVELOPMENTS.masterPlan + 1, DEVELOPMENTS.mixedProject + 1];
  const homes = world.listings.slice(0, 60).map(({ id }) => id);
  // The order matters: the plot is saved last and the unit just before it, and the list is
  // expected to show the newest first.
  const ids = [...homes, DEVELOPMENTS.masterPlan, DEVELOPMENTS.mixedProject, unit, plot];
  const { token } = (await backEnd.signIn('500000002')).data;
  const entityIds = ids.map(id => ({ id }));
  await backEnd.ask(SAVE_FAV_URL, { type: consts.SAVE_TYPE_PROPERTY, entityIds }, token);

  await signedIn(page, backEnd, '500000002');
  await start(page, 'en');
  await goTo(page, routes.SAVED_ITEMS_PAGE_ROUTE, {});
  // Of the 64 saved ids, the plan has its own tab, which leaves 60 homes, the project, the unit
  // and the plot.
  await expect(tab(page, 'Properties (63)')).toBeVisible();
  await expect(tab(page, 'Master plans (1)')).toBeVisible();
  // Card 0 is the plot and card 1 the unit. Each must open its own kind of page, told apart by the
  // reserve button.
  for (const [place, reserve] of ['masterplanReserveButton', 'reserveButton'].entries()) {
    await cards(page).nth(place).getByRole('link').last().click();
    await expect(page.getByTestId(reserve)).toBeVisible();
    await page.goBack();
  }
});
