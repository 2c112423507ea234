import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Step } from '#/domain/posting/steps';
import { strings } from '#/services/texts';

type Props = {
  steps: readonly Step[];
  activeStep: number;
  onStepWidgetPress: () => void;
  /** The list of steps is open below the bar. */
  isVisible?: boolean;
  isEditModeOn?: boolean;
};

/** The bar with the step counter and the active step's title. Outside edit mode it opens the list of steps. */
export function PostPropertyStepsView({
  steps,
  activeStep,
  onStepWidgetPress,
  isVisible,
  isEditModeOn,
}: Props) {
  const step = steps[activeStep];
  const content = (
    <>
      <Text style={styles.counter}>{`${activeStep + 1}/${steps.length}`}</Text>
      <Text numberOfLines={1} style={styles.title}>
        {step ? strings(step.title) : null}
      </Text>
    </>
  );
  if (isEditModeOn) return <View style={[styles.bar, styles.editing]}>{content}</View>;
  return (
    <Touch
      aria-expanded={isVisible}
      onPress={onStepWidgetPress}
      style={[styles.bar, styles.box, isVisible && styles.open]}
    >
      {content}
      <Glyph name={isVisible ? ICONOGRAPHY.ARROW_TOP : ICONOGRAPHY.ARROW_DOWN} size={16} color={tone.quiet} />
    </Touch>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    height: 56,
    paddingHorizontal: 12,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  box: { marginHorizontal: 16, borderWidth: 1, borderRadius: 12 },
  open: { borderBottomStartRadius: 0, borderBottomEndRadius: 0 },
  editing: { paddingHorizontal: 16, borderBottomWidth: 1 },
  counter: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeRegular(),
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 8,
    overflow: 'hidden',
    letterSpacing: 1.5,
    color: tone.accent,
    backgroundColor: tone.accentTint,
  },
  title: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeLarge(), flex: 1 },
});
