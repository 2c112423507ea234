/**
 * Keeps the caret in place when the typed text is reformatted (other digits, grouping):
 * a browser would move it to the end.
 */
export const keepCaret: ((event: { nativeEvent: unknown }) => void) | undefined = ({ nativeEvent }) => {
  const input = (nativeEvent as InputEvent).target as HTMLInputElement;
  const { value, selectionEnd } = input;
  // E-mail inputs do not expose their selection.
  if (selectionEnd === null) return;
  const behind = value.length - selectionEnd;
  queueMicrotask(() => {
    const place = Math.max(input.value.length - behind, 0);
    if (input.value !== value) input.setSelectionRange(place, place);
  });
};
