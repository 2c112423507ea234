/*
 * Draws the inside of a room and the pieces that stand or hang in it, each as a string of SVG
 * shapes coloured from one shared palette. room paints the whole canvas, so it has to come first;
 * view, rug and the furniture go on top in the order the caller joins them. Standing pieces take
 * `base`, the y of their feet, and the window view measures its curtains and its patch of light
 * from FLOOR. Each function lights the palette colours itself, so a palette is passed in unlit.
 */
import {
  darker,
  group,
  HEIGHT,
  layers,
  lighter,
  oval,
  path,
  rect,
  type Stage,
  stroke,
  times,
  WIDTH,
} from './kit';

/**
 * The y where wall meets floor. Curtains and daylight in view depend on it as well as room.
 */
export const FLOOR = 344;

export const palettes = [
  { wall: '#F5ECDD', floor: '#C99F73', main: '#C4714F', soft: '#F0D2AE', dark: '#6B4636', metal: '#C99A4E' },
  { wall: '#EDF0E4', floor: '#D0B189', main: '#7C9A78', soft: '#DCE5CE', dark: '#4C5A47', metal: '#B9975A' },
  { wall: '#EFEFF1', floor: '#BD936B', main: '#4C5F8F', soft: '#CDD6E8', dark: '#333B60', metal: '#C9A564' },
  { wall: '#F9EEE8', floor: '#D5B292', main: '#C58383', soft: '#F3DAD2', dark: '#6E484E', metal: '#C59A62' },
  { wall: '#EFEAE1', floor: '#E0D6C6', main: '#8E7A66', soft: '#DDD1BF', dark: '#4B4037', metal: '#AE8D55' },
  { wall: '#E8F0EF', floor: '#CBA77E', main: '#3F8080', soft: '#C9DFDC', dark: '#2C4F55', metal: '#C7A15B' },
];

export type Palette = (typeof palettes)[number];

/**
 * `tiles` draws its chance only when the caller leaves it out, and it can do so because the stage
 * before it is already unpacked.
 */
export const room = (
  { evening, lit, chance, between }: Stage,
  { wall, floor, soft, dark }: Palette,
  tiles = chance(0.3),
) => {
  const [ground, paint] = [lit(tiles ? lighter(floor, 0.5) : floor), lit(wall)];
  // The point the floor lines spread from. They are 56 apart at the wall and 104 at the front
  // edge: with a middle of 360, the line next to it runs from 416 to 464. Tiled floors add cross
  // lines at 14, 37, 78 and 137 below the wall, with gaps growing towards the viewer.
  const middle = between(320, 400);
  return layers(
    rect(0, 0, WIDTH, FLOOR, paint),
    rect(0, 0, WIDTH, 26, lighter(paint, 0.5)),
    rect(0, 26, WIDTH, 3, darker(paint, 0.1)),
    evening && oval(360, 30, 460, 90, 'url(#warm)', 'opacity=".8"'),
    chance(0.4) &&
      times(9, i =>
        rect(18 + i * 78, 216, 62, 104, 'none', 2, `stroke="${darker(paint, 0.09)}" stroke-width="3"`),
      ),
    rect(0, FLOOR, WIDTH, HEIGHT - FLOOR, ground),
    // Boards or tiles run away from the viewer.
    times(17, i =>
      stroke(
        `M${middle + (i - 8) * 56} ${FLOOR}L${middle + (i - 8) * 104} ${HEIGHT}`,
        darker(ground, 0.09),
        1.6,
      ),
    ),
    tiles &&
      times(4, i => stroke(`M0 ${FLOOR + 14 + i * i * 9 + i * 14}H${WIDTH}`, darker(ground, 0.09), 1.6)),
    rect(0, FLOOR - 9, WIDTH, 9, lit(lighter(soft, 0.5))),
    rect(0, FLOOR, WIDTH, 5, dark, 0, 'opacity=".14"'),
  );
};

