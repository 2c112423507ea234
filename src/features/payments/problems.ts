import { showBanner } from '#/components/notices/Banner';
import { failureText } from '#/components/notices/outcomes';

/** The server's message in an error text or a response body. */
export function serverMessage(problem: unknown) {
  const body = problem as { message?: unknown; data?: { message?: unknown } } | undefined;
  return [problem, body?.data?.message, body?.message].find(
    (text): text is string => typeof text === 'string' && text !== '',
  );
}

export const messageOf = (problem: unknown) => serverMessage(problem) ?? failureText(problem);

export const showPaymentProblem = (problem: unknown) =>
  showBanner({ title: messageOf(problem), kind: 'problem', autoHide: true });
