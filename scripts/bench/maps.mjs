// What the main thread does for each frame while a finger drags a map.
import { go, load, medians, report, steer, stored, visit, worked, world } from './measure.mjs';

const { cardOf } = load('../../sandbox/areas/listings/cards.ts');
const { DEVELOPMENTS } = load('../../sandbox/world/developments.ts');
const { boundsOf } = load('../../src/domain/places/geo.ts');
const { makePlace } = load('../../src/domain/places/places.ts');
const { MAPBOX_PROPERTIES_FILTER_URL: PINS_URL } = load('../../src/services/endpoints/maps.ts');
const { consts } = load('../../src/services/names/consts.ts');

const MAP = '[data-testid=map]';
const PINS = 50;
const FRAMES = 90;
/** The circle that the finger draws, in points. */
const RADIUS = 50;

const atRest = page => page.locator(`${MAP}[aria-busy=false]`).waitFor();

/** Drags the map around in a circle: once until all tiles are there, and once to measure. */
async function dragged(page, devTools) {
  await atRest(page);
  const { x, y, width, height } = await page.locator(MAP).boundingBox();
  const move = step => {
    const angle = (2 * Math.PI * step) / FRAMES;
    return page.mouse.move(
      x + width / 2 + RADIUS * Math.cos(angle),
      y + height / 2 + RADIUS * Math.sin(angle),
    );
  };
  // Each move waits for its frame.
  const turn = async () => {
    for (let step = 1; step <= FRAMES; step++) await move(step);
  };
  await move(0);
  await page.mouse.down();
  await turn();
  await page.waitForTimeout(1000);
  const before = await worked(devTools);
  await turn();
  return ((await worked(devTools)) - before) / FRAMES;
}

/** The same drag on the app's map and on a bare one with the same view. */
async function drag(path, open, holds) {
  const question = {};
  const app = await visit(
    path,
    async (page, devTools) => {
      page.on('request', request => {
        if (request.url().includes('/atlas/style/')) question.style = request.url();
      });
      question.view = await open(page);
      const { x: left, y: top, width, height } = await page.locator(MAP).boundingBox();
      question.box = { left, top, width, height };
      return dragged(page, devTools);
    },
    { holds },
  );
  const floor = await visit('/bareMap.html', dragged, { holds: { question: JSON.stringify(question) } });
  return { app, floor, ratio: app / floor };
}

const riyadh = world.cities.find(({ name }) => name.en === 'Riyadh');
const onMap = stored({
  userInfoReducer: { lastView: consts.MAP_VIEW_MOBILE },
  searchRevamapReducer: {
    srpSelectedLocationList: [makePlace('city', { cityId: riyadh.id, name: riyadh.name.ar })],
  },
});

/** The results of a city, all of whose pins show. */
async function openPins(page) {
  const pins = page.locator('[data-testid=priceMarker]');
  await pins.nth(PINS - 1).waitFor();
  return { bounds: boundsOf(riyadh.outline), padding: { top: 64, right: 24, bottom: 112, left: 24 } };
}

async function pins() {
  // Some of the untidy ones lie nowhere.
  const homes = world.listings
    .filter(({ district, sent }) => district.city === riyadh && !sent)
    .slice(0, PINS);
  const properties = homes.map(home => cardOf(home, { language: 'ar', say: (_, ar) => ar, origin: '' }));
  const answer = { status: true, data: { properties, count: PINS } };
  await steer('POST', 'faults', { path: PINS_URL, body: answer });
  try {
    return await drag('/', openPins, onMap);
  } finally {
    await steer('DELETE', 'faults');
  }
}

/** The map of the largest plan. */
async function openPlots(page) {
  const compoundId = DEVELOPMENTS.largePlan;
  await go(page, 'MAP_PLOTS', { compoundId });
  await page.locator(MAP).waitFor();
  return { bounds: boundsOf(world.find(compoundId).plots.map(({ outline }) => outline)), padding: 10 };
}

async function show(what, measure) {
  const { app, floor, ratio } = await medians(measure);
  console.log(`${what}: ${app.toFixed(1)} ms a frame, bare map ${floor.toFixed(1)} ms`);
  report(`main thread for a dragged frame with ${what}, by the bare map's`, ratio, 2, 'times');
}

export const maps = {
  pins: () => show(`${PINS} pins`, pins),
  plots: () => show('2,000 plots', () => drag('/more', openPlots)),
};
