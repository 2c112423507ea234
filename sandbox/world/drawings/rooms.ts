/*
 * Draws furnished interiors as SVG strings, one function per room. A drawer settles its random
 * choices first, such as the side of the window or the width of the sofa, and then lists its
 * pieces from back to front, since later shapes cover earlier ones. Colours come from a palette
 * and pass through the stage's lit, while evening adds glows and bright windows. The drawers
 * aren't exported themselves: furnished wraps them, picks the palette and enlarges the result, so
 * callers need nothing but a stage.
 */
import { art, FLOOR, lamp, type Palette, palettes, pendant, plant, room, rug, sofa, view } from './furniture';
import { darker, group, layers, lighter, oval, path, rect, type Stage, stroke, times, WIDTH } from './kit';

const living = (stage: Stage, palette: Palette) => {
  const { chance, between, lit } = stage;
  // Decides which side the sofa takes; window, floor lamp and plant follow from it. Flipped, the
  // sofa starts at 64 and the window at 470. Otherwise the sofa ends 64 short of the right edge
  // and the window starts at 96.
  const flip = chance(0.5);
  // Pictures, rug and low table are placed from x and w, so they stay centred on a sofa of any
  // width. With x 64 and w 280 the middle is 204, and the two pictures span 112 to 194 and 216 to
  // 298.
  const w = between(250, 310);
  const x = flip ? 64 : WIDTH - 64 - w;
  // The window is 150 wide, so the pendant at windowX + 75 hangs before its middle.
  const windowX = flip ? 470 : 96;
  return layers(
    room(stage, palette),
    view(stage, palette, windowX, 96, 150, 196),
    art(stage, palette, x + w / 2 - 92, 100, 82, 104),
    art(stage, palette, x + w / 2 + 12, 100, 82, 104),
    sofa(stage, palette, x, FLOOR + 30, w),
    lamp(stage, palette, flip ? x + w + 34 : x - 34, FLOOR + 18, 150),
    rug(stage, palette, x - 20, FLOOR + 40, w + 50, 56),
    // The low table with what lies on it.
    oval(x + w / 2, FLOOR + 84, 78, 8, 'url(#shadow)'),
    rect(x + w / 2 - 52, FLOOR + 56, 5, 28, lit(palette.dark)),
    rect(x + w / 2 + 47, FLOOR + 56, 5, 28, lit(palette.dark)),
    oval(x + w / 2, FLOOR + 56, 72, 11, lit(lighter(palette.floor, 0.2))),
    oval(x + w / 2, FLOOR + 53, 72, 11, lit(lighter(palette.floor, 0.45))),
    rect(x + w / 2 - 34, FLOOR + 43, 32, 6, lit(palette.main), 1),
    rect(x + w / 2 - 30, FLOOR + 38, 26, 5, lit(palette.soft), 1),
    path(`M${x + w / 2 + 18} ${FLOOR + 50}q-8 -16 0 -22h8q8 6 0 22z`, lit('#F7F2EA')),
    plant(stage, flip ? 676 : 44, FLOOR + 26, between(1, 1.3)),
    chance(0.5) && pendant(stage, palette, windowX + 75, 56, 0.9),
  );
};

