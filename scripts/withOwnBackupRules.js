const { mkdirSync, readFileSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const RULES = ['android:fullBackupContent', 'android:dataExtractionRules'];
const FILES = ['secure_store_backup_rules.xml', 'secure_store_data_extraction_rules.xml'];

const withOwnAttributes = config =>
  withAndroidManifest(config, mod => {
    AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    const { $: attributes } = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    const replaced = attributes['tools:replace']?.split(/,\s*/) ?? [];
    attributes['tools:replace'] = [...new Set([...replaced, ...RULES])].join(',');
    return mod;
  });

/** A file of the app stands in for a library's of the same name. */
const withoutInstallation = config =>
  withDangerousMod(config, [
    'android',
    mod => {
      const library = path.dirname(require.resolve('expo-secure-store/package.json'));
      const own = path.join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(own, { recursive: true });
      for (const file of FILES) {
        const rules = readFileSync(path.join(library, 'android/src/main/res/xml', file), 'utf8');
        const line = /( *)<exclude domain="sharedpref" path="SecureStore"\/>/g;
        writeFileSync(
          path.join(own, file),
          rules.replace(line, '$&\n$1<exclude domain="sharedpref" path="appsflyer-data"/>'),
        );
      }
      return mod;
    },
  ]);

/**
 * AppsFlyer's library and expo-secure-store both declare backup rules, which Android refuses to merge. Ours win: they
 * keep secrets that only this phone can decrypt out of backups, and what AppsFlyer knows an installation by.
 */
module.exports = config => withoutInstallation(withOwnAttributes(config));
