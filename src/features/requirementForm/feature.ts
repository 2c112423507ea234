/**
 * Its rules are pure functions in `domain/requirement/form`. Sign-in, consent, posting and eligibility are one
 * state machine (`submission.ts`), which `useRequirementPost` runs for the form and the contact page; a guest sees
 * the review between the two. The chosen city and districts live in the store, once for each form (`usePlaces`);
 * the contact page gets the form itself as its parameter.
 */
export const requirementForm = {
  slices: {},
  watchers: [],
};
