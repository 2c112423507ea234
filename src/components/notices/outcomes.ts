import { strings } from '#/services/texts';
import { showBanner } from './Banner';

/** The server's message, or the general text when it sent none or a record in its place. */
export const failureText = (message?: unknown) =>
  (typeof message === 'string' && message) || strings('app.somethingWentWrong');

export function showFailure(message?: unknown) {
  // Whoever has been signed out is asked to sign in, which says it already.
  if (message && message === strings('login.signedOut')) return;
  showBanner({ title: failureText(message), autoHide: true, hideOnPress: true });
}

export const showSuccess = (title: string) =>
  void showBanner({ title, kind: 'success', autoHide: true, hideOnPress: true });
