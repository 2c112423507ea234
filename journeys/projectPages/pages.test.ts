import type { Page, Route } from '@playwright/test';
import { DEVELOPMENTS } from '../../sandbox/world/developments';
import type { Project } from '../../sandbox/world/records';
import { createWorld } from '../../sandbox/world/world';
import { COMPOUND_REPORT_PROJECT_URL, MUHAKATAT_PLOT_URL } from '../../src/services/endpoints/projects';
import { SAVE_ALL_SERVER_FAV_URL, SAVE_FAV_URL } from '../../src/services/endpoints/saved';
import { leftToRight } from '../../src/services/formats';
import { consts } from '../../src/services/names/consts';
import { routes } from '../../src/services/names/routes';
import { testIds } from '../../src/services/names/testIds';
import { button } from '../support/find';
import { goTo, openAt } from '../support/openAt';
import { expect, signedIn, test } from '../support/test';

const world = createWorld();
const { mixedProject, commercialProject, masterPlan } = DEVELOPMENTS;
const [slow, project] = [commercialProject, mixedProject].map(id => world.find(id)) as [Project, Project];

const given = (route: string, params: object) =>
  route === routes.MUHAKATAT_DETAIL_PAGE ? { param: params } : { params };
const go = (page: Page, route: string, params: object) => goTo(page, route, given(route, params));
const start = (page: Page, route: string, params: object, language?: 'ar' | 'en') =>
  openAt(page, route, given(route, params), language);
const pages = (page: Page) => page.getByTestId('detailPage');
const top = (page: Page) => pages(page).last();

test.slow();

test('a slow project never shows on the page of another, whose call is its own lead', async ({
  page,
  backEnd,
}) => {
  await signedIn(page, backEnd);
  const held = new Promise<Route>(hold => page.route(new RegExp(`projectId=${slow.id}`), hold));
  await start(page, routes.COMPOUND_DETAIL_PAGE_ROUTE, { id: slow.id });
  await button(page, 'Back').click();
  await expect(pages(page)).toHaveCount(0);
  await go(page, routes.COMPOUND_DETAIL_PAGE_ROUTE, { id: project.id });
  const expectOwn = async () => {
    await expect(pages(page)).toHaveCount(1);
    await expect(top(page).getByRole('heading').first()).toHaveText(project.title.en);
    await expect(top(page).getByTestId('adLicence')).toContainText(String(project.advertiser.company?.en));
    await expect(top(page).getByTestId('adLicence')).toContainText(project.reference);
    await expect(top(page).getByTestId('childCard')).toHaveCount(4);
    await expect(top(page).getByText(/33 more/)).toBeVisible();
  };
  await expect(top(page).getByRole('heading').first()).toHaveText(project.title.en);
  const late = await held;
  await late.fulfill({ response: await late.fetch() });
  await expectOwn();

  await top(page)
    .getByTestId('similarSection')
    .getByTestId('virediroCard')
    .first()
    .getByRole('link')
    .last()
    .click();
  await expect(pages(page)).toHaveCount(2);
  const reference = await top(page).getByTestId('adLicence').textContent();
  const similar = world.projects.find(other => reference?.includes(leftToRight(other.reference))) as Project;
  expect(similar.id).not.toBe(project.id);
  await top(page).getByTestId('childCard').first().getByRole('link').click();
  await expect(
    top(page).getByTestId('aboutProject').getByRole('link', { name: similar.title.en }),
  ).toBeVisible();
  await button(page, 'Back').click();
  await expect(pages(page)).toHaveCount(2);
  await button(page, 'Back').click();
  await expectOwn();

  await button(page, 'Call').click();
  await expect.poll(() => backEnd.steer('GET', 'leads')).toMatchObject([{ entityId: project.id }]);
});

test("a project's page leads to its description and media, and takes a report", async ({ page, backEnd }) => {
  await start(page, routes.COMPOUND_DETAIL_PAGE_ROUTE, { id: project.id });
  await expect(top(page).getByTestId('propertyViewer')).toBeVisible();
  const [kind] = project.kinds;
  const count = project.units.filter(unit => unit.kind.id === kind?.id).length;
  await expect(top(page).getByText(`${kind?.name.en} (${count})`)).toBeVisible();
  await page.getByTestId('aboutProject').getByRole('button', { name: 'See more' }).click();
  await expect(page.getByTestId('projectDescription')).toContainText(project.description.en);
  await button(page, 'Close').click();
  await top(page).getByRole('link', { name: 'Map view' }).click();
  await expect(button(page, 'Centre the map')).toBeVisible();
  await button(page, 'Close').click();

  await top(page).getByRole('tab', { name: 'Brochure' }).click();
  await button(page, 'View the brochure').click();
  await expect(page.getByRole('img', { name: '1 / 3' }).last()).toBeInViewport();
  await button(page, 'Close').click();
  await button(page, 'Download the brochure').scrollIntoViewIfNeeded();
  await button(page, 'Next').click();
  await expect(top(page).getByRole('img', { name: '2 / 3' })).toBeInViewport();

  await button(page, 'More options').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Report the project' }).click();
  const form = page.getByRole('dialog', { name: 'Report the project' });
  await form.getByLabel('Full name').fill('Noura Saad');
  await form.getByLabel('Mobile number').fill('501234567');
  await form.getByRole('button', { name: /^Reason/ }).click();
  await page.getByRole('checkbox', { name: 'Wrong price' }).click();
  await button(page, 'Confirm').click();
  await backEnd.fault(COMPOUND_REPORT_PROJECT_URL, {
    status: 200,
    body: { status: false, message: 'Not now' },
    times: 1,
  });
  await button(page, 'Send the report').click();
  await expect(form.getByText('Not now')).toBeVisible();
  await button(page, 'Send the report').click();
  await button(page, 'Return to the project').click();
  expect((await backEnd.requests(COMPOUND_REPORT_PROJECT_URL)).at(-1)?.body).toEqual({
    firstName: 'Noura Saad',
    phone: '+966-501234567',
    email: '',
    comments: '',
    reasons: ['Wrong price'],
    userTypeId: 1,
    projectId: project.id,
  });
});

