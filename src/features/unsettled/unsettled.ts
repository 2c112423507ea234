import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { PAYOUT } from '#/domain/money/payout';
import { changes } from '#/features/session/record';
import { selectSession } from '#/features/session/selectors';
import type { Destination } from '#/services/names/routes';
import { type AppState, useApp } from '#/state/actions';
import { slice } from '#/state/slice';
import type { AppStore } from '#/state/store';

/** Something that was sent and still waits for the server's verdict. `isRead`: its person has closed what was told of it. */
type Unsettled = { sentAt: number; isRead?: boolean };

type Keyed = { key: string };

/** What is told of something whatever page is open, so it names it. `link` leads `to` where it can be seen. */
export type News = { title: string; text?: string; isGood?: boolean; link?: string; to?: Destination };

declare module '#/state/actions' {
  interface AppActions {
    /** An order, a payout or a registration has been sent. */
    SENT_UNSETTLED: Keyed & { record: Unsettled };
    /** The server has told how it ended. */
    SETTLED: Keyed;
    /** A page has come that tells how it ends, or has gone. */
    TELLER_CAME: Keyed;
    TELLER_LEFT: Keyed;
    /** There is something to tell that no page does. */
    NEWS_CAME: Keyed & { news: News };
    /** Its person has closed it, followed its link, or acted on it. */
    NEWS_READ: Keyed;
  }
  interface AppState {
    unsettledReducer: {
      sent: Record<string, Unsettled | undefined>;
      /** How many pages tell how each ends. */
      tellers: Record<string, number | undefined>;
      news: Record<string, News | undefined>;
    };
  }
}

export const settled = (key: string) => ({ type: 'SETTLED', payload: { key } }) as const;

const NONE: AppState['unsettledReducer'] = { sent: {}, tellers: {}, news: {} };

/** What was told of it is no longer so. */
const overtaken = ({ key }: Keyed, { news }: typeof NONE) => ({ news: { ...news, [key]: undefined } });
const marked = ({ key }: Keyed, { sent }: typeof NONE, isRead?: true) =>
  sent[key] && { sent: { ...sent, [key]: { ...sent[key], isRead } } };

/**
 * What is sent outlasts the page, the app and the session, because its person has to learn how it ended. So it is kept under
 * whose it is, and holds nothing but what its status is asked with. News goes as soon as what it is about is begun again or
 * has ended otherwise.
 */
export const unsettledReducer = slice(
  NONE,
  {
    SENT_UNSETTLED: (of, state) => ({
      ...overtaken(of, state),
      sent: { ...state.sent, [of.key]: { ...of.record, isRead: undefined } },
    }),
    SETTLED: (of, state) => ({ ...overtaken(of, state), sent: { ...state.sent, [of.key]: undefined } }),
    RECORD_FOUND: ({ unsettledReducer }, { sent }) => ({ sent: { ...unsettledReducer?.sent, ...sent } }),
    // Other orders have a page in the tab that sent them, and what is asked about them here would disturb it.
    RECORD_HEARD: ({ before, theirs }, { sent }) => {
      const news = Object.entries(changes(before.unsettledReducer?.sent, theirs.unsettledReducer?.sent));
      const payouts = news.filter(([key, record]) => record && key.split(' ')[1] === PAYOUT);
      return payouts.length ? { sent: { ...sent, ...Object.fromEntries(payouts) } } : undefined;
    },
    // Of what has come about no page need tell once more. Whoever leaves the rest as it was hears of it again.
    TELLER_CAME: (of, state) => ({
      ...(state.news[of.key]?.isGood ? undefined : overtaken(of, state)),
      ...marked(of, state),
      tellers: { ...state.tellers, [of.key]: (state.tellers[of.key] ?? 0) + 1 },
    }),
    TELLER_LEFT: ({ key }, { tellers }) => ({ tellers: { ...tellers, [key]: (tellers[key] ?? 1) - 1 } }),
    NEWS_CAME: ({ key, news: its }, { sent, news }) =>
      sent[key]?.isRead ? undefined : { news: { ...news, [key]: its } },
    NEWS_READ: (of, state) => ({ ...overtaken(of, state), ...marked(of, state, true) }),
  },
  { transient: ['tellers', 'news'], unfinished: ['news'] },
);

const keyFor = (state: AppState, kind: string, item: unknown) =>
  `${selectSession(state).userId} ${kind} ${item}`;

export const hasNews = (state: AppState) => Object.values(state.unsettledReducer.news).some(Boolean);

/** How many open pages tell of it. Before the first one since the app's start it may be another tab's. */
export const pagesOf = (state: AppState, kind: string, item: unknown = '') =>
  state.unsettledReducer.tellers[keyFor(state, kind, item)];

/** What the signed-in person has sent, and no open page tells the end of: "kind item" in one line each. */
export function selectLeftOpen(state: AppState) {
  const { sent, tellers } = state.unsettledReducer;
  const own = keyFor(state, '', '').trimEnd();
  return Object.keys(sent)
    .filter(key => sent[key] && !tellers[key] && key.startsWith(`${own} `))
    .map(key => key.slice(own.length + 1))
    .join('\n');
}

/** For a page that tells how it ended: as long as it is there, nobody else does. */
export function useTeller(kind: string, item: unknown = '') {
  const { dispatch } = useStore() as AppStore;
  const key = useApp(state => keyFor(state, kind, item));
  useEffect(() => {
    dispatch({ type: 'TELLER_CAME', payload: { key } });
    return () => void dispatch({ type: 'TELLER_LEFT', payload: { key } });
  }, [dispatch, key]);
}

/** Keeps what the signed-in person has sent for an item, until it is settled. */
export function useUnsettled<Sent extends object>(kind: string, item: unknown = '') {
  const { getState, dispatch } = useStore() as AppStore;
  const keyIn = (state: AppState) => keyFor(state, kind, item);
  const heldIn = (state: AppState, key = keyIn(state)) =>
    state.unsettledReducer.sent[key] as (Sent & Unsettled) | undefined;
  const ownKey = () => keyIn(getState());
  return {
    /** As it was when the component rendered. */
    sent: useApp(state => heldIn(state)),
    held: () => heldIn(getState()),
    /** Under what it is kept, for news of it that may come after its person's session has ended. */
    ownKey,
    keep(fields: Partial<Sent & Unsettled>) {
      const record = { sentAt: Date.now(), ...heldIn(getState()), ...fields };
      dispatch({ type: 'SENT_UNSETTLED', payload: { key: ownKey(), record } });
    },
    /** Adds news to what is kept. False where somebody has told how it ended meanwhile: then there is nothing to keep. */
    amend(fields: Partial<Sent & Unsettled>, key: string) {
      const record = heldIn(getState(), key);
      if (record) dispatch({ type: 'SENT_UNSETTLED', payload: { key, record: { ...record, ...fields } } });
      return record !== undefined;
    },
    settle() {
      if (heldIn(getState())) dispatch(settled(ownKey()));
    },
    read: () => void dispatch({ type: 'NEWS_READ', payload: { key: ownKey() } }),
    /** For what no page tells. Whoever has signed out meanwhile hears it from what they come back to. */
    tell(news: News) {
      if (selectSession(getState()).userId) dispatch({ type: 'NEWS_CAME', payload: { key: ownKey(), news } });
    },
  };
}
