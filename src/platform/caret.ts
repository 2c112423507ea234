/**
 * Keeps the caret in its place when what was typed comes back in another form, with other digits or in groups:
 * a browser would put it behind the last letter.
 */
export const keepCaret: ((event: { nativeEvent: unknown }) => void) | undefined = ({ nativeEvent }) => {
  const input = (nativeEvent as InputEvent).target as HTMLInputElement;
  const { value, selectionEnd } = input;
  // Inputs for e-mail addresses do not tell where it stands.
  if (selectionEnd === null) return;
  const behind = value.length - selectionEnd;
  queueMicrotask(() => {
    const place = Math.max(input.value.length - behind, 0);
    if (input.value !== value) input.setSelectionRange(place, place);
  });
};
