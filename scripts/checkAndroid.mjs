// Builds the Android app as for the store, and checks that phones with memory pages of 16 KB can load it. `--keys` adds
// all third-party services. It needs the Android SDK and Java 17, and makes the folder `android` anew.
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { generateProject } from './nativeBuild.mjs';
import { run } from './ready.mjs';

generateProject('android');
// One kind of processor is enough to compile everything.
const options = '-PreactNativeArchitectures=arm64-v8a "-Dorg.gradle.jvmargs=-Xmx4g -XX:MaxMetaspaceSize=1g"';
run(`cd android && ./gradlew :app:assembleRelease ${options}`);

const tools = path.join(process.env.ANDROID_HOME, 'build-tools');
// Those before version 35 don't know -P.
const newest = readdirSync(tools)
  .sort((a, b) => a.localeCompare(b, 'en', { numeric: true }))
  .at(-1);
run(
  `"${path.join(tools, newest, 'zipalign')}" -c -P 16 -v 4 android/app/build/outputs/apk/release/app-release.apk`,
);
console.log('The Android app builds, and its libraries are aligned.');
