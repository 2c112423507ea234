import { StyleSheet, View } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { TextLink } from '#/components/words/TextLink';
import { strings } from '#/services/texts';

type ViewHtmlProps = {
  HeightLightText: string | number;
  simpleText: string;
  /** The link runs on in the line and reads `buttonText`; otherwise it stands below and names WhatsApp. */
  isHtml?: boolean;
  buttonText?: string;
  /** Without it there is no link. */
  onCallPress?: () => void;
};

/** A highlighted value, its text and a link. */
export const ViewHtml = ({ HeightLightText, simpleText, isHtml, buttonText, onCallPress }: ViewHtmlProps) => (
  <View style={styles.words}>
    <Text style={styles.line}>
      <Text style={styles.value}>{HeightLightText}</Text>
      {` ${simpleText} `}
      {isHtml && onCallPress ? (
        <TextLink onPress={onCallPress} style={styles.link}>
          {buttonText}
        </TextLink>
      ) : null}
    </Text>
    {isHtml || !onCallPress ? null : (
      <Touch onPress={onCallPress}>
        <Text style={styles.link}>{strings('propertyDetail.connectOnWhatsApp')}</Text>
      </Touch>
    )}
  </View>
);

const styles = StyleSheet.create({
  words: { flexShrink: 1, alignItems: 'flex-start', gap: 2 },
  line: { color: tone.quiet },
  value: { ...fonts.fontFamilySemiBold(), color: tone.ink },
  link: { ...fonts.fontFamilyMedium(), color: tone.accent },
});
