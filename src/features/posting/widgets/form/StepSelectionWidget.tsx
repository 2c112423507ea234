import { type ReactNode, useState } from 'react';
import { Keyboard, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { Touch } from '#/components/buttons/Touch';
import { useClosePanel } from '#/components/pages/back';
import { Glyph } from '#/components/pictures/Glyph';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import {
  CURRENT_STEP,
  getStepInfo,
  mayEditPastSteps,
  PAST_STEP,
  PROP_VERIFY_STEP_INDEX,
  type Step,
} from '#/domain/posting/steps';
import { useUser } from '#/features/session/selectors';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { selectIsForSale, selectIsSaving } from '../../selectors';
import { PostPropertyStepsView } from './PostPropertyStepsView';

type Props = {
  steps: readonly Step[];
  activeStep: number;
  isEditModeOn: boolean;
  isPropVerified: boolean;
  onStepPress: (index: number) => void;
  /** The active step, over which the list drops down. */
  children: ReactNode;
};

/** The step bar and its drop-down list, from which a past step can be edited. */
export function StepSelectionWidget({
  steps,
  activeStep,
  isEditModeOn,
  isPropVerified,
  onStepPress,
  children,
}: Props) {
  const [isOpen, setIsOpen] = useState(false);
  const user = useUser();
  const isForSale = useApp(state => selectIsForSale(state));
  // A step that is out of sight doesn't hear how its save has ended.
  const isSaving = useApp(selectIsSaving);
  const mayEdit = !isSaving && mayEditPastSteps(steps[activeStep], user, isForSale);
  const close = () => setIsOpen(false);
  const wayOut = useClosePanel(isOpen ? close : undefined);

  return (
    <>
      <PostPropertyStepsView
        steps={steps}
        activeStep={activeStep}
        isVisible={isOpen}
        isEditModeOn={isEditModeOn}
        onStepWidgetPress={() => {
          Keyboard.dismiss();
          setIsOpen(!isOpen);
        }}
      />
      <View style={styles.room}>
        <View aria-hidden={isOpen} style={styles.room}>
          {children}
        </View>
        {isOpen ? (
          <Animated.View {...wayOut} entering={FadeIn.duration(200)} style={StyleSheet.absoluteFill}>
            <Pressable
              role="button"
              aria-label={strings('app.close')}
              onPress={close}
              style={styles.backdrop}
            />
            <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
              {steps.map((step, index) => (
                <StepRow
                  key={step.name}
                  step={step}
                  place={getStepInfo(activeStep, index)}
                  isUnverified={step.id === PROP_VERIFY_STEP_INDEX && !isPropVerified}
                  mayEdit={mayEdit}
                  onEdit={() => {
                    close();
                    onStepPress(index);
                  }}
                />
              ))}
            </ScrollView>
          </Animated.View>
        ) : null}
      </View>
    </>
  );
}

type RowProps = {
  step: Step;
  place: ReturnType<typeof getStepInfo>;
  isUnverified: boolean;
  mayEdit: boolean;
  onEdit: () => void;
};

function StepRow({ step, place, isUnverified, mayEdit, onEdit }: RowProps) {
  const [showsTip, setShowsTip] = useState(false);
  const title = strings(step.title);
  const tip = strings('postProperty.form.propVerificationTooltip');
  if (place !== PAST_STEP)
    return (
      <View style={[styles.row, place === CURRENT_STEP ? styles.current : styles.future]}>
        <Text style={[styles.title, { color: place === CURRENT_STEP ? tone.accent : tone.muted }]}>
          {title}
        </Text>
      </View>
    );
  return (
    <View style={styles.row}>
      {isUnverified ? (
        <Touch aria-label={tip} hitSlop={12} onPress={() => setShowsTip(!showsTip)}>
          <Glyph name={ICONOGRAPHY.INFORMATION} size={20} color={tone.amber} />
        </Touch>
      ) : (
        <Glyph name={ICONOGRAPHY.CHECK_CIRCLE} size={20} color={tone.green} />
      )}
      <Text style={styles.title}>{showsTip ? tip : title}</Text>
      <Press
        look="link"
        text={strings('accountHome.edit')}
        aria-label={`${strings('accountHome.edit')}: ${title}`}
        disabled={!mayEdit}
        onPress={onEdit}
        style={styles.edit}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: faded(tone.ink, 0.45) },
  list: {
    flexGrow: 0,
    marginHorizontal: 16,
    marginBottom: 48,
    borderBottomStartRadius: 12,
    borderBottomEndRadius: 12,
    backgroundColor: tone.white,
  },
  rows: { gap: 8, padding: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    paddingStart: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: tone.line,
  },
  current: { borderColor: tone.accent, backgroundColor: tone.accentTint },
  future: { backgroundColor: tone.page },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeMedium(), flex: 1 },
  edit: { minHeight: 46, paddingHorizontal: 12 },
});
