// What the builds of both platforms begin with.
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { parseArgs } from 'node:util';
import { forgetOwnSettings, production } from './dummySettings.mjs';
import { install, run } from './ready.mjs';

/**
 * Makes the platform's project anew, in the folder of its name. The argument `--keys` adds all third-party services.
 * Returns a folder for the rest, which goes at the end.
 */
export function generateProject(platform) {
  const { values } = parseArgs({ options: { keys: { type: 'boolean' } } });
  install();
  const folder = mkdtempSync(path.join(tmpdir(), `${platform}-`));
  process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
  forgetOwnSettings();
  // Autolinking and the bundler read the settings too, while the app is built.
  if (values.keys) Object.assign(process.env, production(folder), { SENTRY_DISABLE_AUTO_UPLOAD: 'true' });
  run(`npx expo prebuild --platform ${platform} --no-install --clean`);
  return folder;
}
