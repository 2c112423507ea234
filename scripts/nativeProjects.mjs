// What the stores and the phones demand of the generated native projects, and no compiler here would say.
import assert from 'node:assert/strict';
import { execFileSync } from 'node:child_process';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

/**
 * Without the text iOS ends an app that reaches for such a thing, and the App Store refuses one that merely links code
 * for it. A web page reaches for camera, microphone and photos too, when it lets people upload or save a picture.
 */
const PURPOSES = {
  NSCameraUsageDescription: /\b(AVCaptureDevice|UIImagePickerController|WKWebView)\b/,
  NSMicrophoneUsageDescription: /\b(AVAudioRecorder|requestRecordPermission|AVCaptureDevice|WKWebView)\b/,
  NSPhotoLibraryUsageDescription: /\bPHPhotoLibrary\b/,
  NSPhotoLibraryAddUsageDescription:
    /\b(UIImageWriteToSavedPhotosAlbum|WKWebView|UIActivityViewController)\b/,
  NSLocationWhenInUseUsageDescription: /\bCLLocationManager\b/,
  // Nobody is asked for it, but the map's own framework, which isn't among these sources, could ask.
  NSLocationAlwaysAndWhenInUseUsageDescription: /\b(MLNMapView|requestAlwaysAuthorization)\b/,
  NSMotionUsageDescription: /\bCM(MotionActivity|MotionManager|Pedometer|Altimeter)/,
  NSFaceIDUsageDescription: /\bLAContext\b/,
  NSContactsUsageDescription: /\bCNContactStore\b/,
  NSCalendarsUsageDescription: /\bEKEventStore\b/,
  NSBluetoothAlwaysUsageDescription: /\bCBCentralManager\b/,
  NSSpeechRecognitionUsageDescription: /\bSFSpeechRecognizer\b/,
};
const NOT_FOR_IOS = /(^|\/)(android|node_modules|examples?|[^/]*Tests?|windows|macos)\//;

const autolinking = (command, platform = 'ios') =>
  JSON.parse(
    execFileSync('npx', ['expo-modules-autolinking', command, '--json', '-p', platform], {
      encoding: 'utf8',
      maxBuffer: 1e8,
    }),
  );

/** The folders of all packages that this build links on iOS, by name. */
function linkedPackages() {
  const { modules } = autolinking('resolve');
  const { dependencies } = autolinking('react-native-config');
  return new Map([
    ...modules.map(({ packageName, pods }) => [packageName, pods[0]?.podspecDir]),
    ...Object.entries(dependencies).map(([name, { platforms, root }]) => [name, platforms.ios && root]),
  ]);
}

const nativeCode = folder =>
  readdirSync(folder, { recursive: true })
    .filter(file => /\.(swift|mm?)$/.test(file) && !NOT_FOR_IOS.test(file))
    .map(file => readFileSync(path.join(folder, file), 'utf8'))
    .join('\n');

/** The iOS app has a text for everything that its code reaches for, in both languages. */
function checkPurposes(packages, app) {
  const code = [...packages.values()].filter(Boolean).map(nativeCode).join('\n');
  const files = [
    'Info.plist',
    'Supporting/ar.lproj/InfoPlist.strings',
    'Supporting/en.lproj/InfoPlist.strings',
  ];
  const texts = files.map(file => readFileSync(path.join(app, file), 'utf8'));
  for (const [key, use] of Object.entries(PURPOSES)) {
    const lacking = files.filter((_, i) => !texts[i].includes(key));
    assert.ok(!use.test(code) || !lacking.length, `linked code needs ${key}, which is not in ${lacking}`);
  }
}

const readJson = file => JSON.parse(readFileSync(file, 'utf8'));
const versionOf = name => readJson(`node_modules/${name}/package.json`).version;

/** React Native's and Expo's packages fit together only in the versions that Expo names; a patch may differ. */
function checkVersions() {
  const wanted = readJson('node_modules/expo/bundledNativeModules.json');
  const series = version => version.match(/\d+\.\d+/)?.[0];
  for (const name of Object.keys(readJson('package.json').dependencies))
    if (wanted[name])
      assert.equal(series(versionOf(name)), series(wanted[name]), `${name} isn't what Expo wants`);
}

/** Firebase's packages link from version 26.3.3 on, as dynamic frameworks. Their upload of symbols wants the file. */
function checkFirebase() {
  const isLinkable =
    versionOf('@react-native-firebase/app').localeCompare('26.3.3', 'en', { numeric: true }) >= 0;
  assert.ok(isLinkable, 'this version of @react-native-firebase/app links Firebase twice on iOS');
  assert.equal(readJson('ios/Podfile.properties.json')['ios.useFrameworks'], 'dynamic');
  assert.ok(existsSync('ios/GoogleService-Info.plist'), 'the Google file is not beside the Xcode project');
}

