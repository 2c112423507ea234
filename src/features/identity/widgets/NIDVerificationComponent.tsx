/*
 * Shows the card for one step of the national-ID check. `step.name` decides everything drawn: it
 * picks the mark, title and description from one table, and the controls below them from a switch.
 * The card keeps no state of its own; the step, the field's props and both callbacks come from the
 * parent, which also has to move the check on to its next step.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { IAMVerifyLogo } from '#/components/assets/drawings';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { disc } from '#/components/assets/shapes';
import { Press } from '#/components/buttons/Press';
import type { FieldProps } from '#/components/fields/Field';
import { DigitsField } from '#/components/fields/numberFields';
import { showBanner } from '#/components/notices/Banner';
import { Live } from '#/components/notices/Live';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';
import type { NidStep } from '#/domain/people/identity';
import { device } from '#/platform/device';
import { openAddress } from '#/platform/phone';
import { strings } from '#/services/texts';
import { IAMTitleDescription } from './IAMTitleDescription';
import { RandomWithTimer } from './RandomWithTimer';

/**
 * Both discs are made once, outside the component. Made during a render they would be a new
 * component type each time, and React would remount the mark.
 */
const Passed = disc(ICONOGRAPHY.STATUS_SUCCESS, 72, tone.green, tone.greenTint);
const Failed = disc(ICONOGRAPHY.STATUS_FAILED, 72, tone.red, tone.redTint);

/** Each step's mark, title and description. */
const HEADS = {
  entry: [IAMVerifyLogo, 'iamVerificationText', 'verifyCitizenship'],
  waiting: [IAMVerifyLogo, 'iamVerificationText', 'randomNumerVerifyText'],
  success: [Passed, 'verificationSuccessful', 'successfullyVerifiedMsg'],
  failed: [Failed, 'verificationFailed', 'nafathRequestFailed'],
  expired: [Failed, 'requestExpired', 'nafathRequestExpired'],
} as const;

/**
 * iOS gets its own link and every other platform gets the Android one. The banner appears only
 * when `openAddress` resolves to a falsy value.
 */
async function openIdentityApp() {
  // This entry of the texts is an object with a link per platform, not a sentence.
  const links = strings('iamVerification.nafathLinkOpen');
  if (!(await openAddress(device.os === 'ios' ? links.ios : links.android)))
    showBanner({ title: strings('nafathMissing'), autoHide: true });
}

type Props = { step: NidStep; field: FieldProps; onContinue: () => void; onTryAgain: () => void };

/** The card of the national-ID check. */
export function NIDVerificationComponent(props: Props) {
  const { step } = props;
  // `Mark` needs its capital letter: JSX would read a lower-case name as a built-in element.
  const [Mark, title, usual] = HEADS[step.name];
  // Without a number there is nothing to select, so the text changes. Waiting with `random` '42'
  // keeps 'randomNumerVerifyText'; waiting with none, or with an empty one, gets
  // 'nafathAcceptRequest'.
  const description = step.name === 'waiting' && !step.random ? 'nafathAcceptRequest' : usual;
  return (
    <View style={styles.card}>
      <View style={styles.mark}>
        <Mark />
      </View>
      <Live says={`${strings(title)}. ${strings(description)}`}>
        <IAMTitleDescription title={strings(title)} description={strings(description)} />
      </Live>
      <StepContent {...props} />
    </View>
  );
}

/**
 * The part of the card that differs in kind from step to step. At entry, the keyboard's submit key
 * and the button run the same `onContinue`, so any check of the digits belongs in that callback or
 * in the field.
 */
function StepContent({ step, field, onContinue, onTryAgain }: Props) {
  switch (step.name) {
    case 'entry':
      return (
        <View style={styles.form}>
          <DigitsField {...field} label={strings('nationalID')} digits={10} onSubmitEditing={onContinue} />
          <Press look="filled" text={strings('continue')} onPress={onContinue} />
        </View>
      );
    // The button that opens the identity app also depends on a text entry used as a switch: when
    // 'openNafathAppCTA' is empty, only the number and the timer are shown.
    case 'waiting':
      return (
        <>
          <RandomWithTimer random={step.random} until={step.until} />
          {strings('iamVerification.openNafathAppCTA') ? (
            <Press look="filled" text={strings('openNafathApp')} onPress={openIdentityApp} />
          ) : null}
        </>
      );
    // There is nothing to press here. The spinner stays until the parent takes the user elsewhere.
    case 'success':
      return (
        <View style={styles.leaving}>
          <Text style={styles.quiet}>{strings('redirecting')}</Text>
          <ActivityIndicator size="large" color={tone.accent} aria-label={strings('loading')} />
        </View>
      );
    // Takes both 'failed' and 'expired', which differ only in their heading. A step added later
    // would also land here unless it gets its own case, and it needs a row in `HEADS` too.
    default:
      return <Press look="filled" text={strings('tryAgain')} onPress={onTryAgain} />;
  }
}

const styles = StyleSheet.create({
  card: { gap: 20, padding: 20, borderWidth: 1, borderRadius: 16, borderColor: tone.line },
  mark: { alignItems: 'center' },
  form: { gap: 8 },
  leaving: { alignItems: 'center', gap: 12, paddingTop: 20, borderTopWidth: 1, borderColor: tone.line },
  quiet: { color: tone.quiet },
});
