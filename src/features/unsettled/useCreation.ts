import { useRef } from 'react';
import { isRefusal, isSignOut, tellLeft } from '#/components/notices/outcomes';
import { useOnline } from '#/platform/life';
import { ask } from '#/platform/phone';
import { strings } from '#/services/texts';
import type { ActionType } from '#/state/actions';
import { useAnswer } from '#/state/answers';

type Outcomes<T extends ActionType> = NonNullable<Parameters<typeof useAnswer<T>>[1]> & {
  /** A second one is a second case for somebody: the next press asks first. */
  isCase?: boolean;
};

/**
 * `useAnswer` for a form that creates something which the server can't be asked about. Without an answer it may be there
 * all the same: `failed` then gets words that say so.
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
      // Without a connection nothing has left.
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
