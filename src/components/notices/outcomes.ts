import { DEFAULT_ERROR_STATUS, EXPIRED, isUndecided, SIGNED_OUT } from '#/services/network';
import { strings } from '#/services/texts';
import type { Answer } from '#/state/answersSlice';
import { showBanner } from './Banner';

/** Whether a request failed only because its session has ended: then what is open and typed stays as it is. */
export const isSignOut = (error: unknown) => error === SIGNED_OUT;

/** The server's message, or the general text when it sent none or a record in its place. */
export const failureText = (message?: unknown) =>
  isSignOut(message)
    ? strings('login.signedOut')
    : (typeof message === 'string' && message) || strings('app.somethingWentWrong');

/**
 * Whether a failure tells that nothing was done. A gateway's error and a cut connection don't, nor does a session that
 * ended over another request meanwhile: what was sent may stand.
 */
export const isRefusal = (message: unknown, status = DEFAULT_ERROR_STATUS) =>
  !isUndecided(status) && (status === EXPIRED || !isSignOut(message));

/** Whether it is no use to ask again for something: there is no such thing, or it is somebody else's. */
export const isForGood = (status = 0) => [403, 404, 410].includes(status);

/**
 * Tells why a request failed: with the server's own words below a general title. What may have been done is no error. Gives
 * the message's id.
 */
export function showFailure(message?: unknown) {
  const text = failureText(message);
  const isOpen = text === strings('app.unconfirmed');
  const words = isOpen ? ({ title: text, kind: 'warning' } as const) : { title: strings('app.error'), text };
  return showBanner({ ...words, autoHide: true, hideOnPress: true });
}

/**
 * Tells why a change to a list's entry failed, and reads the list again: the change may stand all the same, or somebody
 * else's may have come before it.
 */
export const whenFailed = (reload: () => void) => (error: unknown) => {
  showFailure(error);
  if (!isSignOut(error)) reload();
};

/** Tells in our own words what is wrong or can't be done. */
export const showProblem = (title: string) => void showBanner({ title, autoHide: true, hideOnPress: true });

export const showSuccess = (title: string) => void showBanner({ title, kind: 'success', autoHide: true });

/** For `left` of `useAnswer`: tells whoever has left a form early what has become of it. */
export function tellLeft({ end, body, error }: Answer) {
  const { status, message } = (body ?? {}) as { status?: boolean; message?: unknown };
  if (end === 'ok' && status !== false) showSuccess(strings('app.sent'));
  else showFailure(error ?? message);
}
