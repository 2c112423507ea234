import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { isUserAbsherVerified, personOf } from '#/domain/people/people';
import { selectProfile, useUser } from '#/features/session/selectors';
import { useDoor } from '#/features/session/useDoor';
import { leftToRight } from '#/services/formats';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';

/** Who is signed in; a press leads to the account. */
export function Person() {
  const go = useDoor();
  const user = useUser();
  const saved = useApp(state => selectProfile(state).accountInfo?.data?.user);
  const fullName = user?.fullName || user?.previewFullName;
  const { name, phone } = personOf({ ...user, fullName }, saved);
  return (
    <Touch
      testID="userProfile"
      fade={0.7}
      onPress={() => go('account', {}, events.MORE_OPTION_MY_ACCOUNT_EVENT)}
      style={styles.person}
    >
      <Portrait isVerified={isUserAbsherVerified(user)} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {name || strings('profileRevamp.myProfile')}
        </Text>
        <Text style={styles.phone}>{leftToRight(phone)}</Text>
      </View>
      <Picture source={ICONOGRAPHY.CHEVRONRIGHT} mirror="rtl" size={16} tint={tone.faint} />
    </Touch>
  );
}

/** Stands for a person's picture. */
export const Portrait = ({ size = 48, isVerified }: { size?: number; isVerified: boolean }) => (
  <View style={[styles.avatar, { width: size, height: size, borderRadius: size / 2 }]}>
    <Glyph name={ICONOGRAPHY.USERPROFILE} size={size * 0.46} color={tone.accent} />
    {isVerified ? (
      <View style={[styles.tick, { top: size * 0.15 - 9, end: size * 0.15 - 9 }]}>
        <Glyph name={ICONOGRAPHY.VERIFIEDTICK} size={14} color={tone.accent} />
      </View>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  avatar: { alignItems: 'center', justifyContent: 'center', backgroundColor: tone.accentTint },
  /** Lies on the circle's edge. */
  tick: { position: 'absolute', borderRadius: 9, padding: 1, backgroundColor: tone.white },
  texts: { flex: 1, gap: 2 },
  name: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), color: tone.ink },
  phone: { ...fontSize.fontSizeRegular(), color: tone.quiet },
});