const majlis = (stage: Stage, palette: Palette) => {
  const { lit, evening } = stage;
  const { main, dark, metal, soft } = palette;
  // An arch 104 wide with a second one inset by 8. The lattice leaves out the first and last star
  // of its top row, because the arch already curves inwards there and they would stick out of it.
  const niche = (x: number) =>
    layers(
      path(`M${x} 286V150a52 52 0 0 1 104 0V286z`, lit(lighter(metal, 0.55))),
      path(`M${x + 8} 286V152a44 44 0 0 1 88 0V286z`, lit(darker(palette.wall, 0.08))),
      // A lattice of stars.
      times(4, col =>
        times(
          9,
          row =>
            (row > 0 || col % 3 > 0) &&
            path(`M${x + 10 + col * 23} ${116 + row * 19}l8 -8l8 8l-8 8z`, lit(metal), 'opacity=".5"'),
        ),
      ),
    );
  // Eight cushions of 76, one every 82, run from 36 to 686 and so stay within the seat, which
  // spans 24 to 696. Even and odd ones differ in shade to keep neighbours apart.
  const cushion = (i: number) => {
    const x = 36 + i * 82;
    return layers(
      rect(x, 244, 76, 66, lit(i % 2 ? main : darker(main, 0.14)), 12),
      times(3, n => path(`M${x + 14 + n * 18} 276l8 -11l8 11l-8 11z`, lit(soft), 'opacity=".85"')),
      rect(x + 6, 252, 64, 3, lit(metal), 1),
      rect(x + 6, 299, 64, 3, lit(metal), 1),
    );
  };
  // The order carries the depth. The evening glows are centred on the niches (148 is 96 plus half
  // of 104) and lie behind the cushions. The seat then covers the cushions' lowest 4 units, and
  // the armrests come after the seat to stand in front of it.
  return layers(
    room(stage, palette, false),
    niche(96),
    niche(308),
    niche(520),
    evening && times(3, i => oval(148 + i * 212, 196, 74, 90, 'url(#warm)')),
    times(8, cushion),
    rect(24, 306, 672, 40, lit(darker(main, 0.2)), 8),
    rect(24, 306, 672, 10, lit(lighter(main, 0.14)), 6),
    rect(24, 338, 672, 8, lit(metal), 2),
    times(
      3,
      i => rect(152 + i * 196, 282, 30, 40, lit(dark), 6) + rect(148 + i * 196, 278, 38, 8, lit(metal), 3),
    ),
    rug(stage, palette, 70, FLOOR + 24, 580, 90),
    times(13, i => path(`M${124 + i * 38} ${FLOOR + 66}l10 -12l10 12l-10 12z`, lit(main), 'opacity=".8"')),
    // Coffee is ready.
    oval(360, FLOOR + 88, 92, 9, 'url(#shadow)'),
    rect(282, FLOOR + 52, 156, 10, lit(lighter(metal, 0.3)), 5),
    rect(296, FLOOR + 62, 8, 26, lit(metal)),
    rect(416, FLOOR + 62, 8, 26, lit(metal)),
    path(`M330 ${FLOOR + 52}c-8 -14 2 -22 3 -30h14c1 8 11 16 3 30z`, lit(metal)),
    path(`M346 ${FLOOR + 30}q18 0 20 -12l-4 -1q-4 7 -16 7z`, lit(metal)),
    path(`M333 ${FLOOR + 22}l7 -13l7 13z`, lit(darker(metal, 0.2))),
    stroke(`M331 ${FLOOR + 26}q-14 6 -2 20`, lit(metal), 3),
    times(4, i => path(`M${374 + i * 15} ${FLOOR + 42}h11l-2 10h-7z`, lit('#FFFDF8'))),
    pendant(stage, palette, 360, 66, 1.1),
  );
};

const kitchen = (stage: Stage, palette: Palette) => {
  const { lit, evening, chance, pick } = stage;
  const { metal, wall } = palette;
  // Front and top are lit here, once. Shades derived from them further down, such as the door
  // panels and the island, must not go through lit again.
  const front = lit(pick([palette.main, '#F7F4EE', palette.dark, '#E8DCC8']));
  const top = lit(pick(['#FBFAF7', '#4A4650', '#D9C9B2']));
  const flip = chance(0.5);
  // Draws 3 units less than the width it is given, which leaves a gap between neighbours set w
  // apart: doors of 72 at 60, 132 and 204 are 69 wide.
  const cupboard = (x: number, y: number, w: number, h: number) =>
    rect(x, y, w - 3, h, front, 2) +
    rect(x + 6, y + 6, w - 15, h - 12, darker(front, 0.05), 1) +
    rect(x + w - 14, y + h / 2 - 9, 3, 18, lit(metal), 1);
  // Rows start at 188 and end at 250.4, just under the worktop that begins at 250 and hides their
  // lower edge. One tile in three is darker, and as col + row decides which, the dark ones form
  // diagonals.
  const tiles = times(24, col =>
    times(4, row =>
      rect(60 + col * 25, 188 + row * 16, 23.4, 14.4, lit(lighter(wall, (col + row) % 3 ? 0.5 : 0.2)), 1),
    ),
  );
  // Kept as one string so that the whole wall can be mirrored together. The oven is painted over
  // the row of seven lower cupboards, so it has to come after them.
  const scene = layers(
    tiles,
    times(3, i => cupboard(60 + i * 72, 84, 72, 100)),
    times(2, i => cupboard(444 + i * 72, 84, 72, 100)),
    path('M288 84h144l-18 60v44H306V144z', lit('#D8D6D4')),
    rect(306, 180, 108, 8, lit('#B9B6B8')),
    evening && oval(360, 220, 190, 60, 'url(#warm)'),
    rect(52, 250, 548, 11, top, 2),
    times(7, i => cupboard(60 + i * 77, 262, 77, 82)),
    // Oven, tap, pots.
    rect(318, 262, 84, 82, lit('#3C3A47'), 3),
    rect(328, 282, 64, 44, evening ? 'url(#lamp)' : 'url(#glass)', 3),
    rect(328, 270, 64, 4, lit('#C9C7CC'), 2),
    stroke('M168 250v-26q0 -12 14 -12t14 12v6', lit('#C9C7CC'), 5),
    rect(334, 232, 30, 18, lit('#B8684C'), 3),
    rect(330, 229, 38, 4, lit('#8E4B36'), 2),
    times(3, i =>
      rect(
        476 + i * 22,
        250 - 26 - i * 6,
        16,
        26 + i * 6,
        lit(['#E8C9A2', '#C98A5B', '#8E6240'][i] ?? '#E8C9A2'),
        4,
      ),
    ),
    rect(606, 92, 92, 252, lit('#D5D7DC'), 4),
    rect(606, 206, 92, 3, lit('#A9ACB5')),
    rect(618, 150, 4, 46, lit('#8F929C'), 2),
    rect(618, 220, 4, 60, lit('#8F929C'), 2),
  );
  // Mirroring maps x to 720 - x, which moves the fridge from 606–698 to 22–114. The island, its
  // plant and the pendants stay outside the group and keep their places either way.
  return layers(
    room(stage, palette),
    flip ? group(scene, 'transform="translate(720 0) scale(-1 1)"') : scene,
    // The island before it.
    oval(350, 452, 260, 10, 'url(#shadow)'),
    rect(170, 392, 360, 64, darker(front, 0.1), 3),
    rect(156, 380, 388, 13, top, 3),
    rect(156, 393, 388, 4, '#2A1F3D', 0, 'opacity=".18"'),
    oval(300, 380, 36, 7, lit('#FBF7EF')),
    times(4, i => oval(280 + i * 13, 372 - (i % 2) * 5, 8, 8, lit(i % 2 ? '#E0A84F' : '#C95F4A'))),
    plant(stage, 470, 382, 0.5),
    pendant(stage, palette, 260, 40, 0.75),
    pendant(stage, palette, 440, 40, 0.75),
  );
};

