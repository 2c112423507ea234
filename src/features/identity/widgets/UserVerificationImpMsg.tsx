/*
 * Draws a dashed box with a heading and three points of text. The second point ends in a link,
 * which opens the authority's address through the app's own 'webPage' door. The component takes no
 * props and keeps no state, so its wording changes only with the texts.
 */
import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Point } from '#/components/words/Point';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { useDoor } from '#/features/session/useDoor';
import { ZOZI_URL } from '#/services/address';
import { strings } from '#/services/texts';

/** Notes on the advertising licence, with a link to the authority that issues it. */
export function UserVerificationImpMsg() {
  // The page's title is handed over as the key 'postProperty.form.zoziAuth', not as finished text,
  // unlike the other texts here, which are looked up on the spot.
  const go = useDoor();
  return (
    <View style={styles.box}>
      <Text style={styles.title}>{`${strings('postProperty.form.important')}:`}</Text>
      <Point>{strings('postProperty.userVerification.userImpPoint1')}</Point>
      <Point>
        {strings('postProperty.userVerification.userImpPoint2')}
        <Text>
          {' '}
          <TextLink onPress={() => go('webPage', { url: ZOZI_URL, title: 'postProperty.form.zoziAuth' })}>
            {strings('postProperty.form.clickHere')}
          </TextLink>
          .
        </Text>
      </Point>
      <Point>{strings('postProperty.userVerification.userImpPoint3')}</Point>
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
});
