import { build, install, serve } from './ready.mjs';

install();
build();
await serve();