/** Without this `pod install` makes a framework of it beside Firebase, and no framework may include React Native's headers. */
function checkStaticLinking() {
  // The first entry of `expo-build-properties` has the last word on it, also when it names none: that in `app.json`.
  const pods = JSON.parse(readJson('ios/Podfile.properties.json')['ios.forceStaticLinking']);
  assert.ok(pods.includes('react-native-appsflyer'), 'AppsFlyer is not linked statically on iOS');
}

/** No SDK gets an iPhone's advertising id, so the app need not ask whether it may track people (docs/data.md). */
function checkAdvertisingId(packages) {
  const podfile = readFileSync('ios/Podfile', 'utf8');
  if (packages.get('react-native-appsflyer')) assert.match(podfile, /^\$RNAppsFlyerStrictMode=true$/m);
  if (packages.get('@react-native-firebase/analytics'))
    assert.match(podfile, /^\$RNFirebaseAnalyticsWithoutAdIdSupport = true$/m);
}

/**
 * Android's app gives up the advertising id, changes no sound but its own, starts upright, and answers no link of an
 * earlier visit.
 */
function checkAndroid(name) {
  const sources = 'android/app/src/main';
  const manifest = readFileSync(`${sources}/AndroidManifest.xml`, 'utf8');
  assert.match(manifest, /permission\.AD_ID" tools:node="remove"/);
  // With it, the sound of a bid would turn on the loudspeaker of a running call (`platform/sound.native.ts`).
  assert.match(manifest, /permission\.MODIFY_AUDIO_SETTINGS" tools:node="remove"/);
  assert.match(manifest, /<activity [^>]*MainActivity[^>]*screenOrientation="portrait"/);
  const activity = readFileSync(`${sources}/java/${name.replaceAll('.', '/')}/MainActivity.kt`, 'utf8');
  assert.match(activity, /FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY/);
  // Both the first link and every later one.
  assert.equal(activity.match(/^ +hideSignIn\(intent\)$/gm)?.length, 2, 'AppsFlyer gets links that sign in');
}

/** Every link that the iOS app hands to AppsFlyer was looked at first: those that sign somebody in are secret. */
function checkSignInLinks(app) {
  const handing = readFileSync(path.join(app, 'AppDelegate.swift'), 'utf8').match(
    /^.*AppsFlyerAttribution.*$/gm,
  );
  assert.equal(handing?.length, 2, 'AppsFlyer gets no links');
  for (const line of handing) assert.match(line, /if !.*contains\("auth_token"\) \{ AppsFlyer/);
}

/** A new phone that takes over a backup counts as an installation of its own. */
function checkBackups() {
  for (const file of ['secure_store_backup_rules', 'secure_store_data_extraction_rules'])
    assert.match(readFileSync(`android/app/src/main/res/xml/${file}.xml`, 'utf8'), /path="appsflyer-data"/);
}

/** The app doesn't start without its own native code. */
function checkOwnModules() {
  for (const platform of ['android', 'ios'])
    for (const name of readdirSync('modules'))
      assert.ok(
        autolinking('resolve', platform).modules.some(({ packageName }) => packageName === name),
        `modules/${name} is not linked on ${platform}`,
      );
}

/** Built with Xcode 27 or newer, an app without the scene life cycle ends at launch. */
function checkScenes(app) {
  const settings = readFileSync(path.join(app, 'Info.plist'), 'utf8');
  assert.match(settings, /<key>UIApplicationSceneManifest<\/key>/, 'the iOS app has no scene manifest');
}

/** Fails when the native projects in the working folder would be refused, not link, or start wrongly. */
export function inspectProjects() {
  const { name, android } = readJson('app.json').expo;
  checkVersions();
  checkAndroid(android.package);
  // There Expo generates only the Android project.
  if (process.platform === 'win32') return;
  checkOwnModules();
  const packages = linkedPackages();
  checkPurposes(packages, path.join('ios', name));
  checkScenes(path.join('ios', name));
  if (packages.get('react-native-appsflyer')) {
    checkStaticLinking();
    checkBackups();
    checkSignInLinks(path.join('ios', name));
  }
  if (packages.get('@react-native-firebase/app')) checkFirebase();
  checkAdvertisingId(packages);
}
