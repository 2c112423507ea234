/*
 * Composes whole outdoor scenes, from empty land, farm and rest house to compound, street, garden
 * and a view from above. The ground-level scenes paint from far to near: backdrop, ground, distant
 * houses and trees, then the main subject and what stands before it. Houses come from block with a
 * style lit by styleOf, while plants and water come from the nature helpers. The aerial view
 * instead lays out a grid of plots and, for a whole plan, covers its middle with one of the
 * layouts in CENTRES. The order of the shapes is what gives depth, so moving one changes what
 * hides what.
 */
import { block, door, type Style, styleOf } from './facade';
import {
  darker,
  group,
  layers,
  lighter,
  oval,
  path,
  polygon,
  rect,
  type Stage,
  stroke,
  times,
  WIDTH,
} from './kit';
import { backdrop, bush, cypress, GROUND, greenery, palm, pond, shadow, tree } from './nature';
import { BASE, fence, front } from './plot';

export const land = (stage: Stage) => {
  const { dim, lit, between, evening, chance, whole } = stage;
  const sand = dim('#E2CBA2');
  const [accent, light] = [lit('#3A3FC4'), lighter(sand, 0.36)];
  const shift = between(-70, 70);
  // Four corners as a flat list of x and y, which is why the posts read it in steps of two. The
  // far edge moves by the full shift and the near edge by 0.3 of it the other way: a shift of 50
  // gives 230 and 590 at the back, 635 and 55 at the front.
  const corners = [180 + shift, 316, 540 + shift, 316, 650 - shift * 0.3, 410, 70 - shift * 0.3, 410];
  const outline = corners.join(' ');
  const post = (x: number, y: number) =>
    layers(
      oval(x, y, 10, 3, 'url(#shadow)'),
      rect(x - 3, y - 34, 6, 34, lit('#F7F3EA')),
      rect(x - 3, y - 24, 6, 8, lit('#C2503F')),
      evening && oval(x, y - 36, 14, 14, 'url(#warm)'),
    );
  // Each of the eight slots is 104 wide and picks its own style, so the neighbours differ. Houses
  // stand at 312 and the strip painted later from 308 to 315 covers their feet; a width of 66
  // gives two bays, 96 gives three.
  const neighbour = (i: number) => {
    const style = styleOf(stage, stage);
    return chance(0.62)
      ? block(stage, style, {
          x: i * 104 - 20,
          base: 312,
          w: between(66, 96),
          floors: whole(1, 2),
          floor: 34,
          bay: 30,
        })
      : tree(stage, i * 104 + 30, 312, 0.6);
  };
  const board = 360 + shift * 0.3;
  return layers(
    backdrop(stage),
    rect(0, GROUND - 50, WIDTH, 180, sand),
    times(8, neighbour),
    rect(0, 308, WIDTH, 7, dim('#B9B4B6')),
    polygon(outline, light, `stroke="${accent}" stroke-width="3.5" stroke-dasharray="12 8"`),
    polygon(outline, accent, 'opacity=".07"'),
    times(26, () => oval(between(130, 590), between(326, 404), between(1, 3), 1.2, darker(sand, 0.22))),
    [0, 2, 4, 6].map(at => post(corners[at] ?? 0, corners[at + 1] ?? 0)).join(''),
    // A board with a small house on it.
    oval(board, 384, 60, 6, 'url(#shadow)'),
    rect(board - 40, 300, 5, 84, lit('#8A6B4A')),
    rect(board + 35, 300, 5, 84, lit('#8A6B4A')),
    rect(board - 52, 284, 104, 62, accent, 6),
    rect(board - 47, 289, 94, 52, 'none', 4, 'stroke="#FFFFFF" stroke-width="2" opacity=".6"'),
    path(`M${board - 22} 318l22 -20l22 20h-6v14h-32v-14z`, '#FFFFFF'),
    times(
      3,
      () =>
        bush(stage, between(10, 80), between(336, 420), 0.8) +
        bush(stage, between(650, 710), between(330, 420), 0.8),
    ),
    rect(0, 426, WIDTH, 60, dim('#8E8C93')),
    times(7, i => rect(i * 116 - 20, 452, 62, 4, dim('#D9D7DB'), 2)),
  );
};

