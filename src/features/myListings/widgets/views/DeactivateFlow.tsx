/*
 * Takes a listing's deactivation from the choice of a reason to the confirmation, in one
 * full-screen view. `ReasonForm` loads the reasons, keeps the choice and any typed text, and
 * passes them to `onSubmit`. The parent owns the request: it reports progress through `isSending`
 * and success through `isDone`, which swaps the form for the success screen. Both screens close
 * through the same `onClose`.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { again } from '#/components/buttons/again';
import { Press } from '#/components/buttons/Press';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { ErrorMessage } from '#/components/fields/ErrorMessage';
import { Field } from '#/components/fields/Field';
import { Notice } from '#/components/notices/Notice';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { asksForText } from '#/domain/myListings/deactivation';
import type { DeactivationReason, StatusChange } from '#/domain/myListings/records';
import { useTyped } from '#/platform/typed';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useDeactivationReasons } from '../../useDeactivationReasons';
import { FullScreen, FullScreenHead } from './FullScreen';
import { PPSuccessScreen } from './PPSuccessScreen';

/**
 * The name speaks of a minimum, but here it is the most characters the text field accepts, and the
 * counter shows it as the total.
 */
const LIMIT = consts.MINIMUM_RENDER_CHARACTER_LENGHT;

type FormProps = {
  isSending: boolean;
  /**
   * Carries only the reason; the form doesn't know which listing it is for.
   */
  onSubmit: (why: Pick<StatusChange, 'reason' | 'reasonId'>) => void;
  onClose: () => void;
};

/** Asks why a listing is deactivated; once that is done it confirms and closes by itself. */
export function DeactivateFlow({ isDone, ...form }: FormProps & { isDone: boolean }) {
  return (
    <FullScreen label={strings('postProperty.item.deactivate')} onClose={form.onClose}>
      {isDone ? (
        <PPSuccessScreen
          heading={strings('postProperty.form.propertyDeactivated')}
          message={strings('postProperty.form.advertisementWillTaken')}
          onClose={form.onClose}
        />
      ) : (
        <ReasonForm {...form} />
      )}
    </FullScreen>
  );
}

/**
 * Nothing is preselected. The submit button isn't disabled while the reasons load or after they
 * fail, so a tap then, with nothing chosen, shows the choice error.
 */
function ReasonForm({ isSending, onSubmit, onClose }: FormProps) {
  const { reasons, isLoading, hasFailed, retry } = useDeactivationReasons();
  const [chosen, setChosen] = useTyped<DeactivationReason | undefined>('chosen', undefined);
  const [reason, setReason] = useTyped('reason', '');
  const [hasChoiceError, setHasChoiceError] = useState(false);

  const choose = (next: DeactivationReason) => {
    // Text belongs to the reason it was typed under. Going from reason 3 to reason 5 empties it,
    // while tapping reason 3 again keeps it. This also stops text from being sent with a reason
    // that shows no text field.
    if (next.id !== chosen?.id) setReason('');
    setChosen(next);
    setHasChoiceError(false);
  };
  const submit = () => {
    // Without a choice nothing is sent or logged; the error stays until a reason is tapped.
    if (!chosen) return setHasChoiceError(true);
    // The id is sent as a number, so '12' becomes 12. The text may be empty, even for a reason
    // that asks for it, as only the choice is checked.
    onSubmit({ reason, reasonId: Number(chosen.id) });
    trackEventName(events.MP_DEACTIVATION_SUBMIT, { propertyAction: chosen.slug ?? '', reason });
  };

  // Both the page's heading and the name of the radio group, so that a screen reader announces
  // what the choices are for.
  const title = strings('postProperty.form.reasonForDeactivation');
  return (
    <Page>
      <FullScreenHead title={title} onClose={onClose} />
      <PageBody style={styles.body}>
        {isLoading ? <ActivityIndicator aria-label={strings('app.loading')} color={tone.accent} /> : null}
        {hasFailed ? (
          <Notice look="problem" text={strings('app.somethingWentWrong')} action={again(retry)} />
        ) : null}
        <View role="radiogroup" aria-label={title}>
          {reasons.map(each => (
            <ChoiceRow
              key={each.id}
              label={each.name}
              chosen={each.id === chosen?.id}
              onPress={() => choose(each)}
            />
          ))}
        </View>
        {asksForText(chosen) ? (
          <View>
            <Field
              multiline
              numberOfLines={4}
              maxLength={LIMIT}
              aria-label={strings('postProperty.form.addDescription')}
              placeholder={strings('postProperty.form.addDescription')}
              value={reason}
              onChangeText={setReason}
            />
            <Text style={styles.counter}>{`${reason.length}/${LIMIT}`}</Text>
          </View>
        ) : null}
        {hasChoiceError ? <ErrorMessage message={strings('postProperty.form.selectAnyOption')} /> : null}
      </PageBody>
      <PageFoot>
        <Press look="filled" text={strings('postProperty.form.submit')} busy={isSending} onPress={submit} />
      </PageFoot>
    </Page>
  );
}

const styles = StyleSheet.create({
  body: { gap: 8 },
  counter: { ...fontSize.fontSizeSmall(), alignSelf: 'flex-end', marginTop: 4, color: tone.quiet },
});
