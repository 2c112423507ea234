// Installs the iOS app's pods, links it, and starts it in a simulator, on a Mac. `--keys` adds all third-party services.
// It makes the folder `ios` anew.
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { createRequire } from 'node:module';
import { setTimeout as pause } from 'node:timers/promises';
import { generateProject } from './nativeBuild.mjs';
import { run } from './ready.mjs';

const { name, ios } = createRequire(import.meta.url)('../app.json').expo;

const folder = generateProject('ios');
run('pod install --project-directory=ios');
const options = [
  `-workspace ios/${name}.xcworkspace -scheme ${name} -configuration Release`,
  `-sdk iphonesimulator -destination "generic/platform=iOS Simulator" -derivedDataPath "${folder}/build"`,
  // Crashlytics' build phase uploads symbols with a tool that it expects among Xcode's own copies of the packages, and
  // skips that where there is none. With dummy keys an upload would fail.
  `-clonedSourcePackagesDirPath "${folder}/packages"`,
  // Signed for this Mac alone: without a signature the simulator's app has no keychain.
  'ARCHS=arm64 CODE_SIGN_IDENTITY=-',
];
run(`xcodebuild build ${options.join(' ')}`);

const simctl = (...words) =>
  execFileSync('xcrun', ['simctl', ...words], { encoding: 'utf8', maxBuffer: 1e8 });
const { devices } = JSON.parse(simctl('list', 'devices', 'available', '--json'));
const phone = Object.entries(devices)
  .sort(([a], [b]) => a.localeCompare(b, 'en', { numeric: true }))
  .flatMap(([system, list]) => (system.includes('.iOS-') ? list : []))
  .findLast(device => device.name.startsWith('iPhone'));
assert.ok(phone, 'this Xcode has no simulator of an iPhone');
simctl('bootstatus', phone.udid, '-b');
simctl('install', phone.udid, `${folder}/build/Build/Products/Release-iphonesimulator/${name}.app`);
// It prints the number of the app's process, which is one of this Mac.
const id = Number(simctl('launch', phone.udid, ios.bundleIdentifier).match(/: (\d+)/)[1]);
await pause(30_000);
try {
  process.kill(id, 0);
} catch {
  const about = `process == "${name}"`;
  console.error(
    simctl('spawn', phone.udid, 'log', 'show', '--last', '1m', '--predicate', about).slice(-20_000),
  );
  throw new Error('The iOS app ended at launch');
}
console.log('The iOS app links and starts.');
