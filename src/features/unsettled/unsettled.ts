import { useEffect } from 'react';
import { useStore } from 'react-redux';
import { PAYOUT } from '#/domain/money/payout';
import { changes } from '#/features/session/record';
import { selectSession } from '#/features/session/selectors';
import type { Destination } from '#/services/names/routes';
import { type AppState, useApp } from '#/state/actions';
import { slice } from '#/state/slice';
import type { AppStore } from '#/state/store';

/**
 * The app keeps every order, payout and the like until the server has told how it ended, even if the user closes the page or
 * the app meanwhile. An example: user 7 pays the deposit for auction 5 by card.
 *
 * 1. The payment page keeps the order (`keep`) under the key "7 deposit 5". As long as the page is open, it tells the user how
 *    the payment ends (`useTeller`).
 * 2. The user has paid on the bank's page, and leaves the auction before the server has a verdict. No open page tells of the
 *    order any more, so `LeftDeposit` asks the server.
 * 3. The bank has refused the card. `LeftDeposit` shows a notice (`tell`), which stays over whatever page is open. An hour
 *    after the order was opened it forgets the order (`settle`): until then, a slow bank may have it paid after all.
 * 4. The notice goes when the user closes it. It also goes when they open a payment page for this deposit, or pay again: then
 *    it is out of date.
 */

/** An order or the like. `isRead`: the user has closed a notice about it, such as that nobody has paid yet. */
type Unsettled = { sentAt: number; isRead?: boolean };

type Keyed = { key: string };

/** A notice that shows over any page, so it names what it is about. `link` is the text of a link to the page `to`. */
export type News = { title: string; text?: string; isGood?: boolean; link?: string; to?: Destination };

declare module '#/state/actions' {
  interface AppActions {
    /** Somebody has sent an order, a payout or a registration, or the app has learnt more about it. */
    SENT_UNSETTLED: Keyed & { record: Unsettled };
    /** The order has its verdict, and the app forgets it. */
    SETTLED: Keyed;
    /** A page that tells how the order ends has opened, or closed. */
    TELLER_CAME: Keyed;
    TELLER_LEFT: Keyed;
    /** Shows a notice about the order. */
    NEWS_CAME: Keyed & { news: News };
    /** The user has closed the notice or followed its link, or it is out of date. */
    NEWS_READ: Keyed;
  }
  interface AppState {
    unsettledReducer: {
      sent: Record<string, Unsettled | undefined>;
      /** For each order, how many open pages tell how it ends. */
      tellers: Record<string, number | undefined>;
      news: Record<string, News | undefined>;
    };
  }
}

export const settled = (key: string) => ({ type: 'SETTLED', payload: { key } }) as const;

const NONE: AppState['unsettledReducer'] = { sent: {}, tellers: {}, news: {} };

const withoutNotice = ({ news }: typeof NONE, key: string) => ({ news: { ...news, [key]: undefined } });
const withReading = ({ sent }: typeof NONE, key: string, isRead?: true) =>
  sent[key] && { sent: { ...sent, [key]: { ...sent[key], isRead } } };

/** Orders and the like are kept by user, with only what the app needs to ask how they ended, to go on with them and to tell. */
export const unsettledReducer = slice(
  NONE,
  {
    SENT_UNSETTLED: ({ key, record }, state) => ({
      ...withoutNotice(state, key),
      sent: { ...state.sent, [key]: { ...record, isRead: undefined } },
    }),
    SETTLED: ({ key }, state) => ({
      ...withoutNotice(state, key),
      sent: { ...state.sent, [key]: undefined },
    }),
    RECORD_FOUND: ({ unsettledReducer }, { sent }) => ({ sent: { ...unsettledReducer?.sent, ...sent } }),
    // All tabs must know of a payout, so that none offers it again. Other orders are left to the page in the other tab: if
    // this tab asked for their status too, it would disturb that page.
    RECORD_HEARD: ({ before, theirs }, { sent }) => {
      const changed = Object.entries(changes(before.unsettledReducer?.sent, theirs.unsettledReducer?.sent));
      const payouts = changed.filter(([key, record]) => record && key.split(' ')[1] === PAYOUT);
      return payouts.length ? { sent: { ...sent, ...Object.fromEntries(payouts) } } : undefined;
    },
    // The page tells more than the notice of a failure. Success is told by its notice alone, which stays until it is read.
    // If the user leaves the page with the order still open, a notice that they had closed may come again.
    TELLER_CAME: ({ key }, state) => ({
      ...(state.news[key]?.isGood ? undefined : withoutNotice(state, key)),
      ...withReading(state, key),
      tellers: { ...state.tellers, [key]: (state.tellers[key] ?? 0) + 1 },
    }),
    TELLER_LEFT: ({ key }, { tellers }) => ({ tellers: { ...tellers, [key]: (tellers[key] ?? 1) - 1 } }),
    NEWS_CAME: ({ key, news }, state) => ({ news: { ...state.news, [key]: news } }),
    NEWS_READ: ({ key }, state) => ({ ...withoutNotice(state, key), ...withReading(state, key, true) }),
  },
  { transient: ['tellers', 'news'], unfinished: ['news'] },
);

