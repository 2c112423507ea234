import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Bubble } from '#/components/notices/Bubble';
import { DetailSection } from '#/components/pages/DetailSection';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { VerificationStatus } from '#/domain/listing/detailRecord';
import type { BlockProps } from '#/features/listings/openListing';
import { strings } from '#/services/texts';

/** The deed registry's flags, each with its chip's text and its explanation. */
const WARNINGS = [
  ['isCondtrained', 'postProperty.form.propertyCondtrained', 'deedWarning.constrained'],
  ['isHalt', 'postProperty.form.propertyHalt', 'deedWarning.halted'],
  ['isTestament', 'postProperty.form.propertyTestament', 'deedWarning.testament'],
  ['isPawned', 'postProperty.form.propertyPawned', 'deedWarning.pawned'],
] as const;

const Chip = ({ text }: { text?: string }) => (
  <View style={styles.chip}>
    {text ? <Text style={styles.text}>{text}</Text> : null}
    <Glyph name={ICONOGRAPHY.ERROR} size={14} color={tone.gold} />
  </View>
);

const hasWarnings = ({ wathiq, zozi }: VerificationStatus) =>
  zozi?.isPawned || WARNINGS.some(([flag]) => wathiq?.[flag]);

/** What the checks of a title deed found; a tap on a chip explains it. */
export const DeedWarnings = ({ status: { wathiq, zozi } }: { status: VerificationStatus }) => (
  <View style={styles.chips}>
    {WARNINGS.filter(([flag]) => wathiq?.[flag]).map(([flag, text, explanation]) => (
      <Bubble
        key={flag}
        label={strings(text)}
        anchor={<Chip text={strings(text)} />}
        text={strings(explanation)}
      />
    ))}
    {zozi?.isPawned ? <Chip text={zozi.obligationsOnTheProperty} /> : null}
  </View>
);

export function PropertyVerficationWidget({ listing }: BlockProps) {
  const status = listing.record.verificationStatus;
  if (!status || !hasWarnings(status)) return null;
  return (
    <DetailSection title={strings('postProperty.form.propertyverificationTitle')}>
      <DeedWarnings status={status} />
    </DetailSection>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: '100%',
    minHeight: 32,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: tone.goldLine,
    backgroundColor: tone.goldTint,
  },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmallRegular(), flexShrink: 1, color: tone.gold },
});