test('a linked unit leads to its project, above the pages that the link has covered', async ({ page }) => {
  const title = top(page).getByRole('heading').first();
  await start(page, routes.COMPOUND_DETAIL_PAGE_ROUTE, { id: project.id });
  await expect(title).toHaveText(project.title.en);
  await go(page, routes.COMPOUND_DETAIL_PAGE_ROUTE, { id: slow.id });
  await expect(title).toHaveText(slow.title.en);
  await go(page, routes.UNIT_DETAIL_PAGE_ROUTE, { id: project.id + 4, compoundId: project.id });
  await top(page).getByTestId('aboutProject').getByRole('link', { name: project.title.en }).click();
  await expect(title).toHaveText(project.title.en);
  await button(page, 'Back').click();
  await expect(title).not.toHaveText(project.title.en);
  await button(page, 'Back').click();
  await expect(title).toHaveText(slow.title.en);
});

test('a plot opened alone finds its plan, and one that fails offers no reservation', async ({
  page,
  backEnd,
}) => {
  await start(page, routes.PLOT_DETAIL_PAGE, { id: masterPlan + 7, compoundId: masterPlan });
  await expect(button(page, 'Reserve')).toBeEnabled();
  await top(page).getByTestId('aboutProject').getByRole('link', { name: 'Yasmin Plan' }).click();
  await expect(top(page).getByRole('heading').first()).toHaveText('Yasmin Plan');
  await button(page, 'Back').click();
  await expect(pages(page)).toHaveCount(1);

  await backEnd.fault(`${MUHAKATAT_PLOT_URL}/${masterPlan}/unit/${masterPlan + 9}`, { status: 500 });
  await go(page, routes.PLOT_DETAIL_PAGE, { id: masterPlan + 9, compoundId: masterPlan });
  const retry = top(page).getByRole('button', { name: /again|retry/i });
  await expect(retry).toBeVisible();
  await expect(top(page).getByRole('button', { name: 'Reserve' })).toHaveCount(0);
  await backEnd.mend();
  await retry.click();
  await expect(top(page).getByTestId('adLicence')).toContainText(`${masterPlan}-9`);
});

for (const [kind, route, id] of [
  ['project', routes.COMPOUND_DETAIL_PAGE_ROUTE, project.id],
  ['plan', routes.MUHAKATAT_DETAIL_PAGE, masterPlan],
] as const)
  test(`un-saving a ${kind} also un-saves its cards, on the device and in the account`, async ({
    page,
    backEnd,
  }) => {
    await signedIn(page, backEnd, '500000002');
    const { token } = (await backEnd.signIn('500000002')).data;
    const savedIds = async () => {
      const query = { type: consts.SAVE_TYPE_PROPERTY, onlyPropertyIds: true };
      const { data } = await backEnd.ask(SAVE_ALL_SERVER_FAV_URL, query, token);
      const ids = data.properties as number[];
      return ids.filter(saved => saved >= id && saved <= id + 4).sort();
    };
    const hearts = top(page).getByRole('button', { name: 'Saved', exact: true });
    await start(page, route, { id });
    for (const index of [0, 1])
      await top(page).getByTestId('childCard').nth(index).getByRole('button', { name: 'Save' }).click();
    await expect(hearts).toHaveCount(3);
    await expect.poll(savedIds).toEqual([id, id + 1, id + 2]);

    await hearts.first().click();
    await expect(hearts).toHaveCount(0);
    await expect.poll(savedIds).toEqual([]);
  });

test('saving a rental unit files its project under the purpose of the project', async ({ page, backEnd }) => {
  const rental = project.units.find(({ purpose }) => purpose !== project.purpose);
  await signedIn(page, backEnd, '500000002');
  await start(page, routes.UNIT_DETAIL_PAGE_ROUTE, { id: rental?.id, compoundId: project.id });
  await top(page).getByTestId('aboutProject').waitFor();
  await top(page).getByRole('button', { name: 'Save', exact: true }).first().click();
  await expect
    .poll(() => backEnd.bodies(SAVE_FAV_URL))
    .toContainEqual(
      expect.objectContaining({
        entityIds: [expect.objectContaining({ id: project.id })],
        propertyFor: project.purpose,
      }),
    );
});

for (const language of ['ar', 'en'] as const)
  test(`the labels of a plan's bar fit a narrow phone (${language})`, async ({ page }) => {
    await page.setViewportSize({ width: 320, height: 640 });
    await start(page, routes.MUHAKATAT_DETAIL_PAGE, { id: masterPlan }, language);
    const labels = page.getByTestId(testIds.rootViewGalleryCTA).getByText(/\p{L}{2}/u);
    await expect(labels).toHaveCount(2);
    await expect
      .poll(() => labels.evaluateAll(all => all.map(label => label.scrollWidth - label.clientWidth)))
      .toEqual([0, 0]);
  });
