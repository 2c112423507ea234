const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const RULES = ['android:fullBackupContent', 'android:dataExtractionRules'];

/**
 * AppsFlyer's library and expo-secure-store both declare backup rules, which Android refuses to merge.
 * Ours win: they keep secrets that only this phone can decrypt out of backups.
 */
module.exports = config =>
  withAndroidManifest(config, mod => {
    AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    const { $: attributes } = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    const replaced = attributes['tools:replace']?.split(/,\s*/) ?? [];
    attributes['tools:replace'] = [...new Set([...replaced, ...RULES])].join(',');
    return mod;
  });