export const farm = (stage: Stage) => {
  const { dim, between } = stage;
  // Keeps the picked colours but fixes windows and roof, so a farmhouse looks traditional whatever
  // style came up.
  const style: Style = { ...styleOf(stage), window: 'tall', roof: 'steps' };
  const [soil, green] = [dim('#C7A877'), dim('#8DB26A')];
  return layers(
    backdrop(stage, 'hills'),
    rect(0, GROUND - 40, WIDTH, 170, green),
    times(9, i => palm(stage, 26 + i * 84, GROUND - 22, 0.62)),
    shadow(250, 220, GROUND + 2),
    block(stage, style, { x: 256, base: GROUND, w: 150, floors: 1, floor: 72, skip: [1] }),
    block(stage, style, { x: 400, base: GROUND, w: 62, floors: 1, floor: 50, bay: 50 }),
    door(stage, style, 326, GROUND, 32, 52),
    // Rows run towards the viewer.
    times(11, i => {
      // Each strip is 26 wide at the house and 58 at the front edge, and the strips fan out from
      // 360: the first starts at 19 and ends at -344, outside the picture.
      const [far, near] = [360 + (i - 5.5) * 62, 360 + (i - 5.5) * 128];
      return polygon(`${far},${GROUND + 10} ${far + 26},${GROUND + 10} ${near + 58},490 ${near},490`, soil);
    }),
    times(11, i => {
      // The middle line of the same strip: 373 is 360 plus half of 26, and 389 is 360 plus half of
      // 58. If the strip widths change, these two must follow.
      const [far, near] = [373 + (i - 5.5) * 62, 389 + (i - 5.5) * 128];
      return times(6, n => {
        // The power packs the plants closer at the far end. The fourth one, n = 3, sits at a share
        // of 0.41 rather than 0.5 and is 8.7 in radius, between 5 at the back and almost 14 near
        // the viewer.
        const share = (n / 6) ** 1.3;
        return oval(
          far + (near - far) * share,
          GROUND + 16 + 118 * share,
          5 + 9 * share,
          4 + 7 * share,
          n % 2 ? dim('#5F9467') : dim('#6FA760'),
        );
      });
    }),
    palm(stage, between(56, 90), GROUND + 24, 1.15),
    palm(stage, between(630, 670), GROUND + 20, 1.1),
  );
};

/**
 * The same house serves two settings. `beach` changes the backdrop and ground, drops the fence,
 * and puts parasols where the tent would stand. The house has 4 bays of 64.5, so the skipped
 * second one runs from 380.5 to 445 and the door at 392, 40 wide, sits in its middle.
 */
export const restHouse = (stage: Stage, beach = false) => {
  const style = styleOf(stage);
  const { lit, evening } = stage;
  const cloth = lit('#2F2A33');
  return front(
    stage,
    { far: beach ? 'sea' : 'hills', plot: beach ? '#EBD9B4' : '#A9C583', near: 1.1 },
    palm(stage, 60, BASE, 1.05),
    palm(stage, 660, BASE, 1),
    !beach && fence(stage, style, -10, WIDTH + 10, 50),
    shadow(300, 290),
    block(stage, style, { x: 310, base: BASE, w: 270, floors: 1, floor: 92, bay: 66, skip: [1] }),
    door(stage, style, 392, BASE, 40, 66),
    rect(300, BASE - 80, 290, 6, style.wood),
    times(5, i => rect(304 + i * 69, BASE - 78, 6, 78, style.wood)),
    beach
      ? // Two parasols at the water.
        times(2, i => {
          // The pole goes up to BASE - 56, behind a canopy whose edge is at BASE - 46, so its end
          // stays hidden. This order of pole, canopy, white panel matters.
          const x = 120 + i * 100;
          return (
            stroke(`M${x} ${BASE + 22}v-78`, lit('#F3E9DA'), 4) +
            path(`M${x - 44} ${BASE - 46}q44 -44 88 0z`, lit(i ? '#F0B45A' : '#E58A7A')) +
            path(`M${x - 15} ${BASE - 46}q15 -42 30 0z`, '#FFFFFF', 'opacity=".7"')
          );
        })
      : layers(
          evening && oval(180, BASE - 20, 120, 70, 'url(#warm)'),
          path(
            `M92 ${BASE}L108 ${BASE - 62}Q142 ${BASE - 78} 180 ${BASE - 92}Q218 ${BASE - 78} 252 ${BASE - 62}L268 ${BASE}z`,
            cloth,
          ),
          path(`M128 ${BASE}V${BASE - 46}H232V${BASE}z`, lit('#7A2E33')),
          times(8, i => path(`M${130 + i * 13} ${BASE - 46}l6 9l6 -9z`, lit(i % 2 ? '#F3E3CB' : '#E0A84F'))),
          times(3, i => rect(134 + i * 32, BASE - 20, 28, 20, lit(i % 2 ? '#B5443F' : '#8E3338'), 4)),
        ),
    pond(stage, 300, BASE + 12, 260, 22),
    greenery(stage, 590, 700, BASE + 6),
  );
};

