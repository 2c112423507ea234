import { browser, install, run } from './ready.mjs';

// All installing comes first: no package changes while tests use it.
install();
await browser();
run('npx playwright test journeys/sweeps');
// The flows in which a misunderstanding would be dear, against a back end that answers otherwise.
run('npx playwright test', { OTHERWISE: '1' });
