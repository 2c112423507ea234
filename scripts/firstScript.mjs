// Fails when the scripts that the browser needs for the first screen, those that index.html names, grow too large.
import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';
import { build } from './ready.mjs';

/** In kB, gzipped. */
const LIMIT = 800;

build();
const scripts = [...readFileSync('dist/index.html', 'utf8').matchAll(/<script[^>]* src="([^"]+)"/g)];
if (!scripts.length) throw new Error('dist/index.html names no script.');
const size = scripts.reduce((sum, [, path]) => sum + gzipSync(readFileSync(`dist${path}`)).length, 0) / 1000;
console.log(`Scripts of the first screen: ${size.toFixed(0)} kB gzipped, at most ${LIMIT}.`);
if (size > LIMIT) {
  console.error(
    'Look for a page or a library that is imported at start, or a module that two import()s share.',
  );
  process.exit(1);
}
