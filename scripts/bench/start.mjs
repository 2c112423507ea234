// From the tap on the app's icon to the first home.
import { gzipSync } from 'node:zlib';
import { CARD, LINE, medians, report, visit, visitFloor, visitQuietly } from './measure.mjs';

async function firstHome() {
  const app = await visitQuietly('/', page => page.evaluate(card => window.shown(card), CARD));
  const floor = await visitFloor(page => page.evaluate(line => window.shown(line), LINE));
  return { app, floor, ratio: app / floor };
}

/** What has been loaded by the first home: the late pages are fetched from then on. */
const scripts = () =>
  visit('/', async page => {
    const loaded = [];
    const note = response => response.request().resourceType() === 'script' && loaded.push(response.body());
    page.on('response', note);
    await page.evaluate(card => window.shown(card), CARD);
    page.off('response', note);
    return (await Promise.all(loaded)).reduce((sum, body) => sum + gzipSync(body).length, 0);
  });

export const start = {
  async start() {
    const { app, floor, ratio } = await medians(firstHome);
    console.log(`first home ${app | 0} ms, floor ${floor | 0} ms`);
    report('first home, by the floor', ratio, 1.7, 'times');
    report('script for the first screen', (await scripts()) / 1000, 800, 'kB');
  },
};