export const view = (
  { evening, lit, between, chance }: Stage,
  { soft }: Palette,
  x: number,
  y: number,
  w: number,
  h: number,
) => {
  const [frame, cloth] = [lit('#FBF8F2'), lit(lighter(soft, 0.25))];
  // Starting at y - 14 with a height of FLOOR - y - 2, the curtain ends 16 above the floor
  // wherever the window sits.
  const curtain = (left: number) =>
    rect(left, y - 14, 34, FLOOR - y - 2, cloth) +
    times(4, i => rect(left + 5 + i * 8, y - 14, 2.4, FLOOR - y - 2, darker(cloth, 0.12)));
  // Sky, skyline, lights and bush lie on the frame's plate, and the centre bar and curtains come
  // after them to stay in front. By day a pale patch falls on the floor, slanting to the right and
  // 30 wider at its near edge, so the view must be drawn after room.
  return layers(
    rect(x - 6, y - 6, w + 12, h + 12, frame),
    rect(x, y, w, h, 'url(#sky)'),
    times(w / 22, i => {
      const height = between(0.12, 0.5) * h;
      return rect(x + i * 22, y + h - height, 18, height, evening ? '#5B477F' : '#A9C3D1');
    }),
    evening &&
      times(w / 9, () => rect(x + between(4, w - 6), y + h - between(4, h * 0.3), 2.4, 3, '#FFD98A')),
    chance(0.5) && path(`M${x + 8} ${y + h}q6 -56 26 -56t26 56z`, lit('#6E9F5F')),
    stroke(`M${x + w / 2} ${y}v${h}`, frame, 5),
    evening ? '' : path(`M${x - 20} ${FLOOR + 14}h${w}l${70} 92h-${w + 30}z`, '#FFFFFF', 'opacity=".2"'),
    rect(x - 52, y - 20, w + 104, 5, lit('#A98B63'), 2),
    curtain(x - 44),
    curtain(x + w + 10),
  );
};

/**
 * Narrower by 26 on each side at the far edge, so that it lies flat on the floor. The border line
 * is inset too and takes 72 off the width, so `w` has to be well above that.
 */
export const rug = ({ lit }: Stage, { main, soft }: Palette, x: number, y: number, w: number, h = 44) =>
  layers(
    path(`M${x + 26} ${y}h${w - 52}l26 ${h}h-${w}z`, lit(soft)),
    path(
      `M${x + 36} ${y + 5}h${w - 72}l18 ${h - 10}h-${w - 36}z`,
      'none',
      `stroke="${lit(main)}" stroke-width="3" opacity=".7"`,
    ),
  );

export const plant = ({ lit, pick }: Stage, x: number, base: number, size = 1) => {
  const leaf = lit(pick(['#5F9467', '#6E9F5F', '#4F8A6B']));
  // One leaf: a curve out to its tip and a second one back to the start, all from a point 34 above
  // the base. The tallest rise is 104, so a plant of size 1 reaches 138 above its base. The pot is
  // painted last and hides the point where the leaves meet.
  const blade = (dx: number, rise: number, colour: string) =>
    path(
      `M${x} ${base - 34 * size}q${dx * 0.2 * size} ${-rise * 0.8 * size} ${dx * size} ${-rise * size}q${-dx * 0.1 * size} ${rise * 0.6 * size} ${-dx * size} ${rise * size}z`,
      colour,
    );
  return layers(
    oval(x, base, 26 * size, 5 * size, 'url(#shadow)'),
    [-46, -30, 44, 30, -14, 16]
      .map((dx, i) => blade(dx, 60 + (i % 3) * 22, i % 2 ? leaf : darker(leaf, 0.14)))
      .join(''),
    path(
      `M${x - 17 * size} ${base - 36 * size}h${34 * size}l${-5 * size} ${36 * size}h${-24 * size}z`,
      lit('#F3ECE2'),
    ),
    rect(x - 19 * size, base - 38 * size, 38 * size, 6 * size, lit('#E2D7C8'), 2),
  );
};

