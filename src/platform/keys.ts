/** The controls that a browser leaves to the page; buttons answer the keyboard by themselves. */
const OURS = ['link', 'checkbox', 'radio', 'switch', 'tab', 'menuitem'].map(role => `[role=${role}]`).join();

/** Enter and the space bar click them, so that whatever answers a finger answers the keyboard too. */
function press(event: KeyboardEvent) {
  const control = event.target as HTMLElement;
  // On a link the space bar turns the page, as everywhere.
  const isPress = event.key === 'Enter' || (event.key === ' ' && !control.matches('[role=link]'));
  if (!isPress || !control.matches(OURS)) return;
  event.preventDefault();
  // The library would press some of them again as the key comes up.
  event.stopPropagation();
  if (!event.repeat) control.click();
}

globalThis.document?.addEventListener('keydown', press, true);
