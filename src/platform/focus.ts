/** What the keyboard reaches: open pages, those within a page first, and the modals above them. */
let places: readonly HTMLElement[] = [];
/** What had the focus last in each, and all around that: some of it may have gone since. */
const left = new WeakMap<HTMLElement, readonly HTMLElement[]>();

globalThis.document?.addEventListener('focusin', event => {
  const path = event.composedPath() as HTMLElement[];
  for (const place of places) if (path.includes(place)) left.set(place, path.slice(0, path.indexOf(place)));
});
// What was pressed by key may go with the press. A pointer counts its clicks.
const afterPress = ({ detail }: MouseEvent) => detail || setTimeout(leadFocus);
globalThis.document?.addEventListener('click', afterPress, true);

/** A finger that goes back to a page wants no keyboard over it. */
export const bringsKeyboard = (element: HTMLElement) =>
  element.matches('input, textarea') && matchMedia('(pointer: coarse)').matches;

function take(element: HTMLElement) {
  if (bringsKeyboard(element) || element.closest('[aria-hidden=true]')) return false;
  // Titles and pages are no stops of the Tab key.
  if (element.tabIndex < 0) element.tabIndex = -1;
  element.focus({ preventScroll: true });
  return document.activeElement === element;
}

const STOPS = ':is([tabindex="0"], input, [role=heading]):not([aria-hidden=true] *)';
/** It stands first, or behind Back and a button like it. A heading further on is a section's. */
const titleOf = (place: HTMLElement) =>
  [...place.querySelectorAll<HTMLElement>(STOPS)]
    .slice(0, 3)
    .filter(element => element.matches('[role=heading]'));

/** It lies above all pages, though one that comes up with its page tells of itself first. */
const isModal = ({ parentElement }: HTMLElement) => parentElement === document.body;

/**
 * Leads a focus that was left behind to the front: to where it was there last, else to the title, else to the place
 * itself. Browsers would begin at the top of the document.
 */
export function leadFocus() {
  const front = places.findLast(isModal) ?? places.at(-1);
  const held = document.activeElement;
  if (!front || navigator.userActivation?.hasBeenActive === false) return;
  // What lies around the front has it only because there was nothing better before.
  const isAround = held !== front && held?.contains(front);
  if (!isAround && places.some(place => place.contains(held) && place.contains(front))) return;
  const itself = front.querySelector<HTMLElement>('[aria-modal]') ?? front;
  [...(left.get(front) ?? []), ...titleOf(front), itself].some(take);
}

/** Tells that a page or modal has come to the front; call what is returned once it is covered or closed. */
export function comeToFront(place: HTMLElement) {
  places = [...places, place];
  // By then the pages around it have told of themselves too, and its fields have taken the focus that want it.
  setTimeout(leadFocus);
  return () => {
    places = places.filter(other => other !== place);
    setTimeout(leadFocus);
  };
}
