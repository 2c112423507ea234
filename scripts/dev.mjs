import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';
import { freePort, install, serve } from './ready.mjs';

await freePort('PORT', 8080);
const port = await freePort('BUNDLER_PORT', 8081);
install();

// The bundler reloads on a change only where it doesn't take itself for a build server.
const { CI, ...settings } = process.env;
// In a terminal of its own it would offer its bare address, and a code for an app that can't run this one.
const bundler = spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', '--port', String(port)], {
  stdio: ['ignore', 'pipe', 'inherit'],
  env: { ...settings, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
});
createInterface(bundler.stdout).on('line', line => {
  if (!line.startsWith('Waiting on')) console.log(line);
});
bundler.on('exit', code => process.exit(code ?? 0));
process.on('exit', () => bundler.kill());
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit());

const isUp = () =>
  fetch(`http://127.0.0.1:${port}/status`).then(
    ({ ok }) => ok,
    () => false,
  );
while (!(await isUp())) await new Promise(resolve => setTimeout(resolve, 200));
await serve({ BUNDLER_PORT: port });
