import { inflateSync } from 'node:zlib';
import type { Locator, Page } from '@playwright/test';
import { DEVELOPMENTS } from '../../sandbox/world/developments';
import { tone } from '../../src/components/theme/colors';
import type { PlotOutlineFeature } from '../../src/domain/development/records';
import { boundsOf } from '../../src/domain/places/geo';
import type { Bounds } from '../../src/platform/mapTypes';
import { MASTERPLAN_PAYMENT_OPTIONS_URL } from '../../src/services/endpoints/payments';
import { atCardPage } from '../payments/steps';
import { button, heading } from '../support/find';
import { atRest, map } from '../support/map';
import { openAt } from '../support/openAt';
import { expect, signedIn, test } from '../support/test';

test.slow();

const card = (page: Page) => page.getByTestId('childCard').last();
const pin = (page: Page) => page.getByTestId('plotPin').last();
const sides = (page: Page) => map(page).getByTestId('sideLength');
const reserve = (page: Page) => card(page).getByRole('button', { name: 'Reserve' });
const numberOf = (plot: PlotOutlineFeature) => String(plot.properties.planNo);

/** The box around a shape in the map's projection, with y growing downwards as on the screen. */
function projected(shape: unknown) {
  const mercator = (latitude: number) => (Math.asinh(Math.tan((latitude * Math.PI) / 180)) * 180) / Math.PI;
  const [west, south, east, north] = boundsOf(shape) as Bounds;
  const [top, bottom] = [-mercator(north), -mercator(south)];
  return { x: (west + east) / 2, y: (top + bottom) / 2, width: east - west, height: bottom - top };
}

async function middleOf(element: Locator) {
  const { x, y, width, height } = (await element.boundingBox())!;
  return { x: x + width / 2, y: y + height / 2, width, height };
}

/** Taps a plot while the map frames the whole plan, again if the outlines are not drawn yet. */
async function selectInPlan(page: Page, plot: PlotOutlineFeature, plots: PlotOutlineFeature[]) {
  const [screen, plan, target] = [await middleOf(map(page)), projected(plots), projected(plot)];
  const scale = Math.min((screen.width - 20) / plan.width, (screen.height - 20) / plan.height);
  await expect(async () => {
    await page.mouse.click(screen.x + (target.x - plan.x) * scale, screen.y + (target.y - plan.y) * scale);
    await expect(pin(page)).toHaveText(numberOf(plot), { timeout: 5000 });
  }).toPass({ timeout: 30_000 });
}

/** Zooms out from the selected plot until another one is in view, and taps it. The length labels give the scale. */
async function tapBeside(page: Page, plot: PlotOutlineFeature, selected: PlotOutlineFeature) {
  const ring = selected.geometry.coordinates[0]!;
  const [first, third, target] = [projected(ring.slice(0, 2)), projected(ring.slice(2, 4)), projected(plot)];
  await expect(async () => {
    await map(page).locator('canvas').press('Minus');
    await atRest(page);
    const [a, b] = [await middleOf(sides(page).nth(0)), await middleOf(sides(page).nth(2))];
    const scale = Math.hypot(a.x - b.x, a.y - b.y) / Math.hypot(first.x - third.x, first.y - third.y);
    const [x, y] = [a.x + (target.x - first.x) * scale, a.y + (target.y - first.y) * scale];
    expect(x > 10 && x < 380 && y > 130 && y < 560).toBe(true);
    await page.mouse.click(x, y);
  }).toPass({ intervals: [0], timeout: 30_000 });
}

async function openMap(page: Page, compoundId: number) {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await openAt(page, 'MAP_PLOTS', { compoundId });
  await atRest(page);
  const { features } = await (await page.request.get(`/files/plans/${compoundId}/outlines.json`)).json();
  return features as PlotOutlineFeature[];
}

