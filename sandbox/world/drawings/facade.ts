/*
 * Builds house fronts as strings of SVG shapes, from one picked style down to single window panes.
 * styleOf comes first, because the drawing functions take its colours as already lit and at most
 * darken or lighten them. block then turns a width and a number of floors into a grid of bays,
 * draws wall and roof edge, and hands each cell to opening, which chooses the kind of window. A
 * door is a separate piece laid over a finished block, with `skip` keeping its bay free. Later
 * shapes cover earlier ones, and buildings rise from `base` by subtracting from y.
 */
import { darker, layers, lighter, oval, path, polygon, rect, type Stage, stroke, times } from './kit';

/** How a house is built: colours of walls, trim, wood and frames, and the forms that go with them. */
export interface Style {
  wall: string;
  /**
   * A second wall colour that block does not read by itself; a caller passes it as `colour`, as
   * compound does for every other home.
   */
  second: string;
  trim: string;
  wood: string;
  frame: string;
  window: 'arch' | 'tall' | 'wide' | 'lattice';
  roof: 'steps' | 'slab' | 'cornice' | 'tiles';
}

const styles: Style[] = [
  // Najd: earth walls, small openings, stepped edges.
  {
    wall: '#E3C6A0',
    second: '#D6B48A',
    trim: '#F3E3CB',
    wood: '#7B4F32',
    frame: '#8A5F3F',
    window: 'tall',
    roof: 'steps',
  },
  {
    wall: '#EBD6B8',
    second: '#DDBF98',
    trim: '#FAF0DF',
    wood: '#6B4A33',
    frame: '#7D5A40',
    window: 'arch',
    roof: 'steps',
  },
  // Modern: white and grey slabs, much glass, strips of wood.
  {
    wall: '#F6F3EE',
    second: '#D8D4CE',
    trim: '#FFFFFF',
    wood: '#A8764C',
    frame: '#45434F',
    window: 'wide',
    roof: 'slab',
  },
  {
    wall: '#EFEAE2',
    second: '#8F8A8C',
    trim: '#FBFAF7',
    wood: '#8E6240',
    frame: '#3C3A47',
    window: 'wide',
    roof: 'slab',
  },
  {
    wall: '#E9E4DA',
    second: '#C9B79E',
    trim: '#FFFFFF',
    wood: '#B07F52',
    frame: '#55505C',
    window: 'tall',
    roof: 'slab',
  },
  // Stone with arches.
  {
    wall: '#F1E4CE',
    second: '#E2CFB1',
    trim: '#FFF9EE',
    wood: '#7A4B33',
    frame: '#9A7D62',
    window: 'arch',
    roof: 'cornice',
  },
  {
    wall: '#F4E9DA',
    second: '#E5D2BC',
    trim: '#FFFDF8',
    wood: '#5F4A3C',
    frame: '#8C7461',
    window: 'arch',
    roof: 'tiles',
  },
  // Hijaz: white walls with wooden bays.
  {
    wall: '#F7F1E6',
    second: '#EADFCC',
    trim: '#FFFFFF',
    wood: '#8A5A3A',
    frame: '#8A5A3A',
    window: 'lattice',
    roof: 'cornice',
  },
  {
    wall: '#F3ECDF',
    second: '#E6D9C4',
    trim: '#FFFFFF',
    wood: '#4F7E78',
    frame: '#4F7E78',
    window: 'lattice',
    roof: 'cornice',
  },
];

/**
 * Picks from `home` unless the caller gives another source; land and streetView pass the stage
 * itself, to pick anew for each house. The result is a copy, so the shared table keeps its unlit
 * colours, and window and roof go through unchanged. Lighting these colours again later would
 * apply the effect twice.
 */
export const styleOf = ({ home, lit }: Stage, chances = home): Style => {
  const style = chances.pick(styles);
  const colours = ['wall', 'second', 'trim', 'wood', 'frame'] as const;
  return { ...style, ...Object.fromEntries(colours.map(name => [name, lit(style[name])])) };
};

/**
 * By day the `&&` stops before chance is asked, so windows shine in the evening only, about 78 in
 * 100 of them. The curtains take 22% of the width on either side: a pane 50 wide gets strips of 11
 * at 0 and at 39.
 */
const pane = (stage: Stage, x: number, y: number, w: number, h: number, round = 0) => {
  const bright = stage.evening && stage.chance(0.78);
  return layers(
    rect(x, y, w, h, bright ? 'url(#lamp)' : 'url(#glass)', round),
    // A curtain inside, or the sky in the glass.
    bright
      ? rect(x, y, w * 0.22, h, '#E9A755', round, 'opacity=".45"') +
          rect(x + w * 0.78, y, w * 0.22, h, '#E9A755', round, 'opacity=".45"')
      : polygon(
          `${x + w * 0.2},${y} ${x + w * 0.48},${y} ${x + w * 0.2},${y + h} ${x},${y + h} ${x},${y + h * 0.6}`,
          '#FFFFFF',
          'opacity=".16"',
        ),
  );
};

