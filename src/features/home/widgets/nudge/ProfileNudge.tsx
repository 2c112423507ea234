import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { closeProfileNudge } from '#/features/search/state/context';
import { useDoor } from '#/features/session/useDoor';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';

/** Invites a guest to sign in, over the foot of the page that it stands on. */
export function ProfileNudge() {
  const dispatch = useAppDispatch();
  const go = useDoor();
  useEffect(() => {
    trackEventName(events.P_NUDGE_DISPLAY);
  }, []);
  const signIn = () => {
    trackEventName(events.P_NUDGE_SIGNIN_CLICK);
    go('signIn', {
      login_type: consts.PROFILE_NUDGE,
      login_initiation_screen: routes.HOME_PAGE_ROUTE,
      LoginRequestSourceRoute: routes.HOME_PAGE_ROUTE,
    });
  };
  const close = () => {
    trackEventName(events.P_NUDGE_CLOSED);
    dispatch(closeProfileNudge(true));
  };
  return (
    <View testID={testIds.profileNudgeContainer} style={styles.nudge}>
      <Glyph name={ICONOGRAPHY.HEART_FILL} size={22} color={tone.accentSoft} />
      <Text testID={testIds.profileNudgeText} numberOfLines={2} style={styles.text}>
        {strings('login.profileNudgeText')}
      </Text>
      <Press
        testID={testIds.profileNudgeButton}
        look="plain"
        text={strings('login.signIn')}
        onPress={signIn}
        textStyle={styles.signIn}
        style={styles.button}
      />
      <Touch
        testID={testIds.profileNudgeCrossIcon}
        aria-label={strings('app.close')}
        isLarge
        onPress={close}
        style={styles.close}
      >
        <Glyph name={ICONOGRAPHY.CLOSE} size={12} color={tone.white} />
      </Touch>
    </View>
  );
}

const styles = StyleSheet.create({
  nudge: {
    position: 'absolute',
    bottom: 12,
    start: 12,
    end: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingStart: 14,
    paddingVertical: 8,
    borderRadius: 16,
    backgroundColor: tone.ink,
    boxShadow: `0 6px 20px ${faded(tone.ink, 0.22)}`,
  },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmallRegular(), flex: 1, color: tone.white },
  button: { minHeight: 36, paddingHorizontal: 12 },
  signIn: fontSize.fontSizeSmallRegular(),
  close: { width: 44, height: 44, marginStart: -10, alignItems: 'center', justifyContent: 'center' },
});
