import { spawn } from 'node:child_process';
import { createInterface } from 'node:readline';
import { freePort, install, serve } from './ready.mjs';

await freePort('PORT', 8080);
const port = await freePort('BUNDLER_PORT', 8081);
install();

// With `CI` set, the bundler would not reload the app on a change.
const { CI, ...settings } = process.env;
// Like the back end, the bundler lets other machines in only where `LISTEN` is set.
const options = ['--port', String(port), settings.LISTEN ? '--lan' : '--localhost'];
// In a terminal, the bundler would print its own address, and a code for an app that can't run ours.
const bundler = spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', ...options], {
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