/** A window in the middle of a bay that starts at x. */
const opening = (stage: Stage, style: Style, x: number, y: number, bay: number, floor: number) => {
  const { frame, trim, wood, wall } = style;
  const kind = style.window;
  if (kind === 'arch') {
    // The cap of 34 keeps arches slender in broad bays. With a bay of 62 and a floor of 72 the
    // window is 33.5 wide and 44.6 high, and starts 14.4 below the top of its floor.
    const [w, h] = [Math.min(34, bay * 0.54), floor * 0.62];
    const [left, top] = [x + (bay - w) / 2, y + floor * 0.2];
    // Outlines the window widened by `grow` on both sides. The radius grows by the same amount
    // while the springing line stays at top + w / 2, so the rings share one centre. They must be
    // painted from 5 down to 0, or the trim would hide frame and glass.
    const arch = (grow: number) =>
      `M${left - grow} ${top + h + grow / 2}V${top + w / 2}a${w / 2 + grow} ${w / 2 + grow} 0 0 1 ${w + 2 * grow} 0V${top + h + grow / 2}z`;
    const bright = stage.evening && stage.chance(0.78);
    return layers(
      path(arch(5), trim),
      path(arch(2), frame),
      path(arch(0), bright ? 'url(#lamp)' : 'url(#glass)'),
      stroke(`M${left + w / 2} ${top}V${top + h}M${left} ${top + w / 2 + 4}h${w}`, frame, 2),
      rect(left - 8, top + h + 1, w + 16, 5, trim),
      rect(left - 8, top + h + 6, w + 16, 3, darker(wall, 0.18)),
    );
  }
  if (kind === 'lattice') {
    // The bay's parts are measured in from its edges: at the full width of 44 the two panes are 16
    // wide and start at 4 and 24, which leaves 4 on the outside and 4 between them.
    const [w, h] = [Math.min(44, bay * 0.7), floor * 0.72];
    const [left, top] = [x + (bay - w) / 2, y + floor * 0.12];
    return layers(
      rect(left + 4, top + h, w, 5, darker(wall, 0.22)),
      rect(left, top, w, h, wood),
      rect(left - 3, top - 5, w + 6, 6, darker(wood, 0.15)),
      rect(left - 3, top + h - 3, w + 6, 6, darker(wood, 0.15)),
      times(2, i => pane(stage, left + 4 + (i * (w - 4)) / 2, top + h * 0.13, (w - 12) / 2, h * 0.4)),
      times(5, i =>
        rect(left + 4 + (i * (w - 8)) / 5, top + h * 0.62, (w - 8) / 5 - 2, h * 0.28, lighter(wood, 0.16)),
      ),
      stroke(`M${left + 4} ${top + h * 0.33}h${w - 8}`, wood, 2),
    );
  }
  // Both remaining kinds end here. A wide window grows with its bay without a limit, while a tall
  // one stops at 24.
  const [w, h] = kind === 'wide' ? [bay * 0.76, floor * 0.66] : [Math.min(24, bay * 0.4), floor * 0.68];
  const [left, top] = [x + (bay - w) / 2, y + floor * 0.17];
  return layers(
    rect(left - 3, top - 3, w + 6, h + 6, frame),
    pane(stage, left, top, w, h),
    kind === 'wide' && stroke(`M${left + w * 0.34} ${top}v${h}`, frame, 2.4),
    rect(left - 3, top - 3, w + 6, 4, '#2A1F3D', 0, 'opacity=".22"'),
    kind === 'tall' && rect(left - 6, top + h + 3, w + 12, 4, trim),
  );
};

