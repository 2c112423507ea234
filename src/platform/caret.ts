import { caretPlace } from './caretPlace';

type Change = { nativeEvent: unknown };

/**
 * Keeps the caret in place when the typed text is reformatted (other digits, grouping):
 * a browser would move it to the end.
 */
export const useCaret = (_shown: string) => keepCaret;

function keepCaret({ nativeEvent }: Change) {
  const { target, inputType } = nativeEvent as InputEvent;
  const input = target as HTMLInputElement;
  const { value, selectionEnd } = input;
  // E-mail inputs do not expose their selection.
  if (selectionEnd === null) return;
  queueMicrotask(() => {
    if (input.value === value) return;
    const place = caretPlace(input.value, value, selectionEnd);
    // The Delete key has to get past a comma that comes back.
    const end =
      place + Number(inputType === 'deleteContentForward' && /[ ,]/.test(input.value.charAt(place)));
    input.setSelectionRange(end, end);
  });
}
