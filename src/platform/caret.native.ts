import { useLayoutEffect, useRef } from 'react';
import { Platform, type TextInput } from 'react-native';

type Change = { currentTarget: unknown; nativeEvent: { text?: string; selection?: { end: number } } };

/**
 * Android moves the caret by the share of the text before it when the typed text is reformatted, which puts the next digit
 * in the wrong place. iOS keeps it.
 */
export function useCaret(shown: string) {
  const change = useRef<{ input: TextInput; text: string; behind: number }>(undefined);
  useLayoutEffect(() => {
    const { input, text, behind } = change.current ?? {};
    change.current = undefined;
    if (!input || behind === undefined || text === shown) return;
    const place = Math.max(shown.length - behind, 0);
    input.setSelection(place, place);
  }, [shown]);
  return ({ currentTarget, nativeEvent: { text, selection } }: Change) => {
    if (Platform.OS !== 'android' || text === undefined || !selection) return;
    change.current = { input: currentTarget as TextInput, text, behind: text.length - selection.end };
  };
}
