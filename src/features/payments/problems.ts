import { showBanner } from '#/components/notices/Banner';
import { failureText, isRefusal, isSignOut } from '#/components/notices/outcomes';

/** The server's message in an error text or a response body. */
export function serverMessage(problem: unknown) {
  const body = problem as { message?: unknown; data?: { message?: unknown } } | undefined;
  return [problem, body?.data?.message, body?.message].find(
    (text): text is string => typeof text === 'string' && text !== '',
  );
}

export const messageOf = (problem: unknown) => serverMessage(problem) ?? failureText(problem);

/** Why no order was opened. Nothing is paid before its page shows, so without an answer another try does no harm. */
export const openingProblem = (problem: unknown, status?: number) =>
  messageOf(isRefusal(problem, status) || isSignOut(problem) ? problem : undefined);

export const showPaymentProblem = (problem: unknown) =>
  showBanner({ title: messageOf(problem), kind: 'problem', autoHide: true });
