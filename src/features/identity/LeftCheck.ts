import { useRef } from 'react';
import { isRefusal, isSignOut } from '#/components/notices/outcomes';
import { type NidWait, nidStatus, nidStep } from '#/domain/people/identity';
import { createUserProfile } from '#/features/session/state/profile';
import { updateUserRecord } from '#/features/session/state/user';
import { useUnsettled } from '#/features/unsettled/unsettled';
import { useAsking } from '#/features/unsettled/useAsking';
import { routes } from '#/services/names/routes';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { checkVerificationStatus, getRecentNationalId, IDENTITY_CHECK } from './state/nationalId';

/**
 * Tells the user how their identity check ended, if no open page does. They may have confirmed it in the
 * other app after the phone had closed this one.
 */
export function LeftCheck() {
  const dispatch = useAppDispatch();
  const { held, settle, tell } = useUnsettled<{ step: NidWait }>(IDENTITY_CHECK);
  const askedAt = useRef(0);
  const identity = useAnswer(getRecentNationalId.type, {
    ok({ data }) {
      settle();
      if (data.nationalId) dispatch(updateUserRecord({ absher_id: data.nationalId }));
      dispatch(createUserProfile());
      tell({
        title: strings('verificationSuccessful'),
        text: strings('successfullyVerifiedMsg'),
        isGood: true,
      });
    },
  });
  function hear(requestId: string, status?: string) {
    const waiting = held()?.step;
    if (!waiting) return;
    const { name } = nidStep(waiting, { type: 'status', requestId, status, askedAt: askedAt.current });
    if (name === 'success') return identity.send();
    if (name !== 'waiting') settle();
    if (name === 'failed')
      tell({
        title: strings('verificationFailed'),
        text: strings('nafathRequestFailed'),
        link: strings('app.retry'),
        to: { route: routes.NID_VERIFICATION },
      });
  }
  const status = useAnswer(checkVerificationStatus.type, {
    ok: (body, { payload }) => hear(payload.requestId, nidStatus(body.data)),
    // A refusal may mean that the check's time is over and the back end has forgotten it.
    failed(error, { payload }, code) {
      if (!isSignOut(error) && isRefusal(error, code)) hear(payload.requestId);
    },
  });
  useAsking(() => {
    const requestId = held()?.step.requestId;
    if (!requestId || status.busy || identity.busy) return;
    askedAt.current = Date.now();
    status.send({ requestId });
  });
  return null;
}
