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
  const behind = value.length - selectionEnd;
  queueMicrotask(() => {
    if (input.value === value) return;
    const place = Math.max(input.value.length - behind, 0);
    // A deleted separator comes back: the next press deletes what stands before it.
    const isSeparator = inputType === 'deleteContentBackward' && /[ ,]/.test(input.value[place - 1] ?? '');
    input.setSelectionRange(place - Number(isSeparator), place - Number(isSeparator));
  });
}
