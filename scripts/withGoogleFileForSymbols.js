const { copyFileSync } = require('node:fs');
const path = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

/**
 * Crashlytics' build phase reads the Google file from the folder of the Xcode project, and fails a build that has it
 * only beside the app's sources, where Expo puts it. From version 27 on it finds it there too.
 */
module.exports = config =>
  withDangerousMod(config, [
    'ios',
    mod => {
      const { projectRoot, platformProjectRoot } = mod.modRequest;
      copyFileSync(
        path.resolve(projectRoot, mod.ios.googleServicesFile),
        path.join(platformProjectRoot, 'GoogleService-Info.plist'),
      );
      return mod;
    },
  ]);
