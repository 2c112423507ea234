// Installs the iOS app's pods and links it for the simulator, on a Mac. `--keys` adds all third-party services.
// It makes the folder `ios` anew.
import { mkdtempSync, rmSync } from 'node:fs';
import { createRequire } from 'node:module';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { parseArgs } from 'node:util';
import { forgetOwnSettings, production } from './dummySettings.mjs';
import { install, run } from './ready.mjs';

const { values } = parseArgs({ options: { keys: { type: 'boolean' } } });
const { name } = createRequire(import.meta.url)('../app.json').expo;

install();
const folder = mkdtempSync(path.join(tmpdir(), 'ios-'));
process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
forgetOwnSettings();
// Autolinking and the bundler read the settings too, while the pods are installed and the app is built.
if (values.keys) Object.assign(process.env, production(folder), { SENTRY_DISABLE_AUTO_UPLOAD: 'true' });

run('npx expo prebuild --platform ios --no-install --clean');
run('pod install --project-directory=ios');
const options = [
  `-workspace ios/${name}.xcworkspace -scheme ${name} -configuration Release`,
  `-sdk iphonesimulator -destination "generic/platform=iOS Simulator"`,
  // Crashlytics' build phase uploads symbols with a tool that it expects among Xcode's own copies of the packages, and
  // skips that where there is none. With dummy keys an upload would fail.
  `-clonedSourcePackagesDirPath "${folder}/packages"`,
  'ARCHS=arm64 CODE_SIGNING_ALLOWED=NO',
];
run(`xcodebuild build ${options.join(' ')}`);
console.log('The iOS app links.');
