/*
 * Draws the fronts of homes as strings of SVG, from a villa to a glass tower. An exported function
 * takes a Stage, derives widths and positions from its throws, and hands the parts to front in
 * order from back to front, so that a later part paints over an earlier one and false stands for a
 * part that is absent. Where a style is used, it is fetched once and passed on, which keeps the
 * parts matching. Arguments are evaluated from left to right on the same dice, so a throw added in
 * the middle comes before those of all later parts.
 */
import { block, door, type Style, slats, styleOf } from './facade';
import { darker, layers, lighter, oval, path, polygon, rect, type Stage, stroke, times, WIDTH } from './kit';
import { bush, car, cypress, GROUND, greenery, palm, pond, shadow } from './nature';
import { BASE, fence, front, plants } from './plot';

/**
 * The railing spans x to x + w, while the slab below it sticks out 4 on both sides and adds 4 to
 * the height. Bars stand 8 apart and times rounds their number: a width of 130 gives 16.25, so 16
 * bars, the last at x + 123.
 */
const balcony = ({ trim, frame }: Style, x: number, y: number, w: number, h: number) =>
  layers(
    rect(x, y, w, h, trim, 0, 'opacity=".94"'),
    rect(x, y, w, 3, frame),
    times(w / 8, i => rect(x + 3 + i * 8, y + 4, 2, h - 4, darker(trim, 0.22))),
    rect(x - 4, y + h, w + 8, 4, darker(trim, 0.12)),
  );

/**
 * The measures are those of the door leaf; the frame adds 5 at the left, the right and the top.
 * The glow is drawn first, so at dusk it shows only around the door. Five grooves at sixths of the
 * height make six panels, about 9.3 apart for a height of 56.
 */
const garageDoor = ({ evening }: Stage, { wood, trim }: Style, x: number, w: number, h: number) =>
  layers(
    evening && oval(x + w / 2, BASE - h, w * 0.7, 30, 'url(#warm)'),
    rect(x - 5, BASE - h - 5, w + 10, h + 5, trim),
    rect(x, BASE - h, w, h, lighter(wood, 0.12)),
    times(5, i => rect(x, BASE - h + (i + 1) * (h / 6), w, 1.6, darker(wood, 0.2))),
  );

/**
 * Starts as wide as x and w say at the foot of the house and spreads by 16 on both sides until it
 * meets the pavement, which street draws from GROUND + 40.
 */
const driveway = ({ dim }: Stage, x: number, w: number) =>
  polygon(
    `${x},${BASE} ${x + w},${BASE} ${x + w + 16},${GROUND + 40} ${x - 16},${GROUND + 40}`,
    dim('#E9DFCE'),
  );

/**
 * A two-floor main block with a lower wing beside it. One throw, flip, mirrors the whole plan, so
 * everything placed by side has to ask for it: the door goes next to the wing, while the roof
 * room, balcony and bushes keep to the other side.
 */
