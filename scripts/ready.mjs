// Makes a checkout ready to run. Uses nothing but Node.js until the packages are there.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { connect } from 'node:net';
import path from 'node:path';
import { findBrowser } from './browser.js';

// Some packages load others in a way that older versions can't.
if (!process.features.require_module) {
  console.error(`This needs Node.js 24; 22.13 and 20.19.4 work too. You have ${process.version}.`);
  process.exit(1);
}

process.chdir(path.join(import.meta.dirname, '..'));

/** Settings under which Expo's commands need neither a network nor an answer. */
export const EXPO = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' };

/** Runs a command to its end; when it fails, we end with its exit code. */
export function run(command, settings = {}, stdio = 'inherit') {
  const { status } = spawnSync(command, {
    shell: true,
    stdio,
    env: { ...process.env, ...settings },
  });
  if (status !== 0) process.exit(status ?? 1);
}

/** The port that a setting names. Where something listens there already, we say so and end. */
export function freePort(setting, usual) {
  const port = Number(process.env[setting] ?? usual);
  return new Promise(resolve => {
    // Listening would not tell: on a Mac two programs can share a port.
    connect(port, 'localhost')
      .on('error', () => resolve(port))
      .on('connect', () => {
        console.error(`Port ${port} is taken. Set ${setting} to another one.`);
        process.exit(1);
      });
  });
}

const packagesOf = file => (existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {});

/** Installs the packages unless those that the lock file names are there; optional ones are for some systems only. */
export function install() {
  const held = packagesOf('node_modules/.package-lock.json');
  const isHeld = ([place, { version, optional }]) =>
    !place || held[place]?.version === version || (optional && !held[place]);
  if (Object.entries(packagesOf('package-lock.json')).every(isHeld)) return;
  console.log('Installing the packages, which takes a minute or two.');
  run('npm ci --include=dev --no-audit --no-fund --loglevel=error');
}

const SOURCES = [
  'package-lock.json',
  'app.json',
  'app.config.js',
  'metro.config.js',
  'babel.config.js',
  'tsconfig.json',
  'index.ts',
  'src',
  'public',
  // The bundler takes settings from these by itself.
  ...readdirSync('.').filter(name => name.startsWith('.env')),
];

/** One text for all that the browser's app is made of. */
function sourceMark() {
  const hash = createHash('sha1');
  const add = place => {
    if (statSync(place).isDirectory())
      for (const name of readdirSync(place).sort()) add(path.join(place, name));
    else if (!/\.(test|native)\.tsx?$|-worker\.mjs$/.test(place))
      hash.update(place).update(readFileSync(place));
  };
  SOURCES.filter(place => existsSync(place)).forEach(add);
  const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
  return hash.update(JSON.stringify(settings.sort())).digest('hex');
}

/** Builds the app for the browser into `dist` when its sources changed. */
export function build() {
  const made = 'dist/.sources';
  const mark = sourceMark();
  if (existsSync(made) && readFileSync(made, 'utf8') === mark) return;
  const fresh = `node_modules/.cache/dist-${process.pid}`;
  console.log('Building the app, which takes a minute or two the first time.');
  // It would list every file. Errors still show.
  run(`npx expo export -p web --output-dir ${fresh}`, EXPO, ['ignore', 'ignore', 'inherit']);
  writeFileSync(`${fresh}/.sources`, mark);
  rmSync('dist', { recursive: true, force: true });
  renameSync(fresh, 'dist');
}

/** Finds a Chromium for the journeys or installs one. */
export async function browser() {
  const { chromium } = await import('@playwright/test');
  const isThere = () => findBrowser() || existsSync(chromium.executablePath());
  if (isThere()) return;
  const isRoot = process.getuid?.() === 0;
  const system = existsSync('/etc/os-release') ? readFileSync('/etc/os-release', 'utf8') : '';
  const fromLibrary = `npx playwright install ${isRoot ? '--with-deps ' : ''}chromium`;
  // Debian's package is the browser itself, its relatives' only a pointer to another shop.
  const isDebian = isRoot && /^ID=debian$/m.test(system);
  run(isDebian ? `apt-get update && apt-get install -y chromium || ${fromLibrary}` : fromLibrary);
}

/** Starts the back end in this process, with the settings of `sandbox/main.ts`. */
export async function serve(settings = {}) {
  // npm tells only its shell to stop: when that has gone, we go too.
  const shell = process.ppid;
  if (process.env.npm_lifecycle_event)
    setInterval(() => process.ppid === shell || process.exit(), 500).unref();

  Object.assign(process.env, settings);
  const { register } = await import('tsx/cjs/api');
  register();
  createRequire(import.meta.url)('../sandbox/main.ts');
}
