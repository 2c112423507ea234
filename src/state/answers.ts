import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { type ActionOf, type ActionType, type AppActions, type AppState, useApp } from './actions';
import { slice } from './slice';

/** The end of one request: what was asked, and how it went. */
export type Answer = {
  on: ActionType;
  asked: { type: string; payload?: unknown };
  /** The question without its page, as the request's `about` tells it. */
  about?: string;
  end: 'ok' | 'failed' | 'dropped';
  body?: unknown;
  error?: unknown;
};

export type AnswersState = {
  /** Counts the sessions that have ended: an answer to a request of an older one is dropped. */
  sessions: number;
  /** The newest answer to each request type. */
  last: { [T in ActionType]?: Answer };
  dropped: Answer['asked'] | null;
};

declare module './actions' {
  interface AppActions {
    ANSWERED: Answer;
  }
  interface AppState {
    answers: AnswersState;
  }
}

const initial: AnswersState = { sessions: 0, last: {}, dropped: null };

export const answersReducer = slice(initial, {
  ANSWERED: (answer, { last }) =>
    answer.end === 'dropped' ? { dropped: answer.asked } : { last: { ...last, [answer.on]: answer } },
  RESET_USER_DATA: (_, { sessions }) => ({ sessions: sessions + 1, last: {} }),
});

/** Whether the record in the store answers this question, and not an older one. */
export const isHeld = (state: AppState, type: ActionType, about: unknown) => {
  const answer = state.answers.last[type];
  return answer?.end === 'ok' && answer.about === JSON.stringify(about);
};

/**
 * The answer to what this screen itself asked, handled once; an old success in the store means nothing.
 * `expect` waits for the next request of this type that another page sends for this screen.
 */
export function useAnswer<T extends ActionType>(
  type: T,
  then: {
    // biome-ignore lint/suspicious/noExplicitAny: each caller knows the body of its own request
    ok?: (body: any, asked: ActionOf<T>) => void;
    failed?: (error: unknown, asked: ActionOf<T>) => void;
  } = {},
) {
  const store = useStore<AppState>();
  const seen = useRef<Answer | undefined>(undefined);
  const waiting = useRef<Answer['asked'] | 'any' | null>(null);
  const [busy, setBusy] = useState(false);

  const look = useEffectEvent(() => {
    const mine = waiting.current;
    if (!mine) return;
    const { last, dropped } = store.getState().answers;
    const answer = last[type];
    const isMine = answer && (answer.asked === mine || (mine === 'any' && answer !== seen.current));
    if (!isMine && dropped !== mine) return;
    waiting.current = null;
    setBusy(false);
    if (!isMine) return;
    const asked = answer.asked as ActionOf<T>;
    if (answer.end === 'ok') then.ok?.(answer.body, asked);
    else then.failed?.(answer.error, asked);
  });
  // The store, not a render, is watched: two answers between two renders must both be seen.
  useEffect(() => store.subscribe(() => look()), [store]);

  return {
    busy,
    send(
      ...[payload]: undefined extends AppActions[T] ? [payload?: AppActions[T]] : [payload: AppActions[T]]
    ) {
      const action = { type, payload };
      waiting.current = action;
      setBusy(true);
      store.dispatch(action);
    },
    expect() {
      seen.current = store.getState().answers.last[type];
      waiting.current = 'any';
    },
  };
}

export const useIsHeld = (type: ActionType, about: unknown) => useApp(state => isHeld(state, type, about));
