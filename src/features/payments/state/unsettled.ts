import { useStore } from 'react-redux';
import { selectSession } from '#/features/session/selectors';
import { type AppState, useApp } from '#/state/actions';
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
  const keyIn = (state: AppState) => `${selectSession(state).userId} ${kind} ${subject}`;
  const heldIn = (state: AppState) =>
    state.unsettledReducer.sent[keyIn(state)] as (Sent & Unsettled) | undefined;
  return {
    /** As it was when the component rendered. */
    sent: useApp(heldIn),
    held: () => heldIn(getState()),
    keep(fields: Partial<Sent & Unsettled>) {
      const record = { sentAt: Date.now(), ...heldIn(getState()), ...fields };
      dispatch({ type: 'SENT_UNSETTLED', payload: { key: keyIn(getState()), record } });
    },
    settle() {
      if (heldIn(getState())) dispatch({ type: 'SETTLED', payload: { key: keyIn(getState()) } });
    },
  };
}
