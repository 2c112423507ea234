// Part of `npm run lint`: refuses imports and uses of the store that break the order of rooms and features.
import { readdirSync, readFileSync } from 'node:fs';
import { check, FEATURES } from './house/rules.mjs';

const paths = readdirSync('src', { recursive: true })
  .filter(name => /\.[jt]sx?$/.test(name))
  .map(name => `src/${name.replaceAll('\\', '/')}`);
const faults = check(Object.fromEntries(paths.map(path => [path, readFileSync(path, 'utf8')])));
if (!readFileSync('ARCHITECTURE.md', 'utf8').includes(`\n${FEATURES.join(', ')}.\n`))
  faults.push('ARCHITECTURE.md lists the features in another order than scripts/house/rules.mjs');

for (const fault of faults) console.error(fault);
process.exitCode = faults.length ? 1 : 0;
