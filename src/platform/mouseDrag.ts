/** A mouse that moves less than this, in points, is clicking. */
const SLOP = 6;
/** A drag this far turns the page. */
const TURN = 40;

/** Lets the mouse that was just pressed scroll a row as a finger would. With `page`, the row ends on a page's edge. */
export function dragWithMouse(row: HTMLElement, startX: number, page?: number) {
  const from = row.scrollLeft;
  const drag = new AbortController();
  const options = { signal: drag.signal, capture: true };
  let isDragging = false;

  const move = ({ clientX }: PointerEvent) => {
    isDragging ||= Math.abs(clientX - startX) > SLOP;
    if (!isDragging) return;
    // Snapping would pull the row back at each move.
    if (page) row.style.scrollSnapType = 'none';
    row.scrollLeft = from - (clientX - startX);
  };
  const end = () => {
    // The click that ends a drag follows at once, and must not press what is under the mouse.
    if (isDragging) window.addEventListener('click', event => event.stopPropagation(), options);
    setTimeout(() => drag.abort());
    if (!isDragging || !page) return;
    const moved = row.scrollLeft - from;
    const turns = Math.sign(moved) * Math.ceil((Math.abs(moved) - TURN) / page);
    row.addEventListener('scrollend', () => row.style.setProperty('scroll-snap-type', SNAP), { once: true });
    row.scrollTo({ left: (Math.round(from / page) + turns) * page, behavior: 'smooth' });
  };

  window.addEventListener('pointermove', move, options);
  for (const type of ['pointerup', 'pointercancel']) window.addEventListener(type, end, options);
  for (const type of ['dragstart', 'selectstart'])
    window.addEventListener(type, event => event.preventDefault(), options);
}

export const SNAP = 'x mandatory';
