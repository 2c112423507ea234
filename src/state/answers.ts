import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import type { Store } from 'redux';
import { type ActionOf, type ActionType, type AppActions, type AppState, useApp } from './actions';
import type { KitServices } from './request';
import { slice } from './slice';

/** The result of one request, with the action that started it. */
export type Answer = {
  on: ActionType;
  asked: { type: string; payload?: unknown };
  /** The request's `about` as JSON: its query without the page number. */
  about?: string;
  /** `signedOut`: the server had ended the session. `dropped`: nobody waits for it any more. */
  end: 'ok' | 'failed' | 'signedOut' | 'dropped';
  body?: unknown;
  error?: unknown;
  /** The HTTP status of a refusal. */
  status?: number;
  /** It belongs to the account that asked. */
  isPersonal?: boolean;
  /** What came is kept for the pages that asked, and only they count it as held. */
  perSubject?: boolean;
};

type Last = { [T in ActionType]?: Answer };

export type AnswersState = {
  /** Counts sign-outs, so that a personal request can tell that its session has ended. */
  sessions: number;
  /** Whether the last session was ended by the server, not by its person. */
  isExpired: boolean;
  /** The newest result of each request type. */
  last: Last;
  /** The same, for requests whose response is kept per subject. */
  own: Last;
};

declare module './actions' {
  interface AppActions {
    ANSWERED: Answer;
  }
  interface AppState {
    answers: AnswersState;
  }
}

const initial: AnswersState = { sessions: 0, isExpired: false, last: {}, own: {} };

/** The ends without a result, by their action: what was asked must not outlast its session in the store. */
const unanswered = new WeakMap<object, Answer>();

/** What was asked of everybody's data is still held after a sign-out; who asked, and with what, is forgotten. */
const publicPart = ({ on, about, end }: Answer) => [on, { on, about, end, asked: { type: on } }];

const publicAnswers = (answers: Last): Last =>
  Object.fromEntries(
    Object.values(answers)
      .filter(({ isPersonal, about, end }) => !isPersonal && about !== undefined && end === 'ok')
      .map(publicPart),
  );

export const answersReducer = slice(
  initial,
  {
    ANSWERED(answer, { last, own }) {
      const { on, end, asked, perSubject } = answer;
      if (end === 'signedOut' || end === 'dropped') unanswered.set(asked, answer);
      else return perSubject ? { own: { ...own, [on]: answer } } : { last: { ...last, [on]: answer } };
    },
    RESET_USER_DATA: (how, { sessions, last, own }) => ({
      sessions: sessions + 1,
      isExpired: how?.isExpired === true,
      last: publicAnswers(last),
      own: publicAnswers(own),
    }),
  },
  { perSubject: ['own'] },
);

/** The newest result of a request type, as far as it concerns the pages that see this state. */
export const answerTo = ({ answers: { own, last } }: AppState, type: ActionType): Answer | undefined =>
  own[type] ?? last[type];

/** Whether the last successful response of this type was for this query. */
export const isHeld = (state: AppState, type: ActionType, about: unknown) => {
  const answer = answerTo(state, type);
  return answer?.end === 'ok' && answer.about === JSON.stringify(about);
};

/**
 * Sends a request and calls `ok` or `failed` once, for that very request; earlier results in the store are ignored.
 * A session that ended meanwhile is a failure too, with a text that says so and an offer to sign in.
 * `expect` waits for the next request of this type that another page sends for this screen.
 */
export function useAnswer<T extends ActionType>(
  type: T,
  then: {
    // biome-ignore lint/suspicious/noExplicitAny: each caller knows the body of its own request
    ok?: (body: any, asked: ActionOf<T>) => void;
    failed?: (error: unknown, asked: ActionOf<T>, status?: number) => void;
  } = {},
) {
  const store = useStore<AppState>() as Store<AppState> & Pick<KitServices, 'report' | 'offerSignIn'>;
  const seen = useRef<Answer | undefined>(undefined);
  const waiting = useRef<Answer['asked'] | 'any' | null>(null);
  const [busy, setBusy] = useState(false);

  const look = useEffectEvent((isLate = false) => {
    const mine = waiting.current;
    if (!mine) return;
    const last = answerTo(store.getState(), type);
    const isMine = last && (last.asked === mine || (mine === 'any' && last !== seen.current));
    const answer = isMine ? last : mine === 'any' ? undefined : unanswered.get(mine);
    if (!answer) return;
    waiting.current = null;
    setBusy(false);
    if (answer.end === 'dropped') return;
    const asked = answer.asked as ActionOf<T>;
    // This runs inside `dispatch`: a throw would keep the store's other subscribers from being notified.
    try {
      if (answer.end === 'ok') return then.ok?.(answer.body, asked);
      if (answer.end === 'signedOut' && then.failed && !isLate) store.offerSignIn();
      then.failed?.(answer.error, asked, answer.status);
    } catch (error) {
      store.report(error);
    }
  });
  // Subscribes to the store directly: with a selector, the first of two results between renders would be missed.
  useEffect(() => {
    // The answer may have come while the page was hidden, because nobody was signed in.
    look(true);
    return store.subscribe(() => look());
  }, [store]);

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
      seen.current = answerTo(store.getState(), type);
      waiting.current = 'any';
    },
  };
}

export const useIsHeld = (type: ActionType, about: unknown) => useApp(state => isHeld(state, type, about));