const roofEdge = ({ roof, trim, wall }: Style, x: number, y: number, w: number) => {
  // The stepped edge is painted in `wall`, so block has to pass the colour it really used for the
  // body. Counts are rounded down and the pieces spread over the width: 150 gives 6 battlements
  // about 23.7 apart, and a width under 24 gives none.
  if (roof === 'steps')
    return layers(
      rect(x - 2, y - 6, w + 4, 8, wall),
      rect(x - 2, y + 2, w + 4, 2, darker(wall, 0.2)),
      times(Math.floor(w / 24), i => {
        const left = x + 4 + (i * (w - 8)) / Math.floor(w / 24);
        return path(`M${left} ${y - 6}v-5h4v-5h8v5h4v5z`, wall);
      }),
      times(Math.floor(w / 18), i => {
        const left = x + 5 + (i * (w - 10)) / Math.floor(w / 18);
        return path(`M${left + 2} ${y + 17}l5 -9l5 9z`, darker(wall, 0.3));
      }),
    );
  if (roof === 'tiles')
    return layers(
      path(`M${x - 12} ${y + 3}L${x + 10} ${y - 22}H${x + w - 10}L${x + w + 12} ${y + 3}z`, '#B8684C'),
      times(Math.floor(w / 13), i =>
        stroke(`M${x + 14 + i * 13} ${y - 21}l${(i - w / 26) * 0.9} 23`, '#9C543C', 1.6),
      ),
      rect(x - 12, y + 2, w + 24, 4, '#8E4B36'),
    );
  // Just slab and cornice are left at this point, the slab reaching further out and being thicker.
  const [over, thick] = roof === 'slab' ? [12, 9] : [6, 7];
  return layers(
    rect(x - over, y - thick, w + 2 * over, thick, trim),
    rect(x - over, y, w + 2 * over, roof === 'slab' ? 3 : 2, darker(trim, 0.3)),
    rect(x, y + 2, w, 7, '#2A1F3D', 0, 'opacity=".12"'),
    roof === 'cornice' && rect(x - 3, y + 5, w + 6, 4, trim),
  );
};

/**
 * `base` is the bottom of the door and `x` the left edge of the leaf; the trim reaches 5 beyond it
 * on each side and the step 10. At a width of 32 the panels are 11.5 wide and start at 3 and 17.5,
 * so margins and middle gap are all 3.
 */
export const door = (
  { evening }: Stage,
  { wood, trim, frame }: Style,
  x: number,
  base: number,
  w: number,
  h: number,
) =>
  layers(
    evening && oval(x + w / 2, base - h * 0.6, w * 1.7, h, 'url(#warm)'),
    rect(x - 5, base - h - 5, w + 10, h + 5, trim),
    rect(x, base - h, w, h, wood),
    times(2, i => rect(x + 3 + (i * (w - 3)) / 2, base - h + 4, (w - 9) / 2, h * 0.4, darker(wood, 0.2), 1)),
    times(2, i =>
      rect(x + 3 + (i * (w - 3)) / 2, base - h * 0.5, (w - 9) / 2, h * 0.4, darker(wood, 0.2), 1),
    ),
    stroke(`M${x + w / 2} ${base - h}v${h}`, frame, 1.4),
    oval(x + w / 2 + 4, base - h * 0.48, 1.8, 1.8, '#E8C67A'),
    rect(x - 10, base - 2, w + 20, 5, trim),
  );

/** A body of a building: its wall from the ground up, its edge, and its windows; `skip` leaves bays to a door. */
export const block = (
  stage: Stage,
  style: Style,
  {
    x,
    base,
    w,
    floors,
    floor = 72,
    bay = 62,
    skip = [],
    colour = style.wall,
  }: {
    x: number;
    base: number;
    w: number;
    floors: number;
    floor?: number;
    bay?: number;
    skip?: number[];
    colour?: string;
  },
) => {
  // The extra 12 is a strip of plain wall above the top row of windows. A caller that needs an
  // exact total height must take it off first, as streetView does.
  const top = base - floors * floor - 12;
  // `bay` is a wish, not a fixed size: the count is rounded, is at least 1, and the bays then
  // share the width less 6 at each end. For a width of 270 and a bay of 66 that is 4 bays of 64.5.
  // Levels count from the top, so `skip` applies to the last one, the ground floor.
  const bays = Math.max(1, Math.round(w / bay));
  const step = (w - 12) / bays;
  return layers(
    rect(x, top, w, base - top, colour),
    rect(x + w * 0.86, top, w * 0.14, base - top, '#2A1F3D', 0, 'opacity=".06"'),
    rect(x, base - 10, w, 10, darker(colour, 0.16)),
    roofEdge({ ...style, wall: colour }, x, top, w),
    times(floors, level =>
      times(bays, i =>
        level === floors - 1 && skip.includes(i)
          ? ''
          : opening(
              stage,
              { ...style, wall: colour },
              x + 6 + i * step,
              top + 12 + level * floor,
              step,
              floor,
            ),
      ),
    ),
  );
};

/** Strips of wood over a part of the wall. */
export const slats = (wood: string, x: number, y: number, w: number, h: number) =>
  rect(x, y, w, h, wood) + times(w / 7, i => rect(x + i * 7, y, 2, h, darker(wood, 0.25)));
