import { useRef } from 'react';
import { isRefusal, isSignOut, tellLeft } from '#/components/notices/outcomes';
import { useOnline } from '#/platform/life';
import { ask } from '#/platform/phone';
import { strings } from '#/services/texts';
import type { ActionType } from '#/state/actions';
import { useAnswer } from '#/state/answers';

type Outcomes<T extends ActionType> = NonNullable<Parameters<typeof useAnswer<T>>[1]> & {
  /** A form sent twice makes two cases for somebody to work on. If no answer came, the next press asks first. */
  isCase?: boolean;
};

/**
 * `useAnswer` for a form that creates something, if the app can't ask the server later whether it exists. If no answer
 * comes, the server may have created it all the same: `failed` then gets a text that says so.
 */
export function useCreation<T extends ActionType>(type: T, { ok, failed, isCase }: Outcomes<T>) {
  const isOnline = useOnline();
  const mayStand = useRef(false);
  const answer = useAnswer(type, {
    ok(body, asked) {
      mayStand.current = false;
      ok?.(body, asked);
    },
    failed(error, asked, status) {
      mayStand.current &&= !isRefusal(error, status);
      failed?.(mayStand.current && !isSignOut(error) ? strings('app.unconfirmed') : error, asked, status);
    },
    left: tellLeft,
  });
  const send: typeof answer.send = (...payload) => {
    const go = () => {
      // Without a connection nothing reaches the server.
      mayStand.current ||= isOnline;
      answer.send(...payload);
    };
    if (!isCase || !mayStand.current) return go();
    ask(strings('app.sendAgainTitle'), strings('app.unconfirmed'), [
      { text: strings('app.cancel'), style: 'cancel' },
      { text: strings('app.sendAgain'), onPress: go },
    ]);
  };
  return { ...answer, send };
}
