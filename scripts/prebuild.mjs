// Generates the Android project, and except on Windows the iOS project, in a temporary copy, and inspects them.
// Settings come from the environment or as arguments: `node scripts/prebuild.mjs NAME=VALUE …`. `--keys` adds dummy ones
// for all third-party services. With `--keep` the copy stays.
import { cpSync, mkdtempSync, readdirSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { parseArgs } from 'node:util';
import { production } from './dummySettings.mjs';
import { inspectProjects } from './nativeProjects.mjs';
import { EXPO, install, run } from './ready.mjs';

const { values, positionals } = parseArgs({
  options: { keep: { type: 'boolean' }, keys: { type: 'boolean' } },
  allowPositionals: true,
});

install();
const LEFT_OUT = new Set(['.git', '.expo', 'node_modules', 'android', 'ios', 'dist', 'test-results']);
const copy = mkdtempSync(path.join(tmpdir(), 'prebuild-'));
process.on('exit', () => {
  if (values.keep) console.log(`The projects are in ${copy}`);
  else rmSync(copy, { recursive: true, force: true });
});
for (const name of readdirSync('.'))
  if (!LEFT_OUT.has(name)) cpSync(name, path.join(copy, name), { recursive: true });
symlinkSync(path.resolve('node_modules'), path.join(copy, 'node_modules'), 'junction');

const settings = {
  ...(values.keys && production(copy)),
  ...Object.fromEntries(positionals.map(pair => pair.split(/=(.*)/s))),
};

process.chdir(copy);
run('npx expo prebuild --platform all --no-install', { ...EXPO, ...settings });
Object.assign(process.env, settings);
inspectProjects();
console.log('What was generated is as the phones and the stores want it.');