export const villa = (stage: Stage) => {
  const style = styleOf(stage);
  const { between, chance } = stage;
  const modern = style.roof === 'slab';
  const flip = chance(0.5);
  const [main, wing] = [between(206, 240), between(120, 150)];
  const start = 360 - (main + wing) / 2;
  // The two blocks overlap by 2 so that no gap shows between them, which makes the pair 2 narrower
  // than the sum of their widths.
  const end = start + main + wing - 2;
  const [mainX, wingX] = flip ? [start, start + main - 2] : [start + wing - 2, start];
  // A modern front always has three wide bays. Otherwise the width decides: 206 / 60 rounds to 3
  // bays, 240 / 60 gives 4.
  const bay = modern ? main / 3 : 60;
  const bays = Math.round(main / bay);
  // Six are kept free at either end of the wall. A modern main block of 240 gives (240 - 12) / 3 =
  // 76 for a bay.
  const step = (main - 12) / bays;
  const doorBay = flip ? bays - 1 : 0;
  // Centres the door, 42 wide, in its bay: with a step of 76 it stands 17 from the edge of the
  // bay. The driveway, slats and canopy are placed by the same bay, so they move with it.
  const doorX = mainX + 6 + doorBay * step + (step - 42) / 2;
  const garage = chance(0.5);
  // The second throw is made only when there is no garage. Two floors of 66 make 132, which stays
  // below the 150 of the main block.
  const wingFloors = !garage && chance(0.5) ? 2 : 1;
  // Left end of the balcony, which is two bays wide. It covers bays 0 and 1 when flipped and 1 and
  // 2 otherwise, and so never reaches the bay of the door, even with only three bays.
  const upper = mainX + 6 + (flip ? 0 : 1) * step;
  // The door and its canopy come after the main block, or the wall would hide them. The same holds
  // for the garage door and the wing. In the canopy, + binds tighter than &&, so the two strips
  // appear or vanish together.
  return front(
    stage,
    { plot: '#BFCB96' },
    plants(stage, start - between(44, 70), between(0.9, 1.1)),
    plants(stage, end + between(44, 70), between(0.85, 1.1)),
    shadow(start, main + wing),
    driveway(stage, doorX - 4, 50),
    garage && driveway(stage, wingX + wing / 2 - 46, 92),
    // A room on the roof.
    chance(0.45) &&
      block(stage, style, {
        x: mainX + main * (flip ? 0.1 : 0.45),
        base: BASE - 160,
        w: main * 0.45,
        floors: 1,
        floor: 40,
        bay: 48,
      }),
    block(stage, style, {
      x: wingX,
      base: BASE,
      w: wing,
      floors: wingFloors,
      floor: wingFloors === 2 ? 66 : 70,
      skip: garage ? [0, 1, 2] : [],
      colour: modern ? style.second : style.wall,
    }),
    garage && garageDoor(stage, style, wingX + wing / 2 - 42, 84, 56),
    block(stage, style, { x: mainX, base: BASE, w: main, floors: 2, floor: 75, bay, skip: [doorBay] }),
    modern && slats(style.wood, mainX + 6 + doorBay * step, BASE - 152, step, 66),
    modern &&
      rect(doorX - 20, BASE - 82, 82, 7, style.trim) +
        rect(doorX - 20, BASE - 75, 82, 3, darker(style.trim, 0.3)),
    !modern && chance(0.6) && balcony(style, upper, BASE - 108, step * 2, 22),
    door(stage, style, doorX, BASE, 42, 62),
    fence(stage, style, -10, start - 14),
    fence(stage, style, end + 14, WIDTH + 10),
    bush(stage, mainX + (flip ? 22 : main - 22), BASE + 4, 0.9),
    greenery(stage, mainX + main * (flip ? 0.1 : 0.5), mainX + main * (flip ? 0.5 : 0.9), BASE + 4),
    chance(0.3) && car(stage, flip ? 450 : 130, GROUND + 74),
  );
};

export const townhouse = (stage: Stage) => {
  const style = styleOf(stage);
  const { between, chance } = stage;
  const [homes, w] = [4, 140];
  // Centres the row on the sheet: four homes of 140 are 560 wide and run from 80 to 640.
  const start = 360 - (homes * w) / 2;
  return front(
    stage,
    { near: 1.06 },
    shadow(start, homes * w),
    times(homes, i => {
      // Neighbours alternate in wall colour and, below, in height: floors of 78 make 156 and
      // floors of 72 make 144, so the roof line steps up and down along the row.
      const [x, colour] = [start + i * w, i % 2 ? style.second : style.wall];
      return layers(
        block(stage, style, { x, base: BASE, w, floors: 2, floor: i % 2 ? 72 : 78, skip: [0], colour }),
        door(stage, style, x + 20, BASE, 34, 58),
        style.roof === 'slab' && slats(style.wood, x + w - 22, BASE - 140, 14, 132),
        bush(stage, x + w - 18, BASE + 4, 0.7),
      );
    }),
    plants(stage, 34, 0.9),
    plants(stage, 690, 0.9),
    chance(0.7) && car(stage, between(60, 460), GROUND + 74),
  );
};

/** Two homes side by side under one roof. */
export const duplex = (stage: Stage) => {
  const style = styleOf(stage);
  const { between } = stage;
  // The doors are mirrored by hand: the left one begins 27 from the wall's end, and the right one,
  // 38 wide and set at w - 65, also leaves 27. A change to the door width has to be carried into
  // the 65.
  const [x, w] = [190, 330];
  return front(
    stage,
    { plot: '#CFC9A8' },
    plants(stage, between(60, 110)),
    shadow(x, w + 60),
    block(stage, style, { x, base: BASE, w, floors: 2, floor: 78, bay: 82, skip: [0, 3] }),
    rect(x + w / 2 - 5, BASE - 166, 10, 166, style.trim),
    door(stage, style, x + 27, BASE, 38, 62),
    door(stage, style, x + w - 65, BASE, 38, 62),
    fence(stage, style, -10, x - 10),
    fence(stage, style, x + w + 10, WIDTH + 10),
    plants(stage, between(600, 660)),
    greenery(stage, x + 80, x + w - 80, BASE + 4),
  );
};

