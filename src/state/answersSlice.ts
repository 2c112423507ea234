import type { ActionType, AppState } from './actions';
import { slice } from './slice';

/** The result of one request, with the action that started it. */
export type Answer = {
  on: ActionType;
  asked: { type: string; payload?: unknown };
  /** The request's `about` as JSON: its query without the page number. */
  about?: string;
  /**
   * `signedOut`: the server had ended the session. `dropped`: nobody waits for it any more. `overtaken`: a request with
   * another query has been sent since.
   */
  end: 'ok' | 'failed' | 'signedOut' | 'dropped' | 'overtaken';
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

/**
 * How each request ended, by its action: also without a result, as what was asked must not outlast its session in the store,
 * and once the pages that the store kept it for have closed.
 */
export const ends = new WeakMap<object, Answer>();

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
      ends.set(asked, answer);
      if (end === 'ok' || end === 'failed')
        return perSubject ? { own: { ...own, [on]: answer } } : { last: { ...last, [on]: answer } };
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
