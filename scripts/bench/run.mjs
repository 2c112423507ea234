// Measures the app in a browser on a processor slowed four times, beside floors: bare pages that do the least that the
// same frameworks and the same map library can. Prints the medians of five runs, of all measures or of those named:
// `npm run bench -- chip typing`.
import { auctions } from './auctions.mjs';
import { lists } from './lists.mjs';
import { maps } from './maps.mjs';
import { end } from './measure.mjs';
import { memory } from './memory.mjs';
import { start } from './start.mjs';

const MEASURES = { ...start, ...lists, ...maps, ...auctions, ...memory };

try {
  const named = process.argv.slice(2);
  for (const name of named.length ? named : Object.keys(MEASURES)) await MEASURES[name]();
} finally {
  await end();
}
