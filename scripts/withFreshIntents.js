const { withMainActivity } = require('expo/config-plugins');

const IMPORT = 'import android.os.Build\n';
const CLASS = 'class MainActivity : ReactActivity() {\n';
const CREATE = '    super.onCreate(null)\n';

const FORGET = `\
    // Made anew, or opened from the recent apps, an activity gets its first intent again: a link that was followed then.
    if (savedInstanceState != null || intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0)
      intent = Intent(Intent.ACTION_MAIN)
    hideSignIn(intent)
`;
const KEEP = `\
  override fun onNewIntent(intent: Intent) {
    hideSignIn(intent)
    // React Native drops a link that comes before its scripts run, and they ask this activity for it later.
    setIntent(intent)
    super.onNewIntent(intent)
  }

  /** AppsFlyer reports the link that its activity was opened by, unless it has marked it as reported. */
  private fun hideSignIn(intent: Intent) {
    if (intent.dataString?.contains("auth_token") == true)
      intent.putExtra("af_consumed", System.currentTimeMillis())
  }

`;

/**
 * Android's activity shows React Native the link that opened it this time: neither an old one nor none. AppsFlyer, which
 * reads it too, gets no link that signs somebody in.
 */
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
