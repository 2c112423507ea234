import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { selectPush } from '#/features/session/selectors';
import { device } from '#/platform/device';
import { copy } from '#/platform/phone';
import { environment } from '#/services/address';
import { refreshConfig } from '#/services/flags';
import { version } from '#/services/headers';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';

/** How many presses on the version show and copy the push token, which support may ask for, and for how long. */
const CLIP_BOARD_COUNT = 7;
const SHOWN_FOR = 5000;

/** Which app this is; outside production also where it talks to. */
export function VersionLine() {
  const token = useApp(state => selectPush(state).token);
  const [presses, setPresses] = useState(0);
  const isRevealed = presses === CLIP_BOARD_COUNT;
  useEffect(() => {
    if (isRevealed && token) copy(token);
  }, [isRevealed, token]);
  // A further press hides the token, but the timer runs on.
  const isTimed = presses >= CLIP_BOARD_COUNT;
  useEffect(() => {
    if (!isTimed) return;
    const timer = setTimeout(() => setPresses(0), SHOWN_FOR);
    return () => clearTimeout(timer);
  }, [isTimed]);

  const build = device.build && ` (${device.build})`;
  return (
    <View style={styles.lines}>
      <View style={styles.line}>
        <Text style={styles.text}>© {strings('login.serviceName')}</Text>
        <Touch fade={1} onPress={() => setPresses(presses + 1)}>
          <Text style={styles.text}>{`${strings('login.appVersion')} ${version}${build}`}</Text>
        </Touch>
      </View>
      {environment() === 'PROD' ? null : (
        <View style={styles.line}>
          <Text style={styles.text}>{environment()}</Text>
          <RefreshFirebaseConfig />
        </View>
      )}
      {isRevealed && token ? (
        <Text selectable style={styles.token}>
          {token}
        </Text>
      ) : null}
    </View>
  );
}

/** Fetches the remote settings anew, for those who test them. */
function RefreshFirebaseConfig() {
  const [refreshing, setRefreshing] = useState(false);
  const refreshPress = () => {
    setRefreshing(true);
    refreshConfig()
      .catch(() => undefined)
      .finally(() => setRefreshing(false));
  };
  return (
    <Press
      look="link"
      text={strings('app.updateBtn')}
      busy={refreshing}
      onPress={refreshPress}
      style={styles.refresh}
      textStyle={styles.refreshText}
    />
  );
}

const styles = StyleSheet.create({
  lines: { gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  text: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  refresh: { minHeight: 0, paddingHorizontal: 0 },
  refreshText: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmallRegular() },
  token: {
    ...fontSize.fontSizeSmall(),
    padding: 12,
    borderRadius: 12,
    overflow: 'hidden',
    textAlign: 'center',
    color: tone.white,
    backgroundColor: tone.ink,
  },
});
