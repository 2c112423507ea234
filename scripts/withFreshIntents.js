const { withMainActivity } = require('expo/config-plugins');

const IMPORT = 'import android.os.Build\n';
const CLASS = 'class MainActivity : ReactActivity() {\n';
const CREATE = '    super.onCreate(null)\n';

const FORGET = `\
    // Made anew, or opened from the recent apps, an activity gets its first intent again: a link that was followed then.
    if (savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0)
      intent = Intent(Intent.ACTION_MAIN)
`;
const KEEP = `\
  override fun onNewIntent(intent: Intent) {
    // React Native drops a link that comes before its scripts run, and they ask this activity for it later.
    setIntent(intent)
    super.onNewIntent(intent)
  }

`;

/** Android's activity shows React Native the link that opened it this time: neither an old one nor none. */
module.exports = config =>
  withMainActivity(config, mod => {
    const { contents } = mod.modResults;
    for (const anchor of [IMPORT, CLASS, CREATE])
      if (!contents.includes(anchor)) throw new Error(`MainActivity lacks the line "${anchor.trim()}"`);
    if (contents.includes(FORGET)) return mod;
    mod.modResults.contents = contents
      .replace(IMPORT, `import android.content.Intent\n${IMPORT}`)
      .replace(CLASS, CLASS + KEEP)
      .replace(CREATE, FORGET + CREATE);
    return mod;
  });