export const art = (
  { lit, pick, whole }: Stage,
  { main, soft, dark }: Palette,
  x: number,
  y: number,
  w: number,
  h: number,
) => {
  // All three pictures are built before one is chosen, so the stage is asked the same number of
  // times whichever is shown. The bars share a foot at 0.86 of the height, as each starts 0.12
  // higher and is 0.12 longer. The outer arch stays inside the picture only while the width is
  // below about 1.5 times the height.
  const inside = [
    oval(x + w * 0.62, y + h * 0.34, w * 0.16, w * 0.16, lit(main)) +
      path(
        `M${x} ${y + h}V${y + h * 0.66}q${w * 0.3} ${-h * 0.3} ${w * 0.56} ${-h * 0.04}t${w * 0.44} ${-h * 0.1}V${y + h}z`,
        lit(dark),
      ),
    times(3, i =>
      rect(
        x + w * (0.16 + i * 0.24),
        y + h * (0.5 - i * 0.12),
        w * 0.2,
        h * (0.36 + i * 0.12),
        lit([main, dark, pick(['#D9A441', '#7FA3B8'])][i] ?? main),
        w * 0.1,
      ),
    ),
    path(
      `M${x + w * 0.2} ${y + h * 0.86}V${y + h * 0.46}a${w * 0.3} ${w * 0.3} 0 0 1 ${w * 0.6} 0V${y + h * 0.86}z`,
      lit(main),
    ) +
      path(
        `M${x + w * 0.34} ${y + h * 0.86}V${y + h * 0.52}a${w * 0.16} ${w * 0.16} 0 0 1 ${w * 0.32} 0V${y + h * 0.86}z`,
        lit(soft),
      ),
  ];
  return layers(
    rect(x + 3, y + 4, w, h, '#2A1F3D', 2, 'opacity=".14"'),
    rect(x - 4, y - 4, w + 8, h + 8, lit('#B08A5C'), 2),
    rect(x, y, w, h, lit('#FBF7EF')),
    inside[whole(0, 2)] ?? '',
  );
};

/**
 * `height` is that of the pole; the shade adds 34 above it and hangs 4 below its top, which hides
 * the joint.
 */
export const lamp = ({ evening, lit }: Stage, { metal }: Palette, x: number, base: number, height: number) =>
  layers(
    evening && oval(x, base - height, 92, 84, 'url(#warm)'),
    rect(x - 1.5, base - height, 3, height, lit(metal)),
    oval(x, base, 16, 3.4, lit(metal)),
    path(`M${x - 15} ${base - height - 34}h30l10 38h-50z`, evening ? 'url(#lamp)' : lit('#FBF3E2')),
  );

/**
 * The cord runs from the top of the canvas down to `y`. The shade's dome begins 4 * size higher,
 * so the two overlap. `size` scales shade and glow but not the cord's thickness.
 */
export const pendant = ({ evening, lit }: Stage, { metal, dark }: Palette, x: number, y: number, size = 1) =>
  layers(
    evening && oval(x, y + 16 * size, 80 * size, 66 * size, 'url(#warm)'),
    rect(x - 1, 0, 2, y, lit(dark)),
    path(`M${x - 26 * size} ${y + 20 * size}a${26 * size} ${24 * size} 0 0 1 ${52 * size} 0z`, lit(metal)),
    oval(x, y + 20 * size, 9 * size, 6 * size, evening ? '#FFF1C9' : '#FBF7EF'),
  );

export const sofa = (
  { lit, pick }: Stage,
  { main, soft, dark }: Palette,
  x: number,
  base: number,
  w: number,
) => {
  // Listing main twice makes it twice as likely as soft.
  const cloth = lit(pick([main, main, soft]));
  const seats = w > 220 ? 3 : 2;
  // Seats begin 22 in, under the arms, which are 26 wide and painted later to cover the ends. A
  // width of 240 gives three seats of 65.3, one of 220 two of 88.
  const seat = (w - 44) / seats;
  const cushions = [lit(pick(['#F3E3CB', '#FBF7EF'])), lit(dark)];
  // The loose cushions turn about their own centres: 30 + 19 gives x + 49, and 84 - 19 gives base
  // - 65. Moving or resizing a cushion means changing its pivot too.
  return layers(
    oval(x + w / 2, base + 2, w * 0.56, 9, 'url(#shadow)'),
    rect(x + 14, base - 8, 8, 10, lit(dark)),
    rect(x + w - 22, base - 8, 8, 10, lit(dark)),
    rect(x + 10, base - 96, w - 20, 70, darker(cloth, 0.08), 16),
    times(seats, i => rect(x + 22 + i * seat, base - 88, seat - 3, 46, cloth, 10)),
    times(seats, i => rect(x + 22 + i * seat, base - 50, seat - 3, 26, lighter(cloth, 0.12), 8)),
    rect(x + 6, base - 28, w - 12, 22, darker(cloth, 0.12), 6),
    rect(x, base - 66, 26, 60, cloth, 12),
    rect(x + w - 26, base - 66, 26, 60, cloth, 12),
    group(
      rect(x + 30, base - 84, 38, 38, cushions[0] ?? cloth, 8),
      `transform="rotate(-8 ${x + 49} ${base - 65})"`,
    ),
    group(
      rect(x + w - 70, base - 82, 36, 36, cushions[1] ?? cloth, 8),
      `transform="rotate(9 ${x + w - 52} ${base - 64})"`,
    ),
  );
};
