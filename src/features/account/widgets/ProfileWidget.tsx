import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { selectSession } from '#/features/session/selectors';
import { useDoor } from '#/features/session/useDoor';
import { device } from '#/platform/device';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { Person } from './Person';

/** The top of the More tab: who is signed in, or the way to it. */
export function ProfileWidget() {
  const isLoginDone = useApp(state => selectSession(state).isLoginDone);
  return <View style={styles.head}>{isLoginDone ? <Person /> : <Invitation />}</View>;
}

export function Invitation() {
  const go = useDoor();
  const from = { login_type: consts.PROFILE, login_initiation_screen: consts.PROFILE };
  return (
    <View style={styles.row}>
      <Text style={styles.text}>{strings('profileRevamp.signInInfo')}</Text>
      <Press
        look="outlined"
        text={strings('login.signIn')}
        style={styles.button}
        textStyle={styles.buttonText}
        onPress={() => go('signIn', from, 'profile_signin_click')}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    paddingTop: device.insets.top + 16,
    paddingBottom: 16,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 48 },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), flex: 1, color: tone.ink },
  button: { minHeight: 36, borderRadius: 10 },
  buttonText: fontSize.fontSizeRegular(),
});