const bedroom = (stage: Stage, palette: Palette) => {
  const { lit, chance, between } = stage;
  const { main, soft, dark, floor } = palette;
  // The bed is at most 310 wide and starts at 240 at the latest, so it ends by 550, and the right
  // stand, 14 further and 56 wide, by 620.
  const [w, x] = [between(270, 310), between(200, 240)];
  const flip = chance(0.5);
  // The window is on one side, and the plant and the pendant are on the other. Change the three
  // together.
  const windowX = flip ? 560 : 60;
  // The lamp's foot is at FLOOR - 34, the top of the stand. Placed at x - 70 and x + w + 14, both
  // stands keep 4 units clear of the headboard, which reaches 10 beyond the bed.
  const stand = (left: number) =>
    rect(left, FLOOR - 34, 56, 44, lit(floor), 3) +
    rect(left + 4, FLOOR - 16, 48, 2, darker(lit(floor), 0.2)) +
    lamp(stage, palette, left + 28, FLOOR - 34, 30);
  // The bed is built from the back: headboard, sheet, pillows, cushions, covers. Its parts scale
  // with w. At 300 the pillows are 116 wide and start at x + 18 and x + 162, with a cushion of 68
  // in the middle of each. The lower cover widens by 14 on both sides towards the foot, and the
  // folds lean outwards from the fourth, which is straight.
  return layers(
    room(stage, palette),
    view(stage, palette, windowX, 100, 104, 190),
    art(stage, palette, x + w / 2 - 70, 70, 140, 76),
    rug(stage, palette, x - 70, FLOOR + 34, w + 140, 84),
    stand(x - 70),
    stand(x + w + 14),
    oval(x + w / 2, FLOOR + 92, w * 0.6, 12, 'url(#shadow)'),
    rect(x - 10, 196, w + 20, 150, lit(dark), 14),
    times(5, i => rect(x + 4 + i * ((w - 4) / 5), 206, (w - 4) / 5 - 6, 130, lit(lighter(dark, 0.12)), 8)),
    rect(x, 282, w, 60, lit('#FFFDF8'), 10),
    times(2, i => rect(x + 18 + i * (w / 2 - 6), 252, w / 2 - 34, 50, lit('#FFFFFF'), 14)),
    times(2, i => rect(x + 42 + i * (w / 2 - 6), 270, w / 2 - 82, 38, lit(main), 12)),
    path(`M${x} 316q${w / 2} -16 ${w} 0l14 104q-${w / 2 + 14} 14 -${w + 28} 0z`, lit(soft)),
    path(`M${x - 4} 350q${w / 2 + 4} -16 ${w + 8} 0l8 54q-${w / 2 + 12} 14 -${w + 24} 0z`, lit(main)),
    times(6, i => stroke(`M${x + 20 + i * (w / 6)} 346l${(i - 3) * 2} 60`, lit(darker(main, 0.1)), 2)),
    plant(stage, flip ? 50 : 680, FLOOR + 30, 1.1),
    pendant(stage, palette, flip ? 110 : 610, 60, 0.8),
  );
};

