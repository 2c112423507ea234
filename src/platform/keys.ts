/** The controls that a browser leaves to the page; buttons answer the keyboard by themselves. */
const OURS = ['link', 'checkbox', 'radio', 'switch', 'tab', 'menuitem'].map(role => `[role=${role}]`).join();
/** On a link the space bar turns the page, as everywhere. */
const PRESSED: Record<string, string> = {
  Enter: `button, input, ${OURS}`,
  ' ': `button, ${OURS.replace('[role=link],', '')}`,
};

/** How many hold the keys, and when the last one let go. */
let [holders, freeSince] = [0, 0];

/** Until it is called off, no key presses what has come up: it was meant for what was there before. */
export function holdKeys() {
  holders++;
  return () => {
    holders--;
    freeSince = performance.now();
  };
}

/**
 * Enter and the space bar click every control, so that whatever answers a finger answers the keyboard too. A key that is
 * held down presses once.
 */
function press(event: KeyboardEvent) {
  const control = event.target as HTMLElement;
  const pressed = PRESSED[event.key];
  if (!pressed || !control.matches(pressed)) return;
  const isMeant = !event.repeat && !holders && event.timeStamp > freeSince;
  if (isMeant && !control.matches(OURS)) return;
  event.preventDefault();
  // The library would press some of ours again as the key comes up.
  event.stopPropagation();
  if (isMeant) control.click();
}

globalThis.document?.addEventListener('keydown', press, true);
