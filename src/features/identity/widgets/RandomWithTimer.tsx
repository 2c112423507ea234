/*
 * Shows the time left until `until` and, above it, the number if there is one. `random` decides
 * two things at once, the disc and the wording of the label, so the two cannot disagree. Only the
 * number sits inside the live region; the timer stays outside it, so its ticking is not part of
 * what that region says.
 */
import { StyleSheet, View } from 'react-native';
import { Live } from '#/components/notices/Live';
import { useCountdown } from '#/components/pages/clocks';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { getFormattedTime } from '#/services/dates';
import { strings } from '#/services/texts';

/** The number to select in the identity app, if there is one, and the time until the request expires. */
export function RandomWithTimer({ random, until }: { random?: string; until: number }) {
  const left = useCountdown(until);
  return (
    <View style={styles.block}>
      {random ? (
        <Live role="status" says={random} style={styles.disc}>
          <Text style={styles.number}>{random}</Text>
        </Live>
      ) : null}
      <Text style={styles.label}>{strings(random ? 'numberWillExpireIn' : 'requestWillExpireIn')}</Text>
      <Text role="timer" style={styles.time}>
        {getFormattedTime(left)}
      </Text>
    </View>
  );
}

/**
 * A radius of 40 is half of the 80 by 80 box, which makes it a circle. Tabular figures are equally
 * wide, so the time does not shift sideways as it counts down.
 */
const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 4 },
  disc: {
    width: 80,
    height: 80,
    marginBottom: 12,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.mist,
  },
  number: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtra36Large() },
  label: { color: tone.quiet },
  time: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), fontVariant: ['tabular-nums'] },
});
