import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { useDoor } from '#/features/session/useDoor';
import { ZOZI_URL } from '#/services/address';
import { strings } from '#/services/texts';

const Point = ({ text, link }: { text: string; link?: ReactNode }) => (
  <View style={styles.point}>
    <View aria-hidden style={styles.dot} />
    <Text style={[styles.text, styles.wide]}>
      {text}
      {link}
    </Text>
  </View>
);

/** Notes on the advertising licence, with a link to the authority that issues it. */
export function UserVerificationImpMsg() {
  const go = useDoor();
  return (
    <View style={styles.box}>
      <Text style={styles.title}>{`${strings('postProperty.form.important')}:`}</Text>
      <Point text={strings('postProperty.userVerification.userImpPoint1')} />
      <Point
        text={strings('postProperty.userVerification.userImpPoint2')}
        link={
          <Text>
            {' '}
            <TextLink onPress={() => go('webPage', { url: ZOZI_URL, title: 'postProperty.form.zoziAuth' })}>
              {strings('postProperty.form.clickHere')}
            </TextLink>
            .
          </Text>
        }
      />
      <Point text={strings('postProperty.userVerification.userImpPoint3')} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    gap: 8,
    padding: 16,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 16,
    borderColor: tone.edge,
  },
  title: fonts.fontFamilySemiBold(),
  point: { flexDirection: 'row', gap: 8 },
  dot: { width: 5, height: 5, borderRadius: 3, marginTop: 9, backgroundColor: tone.quiet },
  text: { lineHeight: 22, color: tone.quiet },
  wide: { flex: 1 },
});
