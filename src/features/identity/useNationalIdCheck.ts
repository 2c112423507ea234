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

/** Runs the national-ID check: the ID form, the verification request, and its status until it ends. */
export function useNationalIdCheck(onPassed: () => void, onRefused?: () => void) {
  const dispatch = useAppDispatch();
  const { tell, clear } = useProblem();
  // A phone may end this app while the person confirms in the other one.
  const { held, keep, settle } = useUnsettled<{ step: NidWait }>(IDENTITY_CHECK);
  useTeller(IDENTITY_CHECK);
  const [step, advance] = useReducer(nidStep, undefined, (): NidStep => held()?.step ?? { name: 'entry' });
  const sentId = useRef('');
  const askedAt = useRef(0);

  const creating = useAnswer(checkNationalIDRequest.type, {
    ok: ({ data }) => advance({ type: 'created', request: data, at: Date.now() }),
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
    ok: ({ data }, { payload }) => hear(payload.requestId, nidStatus(data)),
    // The end of the session says nothing about the check, which goes on after the sign-in. Nor does a lost connection: the
    // person may come back from the other app without one.
    failed(error, { payload }, status) {
      if (!isSignOut(error) && status !== undefined) hear(payload.requestId);
    },
  });
  // Each question after the session's end would offer to sign in, also to whoever is about to.
  const isAsking = useIsSignedIn() && step.name === 'waiting' && !polling.busy;
  useTick(isAsking ? POLL_EVERY : null, () => {
    if (step.name !== 'waiting') return;
    askedAt.current = Date.now();
    polling.send({ requestId: step.requestId });
  });

  // The ID is stored at once, so the user counts as verified even if the profile, with names and citizenship, fails.
  const profile = useAnswer(createUserProfile.type);
  const storeIdentity = useEffectEvent(() => {
    // After a restart it may not be known here; the profile has it.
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
