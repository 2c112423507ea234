import { StyleSheet } from 'react-native';
import { DetailSection } from '#/components/pages/DetailSection';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';

/** A plain description, which is cut to five lines only when `expanded` is false. */
export const TextView = ({ amenityDesc, expanded = true }: { amenityDesc?: string; expanded?: boolean }) => (
  <Text numberOfLines={expanded ? 200 : 5} style={styles.plain}>
    {amenityDesc}
  </Text>
);

/** A titled block of plain text. */
export const DisclaimerWidget = ({ title, source }: { title: string; source?: string }) =>
  source ? (
    <DetailSection title={title}>
      <Text style={styles.plain}>{source}</Text>
    </DetailSection>
  ) : null;

const styles = StyleSheet.create({
  plain: { ...fontSize.fontSizeMedium(), lineHeight: 24, color: tone.slate },
});
