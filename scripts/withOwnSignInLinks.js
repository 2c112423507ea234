const { withAppDelegate } = require('expo/config-plugins');

/** The lines by which AppsFlyer's plugin hands the SDK each link, and where such a link stands. */
const HANDED_ON = [
  [/^ *(AppsFlyerAttribution\.shared\(\)\.handleOpen\(.*)$/m, 'url.absoluteString'],
  [
    /^ *(AppsFlyerAttribution\.shared\(\)\.continue\(.*)$/m,
    '(userActivity.webpageURL?.absoluteString ?? "")',
  ],
];

/** On iOS, AppsFlyer gets no link that signs somebody in. The plugin that is named last runs first: here, AppsFlyer's. */
module.exports = config =>
  withAppDelegate(config, mod => {
    for (const [line, link] of HANDED_ON) {
      if (!line.test(mod.modResults.contents)) throw new Error(`AppDelegate lacks the line ${line}`);
      mod.modResults.contents = mod.modResults.contents.replace(
        line,
        `    if !${link}.contains("auth_token") { $1 }`,
      );
    }
    return mod;
  });
