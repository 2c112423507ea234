import { serve } from './server/serve';
import { createWorld } from './world/world';

/** `LISTEN` is the address to listen on; `BUNDLER_PORT` puts a running bundler in the place of the built app. */
const { PORT = '8080', LISTEN, BUNDLER_PORT } = process.env;

serve(createWorld(), {
  port: Number(PORT),
  host: LISTEN,
  app: BUNDLER_PORT ? Number(BUNDLER_PORT) : 'dist',
  isBusy: true,
}).then(({ address }) => console.log(`Selvar: ${address} (sign-in code 1234). Ctrl+C ends it.`));
