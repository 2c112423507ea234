import { useEffectEvent, useLayoutEffect, useState } from 'react';
import type { TextInput } from 'react-native';
import { caretPlace } from './caretPlace';

type Event = { currentTarget: unknown; nativeEvent: { text?: string; selection?: { end: number } } };
type Change = { input: TextInput; text: string; caret: number };

/**
 * Keeps the caret in place when the typed text is reformatted. Android would move it by the share of the text before it, and
 * iOS would leave it behind a deleted comma that comes back, where Backspace deletes nothing else.
 */
export function useCaret(shown: string) {
  // A state, because a field that shows the same text again has to be drawn again too.
  const [change, setChange] = useState<Change>();
  const keep = useEffectEvent(({ input, text, caret }: Change) => {
    if (text === shown) return;
    const place = caretPlace(shown, text, caret);
    input.setSelection(place, place);
  });
  useLayoutEffect(() => {
    if (change) keep(change);
  }, [change]);
  return ({ currentTarget, nativeEvent: { text, selection } }: Event) => {
    if (text === undefined || !selection) return;
    setChange({ input: currentTarget as TextInput, text, caret: selection.end });
  };
}