/** Many homes around a garden, as a developer shows them. */
export const compound = (stage: Stage) => {
  const style = styleOf(stage);
  const { dim } = stage;
  // Width, floor and bay scale together, so a home keeps three bays at any size: 118 / 40 is 2.95.
  // The strip of 12 above the windows, added by block, does not scale. All homes share one style
  // and differ only in wall colour.
  const home = (x: number, base: number, size: number, colour: string) =>
    block(stage, style, { x, base, w: 118 * size, floors: 2, floor: 46 * size, bay: 40 * size, colour });
  return layers(
    backdrop(stage, 'city'),
    rect(0, GROUND - 70, WIDTH, 200, dim('#A9C583')),
    times(7, i => home(12 + i * 102, GROUND - 46, 0.72, i % 2 ? style.second : style.wall)),
    times(8, i => tree(stage, 8 + i * 100, GROUND - 40, 0.55)),
    polygon(`330,${GROUND - 40} 390,${GROUND - 40} 560,490 160,490`, dim('#E9DFCB')),
    times(2, side => {
      // The two large homes come after the back row, the trees and the path, and leave the middle
      // open between about 221 and 500.
      const x = side ? 500 : 20;
      return home(x, GROUND + 40, 1.7, side ? style.wall : style.second);
    }),
    pond(stage, 322, GROUND + 6, 76, 10),
    times(
      3,
      i =>
        cypress(stage, 300 - i * 32, GROUND + 18 + i * 24, 0.6 + i * 0.16) +
        cypress(stage, 420 + i * 32, GROUND + 18 + i * 24, 0.6 + i * 0.16),
    ),
    palm(stage, 250, GROUND + 50, 0.9),
    palm(stage, 474, GROUND + 50, 0.9),
  );
};

