import { build, freePort, install, serve } from './ready.mjs';

await freePort('PORT', 8080);
install();
build();
await serve();
