import { showBanner } from '#/components/notices/Banner';
import { strings } from '#/services/texts';

/** The server's message in an error text or a response body. */
export function serverMessage(problem: unknown) {
  const body = problem as { message?: unknown; data?: { message?: unknown } } | undefined;
  return [problem, body?.data?.message, body?.message].find(
    (text): text is string => typeof text === 'string' && text !== '',
  );
}

export const messageOf = (problem: unknown) => serverMessage(problem) ?? strings('app.somethingWentWrong');

export const showPaymentProblem = (problem: unknown) =>
  showBanner({ title: messageOf(problem), kind: 'problem', autoHide: true });
