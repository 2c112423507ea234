/*
 * Draws a home's plan as a flat sheet: grid, rooms with their furniture, outer wall, windows and a
 * measuring line. A layout is picked from a table of shares, mirrored at random along both axes,
 * and scaled to a fixed frame of 500 by 340. Each room's use then selects its floor colour and its
 * furniture. From the stage it takes only chance and pick, so evening light does not change the
 * colours.
 */
import { HEIGHT, layers, rect, type Stage, stroke, times, WIDTH } from './kit';

/** Rooms of a home from above, as shares of its width and depth. */
type Room = [
  x: number,
  y: number,
  w: number,
  h: number,
  use: 'bed' | 'living' | 'kitchen' | 'bath' | 'hall' | 'majlis',
];

/**
 * The rooms of a plan must fill the unit square exactly, without overlap; a gap would let the grid
 * show through. Rooms at y 0 form the upper row, which the placing of doors relies on.
 */
const plans: Room[][] = [
  [
    [0, 0, 0.36, 0.46, 'majlis'],
    [0.36, 0, 0.2, 0.3, 'bath'],
    [0.56, 0, 0.44, 0.46, 'kitchen'],
    [0.36, 0.3, 0.2, 0.7, 'hall'],
    [0, 0.46, 0.36, 0.54, 'bed'],
    [0.56, 0.46, 0.44, 0.54, 'living'],
  ],
  [
    [0, 0, 0.3, 0.5, 'bed'],
    [0.3, 0, 0.18, 0.5, 'bath'],
    [0.48, 0, 0.26, 0.5, 'bed'],
    [0.74, 0, 0.26, 0.5, 'kitchen'],
    [0, 0.5, 0.5, 0.5, 'living'],
    [0.5, 0.5, 0.14, 0.5, 'hall'],
    [0.64, 0.5, 0.36, 0.5, 'majlis'],
  ],
];

export const floorPlan = (stage: Stage) => {
  const { chance, pick } = stage;
  const [flipX, flipY] = [chance(0.5), chance(0.5)];
  const [left, top, width, depth] = [110, 70, 500, 340];
  const ink = '#2B3052';
  const floors = {
    bed: '#EEEFFC',
    living: '#FFF4DC',
    kitchen: '#E7F6EE',
    bath: '#DDF0F5',
    hall: '#F5F5F9',
    majlis: '#FBEAE2',
  };
  const line = (d: string) => stroke(d, ink, 2, 'stroke-linejoin="round" opacity=".65"');
  // A rounded rectangle in one path. Both sides must be at least twice `round`, since a negative
  // length would put two minus signs in a row and break the path; the bath, 34 high with a radius
  // of 12, has 10 left.
  const box = (x: number, y: number, w: number, h: number, round = 4) =>
    line(
      `M${x + round} ${y}h${w - 2 * round}q${round} 0 ${round} ${round}v${h - 2 * round}q0 ${round} -${round} ${round}h-${w - 2 * round}q-${round} 0 -${round} -${round}v-${h - 2 * round}q0 -${round} ${round} -${round}z`,
    );
  // Furniture is mostly in fixed sizes measured from the room's walls, so a much smaller room in a
  // plan would need its own check here.
  const things: Record<Room[4], (x: number, y: number, w: number, h: number) => string> = {
    bed: (x, y, w) =>
      box(x + w / 2 - 38, y + 14, 76, 84) +
      box(x + w / 2 - 32, y + 20, 28, 18) +
      box(x + w / 2 + 4, y + 20, 28, 18) +
      line(`M${x + w / 2 - 38} ${y + 50}h76`),
    living: (x, y, w, h) =>
      box(x + 20, y + 18, w - 80, 32, 8) +
      box(x + 20, y + 58, 30, h - 90, 8) +
      box(x + 76, y + 72, 60, 32, 6),
    kitchen: (x, y, w, h) =>
      box(x + 12, y + 12, w - 24, 26, 2) +
      box(x + w - 38, y + 38, 26, h - 62, 2) +
      times(4, i => line(`M${x + 30 + (i % 2) * 16} ${y + 20 + Math.floor(i / 2) * 10}h6`)),
    bath: (x, y, w, h) => box(x + 12, y + 12, w - 24, 34, 12) + box(x + 14, y + h - 40, 26, 22, 9),
    hall: (x, y, w, h) => times(7, i => line(`M${x + 14} ${y + h - 24 - i * 10}h${w - 28}`)),
    majlis: (x, y, w, h) =>
      box(x + 14, y + 14, w - 28, 22, 4) +
      box(x + 14, y + 40, 22, h - 58, 4) +
      box(x + w - 36, y + 40, 22, h - 58, 4) +
      box(x + w / 2 - 20, y + h / 2, 40, 24, 4),
  };
  return layers(
    rect(0, 0, WIDTH, HEIGHT, '#FFFFFF'),
    times(24, i => rect(i * 30, 0, 1, HEIGHT, '#F0F1F8') + rect(0, i * 30, WIDTH, 1, '#F0F1F8')),
    pick(plans)
      .map(([rx, ry, rw, rh, use]) => {
        // Mirroring has to subtract the room's own width as well: a majlis at 0 with width 0.36
        // moves to 0.64, so x is 430 and it ends at 610, the right wall.
        const x = left + (flipX ? 1 - rx - rw : rx) * width;
        const y = top + (flipY ? 1 - ry - rh : ry) * depth;
        const [w, h] = [rw * width, rh * depth];
        // `>` binds tighter than `===`, so this compares flipY with "is in the lower row". An
        // unflipped upper room gets its door on its lower edge, a lower one on its upper edge, and
        // flipping swaps both, so doors face the middle of the plan.
        const door =
          use === 'hall'
            ? ''
            : rect(x + w / 2 + 20, flipY === ry > 0 ? y + h - 5 : y - 5, 34, 10, floors[use]);
        return (
          rect(x, y, w, h, floors[use], 0, `stroke="${ink}" stroke-width="7"`) +
          door +
          things[use](x, y, w, h)
        );
      })
      .join(''),
    rect(left, top, width, depth, 'none', 0, `stroke="${ink}" stroke-width="11"`),
    times(
      3,
      i =>
        rect(left + 60 + i * 160, top - 5, 70, 10, '#A9CAD8') +
        rect(left + 60 + i * 160, top + depth - 5, 70, 10, '#A9CAD8'),
    ),
    stroke(`M${left} ${top + depth + 28}h${width}m0 -6v12M${left} ${top + depth + 22}v12`, '#5B6078', 2),
  );
};
