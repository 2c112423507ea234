import { CommonActions } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { failureText, isRefusal, isSignOut, showSuccess, tellLeft } from '#/components/notices/outcomes';
import type { SheetHandle } from '#/components/sheets/Sheet';
import type { Id } from '#/domain/listing/listingRecord';
import { type RequirementBody, requirementBodyData } from '#/domain/requirement/form/bodies';
import { createOTPData, createParams, eventSource } from '#/domain/requirement/form/events';
import {
  advance,
  editing,
  type Submission,
  type SubmissionEffect,
  type SubmissionEvent,
} from '#/domain/requirement/form/submission';
import { countBeneathForm } from '#/features/requirements/leaveForm';
import { getRequirmentEligibility } from '#/features/requirements/state/plan';
import { type PostResponse, postShareRequirement } from '#/features/requirements/state/posts';
import { selectProfile, selectSession, useOwner } from '#/features/session/selectors';
import { useProblem, useSignInCode } from '#/features/session/signIn';
import { clearReqDataCount, getMoreInfoRequirements } from '#/features/session/state/profile';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import type { AppStore } from '#/state/store';
import type { FormSession } from './formSession';
import { knownValues } from './person';

type Attempt = {
  body?: RequirementBody;
  isFirst?: boolean;
  response?: PostResponse;
  error?: string;
  isEligible?: boolean;
};

/** Says in the analytics events of the sign-in that it began in this form. */
const SIGN_IN_TYPE = 'MM';

/** Takes a valid form to the success page: sign-in, count of requirements, consent, post and eligibility. */
export function useRequirementPost(session: FormSession) {
  const store = useStore() as AppStore;
  const navigation = useAppNavigation();
  const problem = useProblem();
  const consentSheet = useRef<SheetHandle>(null);
  const [start] = useState<Submission>(() => ({
    ...editing,
    hasConsented: session.read().origin.hasConsented,
  }));
  // In a ref, because a second tap can come before the next render.
  const submission = useRef(start);
  const attempt = useRef<Attempt>({});
  const [step, setStep] = useState(editing.step);

  const owner = useOwner();
  /** Also true if the session has ended since the form opened: the next request then offers to sign in. */
  const isSignedIn = () => Boolean(owner) || selectSession(store.getState()).isLoginDone === true;
  const activeCount = () => {
    const profile = selectProfile(store.getState());
    return profile.isFetching ? undefined : profile.myRequirementsNonPremiumCount;
  };
  const bodyNow = () => {
    const context = session.read();
    const values = { ...context.values, ...knownValues(store.getState()) };
    return requirementBodyData({ ...context, values }, context.origin.entryPoint);
  };

  const code = useSignInCode(() => {
    session.onCodePage();
    trackEventName(events.SYR_OTP_SCREEN, createOTPData(session.read(), bodyNow()));
  });
  const counted = () => handle({ type: 'counted', active: activeCount() });
  const count = useAnswer(getMoreInfoRequirements.type, {
    ok: counted,
    // After the end of a session, a dialog already asks the user to sign in.
    failed: error => (isSignOut(error) ? handle({ type: 'signedOut' }) : counted()),
  });
  const post = useAnswer(postShareRequirement.type, {
    ok(response) {
      attempt.current.response = response;
      handle({ type: 'posted' });
    },
    failed(error, _, status) {
      attempt.current.error = error ? failureText(error) : '';
      session.onPosting(false);
      // The server may have stored the requirement, and the next one would close it. So the app
      // counts the requirements again before it sends another.
      if (!isRefusal(error, status)) store.dispatch(clearReqDataCount());
      handle({ type: 'refused' });
    },
    left(answer) {
      tellLeft(answer);
      if (answer.end !== 'failed') return;
      session.onPosting(false);
      session.saveDraft();
    },
  });
  const checked = () => handle({ type: 'checked' });
  const eligibility = useAnswer(getRequirmentEligibility.type, {
    ok({ data }) {
      attempt.current.isEligible = data?.eligibleToUpgrade === true;
      checked();
    },
    failed: checked,
    left: () => showSuccess(strings('app.sent')),
  });

  /** The success page replaces the form and all pages above the form. */
  function openSuccess(matchmakerReqId?: Id) {
    const { previousScreen, showPreviewScreen, source = '' } = session.read().origin;
    const { body, response, isEligible } = attempt.current;
    const params = {
      agentList: response,
      // A search needs empty lists where the body has "".
      srpData: body && { ...body, purposeType: body.purposeType || [], bedrooms: body.bedrooms || [] },
      matchmakerReqId,
      isEligible,
      previousScreen,
      source: showPreviewScreen ? consts.PDP_EDIT : source,
    };
    const state = navigation.getState();
    const below = state.routes.slice(0, countBeneathForm(navigation));
    const success = { name: routes.MATCHMAKER_SUCCESS_REVAMP, params };
    navigation.dispatch(CommonActions.reset({ ...state, index: below.length, routes: [...below, success] }));
  }

  function run(effect: SubmissionEffect) {
    const { origin, values } = session.read();
    const requirementId = attempt.current.response?.data?.requirementId;
    switch (effect) {
      case 'signIn':
        store.dispatch(clearReqDataCount());
        return code.sendCode(values.mobileNumber, {
          LoginRequestSourceRoute: routes.POST_SHARE_REQUIREMENT,
          isSYR: true,
          source: eventSource(origin),
          redirected_from: eventSource(origin),
          screenType: origin.screenType,
          deeplink_url: origin.deeplink_url,
          login_type: SIGN_IN_TYPE,
          login_initiation_screen: SIGN_IN_TYPE,
          // biome-ignore lint/suspicious/noThenProperty: the sign-in's own name for its continuation
          then: submit,
        });
      case 'count':
        return count.send();
      case 'askConsent':
        consentSheet.current?.open();
        return trackEventName(events.MM_REQ_POPUP_DISPLAYED, { source: origin.source });
      case 'post': {
        const body = bodyNow();
        attempt.current = {
          body,
          isFirst: selectProfile(store.getState()).myRequirementsMoreInfoCount === 0,
        };
        consentSheet.current?.close();
        problem.clear();
        session.onPosting(true);
        return post.send({ data: { bodyData: body } });
      }
      case 'tellFailure':
        return problem.tell(attempt.current.error);
      case 'check':
        store.dispatch(clearReqDataCount());
        return eligibility.send({ data: { bodyData: { requirementId } } });
      case 'succeed':
        trackEventName(events.SYR_FORM_SUBMIT, attempt.current.body, {
          districtListData: attempt.current.body?.districtListData.map(({ name }) => name),
          requestId: requirementId,
          eligibleToUpgrade: attempt.current.isEligible === true,
          source: origin.source,
          zozo_Status: values.rentZozoEnable,
          first_req: attempt.current.isFirst,
        });
        return openSuccess(requirementId);
    }
  }

  function handle(event: SubmissionEvent) {
    const [next, effect] = advance(submission.current, event);
    submission.current = next;
    setStep(next.step);
    if (effect) run(effect);
  }

  function submit() {
    handle({ type: 'submit', isSignedIn: isSignedIn(), active: activeCount() });
  }

  return {
    busy: step !== 'editing' || code.busy,
    /** Also true between a press and the render that follows it. */
    isRunning: () => submission.current.step !== 'editing' || code.busy,
    submit,
    /** The analytics properties of a press. */
    clickProps: () => createParams(session.read(), bodyNow(), isSignedIn(), attempt.current.error),
    consentSheet,
    consent: () => handle({ type: 'consent' }),
  };
}
