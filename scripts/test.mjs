import { browser, install, run } from './ready.mjs';

// All installing comes first: no package changes while tests use it.
install();
await browser();
for (const check of ['lint', 'types', 'unit', 'journeys']) run(`npm run ${check}`);
