import { useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';
import type { AppAction, AppState } from './actions';
import { answerTo } from './answers';
import { useBackOnline } from './useBackOnline';

/**
 * For data that has no retry button: dispatches a request action whenever its content changes, and again on
 * reconnecting unless it has succeeded. Nothing is sent while there is no action.
 */
export function useAsk(action: AppAction | false | undefined) {
  const store = useStore<AppState>();
  const sent = useRef<typeof action>(undefined);
  const send = () => {
    sent.current = action;
    if (action) store.dispatch(action);
  };
  const begin = useEffectEvent(send);
  // biome-ignore lint/correctness/useExhaustiveDependencies: an equal action is not sent twice
  useEffect(() => begin(), [JSON.stringify(action)]);
  useBackOnline(() => {
    const answer = action ? answerTo(store.getState(), action.type) : undefined;
    if (answer?.end !== 'ok' || answer.asked !== sent.current) send();
  });
}
