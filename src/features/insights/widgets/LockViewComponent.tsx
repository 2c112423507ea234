/*
 * Fills an insight's place with a background picture, a lock beside two lines of text, and one
 * button. It takes no decision about access itself: texts, sign-in state and press handler all
 * come from the parent.
 */
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { LockTexts } from '#/domain/listing/valuation';
import { getImageURLBasedOnDevEnv } from '#/services/address';
import { strings } from '#/services/texts';
import { INSIGHT_CARD } from './card';

type LockViewProps = {
  /** A blurred picture of the hidden insight: its URL, or its path on the image host. */
  background: string;
  texts: LockTexts;
  /**
   * Affects only the button's look, filled or outlined; its wording arrives ready in `texts`.
   */
  isSignedIn: boolean;
  onPress: () => void;
};

/**
 * A leading slash marks a path, which gets the image host's address in front; anything else is
 * used unchanged. The lock picture goes through this as well.
 */
const urlOf = (picture: string) => (picture.startsWith('/') ? getImageURLBasedOnDevEnv() + picture : picture);

/** Stands in place of a paid insight until the user unlocks it. */
export const LockViewComponent = ({ background, texts, isSignedIn, onPress }: LockViewProps) => (
  <View testID="insightsLock" style={styles.card}>
    <Picture source={urlOf(background)} style={StyleSheet.absoluteFill} />
    <View style={styles.row}>
      <Picture source={urlOf(strings('insightsImageConstants.lockImage'))} size={46} />
      <View style={styles.lines}>
        <Text style={styles.title}>{texts.title}</Text>
        <Text style={styles.subtitle}>{texts.subTitle}</Text>
      </View>
    </View>
    <Press look={isSignedIn ? 'filled' : 'outlined'} text={texts.buttonText} onPress={onPress} />
  </View>
);

/**
 * The frame's hidden overflow clips the absolutely placed background to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { ...INSIGHT_CARD, justifyContent: 'center', gap: 20, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  lines: { flex: 1, gap: 2 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  subtitle: { color: tone.slate },
});