export const floorHome = (stage: Stage) => {
  const style = styleOf(stage);
  const { between } = stage;
  const [x, w] = [200, 300];
  // The stairs begin where the wall ends. The landing lies at BASE - 78, the height of one floor,
  // and is 26 deep; from there the slope falls to the ground at stairs + 112. Treads, handrail and
  // posts repeat that slope in their own numbers, so all of them must change together.
  const stairs = x + w;
  return front(
    stage,
    {},
    plants(stage, between(70, 130)),
    shadow(x, w + 90),
    block(stage, style, { x, base: BASE, w, floors: 2, floor: 78, skip: [1] }),
    door(stage, style, x + w / 2 - 66, BASE, 40, 62),
    // The stairs to the upper floor.
    polygon(
      `${stairs},${BASE - 78} ${stairs + 26},${BASE - 78} ${stairs + 112},${BASE} ${stairs},${BASE}`,
      style.second,
    ),
    times(9, i => rect(stairs + 24 + i * 9.6, BASE - 78 + i * 8.7, 12, 3, style.trim)),
    stroke(`M${stairs} ${BASE - 106}h26l88 78`, style.frame, 3),
    times(6, i => rect(stairs + 24 + i * 17, BASE - 104 + i * 15, 2, 26, style.frame)),
    fence(stage, style, -10, x - 10),
    fence(stage, style, stairs + 124, WIDTH + 10),
    greenery(stage, x + 10, x + 60, BASE + 4),
    car(stage, 60, GROUND + 74),
  );
};

export const palace = (stage: Stage) => {
  // Windows and roof are fixed for a palace whatever was thrown; the colours still come from the
  // style.
  const style: Style = { ...styleOf(stage), window: 'arch', roof: 'cornice' };
  const { trim, second } = style;
  // Six columns 31 apart, from 276 to 442, with capitals 3 wider on both sides. They are built
  // here but painted only after the door, so they stand before it.
  const columns = times(
    6,
    i => rect(276 + i * 31, BASE - 118, 11, 112, trim) + rect(273 + i * 31, BASE - 120, 17, 6, trim),
  );
  // The side wings reach 12 behind the middle block, which is drawn after them and covers the
  // seams. The dome and its spike have fixed heights on the sheet while the walls hang from BASE,
  // so moving BASE would part them.
  return front(
    stage,
    { plot: '#C2CDA0', near: 1.06 },
    times(4, i => cypress(stage, 24 + i * 34, BASE - 2, 1) + cypress(stage, 592 + i * 34, BASE - 2, 1)),
    shadow(90, 540),
    block(stage, style, { x: 110, base: BASE, w: 160, floors: 2, floor: 70, bay: 50 }),
    block(stage, style, { x: 450, base: BASE, w: 160, floors: 2, floor: 70, bay: 50 }),
    block(stage, style, { x: 258, base: BASE, w: 204, floors: 2, floor: 84, bay: 48, skip: [0, 1, 2, 3] }),
    path('M300 176a60 52 0 0 1 120 0z', second),
    path('M348 126l12 -22l12 22z', trim),
    door(stage, style, 338, BASE, 44, 76),
    columns,
    rect(262, BASE - 128, 196, 10, trim),
    rect(250, BASE - 4, 220, 8, trim),
    rect(238, BASE + 4, 244, 8, darker(trim, 0.08)),
    pond(stage, 270, BASE + 22, 180, 12),
    palm(stage, 70, BASE + 8, 1),
    palm(stage, 652, BASE + 8, 1),
  );
};