export const streetView = (stage: Stage) => {
  const { dim } = stage;
  const [road, kerb] = [dim('#8E8C93'), dim('#DAD3C6')];
  const side = (right: boolean) =>
    times(4, i => {
      const style = styleOf(stage, stage);
      // Runs against its name: 1 for the first and farthest house, 0 for the last and closest.
      // Houses therefore grow from 60 by 74 to 170 by 194, and must be drawn in this order because
      // each overlaps the one before.
      const near = (3 - i) / 3;
      const [w, h] = [60 + 110 * (1 - near), 74 + 120 * (1 - near)];
      // Left edges for the left side of the street; the right side mirrors them with WIDTH - x -
      // w. The last house starts outside the picture.
      const x = [238, 176, 78, -66][i] ?? 0;
      const base = GROUND - 18 + 34 * (1 - near) ** 1.4;
      // Taking 12 off before halving cancels the strip block adds, so the total height is exactly
      // h: for 74 the floors are 31 each, and 2 * 31 + 12 is 74 again. A bay of w / 3 gives three
      // windows to a floor at any width.
      return block(stage, style, {
        x: right ? WIDTH - x - w : x,
        base,
        w,
        floors: 2,
        floor: (h - 12) / 2,
        bay: w / 3,
        colour: style.wall,
      });
    });
  return layers(
    backdrop(stage, 'city'),
    rect(0, GROUND - 22, WIDTH, 160, kerb),
    side(false),
    side(true),
    polygon(`346,${GROUND - 22} 374,${GROUND - 22} 620,490 100,490`, road),
    times(5, i => {
      // The square spreads the road marks out towards the viewer: they start 0, 6.4, 25.6, 57.6
      // and 102.4 below the first, while their width grows from 2 to 10.8.
      const [y, w] = [GROUND - 8 + i * i * 6.4, 2 + i * 2.2];
      return polygon(
        `${360 - w / 2},${y} ${360 + w / 2},${y} ${360 + w * 0.7},${y + 5 + i * 4} ${360 - w * 0.7},${y + 5 + i * 4}`,
        '#F4F1EA',
      );
    }),
    times(
      3,
      i =>
        palm(stage, 296 - i * 74, GROUND - 2 + i * 30, 0.5 + i * 0.26) +
        palm(stage, 424 + i * 74, GROUND - 2 + i * 30, 0.5 + i * 0.26),
    ),
  );
};

/**
 * `water` chooses between a pool with two loungers and a path with a table, benches and a bed of
 * bushes; house, fence and trees stay the same. The lawn starts at BASE, but most of what lies on
 * it uses plain y values, so these do not follow if BASE moves.
 */
export const garden = (stage: Stage, water: boolean) => {
  const style = styleOf(stage);
  const { dim, lit, evening, between } = stage;
  const seat = (x: number, y: number) =>
    layers(
      oval(x + 36, y + 2, 48, 6, 'url(#shadow)'),
      path(`M${x} ${y}l12 -22h64l-4 6h-54l-8 16z`, lit('#FBF7EF')),
      rect(x + 8, y - 12, 62, 6, lit('#E0A84F'), 3),
    );
  return layers(
    backdrop(stage, 'city'),
    fence(stage, style, -10, WIDTH + 10, 96),
    times(6, i => cypress(stage, 30 + i * 60, BASE - 4, 1.05)),
    block(stage, style, { x: 430, base: BASE, w: 310, floors: 2, floor: 96, bay: 92 }),
    rect(0, BASE, WIDTH, 130, dim('#9DBF78')),
    water
      ? layers(
          polygon('150,372 590,372 690,452 40,452', dim('#F1EADD')),
          polygon('172,380 568,380 650,444 82,444', 'url(#pool)'),
          times(9, () =>
            rect(between(140, 560), between(388, 436), between(24, 60), 2.4, '#FFFFFF', 1, 'opacity=".5"'),
          ),
          evening && oval(370, 414, 240, 40, 'url(#warm)', 'opacity=".5"'),
          seat(70, 368),
          seat(190, 366),
        )
      : layers(
          polygon('300,366 392,366 470,490 200,490', dim('#E6DCC8')),
          times(5, i =>
            polygon(
              `${302 - i * 14},${372 + i * 22} ${392 + i * 10},${372 + i * 22} ${396 + i * 11},${376 + i * 22} ${300 - i * 14},${376 + i * 22}`,
              dim('#CDBFA4'),
            ),
          ),
          oval(130, 420, 92, 12, 'url(#shadow)'),
          rect(60, 388, 140, 10, lit('#A8764C'), 3),
          rect(72, 398, 8, 24, lit('#7B5636')),
          rect(180, 398, 8, 24, lit('#7B5636')),
          rect(34, 406, 60, 8, lit('#A8764C'), 3),
          rect(166, 406, 60, 8, lit('#A8764C'), 3),
          times(9, i => bush(stage, 500 + i * 26, 420 + (i % 3) * 10, 0.9)),
        ),
    palm(stage, 40, 392, 1.2),
    bush(stage, 690, 402, 1.1),
  );
};

/**
 * Shared by the built plots and the layouts, so that a park or river bank matches the gardens
 * around it.
 */
const GREEN = '#9DBF78';

