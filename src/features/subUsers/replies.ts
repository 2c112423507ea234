import { showBanner } from '#/components/notices/Banner';
import { strings } from '#/services/texts';

/** The server's message, or the general text when it has none. */
export const problemText = (message: unknown) =>
  (typeof message === 'string' && message) || strings('app.somethingWentWrong');

export const showProblem = (message: unknown) => showBanner({ title: problemText(message), autoHide: true });