/** Homes above each other, with balconies; shops or a hall on the ground. */
export const flats = (stage: Stage, shops: boolean) => {
  const style = styleOf(stage);
  const { between, number, chance, evening } = stage;
  // Keeps the number between 3 and 5: a 1 becomes 3 and an 8 becomes 5. The ground floor is not
  // counted.
  const floors = Math.min(5, Math.max(3, number));
  // The floors share a height of 250 with the ground floor, so the house is equally high whatever
  // their number: 62.5 each for three floors, about 41.7 for five.
  const [w, floor] = [between(300, 350), 250 / (floors + 1)];
  const x = 360 - w / 2;
  const bays = 5;
  const step = (w - 16) / bays;
  const top = BASE - (floors + 1) * floor - 10;
  const accent = style.roof === 'slab' ? style.wood : style.second;
  // Upper edge of a home floor, counted from the top down, so 0 is the highest one.
  const level = (i: number) => top + 12 + i * floor;
  return front(
    stage,
    { near: 1.05 },
    plants(stage, between(50, 120)),
    shadow(x, w),
    block(stage, style, { x, base: BASE, w, floors: floors + 1, floor, bay: step, skip: [0, 1, 2, 3, 4] }),
    times(2, side =>
      rect(x + 8 + (side ? 3.5 : 0.5) * step, top + 10, step, floors * floor, accent, 0, 'opacity=".5"'),
    ),
    times(floors, i =>
      times(2, side => {
        // The balcony is 1.3 bays wide and the coloured strip behind it one bay. Starting at 0.35
        // instead of 0.5 gives both the same centre, with 0.15 of a bay over on either side.
        const left = x + 8 + (side ? 3.35 : 0.35) * step;
        return layers(
          balcony(style, left, level(i) + floor * 0.52, step * 1.3, floor * 0.34),
          chance(0.3) && oval(left + step * 1.1, level(i) + floor * 0.5, 7, 6, stage.dim('#6E9F5F')),
        );
      }),
    ),
    // Ground floor.
    rect(x, BASE - floor, w, floor, darker(style.wall, 0.08)),
    shops
      ? times(3, i => {
          // Three shares of w - 14, less a gap of 6 each, leave 10 free at both ends of the wall.
          const left = x + 10 + (i * (w - 14)) / 3;
          // The sign reaches 1 over the top of the window and therefore comes second.
          return layers(
            rect(
              left,
              BASE - floor + 12,
              (w - 14) / 3 - 6,
              floor - 16,
              evening ? 'url(#lamp)' : 'url(#glass)',
            ),
            rect(
              left,
              BASE - floor + 2,
              (w - 14) / 3 - 6,
              11,
              stage.lit(['#3A3FC4', '#0B7A4B', '#B8684C'][i] ?? '#3A3FC4'),
              2,
            ),
          );
        })
      : door(stage, style, 360 - 24, BASE, 48, floor - 8),
    !shops && rect(360 - 50, BASE - floor - 2, 100, 6, style.trim),
    fence(stage, style, -10, x - 20, 22),
    fence(stage, style, x + w + 20, WIDTH + 10, 22),
    plants(stage, between(600, 670)),
    greenery(stage, x + 20, x + 90, BASE + 4),
    car(stage, between(40, 480), GROUND + 74),
  );
};

const glassTower = (stage: Stage, x: number, w: number, floors: number, colour: string) => {
  // A floor takes 17, and 26 are added for the edges: 14 floors make 264.
  const [height, { evening, chance }] = [floors * 17 + 26, stage];
  const top = BASE - height;
  return layers(
    shadow(x, w),
    rect(x, top, w, height, colour),
    rect(x + w * 0.8, top, w * 0.2, height, '#2A1F3D', 0, 'opacity=".12"'),
    rect(x - 4, top - 7, w + 8, 8, lighter(colour, 0.35)),
    times(floors, i => {
      const y = top + 10 + i * 17;
      // Lamps are 12 wide and 14 apart, and the posts of 2 fill the gaps between them, hence one
      // post fewer than lamps. Dark panes return an empty string. The throws are made only at
      // dusk.
      return layers(
        rect(x + 8, y, w - 16, 11, 'url(#glass)'),
        evening &&
          times((w - 16) / 14, n => (chance(0.5) ? rect(x + 9 + n * 14, y, 12, 11, 'url(#lamp)') : '')),
        times((w - 16) / 14 - 1, n => rect(x + 21 + n * 14, y, 2, 11, colour)),
      );
    }),
  );
};

export const tower = (stage: Stage) => {
  const { between, lit, pick, evening } = stage;
  const colour = lit(pick(['#EFE6D8', '#E3E4E8', '#DCCFBC', '#F3F0EA']));
  // The first height is for the front tower and the second for the lower one behind it. The
  // fallbacks further down satisfy the type of an indexed array; both entries exist.
  const heights = [between(13, 15), between(9, 12)].map(Math.round);
  // The base, 34 high, comes after the towers and hides their lowest row of windows, which lies
  // between BASE - 33 and BASE - 22.
  return front(
    stage,
    { near: 1.0 },
    plants(stage, 70),
    glassTower(stage, 392, 138, heights[1] ?? 10, darker(colour, 0.07)),
    glassTower(stage, 214, 146, heights[0] ?? 14, colour),
    rect(190, BASE - 34, 366, 34, lighter(colour, 0.3)),
    rect(184, BASE - 38, 378, 6, darker(colour, 0.1)),
    times(9, i => rect(202 + i * 39, BASE - 27, 31, 27, evening ? 'url(#lamp)' : 'url(#glass)')),
    plants(stage, 636),
    greenery(stage, 200, 540, BASE + 5),
    car(stage, between(40, 480), GROUND + 74),
  );
};