test('the card and the reservation are always those of the selected plot', async ({ page, backEnd }) => {
  await signedIn(page, backEnd);
  const plots = await openMap(page, DEVELOPMENTS.masterPlan);
  const [seven, nine, eleven] = [plots[6]!, plots[8]!, plots[10]!];
  const sold = plots.find(({ properties }) => properties.avail === 'S')!;
  const foreign = plots.find(({ properties }) => properties.avail === 'NW')!;

  await selectInPlan(page, seven, plots);
  await expect(card(page)).toContainText(`no. ${numberOf(seven)}`, { ignoreCase: true });

  let release = () => {};
  const late = new Promise<void>(resolve => {
    release = resolve;
  });
  await page.route(`**/unit/${nine.id}`, route => late.then(() => route.continue()));
  await tapBeside(page, nine, seven);
  await expect(pin(page)).toHaveText(numberOf(nine));
  await expect(sides(page)).toHaveText(Array(4).fill(/^\d+\.\dm$/));
  await expect(card(page)).toBeHidden();
  const response = page.waitForResponse(`**/unit/${nine.id}`);
  release();
  const { data: record } = await (await response).json();
  await expect(card(page)).toContainText(`no. ${numberOf(nine)}`, { ignoreCase: true });

  const money = (amount: unknown) => Number(amount).toLocaleString('en');
  await reserve(page).click();
  const sheet = page.getByRole('dialog');
  await expect(sheet).toContainText(money(record.propertyInfo.salePrice));
  await expect(sheet).toContainText(money(record.reservation.price));
  await expect(sheet).toContainText(`Plot no. ${numberOf(nine)}`);
  await button(page, 'Continue').click();
  await expect(heading(page, 'Payment method')).toBeVisible();
  await expect(page.getByText(`${money(record.reservation.price)} SAR will be held`)).toBeVisible();
  await expect(page.getByText(record.propertyInfo.title, { exact: true }).last()).toBeVisible();
  expect(JSON.stringify(await backEnd.requests(MASTERPLAN_PAYMENT_OPTIONS_URL))).toContain(String(nine.id));
  await button(page, 'Back').click();
  await expect(heading(page, 'Payment method')).toBeHidden();
  // Whoever goes back without paying does not find the plot reserved by themselves.
  await expect(card(page)).toContainText('Available');
  await expect(reserve(page)).toBeVisible();

  await backEnd.fault(`/unit/${eleven.id}`, { status: 500 });
  await tapBeside(page, eleven, nine);
  await expect(page.getByText('We couldn’t load this plot')).toBeVisible();
  await expect(pin(page)).toHaveText(numberOf(eleven));
  await expect(card(page)).toBeHidden();

  await tapBeside(page, sold, eleven);
  await expect(card(page)).toContainText('Sold');
  await expect(reserve(page)).toBeHidden();

  await tapBeside(page, foreign, sold);
  await atRest(page);
  await expect(pin(page)).toHaveText(numberOf(sold));
  expect(await backEnd.requests(`/unit/${foreign.id}`)).toEqual([]);

  await page.goBack();
  await expect(pin(page)).toBeHidden();
  await expect(map(page)).toBeVisible();
});

/** The selected plot's colour, taken from a screenshot of one pixel below its pin. */
async function selectedColour(page: Page) {
  await expect(sides(page)).toHaveCount(4);
  const labels = await Promise.all((await sides(page).all()).map(middleOf));
  const mean = (axis: 'x' | 'y') => labels.reduce((sum, label) => sum + label[axis], 0) / labels.length;
  const clip = { x: Math.round(mean('x')), y: Math.round(mean('y')) + 30, width: 1, height: 1 };
  const png = await page.screenshot({ clip, scale: 'css' });
  const chunks: Buffer[] = [];
  for (let at = png.indexOf('IDAT'); at > 0; at = png.indexOf('IDAT', at + 4))
    chunks.push(png.subarray(at + 4, at + 4 + png.readUInt32BE(at - 4)));
  // The image data is one filter byte, then red, green and blue.
  const row = inflateSync(Buffer.concat(chunks));
  return `#${row.toString('hex', 1, 4).toUpperCase()}`;
}

test('a reserved plot is blue for its holder and orange for others, who can’t reserve it', async ({
  page,
  backEnd,
  browser,
}) => {
  await signedIn(page, backEnd, '500000002');
  const plots = await openMap(page, DEVELOPMENTS.masterPlan);
  const nine = plots[8]!;
  await selectInPlan(page, nine, plots);
  await expect.poll(() => selectedColour(page)).toBe(tone.green);

  await reserve(page).click();
  await button(page, 'Continue').click();
  await page.getByRole('radio', { name: /card/i }).click();
  await button(page, 'Continue').click();
  await atCardPage(page, /^Pay/);
  await button(page, 'Done').click();
  await expect(card(page)).toContainText('Reserved');
  await expect.poll(() => selectedColour(page)).toBe(tone.accent);

  const other = await browser.newPage();
  await signedIn(other, backEnd, '500000004');
  await openMap(other, DEVELOPMENTS.masterPlan);
  await selectInPlan(other, nine, plots);
  await expect(card(other)).toContainText('Reserved');
  await expect(reserve(other)).toBeHidden();
  await expect.poll(() => selectedColour(other)).toBe(tone.amber);
  await other.close();
});

test('a plan of 2,000 plots opens whole, and a plot leads to its page and back onto the map', async ({
  page,
}) => {
  const plots = await openMap(page, DEVELOPMENTS.largePlan);
  expect(plots.length).toBeGreaterThanOrEqual(2000);
  const plot = plots[1010]!;
  await selectInPlan(page, plot, plots);

  await card(page).getByRole('link').click();
  const location = page.getByTestId('planLocation');
  await expect(location.getByTestId('plotPin')).toHaveText(numberOf(plot), { timeout: 30_000 });
  await location.getByRole('button').click();
  await expect(sides(page)).toHaveCount(4, { timeout: 30_000 });
  await expect(card(page)).toContainText(`no. ${numberOf(plot)}`, { ignoreCase: true });
});