const keyFor = (state: AppState, kind: string, item: unknown) =>
  `${selectSession(state).userId} ${kind} ${item}`;

export const hasNews = (state: AppState) => Object.values(state.unsettledReducer.news).some(Boolean);

/**
 * How many open pages tell how the order ends. Undefined if this tab has had no such page since it started: then another tab
 * may have one.
 */
export const pagesOf = (state: AppState, kind: string, item: unknown = '') =>
  state.unsettledReducer.tellers[keyFor(state, kind, item)];

/** The signed-in user's orders about which no open page tells, one in each line, such as "deposit 5". */
export function selectLeftOpen(state: AppState) {
  const { sent, tellers } = state.unsettledReducer;
  const own = keyFor(state, '', '').trimEnd();
  return Object.keys(sent)
    .filter(key => sent[key] && !tellers[key] && key.startsWith(`${own} `))
    .map(key => key.slice(own.length + 1))
    .join('\n');
}

/** For a page that tells how an order ends. As long as the page is open, nothing else asks the server or shows a notice. */
export function useTeller(kind: string, item: unknown = '') {
  const { dispatch } = useStore() as AppStore;
  const key = useApp(state => keyFor(state, kind, item));
  useEffect(() => {
    dispatch({ type: 'TELLER_CAME', payload: { key } });
    return () => void dispatch({ type: 'TELLER_LEFT', payload: { key } });
  }, [dispatch, key]);
}

/** Keeps an order of the signed-in user, such as that for the deposit (`kind`) of auction 5 (`item`). */
export function useUnsettled<Sent extends object>(kind: string, item: unknown = '') {
  const { getState, dispatch } = useStore() as AppStore;
  const keyIn = (state: AppState) => keyFor(state, kind, item);
  const heldIn = (state: AppState, key = keyIn(state)) =>
    state.unsettledReducer.sent[key] as (Sent & Unsettled) | undefined;
  const ownKey = () => keyIn(getState());
  return {
    /** The order, as it was when the component rendered. */
    sent: useApp(state => heldIn(state)),
    /** The order as it is now. */
    held: () => heldIn(getState()),
    /** The key for `amend`, if the user's session may end before that. */
    ownKey,
    keep(fields: Partial<Sent & Unsettled>) {
      const record = { sentAt: Date.now(), ...heldIn(getState()), ...fields };
      dispatch({ type: 'SENT_UNSETTLED', payload: { key: ownKey(), record } });
    },
    /** Adds to the order. False if the order has been settled meanwhile. */
    amend(fields: Partial<Sent & Unsettled>, key: string) {
      const record = heldIn(getState(), key);
      if (record) dispatch({ type: 'SENT_UNSETTLED', payload: { key, record: { ...record, ...fields } } });
      return record !== undefined;
    },
    settle() {
      if (heldIn(getState())) dispatch(settled(ownKey()));
    },
    /** Closes the notice, because it is out of date. */
    read: () => void dispatch({ type: 'NEWS_READ', payload: { key: ownKey() } }),
    /** Shows a notice, unless the session has ended: then the user learns it from the page that they come back to. */
    tell(news: News) {
      if (selectSession(getState()).userId) dispatch({ type: 'NEWS_CAME', payload: { key: ownKey(), news } });
    },
  };
}
