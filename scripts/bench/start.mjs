// From the tap on the app's icon to the first home.
import { gzipSync } from 'node:zlib';
import { CARD, LINE, medians, report, visit, visitFloor } from './measure.mjs';

async function firstHome() {
  const scripts = [];
  const { app, bytes } = await visit('/', async page => {
    const note = response => response.request().resourceType() === 'script' && scripts.push(response);
    page.on('response', note);
    const app = await page.evaluate(card => window.shown(card), CARD);
    // The late pages are fetched from now on.
    page.off('response', note);
    // Read only now: the page's own thread hands the scripts out, and would start later for it.
    const bodies = await Promise.all(scripts.map(response => response.body()));
    return { app, bytes: bodies.reduce((sum, body) => sum + gzipSync(body).length, 0) };
  });
  const floor = await visitFloor(page => page.evaluate(line => window.shown(line), LINE));
  return { app, floor, ratio: app / floor, script: bytes / 1000 };
}

export const start = {
  async start() {
    const { app, floor, ratio, script } = await medians(firstHome);
    console.log(`first home ${app | 0} ms, floor ${floor | 0} ms`);
    report('first home, by the floor', ratio, 1.5, 'times');
    report('script for the first screen', script, 800, 'kB');
  },
};
