import { useStore } from 'react-redux';
import { selectSession } from '#/features/session/selectors';
import type { AppState } from '#/state/actions';
import { slice } from '#/state/slice';
import type { AppStore } from '#/state/store';

/** Something that was sent and still waits for the server's verdict. */
type Unsettled = { sentAt: number };

type Keyed = { key: string };

declare module '#/state/actions' {
  interface AppActions {
    /** An order, a payout or a registration has been sent. */
    SENT_UNSETTLED: Keyed & { record: Unsettled };
    /** The server has told how it ended. */
    SETTLED: Keyed;
  }
  interface AppState {
    unsettledReducer: { sent: Record<string, Unsettled | undefined> };
  }
}

/**
 * It outlasts the page, the app and the session, because its person has to learn how it ended. So it is kept under
 * whose it is, and holds nothing but what its status is asked with.
 */
export const unsettledReducer = slice({ sent: {} } as AppState['unsettledReducer'], {
  SENT_UNSETTLED: ({ key, record }, { sent }) => ({ sent: { ...sent, [key]: record } }),
  SETTLED: ({ key }, { sent }) => ({ sent: { ...sent, [key]: undefined } }),
});

/** Keeps what the signed-in person has sent for a subject, until it is settled. */
export function useUnsettled<Sent extends object>(kind: string, subject: unknown = '') {
  const { getState, dispatch } = useStore() as AppStore;
  const keyOf = () => `${selectSession(getState()).userId} ${kind} ${subject}`;
  const held = () => getState().unsettledReducer.sent[keyOf()] as (Sent & Unsettled) | undefined;
  return {
    held,
    keep(fields: Partial<Sent & Unsettled>) {
      const record = { sentAt: Date.now(), ...held(), ...fields };
      dispatch({ type: 'SENT_UNSETTLED', payload: { key: keyOf(), record } });
    },
    settle() {
      if (held()) dispatch({ type: 'SETTLED', payload: { key: keyOf() } });
    },
  };
}