const bathroom = (stage: Stage, palette: Palette) => {
  const { lit, evening, chance } = stage;
  const { main, metal, soft, floor } = palette;
  // Made from the soft colour and already lit, so the tiles derive their shade from it without
  // lighting it again.
  const wall = lit(lighter(soft, 0.12));
  // Basin and tub share one string, to change sides together. The basin's cabinet ends at 304 and
  // the tub begins at 364, so they stay apart in both arrangements.
  const scene = layers(
    // A basin under a round mirror.
    evening && oval(200, 170, 130, 130, 'url(#warm)'),
    oval(200, 172, 68, 68, lit(metal)),
    oval(200, 172, 62, 62, 'url(#glass)'),
    path('M160 190l60 -70l22 14l-66 78z', '#FFFFFF', 'opacity=".25"'),
    rect(96, 276, 208, 12, lit('#FFFFFF'), 3),
    rect(106, 288, 188, 74, lit(floor), 4),
    rect(198, 292, 3, 66, lit(darker(floor, 0.2))),
    path('M156 276q4 -20 44 -20t44 20z', lit('#FFFFFF')),
    stroke('M200 256v-12q0 -8 12 -8', lit(metal), 5),
    rect(120, 250, 14, 26, lit(main), 4),
    rect(268, 254, 18, 22, lit('#F3ECE2'), 4),
    // The tub by the window.
    view(stage, palette, 470, 84, 130, 130),
    oval(530, 414, 160, 10, 'url(#shadow)'),
    path('M372 316h318q-4 92 -60 94H432q-56 -2 -60 -94z', lit('#FFFFFF')),
    rect(364, 308, 334, 13, lit('#F4F1EC'), 6),
    stroke('M398 308v-44q0 -14 18 -14h14', lit(metal), 6),
    rect(600, 300, 60, 54, lit(main), 5),
    rect(600, 340, 60, 4, lit(lighter(main, 0.4))),
  );
  // The painted wall hides the one that room drew, so it must come before the scene, or it would
  // cover the window, too. Odd rows of tiles shift by 31, half a step, and even rows start at -31
  // to leave no gap at the left edge.
  return layers(
    room(stage, palette, true),
    rect(0, 29, WIDTH, FLOOR - 29, wall),
    times(12, col =>
      times(6, row => rect(col * 62 + (row % 2) * 31 - 31, 32 + row * 52, 59, 49, lighter(wall, 0.24), 1)),
    ),
    rect(0, FLOOR - 8, WIDTH, 8, lit('#FFFFFF')),
    chance(0.5) ? group(scene, 'transform="translate(720 0) scale(-1 1)"') : scene,
    plant(stage, 350, FLOOR + 36, 0.9),
  );
};

const dining = (stage: Stage, palette: Palette) => {
  const { lit } = stage;
  const { main, dark, floor } = palette;
  // Backs start at 270, well above the table top at 338, and legs reach down to 408, so a chair
  // shows above and below the table that is painted over it.
  const chair = (x: number) =>
    rect(x, 270, 54, 70, lit(main), 12) +
    rect(x - 2, 336, 58, 16, lit(darker(main, 0.12)), 6) +
    rect(x + 4, 352, 5, 56, lit(dark)) +
    rect(x + 45, 352, 5, 56, lit(dark));
  // Chairs come before the table, and plates and flowers after it. Four chairs, 104 apart from
  // 178, and four plates, 96 apart from 216, are both centred near 360, which leaves a plate
  // roughly before each chair.
  return layers(
    room(stage, palette),
    view(stage, palette, 250, 90, 220, 180),
    art(stage, palette, 70, 110, 90, 120),
    art(stage, palette, 566, 110, 90, 120),
    rug(stage, palette, 90, FLOOR + 26, 540, 92),
    times(4, i => chair(178 + i * 104)),
    oval(360, 424, 250, 12, 'url(#shadow)'),
    rect(180, 352, 10, 72, lit(dark)),
    rect(530, 352, 10, 72, lit(dark)),
    rect(140, 338, 440, 15, lit(lighter(floor, 0.14)), 6),
    rect(140, 349, 440, 5, lit(darker(floor, 0.14)), 3),
    times(4, i => oval(216 + i * 96, 337, 24, 4, lit('#FFFFFF'))),
    path('M342 338q-6 -26 4 -34h28q10 8 4 34z', lit('#F7F2EA')),
    times(5, i => oval(340 + i * 10, 296 - (i % 2) * 10, 9, 9, lit(i % 2 ? '#E58AA8' : '#F2C2D0'))),
    pendant(stage, palette, 290, 50, 0.9),
    pendant(stage, palette, 430, 50, 0.9),
    plant(stage, 44, FLOOR + 26, 1.1),
  );
};

