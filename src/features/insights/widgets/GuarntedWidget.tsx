/*
 * Shows a listing's guarantee duration under a section title, or nothing when the record has none.
 */
import { StyleSheet } from 'react-native';
import { DetailSection } from '#/components/pages/DetailSection';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { BlockProps } from '#/features/listings/openListing';
import { strings } from '#/services/texts';

/** The guarantees that the listing's licence names; "-" says that there are none. */
export function GuarntedWidget({ listing }: BlockProps) {
  const duration = listing.record.propertyInfo?.zoziGuaranteeDuration;
  // Only a missing or empty value hides the section; a "-" counts as a value here and is printed
  // as it stands.
  return duration ? (
    <DetailSection title={strings('srp.guarantedDuration')}>
      <Text style={styles.duration}>{duration}</Text>
    </DetailSection>
  ) : null;
}

const styles = StyleSheet.create({ duration: { ...fontSize.fontSizeMedium(), lineHeight: 24 } });
