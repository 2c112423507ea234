const SEPARATOR = /[ ,]/;
const groupsOf = (text: string) => text.replace(/[^ ,]/g, '0');

/**
 * Where the caret belongs in a field that shows a typed text in another form, such as in groups: as many digits and letters
 * stand behind it as the user left there. It stands before a comma or space, or Backspace would delete that, which comes back.
 */
export function caretPlace(shown: string, text: string, caret: number) {
  // Only Arabic digits have become others: the blanks of a description are the user's own.
  if (groupsOf(shown) === groupsOf(text)) return caret;
  let behind = [...text.slice(caret)].filter(sign => !SEPARATOR.test(sign)).length;
  let place = shown.length;
  while (place > 0) {
    const isSeparator = SEPARATOR.test(shown.charAt(place - 1));
    if (!behind && !(isSeparator && place < shown.length)) break;
    if (!isSeparator) behind--;
    place--;
  }
  return place;
}
