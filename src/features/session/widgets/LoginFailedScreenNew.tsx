import { StyleSheet } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Live } from '#/components/notices/Live';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { strings } from '#/services/texts';

/** Says over the top of the page that a sign-in link did not work. */
export const LoginFailedScreenNew = ({
  onPressCloseLoginFailedMsg,
}: {
  onPressCloseLoginFailedMsg: () => void;
}) => (
  <Live role="alert" says={strings('login.loginFailedCheckCredentials')} style={styles.banner}>
    <Glyph name={ICONOGRAPHY.ERROR} size={16} color={tone.red} />
    <Text style={styles.text}>{strings('login.loginFailedCheckCredentials')}</Text>
    <Touch aria-label={strings('app.close')} onPress={onPressCloseLoginFailedMsg}>
      <Glyph name={ICONOGRAPHY.CLOSE} size={12} color={tone.quiet} />
    </Touch>
  </Live>
);

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    top: device.os === 'ios' && device.notch !== 'none' ? 55 : 30,
    start: 8,
    end: 8,
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderWidth: 1,
    borderColor: tone.redLine,
    borderRadius: 12,
    backgroundColor: tone.redTint,
  },
  text: { ...fontSize.fontSizeRegular(), flex: 1, lineHeight: 20, color: tone.ink },
});
