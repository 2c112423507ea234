import { showBanner } from '#/components/notices/Banner';
import { strings } from '#/services/texts';

/** Reports a failed request with the server's message, or the general one. */
export function showProblem(message: unknown) {
  const text = typeof message === 'string' && message ? message : strings('app.somethingWentWrong');
  showBanner({ kind: 'problem', title: strings('app.error'), text, autoHide: true });
}
