import { useEffect, useEffectEvent, useRef } from 'react';
import { useStore } from 'react-redux';
import type { AppAction, AppState } from './actions';
import { answerTo } from './answersSlice';
import { useAged } from './useAged';
import { useBackOnline } from './useBackOnline';

/**
 * For data that has no retry button: dispatches a request action whenever its content changes, again on reconnecting unless
 * it has succeeded, and once its answer is hours old. Nothing is sent while there is no action.
 */
export function useAsk(action: AppAction | false | undefined) {
  const store = useStore<AppState>();
  const sent = useRef<AppAction | false | undefined>(undefined);
  const send = () => {
    noteAsked();
    // Several pages may send one and the same object, and each knows its answer by its own.
    sent.current = action && { ...action };
    if (sent.current) store.dispatch(sent.current);
  };
  const noteAsked = useAged(send);
  const begin = useEffectEvent(send);
  // biome-ignore lint/correctness/useExhaustiveDependencies: an equal action is not sent twice
  useEffect(() => begin(), [JSON.stringify(action)]);
  useBackOnline(() => {
    const answer = action ? answerTo(store.getState(), action.type) : undefined;
    if (answer?.end !== 'ok' || answer.asked !== sent.current) send();
  });
}
