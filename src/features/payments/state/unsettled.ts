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
  const heldIn = (state: AppState, key = keyIn(state)) =>
    state.unsettledReducer.sent[key] as (Sent & Unsettled) | undefined;
  const ownKey = () => keyIn(getState());
  return {
    /** As it was when the component rendered. */
    sent: useApp(state => heldIn(state)),
    held: () => heldIn(getState()),
    /** Under what it is kept, for news of it that may come after its person's session has ended. */
    ownKey,
    keep(fields: Partial<Sent & Unsettled>, key = ownKey()) {
      const record = { sentAt: Date.now(), ...heldIn(getState(), key), ...fields };
      dispatch({ type: 'SENT_UNSETTLED', payload: { key, record } });
    },
    settle() {
      if (heldIn(getState())) dispatch({ type: 'SETTLED', payload: { key: ownKey() } });
    },
  };
}
