// Builds the app twice, for development without keys and then for production with dummy keys, and inspects both.
import assert from 'node:assert/strict';
import { spawnSync } from 'node:child_process';
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { forgetOwnSettings, production } from './dummySettings.mjs';
import { install, run } from './ready.mjs';
import vendors from './vendors.js';

install();
const folder = mkdtempSync(path.join(tmpdir(), 'builds-'));
process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
forgetOwnSettings();
const PRODUCTION = production(folder);
const SDKS = vendors.unusedPackages({});

const attempt = (command, env) =>
  spawnSync(command, { shell: true, encoding: 'utf8', env: { ...process.env, ...env } });

/** Exports all three platforms; returns a function that gives the text of one platform's files of one kind. */
function exportApp(name, env) {
  const output = path.join(folder, name);
  run(`npx expo export --source-maps --output-dir "${output}"`, env);
  return (platform, extension) => {
    const scripts = path.join(output, '_expo/static/js', platform);
    const files = readdirSync(scripts).filter(file => file.endsWith(extension));
    assert.ok(files.length, `${name}: no ${extension} file for ${platform}`);
    return files.map(file => readFileSync(path.join(scripts, file), 'utf8')).join('\n');
  };
}

function check(name, env, { sdks, hasTestDoor }) {
  const textOf = exportApp(name, env);
  const bundled = platform => {
    const map = textOf(platform, '.map');
    return SDKS.filter(sdk => map.includes(`/node_modules/${sdk}/`));
  };
  for (const platform of ['android', 'ios']) {
    assert.deepEqual(bundled(platform), sdks, `${name}: the SDKs bundled for ${platform}`);
    const { stdout } = attempt(`npx expo-modules-autolinking react-native-config --json -p ${platform}`, env);
    const { dependencies } = JSON.parse(stdout);
    const linked = SDKS.filter(sdk => dependencies[sdk]?.platforms[platform]);
    assert.deepEqual(linked, sdks, `${name}: the SDKs linked for ${platform}`);
  }
  assert.deepEqual(bundled('web'), [], `${name}: the SDKs bundled for the browser`);
  assert.equal(/\.testDoor\b/.test(textOf('web', '.js')), hasTestDoor, `${name}: the test door`);
}

const refused = attempt(`npx expo export -p web --output-dir "${folder}/refused"`, {
  EXPO_PUBLIC_ENVIRONMENT: 'PROD',
});
assert.notEqual(refused.status, 0, 'a production build without addresses must fail');
assert.match(refused.stderr, /EXPO_PUBLIC_HOSTS lacks/);

// In this order: the production build must take nothing from the cache that the first one leaves.
check('development', {}, { sdks: [], hasTestDoor: true });
check('production', PRODUCTION, { sdks: SDKS, hasTestDoor: false });
run('node scripts/prebuild.mjs', PRODUCTION);
console.log('Both builds hold what they should.');
