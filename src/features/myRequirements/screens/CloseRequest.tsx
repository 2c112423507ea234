/*
 * Asks whether a requirement was fulfilled and why, then sends the answer that closes it. One
 * reducer holds the whole form: the chips and both reason widgets dispatch into it, and the error,
 * the reason section and the request body are derived from its state. A press on submit is
 * tracked, marked in the form, checked and only then sent. A successful answer swaps this screen
 * for the success screen, while a failed one goes to `showFailure`.
 */
import { useReducer } from 'react';
import { View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { Chips } from '#/components/choices/Chips';
import { ErrorMessage } from '#/components/fields/ErrorMessage';
import { NewHeader } from '#/components/headers/NewHeader';
import { showFailure } from '#/components/notices/outcomes';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { answered, closeBody, closeEvent, closingProblem, UNANSWERED } from '#/domain/requirement/closing';
import { useMasters } from '#/features/posting/useMasters';
import { clearAllRequirements, closeRequestAction } from '#/features/requirements/state/own';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import { useAppNavigation } from '#/services/navigation';
import type { ScreenProps } from '#/services/screens';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { useBrokers } from '../useRequirement';
import { ReasonForNo } from '../widgets/close/ReasonForNo';
import { ReasonForYes } from '../widgets/close/ReasonForYes';
import { Failure } from '../widgets/Failure';
import { looks } from '../widgets/looks';
import { PlanSkeleton } from '../widgets/placeholders';
import { NoRequirement } from '../widgets/requirement/NoRequirement';

/** Closes a requirement, saying how it ended. */
export function CloseRequest({ route }: ScreenProps<'CLOSE_REQUEST'>) {
  const { requirementId, eventData } = route?.params ?? {};
  if (!requirementId) return <NoRequirement />;
  // The form is a component of its own because its hooks need an id, and hooks may not sit behind
  // an early return.
  return <CloseForm requirementId={requirementId} eventData={eventData} />;
}

function CloseForm({ requirementId, eventData }: { requirementId: Id; eventData?: Record<string, unknown> }) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const [form, onChoose] = useReducer(answered, UNANSWERED);
  const agents = useBrokers(requirementId).data ?? [];
  const masters = useMasters(
    ['requirement_outside_selvar_reasons', 'requirement_fullfilment_failure_reasons'],
    'listing',
  );
  const failureReasons = masters.lists.requirement_fullfilment_failure_reasons;
  // Taken from the form as this render saw it. Inside `submit` it keeps that value even after the
  // reducer is told of the press, so the check there judges what was on display.
  const problem = closingProblem(form);

  const { send, busy } = useAnswer(closeRequestAction.type, {
    // Replaces this screen instead of stacking on it, so going back from the success screen
    // doesn't reopen a form already sent.
    ok: () => navigation.replace(routes.CLOSED_REQUEST_SUCCESS_SCREEN),
    failed: showFailure,
  });
  const submit = () => {
    // Tracked ahead of the check, so presses on an incomplete form are counted too.
    trackEventName(events.SYR_CLOSE_REQ_SUBMIT, eventData, closeEvent(form, agents, failureReasons));
    // Comes before the early return because the message in the foot waits for `isSubmitted`;
    // returning first would leave an incomplete form without an explanation.
    onChoose({ type: 'submit' });
    if (problem) return;
    send({ data: { bodyData: closeBody(requirementId, form) } });
    dispatch(clearAllRequirements());
  };

  const question = strings('postRequirement.closeRequestMsg');
  // Compared with `false` because an open question is not a no: until it is answered neither chip
  // is chosen and neither reason widget shows.
  const isNo = form.fulfilled === false;
  // Reasons matter for a no, or when `isOutSide` is set. A plain yes therefore shows neither the
  // skeleton nor the failure while the lists are still loading.
  const lacksReasons = (isNo || form.isOutSide) && !masters.isReady;
  return (
    <Page testID={testIds.CLOSEREQ}>
      <NewHeader handleBackNav title={strings('MyRequirementDetails.closeRequest')} />
      <PageBody>
        <View style={looks.section}>
          <Text role="heading" style={looks.heading}>
            {question}
          </Text>
          <Chips
            label={question}
            options={[
              { id: 'yes', text: strings('postProperty.form.yes') },
              { id: 'no', text: strings('postProperty.form.no') },
            ]}
            chosen={form.fulfilled ? 'yes' : isNo ? 'no' : null}
            onChoose={({ id }) => onChoose({ type: 'answer', fulfilled: id === 'yes' })}
            chipStyle={looks.fill}
          />
        </View>
        {form.fulfilled ? (
          <ReasonForYes
            form={form}
            agents={agents}
            reasons={masters.lists.requirement_outside_selvar_reasons}
            onChoose={onChoose}
          />
        ) : null}
        {isNo ? <ReasonForNo form={form} reasons={failureReasons} onChoose={onChoose} /> : null}
        {lacksReasons ? masters.hasFailed ? <Failure onRetry={masters.retry} /> : <PlanSkeleton /> : null}
      </PageBody>
      <PageFoot>
        {/* A missing description is told below its own field. */}
        {form.isSubmitted && problem && problem !== 'description' ? (
          <ErrorMessage message={isNo ? 'postRequirement.selectOption' : 'postAuctionLite.genericRequired'} />
        ) : null}
        <Press look="filled" text={strings('postAuctionLite.submit')} busy={busy} onPress={submit} />
      </PageFoot>
    </Page>
  );
}
