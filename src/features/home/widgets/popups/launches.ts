import { consts } from '#/services/names/consts';

/**
 * Whether the pop-up of trending projects is due at this launch, by the stored count of launches, and the number that
 * the invitation to sign in then counts from. It is due at the first launch and at every third after it.
 */
export function popupLaunch(stored: string | null | undefined) {
  if (!stored || stored === 'null') return 1;
  const launches = Number(stored);
  return launches % consts.TRENDING_PROJECT_SHOW_AFTER === 0 ? launches + 1 : undefined;
}