/** What a land plan is laid out around. */
const CENTRES: ((stage: Stage, road: string) => string)[] = [
  function park({ dim, between }) {
    // The green runs from 196 to 562 and from 180 to 356, exactly the plots of columns 2 to 4 and
    // rows 2 and 3 in aerial. A change to that grid must be carried over here.
    const walk = dim('#EFE4CC');
    return layers(
      rect(196, 180, 366, 176, GREEN, 14),
      stroke('M196 268H562M379 180V356', walk, 9),
      oval(379, 268, 62, 46, walk),
      oval(379, 268, 50, 35, 'url(#pool)'),
      times(26, i => {
        // Two rows of 13 trees, one along the top edge and one along the bottom, 29 apart.
        const [x, y] = [206 + (i % 13) * 29, i < 13 ? between(194, 214) : between(322, 342)];
        return oval(x, y, 11, 11, dim(i % 2 ? '#6A9A66' : '#5F9467'));
      }),
    );
  },
  function ringRoad({ dim, lit }, road) {
    // Discs are stacked from large to small: 152 in the road colour and 116 in green leave a ring
    // 36 wide, with the dashes at 134 in its middle.
    const [x, y] = [370, 256];
    return layers(
      stroke(`M${x} -200V700`, road, 44),
      oval(x, y, 152, 152, road),
      oval(x, y, 134, 134, 'none', 'stroke="#FFFFFF" stroke-width="3" stroke-dasharray="26 20"'),
      oval(x, y, 116, 116, GREEN),
      times(18, i => {
        // Eighteen steps of 20 degrees make a full circle; at a radius of 98 the trees stay on the
        // green.
        const turn = (i * Math.PI) / 9;
        return oval(x + Math.cos(turn) * 98, y + Math.sin(turn) * 98, 11, 11, dim('#5F9467'));
      }),
      // The mosque of the quarter: its court, its dome and a minaret.
      rect(x - 50, y - 42, 100, 84, lit('#EFE4CC'), 4),
      rect(x - 30, y - 30, 72, 66, '#2A1F3D', 3, 'opacity=".2"'),
      rect(x - 36, y - 36, 72, 66, lit('#FBF7EF'), 3),
      oval(x, y - 3, 22, 22, lit('#7FB0B4')),
      oval(x - 6, y - 9, 8, 8, lit('#B5D6D6')),
      rect(x + 38, y + 24, 14, 14, lit('#FBF7EF'), 2),
    );
  },
  function valley({ dim, between }, road) {
    // One curve stroked four times, each narrower than the last. What stays visible on either side
    // of the water is 7 of walk, 37 of green and 21 of road, so the wide strokes must come first.
    const course = 'M-220 500C60 470 200 300 360 270S600 130 860 60';
    return layers(
      stroke(course, road, 150),
      stroke(course, GREEN, 108),
      stroke(course, dim('#EFE4CC'), 34),
      stroke(course, 'url(#pool)', 20),
      times(34, i => {
        // The trees do not read the curve; they follow a straight slope close to it, 42 above or
        // below in turn. Bending the course means adjusting this line as well.
        const x = i * 26 - 84;
        return oval(x, 452 - x * 0.5 + (i % 2 ? 42 : -42) + between(-6, 6), 10, 10, dim('#5F9467'));
      }),
    );
  },
  function sea({ dim, between }, road) {
    // The same wavy line at any height. Each area is closed far below the picture and covers the
    // lower part of the one before, so only a band remains of each, such as 30 of road between 262
    // and 292.
    const shore = (y: number) => `M-200 ${y}C60 ${y - 50} 240 ${y + 46} 430 ${y}S760 ${y - 30} 960 ${y + 10}`;
    return layers(
      path(`${shore(262)}V900H-200z`, road),
      path(`${shore(292)}V900H-200z`, GREEN),
      path(`${shore(316)}V900H-200z`, dim('#F3E4C0')),
      path(`${shore(352)}V900H-200z`, '#63BBCB'),
      path(`${shore(392)}V900H-200z`, '#3F9DB8'),
      stroke(shore(354), '#FFFFFF', 5, 'opacity=".8"'),
      times(14, () =>
        rect(between(0, 700), between(410, 520), between(20, 60), 2.4, '#FFFFFF', 1, 'opacity=".4"'),
      ),
    );
  },
];