const workspace = (stage: Stage, palette: Palette) => {
  const { lit, evening, between } = stage;
  const { main, dark, floor, soft } = palette;
  // Takes the left edge, the line on the floor and a scale. Lengths are multiplied by size, so a
  // desk of 1.16 has a top 162.4 wide; the small corner radii are not. The chair is painted last
  // but for its leg and the cup, with its middle at 70, like the desk's.
  const desk = (x: number, base: number, size: number) =>
    layers(
      oval(x + 70 * size, base, 90 * size, 7 * size, 'url(#shadow)'),
      rect(x, base - 62 * size, 140 * size, 8 * size, lit(lighter(floor, 0.3)), 2),
      rect(x + 6 * size, base - 54 * size, 5 * size, 54 * size, lit(dark)),
      rect(x + 129 * size, base - 54 * size, 5 * size, 54 * size, lit(dark)),
      rect(x + 40 * size, base - 112 * size, 64 * size, 40 * size, lit(dark), 3),
      rect(x + 43 * size, base - 109 * size, 58 * size, 34 * size, evening ? '#8FA3E8' : 'url(#glass)', 2),
      rect(x + 68 * size, base - 72 * size, 8 * size, 10 * size, lit(dark)),
      rect(x + 46 * size, base - 66 * size, 48 * size, 50 * size, lit(main), 10 * size),
      rect(x + 67 * size, base - 18 * size, 6 * size, 18 * size, lit(dark)),
      rect(x + 12 * size, base - 76 * size, 10 * size, 14 * size, lit(soft), 2),
    );
  // The skyline and its lights lie on the sky and under the window bars, so the bars must follow
  // them. The three small desks come before the two large ones, whose floor line is 78 lower: that
  // makes the second row look nearer.
  return layers(
    room(stage, palette, true),
    rect(40, 60, 640, 250, lit('#FBF8F2')),
    rect(48, 68, 624, 234, 'url(#sky)'),
    times(26, i => {
      // Drawn once and used twice: as the top, 302 - height, and as the height. So a building ends
      // at 302 whatever its size; one of 100 spans 202 to 302.
      const height = between(30, 150);
      return rect(
        48 + i * 24,
        302 - height,
        21,
        height,
        evening ? (i % 2 ? '#5B477F' : '#6F5890') : i % 2 ? '#A9C3D1' : '#BCD3E0',
      );
    }),
    evening && times(70, () => rect(between(52, 664), between(214, 298), 3, 4, '#FFD98A')),
    times(5, i => rect(160 + i * 124 - 3, 60, 6, 250, lit('#FBF8F2'))),
    times(3, i => desk(80 + i * 206, FLOOR + 30, 0.86)),
    times(2, i => desk(130 + i * 270, FLOOR + 108, 1.16)),
    plant(stage, 34, FLOOR + 40, 1.3),
    plant(stage, 690, FLOOR + 40, 1.2),
    times(4, i => pendant(stage, palette, 140 + i * 146, 30, 0.6)),
  );
};

/**
 * Turns a room drawer into a scene that needs only a stage. The palette comes from stage.home, not
 * from the stage's own pick, which the drawers use. The result grows by 1.14 around (360, 318),
 * which moves to (360, 296). What lies left of about x = 44 ends up below zero, so keep important
 * things further in.
 */
const furnished = (draw: (stage: Stage, palette: Palette) => string) => (stage: Stage) =>
  group(
    draw(stage, stage.home.pick(palettes)),
    'transform="translate(360 296) scale(1.14) translate(-360 -318)"',
  );

/**
 * The keys become scene names, so renaming one changes which pictures can be drawn.
 */
export const rooms = {
  living: furnished(living),
  majlis: furnished(majlis),
  kitchen: furnished(kitchen),
  bedroom: furnished(bedroom),
  bathroom: furnished(bathroom),
  dining: furnished(dining),
  workspace: furnished(workspace),
};
