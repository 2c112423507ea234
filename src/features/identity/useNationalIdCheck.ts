import { useEffect, useEffectEvent, useReducer, useRef } from 'react';
import { useForm } from '#/components/fields/useForm';
import { isRefusal, isSignOut } from '#/components/notices/outcomes';
import { useTick } from '#/components/pages/clocks';
import { type NidStep, type NidWait, nidStatus, nidStep } from '#/domain/people/identity';
import { nationalIdValidation } from '#/domain/people/rules';
import { useIsSignedIn } from '#/features/session/selectors';
import { useProblem } from '#/features/session/signIn';
import { createUserProfile } from '#/features/session/state/profile';
import { updateUserRecord } from '#/features/session/state/user';
import { useTeller, useUnsettled } from '#/features/unsettled/unsettled';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import {
  checkNationalIDRequest,
  checkVerificationStatus,
  getRecentNationalId,
  IDENTITY_CHECK,
} from './state/nationalId';

const POLL_EVERY = 2000;
const SUCCESS_SHOWS = 1500;
/** A server that is down may be back soon. A check whose time is over ends only after more failures than these. */
const MOST_FAILURES = 15;

/** Runs the national-ID check: the ID form, the verification request, and its status until it ends. */
export function useNationalIdCheck(onPassed: () => void, onRefused?: () => void) {
  const dispatch = useAppDispatch();
  const { tell, clear } = useProblem();
  // The phone may close this app while the user confirms the request in the other one.
  const { held, keep, settle } = useUnsettled<{ step: NidWait }>(IDENTITY_CHECK);
  useTeller(IDENTITY_CHECK);
  const [step, advance] = useReducer(nidStep, undefined, (): NidStep => held()?.step ?? { name: 'entry' });
  const sentId = useRef('');
  const askedAt = useRef(0);
  /** In a row, and of this check. */
  const failures = useRef(0);

  const creating = useAnswer(checkNationalIDRequest.type, {
    ok({ data }) {
      failures.current = 0;
      advance({ type: 'created', request: data, at: Date.now() });
    },
    failed(message, _, status) {
      tell(message);
      if (message && !isSignOut(message) && isRefusal(message, status)) onRefused?.();
    },
  });
  const form = useForm<{ nationalId: string }>(
    nationalIdValidation as never,
    ({ nationalId }) => {
      clear();
      sentId.current = nationalId;
      creating.send({ apiInput: { nationalId } });
    },
    { start: { nationalId: '' }, busy: creating.busy },
  );
  const recent = useAnswer(getRecentNationalId.type, {
    ok({ data }) {
      if (!data.nationalId) return;
      sentId.current ||= String(data.nationalId);
      if (!form.values.nationalId) form.set('nationalId', String(data.nationalId));
    },
  });
  const open = useEffectEvent(() => {
    recent.send();
  });
  useEffect(() => {
    open();
  }, []);

  const hear = (requestId: string, status?: string) =>
    advance({ type: 'status', requestId, status, askedAt: askedAt.current });
  const polling = useAnswer(checkVerificationStatus.type, {
    ok({ data }, { payload }) {
      failures.current = 0;
      hear(payload.requestId, nidStatus(data));
    },
    // The check goes on after the session has ended or the connection was lost. The user can sign in again,
    // and they may come back from the other app without a connection.
    failed(error, { payload }, status) {
      if (isSignOut(error) || status === undefined) return;
      failures.current += 1;
      if (isRefusal(error, status) || failures.current > MOST_FAILURES) hear(payload.requestId);
    },
  });
  // After the session's end each request would offer to sign in, even while the user is doing so.
  const isAsking = useIsSignedIn() && step.name === 'waiting' && !polling.busy;
  useTick(isAsking ? POLL_EVERY : null, () => {
    if (step.name !== 'waiting') return;
    askedAt.current = Date.now();
    polling.send({ requestId: step.requestId });
  });

  // Store the ID at once: the user then counts as verified, even if the request for their profile fails.
  const profile = useAnswer(createUserProfile.type);
  const storeIdentity = useEffectEvent(() => {
    // After a restart of the app the ID may be unknown here, but the profile has it.
    if (sentId.current) dispatch(updateUserRecord({ absher_id: sentId.current }));
    profile.send();
  });
  const remember = useEffectEvent(() => {
    if (step.name === 'waiting') keep({ step });
    else settle();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each step
  useEffect(() => remember(), [step]);
  const leave = useEffectEvent(onPassed);
  const refuse = useEffectEvent(() => onRefused?.());
  const hasFailed = step.name === 'failed' || step.name === 'expired';
  useEffect(() => {
    if (hasFailed) refuse();
  }, [hasFailed]);
  const hasPassed = step.name === 'success';
  useEffect(() => {
    if (hasPassed) storeIdentity();
  }, [hasPassed]);
  useEffect(() => {
    if (!hasPassed || profile.busy) return;
    const timer = setTimeout(() => leave(), SUCCESS_SHOWS);
    return () => clearTimeout(timer);
  }, [hasPassed, profile.busy]);

  return {
    step,
    field: form.field('nationalId'),
    isFetching: creating.busy,
    onContinue: () => form.send(),
    onTryAgain: () => advance({ type: 'retry' }),
  };
}