/** Plots and streets from above: around a home, whose plot is marked, or a whole plan, whose number says its layout. */
export const aerial = (stage: Stage, isPlan: boolean) => {
  const { dim, lit, chance, between, pick, whole } = stage;
  const roofs = ['#F4EEE4', '#E8DCC8', '#D9C7AC', '#EDE6DA', '#CFC6BC'].map(lit);
  const [road, sand] = ['#B9B6BC', '#E6D4B2'];
  // The marked plot is taken from the middle of the grid, so turning the picture keeps it in view.
  // For a plan the list is empty, no column equals undefined, and no plot is marked.
  const chosen = isPlan ? [] : [whole(2, 4), whole(2, 3)];
  const lots = times(7, col =>
    times(6, row => {
      // Plots are 110 by 84 with gaps of 18 across and 8 down, and 26 more after every second row
      // makes a street: row 1 ends at 146 and row 2 starts at 180. The road markings repeat every
      // 210, which is 2 * 92 + 26.
      const [x, y] = [col * 128 - 60, row * 92 - 30 + Math.floor(row / 2) * 26];
      const mine = col === chosen[0] && row === chosen[1];
      // The marked plot stays empty, and a plan is built up far more thinly than an existing
      // quarter, 30% against 86%.
      const built = !mine && chance(isPlan ? 0.3 : 0.86);
      const [w, h] = [between(58, 84), between(44, 62)];
      const roof = pick(roofs);
      return layers(
        rect(
          x,
          y,
          110,
          84,
          built && chance(0.5) ? GREEN : sand,
          2,
          `stroke="${lit('#F7F1E4')}" stroke-width="3"`,
        ),
        built &&
          layers(
            rect(x + 18, y + 16, w, h, '#2A1F3D', 2, 'opacity=".2"'),
            rect(x + 12, y + 10, w, h, roof, 2),
            rect(x + 16, y + 14, w - 8, h - 8, darker(roof, 0.05), 1),
            rect(x + 20, y + 18, 14, 10, lit('#FFFFFF'), 1),
            chance(0.3) && rect(x + w + 18, y + 50, 16, 24, 'url(#pool)', 3),
            oval(x + 98, y + 14, 9, 9, dim('#6A9A66')),
            oval(x + 96, y + 70, 7, 7, dim('#5F9467')),
          ),
        mine &&
          rect(x, y, 110, 84, '#3A3FC4', 2, 'opacity=".2"') +
            rect(x, y, 110, 84, 'none', 2, 'stroke="#3A3FC4" stroke-width="5"') +
            path(`M${x + 55} ${y + 62}c-18 -18 -18 -40 0 -40s18 22 0 40z`, '#3A3FC4') +
            oval(x + 55, y + 36, 6, 6, '#FFFFFF'),
      );
    }),
  );
  // The opened group holds plots, markings and centre, so all turn together, and it must be closed
  // last. Plan numbers count from 1 and repeat after the four layouts: 1 and 5 both give the park,
  // so reordering CENTRES changes which plan shows what. The optional mirroring maps x to 630 - x,
  // which moves the park from 196–562 to 68–434, again the edges of whole plots.
  return layers(
    rect(0, 0, WIDTH, 480, road),
    `<g transform="rotate(${Math.round(between(-12, 12))} 360 240) scale(1.12) translate(-40 -26)">`,
    lots,
    times(4, i => times(14, n => rect(n * 66 - 60, 148 + i * 210, 34, 3, '#FFFFFF', 1, 'opacity=".8"'))),
    // Either way round, it covers whole plots.
    isPlan &&
      group(
        CENTRES[(stage.number - 1) % CENTRES.length]?.(stage, road) ?? '',
        chance(0.5) ? 'transform="matrix(-1 0 0 1 630 0)"' : '',
      ),
    '</g>',
  );
};
