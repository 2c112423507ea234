import { spawn } from 'node:child_process';
import { install, serve } from './ready.mjs';

install();

// The bundler reloads on a change only where it doesn't take itself for a build server.
const { CI, ...settings } = process.env;
const port = process.env.BUNDLER_PORT ?? '8081';
const bundler = spawn(process.execPath, ['node_modules/expo/bin/cli', 'start', '--port', port], {
  stdio: 'inherit',
  env: { ...settings, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' },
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
