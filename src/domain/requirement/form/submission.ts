/** Where the post of a requirement stands. Signing in and the consent sheet can be given up, so they lock nothing. */
export type Submission = {
  step: 'editing' | 'counting' | 'posting' | 'eligibility' | 'done';
  /** The person has agreed that this requirement replaces their active one. */
  hasConsented?: boolean;
};

export type SubmissionEvent =
  /** A valid form was submitted, or the sign-in that it waited for has ended. `active` is unknown before the count. */
  | { type: 'submit'; isSignedIn: boolean; active?: number | null }
  /** The count has arrived, or has failed. */
  | { type: 'counted'; active?: number | null }
  /** The session had ended before the count: whoever signs in again is counted anew. */
  | { type: 'signedOut' }
  | { type: 'consent' | 'posted' | 'refused' }
  /** The eligibility request has ended, either way: the requirement exists. */
  | { type: 'checked' };

export type SubmissionEffect =
  'signIn' | 'count' | 'askConsent' | 'post' | 'check' | 'tellFailure' | 'succeed';

export const editing: Submission = { step: 'editing' };

/** The next state and what to do; an event that the step does not wait for changes nothing. */
export function advance(state: Submission, event: SubmissionEvent): [Submission, SubmissionEffect?] {
  const to = (step: Submission['step'], effect: SubmissionEffect): [Submission, SubmissionEffect] => [
    { ...state, step },
    effect,
  ];
  // Only somebody who is known to have no active requirement loses none.
  const postOrAsk = (active?: number | null) =>
    active === 0 || state.hasConsented ? to('posting', 'post') : to('editing', 'askConsent');

  switch (state.step) {
    case 'editing':
      if (event.type === 'consent') return [{ step: 'posting', hasConsented: true }, 'post'];
      if (event.type !== 'submit') break;
      if (!event.isSignedIn) return to('editing', 'signIn');
      return event.active == null ? to('counting', 'count') : postOrAsk(event.active);
    case 'counting':
      if (event.type === 'counted') return postOrAsk(event.active);
      if (event.type === 'signedOut') return [editing];
      break;
    case 'posting':
      if (event.type === 'posted') return to('eligibility', 'check');
      if (event.type === 'refused') return to('editing', 'tellFailure');
      break;
    case 'eligibility':
      if (event.type === 'checked') return to('done', 'succeed');
  }
  return [state];
}
