type Size = { width: number; height: number };

const WIDEST = 480;

/** What the app takes of its window. On a tablet or an unfolded phone it is a column, as in a wide browser window. */
export const columnOf = ({ window, screen }: { window: Size; screen: Size }): Size => ({
  // A phone that is turned for a video or a map keeps its whole width.
  width: Math.min(screen.width, screen.height) > WIDEST ? Math.min(window.width, WIDEST) : window.width,
  height: window.height,
});
