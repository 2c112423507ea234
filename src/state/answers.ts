import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useInsertionEffect, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { Store } from 'redux';
import {
  type ActionOf,
  type ActionType,
  type AnswerOf,
  type AppActions,
  type AppState,
  useApp,
} from './actions';
import { type Answer, answerTo, ends, isHeld } from './answersSlice';
import type { KitServices } from './request';

/**
 * Sends a request and calls `ok` or `failed` once, for that very request; earlier results in the store are ignored.
 * A session that ended meanwhile is a failure too, with an error of its own and an offer to sign in. A request that was
 * overtaken by that of a page above is sent again when its own page is back in front.
 * `expect` waits for the next request of this type that another page sends for this screen.
 */
export function useAnswer<T extends ActionType>(
  type: T,
  then: {
    ok?: (body: AnswerOf<T>, asked: ActionOf<T>) => void;
    failed?: (error: unknown, asked: ActionOf<T>, status?: number) => void;
    /** Takes the place of both once the component has gone. */
    left?: (answer: Answer) => void;
  } = {},
) {
  const store = useStore<AppState>() as Store<AppState> & Pick<KitServices, 'report' | 'offerSignIn'>;
  const seen = useRef<Answer | undefined>(undefined);
  const waiting = useRef<Answer['asked'] | 'any' | null>(null);
  const [busy, setBusy] = useState(false);
  const navigation = use(NavigationContext);
  const overtaken = useRef<Answer['asked'] | null>(null);
  /** Another page has lain over this one since the request was sent. */
  const wasCovered = useRef(false);

  const isGone = useRef(false);
  /** Waits for the answer without the component. */
  const follow = (mine: Answer['asked']) => {
    const { left } = then;
    if (!left) return;
    const stop = store.subscribe(() => {
      if (waiting.current !== mine) return stop();
      const answer = ends.get(mine);
      if (!answer) return;
      stop();
      if (answer.end === 'dropped' || answer.end === 'overtaken') return;
      if (answer.end === 'signedOut') store.offerSignIn();
      try {
        left(answer);
      } catch (error) {
        store.report(error);
      }
    });
  };

  const send = (payload: unknown) => {
    const action = { type, payload } as ActionOf<T>;
    waiting.current = action;
    if (isGone.current) follow(action);
    overtaken.current = null;
    wasCovered.current = navigation?.isFocused() === false;
    setBusy(true);
    store.dispatch(action);
  };
  const askAgain = () => {
    if (wasCovered.current && overtaken.current && navigation?.isFocused()) send(overtaken.current.payload);
  };
  const comeBack = useEffectEvent(askAgain);
  useEffect(() => navigation?.addListener('focus', () => comeBack()), [navigation]);
  useEffect(
    () =>
      navigation?.addListener('blur', () => {
        wasCovered.current = true;
      }),
    [navigation],
  );

  const look = useEffectEvent((isLate = false) => {
    const mine = waiting.current;
    if (!mine) return;
    const last = answerTo(store.getState(), type);
    const isMine = last && (last.asked === mine || (mine === 'any' && last !== seen.current));
    const answer = isMine ? last : mine === 'any' ? undefined : ends.get(mine);
    if (!answer) return;
    waiting.current = null;
    setBusy(false);
    if (answer.end === 'dropped') return;
    if (answer.end === 'overtaken') {
      overtaken.current = answer.asked;
      askAgain();
      return;
    }
    const asked = answer.asked as ActionOf<T>;
    // This runs inside `dispatch`: a throw would keep the store's other subscribers from being notified.
    try {
      if (answer.end === 'ok') return then.ok?.(answer.body as AnswerOf<T>, asked);
      if (answer.end === 'signedOut' && then.failed && !isLate) store.offerSignIn();
      then.failed?.(answer.error, asked, answer.status);
    } catch (error) {
      store.report(error);
    }
  });
  const leave = useEffectEvent(() => {
    isGone.current = true;
    if (waiting.current && waiting.current !== 'any') follow(waiting.current);
  });
  // Other effects also end where the page is only hidden, and looks by itself once it is back.
  useInsertionEffect(() => () => leave(), []);
  // Subscribes to the store directly: with a selector, the first of two results between renders would be missed.
  useEffect(() => {
    // The answer may have come while the page was hidden, because nobody was signed in.
    look(true);
    return store.subscribe(() => look());
  }, [store]);

  return {
    busy,
    send: send as (
      ...[payload]: undefined extends AppActions[T] ? [payload?: AppActions[T]] : [payload: AppActions[T]]
    ) => void,
    expect() {
      overtaken.current = null;
      seen.current = answerTo(store.getState(), type);
      waiting.current = 'any';
    },
  };
}

export const useIsHeld = (type: ActionType, about: unknown) => useApp(state => isHeld(state, type, about));
