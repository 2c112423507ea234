import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Live } from '#/components/notices/Live';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { expiringCount } from '#/features/myListings/selectors';
import { useIsSignedIn } from '#/features/session/selectors';
import { useDoor } from '#/features/session/useDoor';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';

/** Warns of listings that are about to expire, until it is closed. */
export function DeactivationNudge() {
  const go = useDoor();
  const count = useApp(expiringCount);
  const isSignedIn = useIsSignedIn();
  const [isClosed, setIsClosed] = useState(false);
  if (!isSignedIn || !count || isClosed) return null;
  const warning = strings(`postProperty.item.avoidDeactivation${count === 1 ? 1 : 2}`);
  return (
    <Live role="alert" says={warning} style={styles.bar}>
      <Text style={styles.text}>
        {warning}{' '}
        <TextLink onPress={() => go('myListings', { isModuleActive: 'active' })}>
          {strings('postProperty.item.goToMyProperties')}
        </TextLink>
      </Text>
      <Touch aria-label={strings('app.close')} onPress={() => setIsClosed(true)} style={styles.close}>
        <Glyph name={ICONOGRAPHY.CLOSE} size={12} color={tone.ink} />
      </Touch>
    </Live>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    marginHorizontal: 16,
    paddingVertical: 10,
    paddingStart: 14,
    borderRadius: 12,
    backgroundColor: tone.goldTint,
  },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmallRegular(), flex: 1, color: tone.ink },
  close: { width: 40, height: 32, alignItems: 'center', justifyContent: 'center' },
});
