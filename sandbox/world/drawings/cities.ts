/*
 * Draws four city scenes as SVG text, exported together under their names. Each lays a backdrop
 * first and then paints from far to near, so the order of the layers is what makes the depth. Two
 * scenes share the slender towers, and the other two build their houses from a common style with
 * window and roof overridden. Positions are mostly fixed numbers, often measured from GROUND,
 * while the stage supplies light, colours and chance.
 */
import { block, type Style, styleOf } from './facade';
import { darker, layers, lighter, oval, path, rect, type Stage, stroke, times, WIDTH } from './kit';
import { backdrop, cypress, GROUND, palm } from './nature';

/** A slender tower with a top of its own. */
const tower = ({ lit, evening, chance, pick }: Stage, x: number, base: number, w: number, height: number) => {
  const colour = lit(pick(['#DCE3EC', '#C6D3E2', '#EDE4D6', '#B9C7DA']));
  const top = base - height;
  const middle = x + w / 2;
  // All four tops are built and one is used. They reach a little into the body or into each other,
  // such as the 2 below top, so that no seam shows.
  const tops = [
    path(`M${x} ${top}L${middle} ${top - w}L${x + w} ${top}z`, colour) +
      rect(middle - 1.5, top - w - 26, 3, 30, colour),
    path(`M${x} ${top + 2}V${top - w * 0.8}q${w * 0.5} ${w * 0.9} ${w} 0V${top + 2}z`, colour),
    path(`M${x} ${top + 2}q0 ${-w} ${w} ${-w * 1.3}V${top + 2}z`, colour),
    rect(x + w * 0.2, top - 16, w * 0.6, 18, colour) + rect(middle - 1.5, top - 50, 3, 36, colour),
  ];
  // Rows stand 11 apart: a height of 110 gives nine, the last ending 8 above the base. Callers
  // pass random heights, so times gets a count that need not be whole. Only in the evening is a
  // chance thrown for each row.
  return layers(
    pick(tops),
    rect(x, top, w, height, colour),
    rect(x + w * 0.72, top, w * 0.28, height, '#2A1F3D', 0, 'opacity=".1"'),
    times(height / 11 - 1, i =>
      rect(x + 4, top + 8 + i * 11, w - 8, 6, evening && chance(0.55) ? 'url(#lamp)' : 'url(#glass)'),
    ),
  );
};

const lamps = ({ evening, dim }: Stage, y: number) =>
  times(7, i => {
    // Seven lamps run from x 30 to 690. The evening glow comes last, so it lies over post and
    // head.
    const x = 30 + i * 110;
    return (
      rect(x, y - 64, 3, 64, dim('#6E6B7A')) +
      oval(x + 1.5, y - 66, 5, 5, evening ? '#FFE9B0' : '#FBF7EF') +
      (evening ? oval(x + 1.5, y - 66, 34, 34, 'url(#warm)') : '')
    );
  });

const towers = (stage: Stage) => {
  const { dim, between } = stage;
  // Index 2 and 6 get 90 more height, so two towers stand out. The road widens from 120 to 500
  // around x 360, and its marks stay centred there, as 356 - 2i plus half of 8 + 4i is 360. Their
  // distances grow with the square of i, which gives perspective, and the palms mirror each other
  // around the same middle.
  return layers(
    backdrop(stage, 'city'),
    times(9, i =>
      tower(
        stage,
        20 + i * 78 + between(-8, 8),
        GROUND + 20,
        between(42, 62),
        between(110, 190) + (i % 4 === 2 ? 90 : 0),
      ),
    ),
    rect(0, GROUND + 10, WIDTH, 120, dim('#9DBF78')),
    path(`M300 ${GROUND + 10}h120l190 120h-500z`, dim('#8E8C93')),
    times(5, i => rect(356 - i * 2, GROUND + 16 + i * i * 5, 8 + i * 4, 5 + i * 3, dim('#F4F1EA'))),
    times(
      4,
      i =>
        palm(stage, 250 - i * 72, GROUND + 20 + i * 18, 0.5 + i * 0.18) +
        palm(stage, 470 + i * 72, GROUND + 20 + i * 18, 0.5 + i * 0.18),
    ),
  );
};

const coast = (stage: Stage) => {
  const { lit, dim, between } = stage;
  // Every offset is multiplied by size, so the boat scales around the mast's foot at x, y: the
  // hull is 72 wide at size 1 and 36 at 0.5.
  const sail = (x: number, y: number, size: number) =>
    path(`M${x - 34 * size} ${y}h${72 * size}l${-12 * size} ${14 * size}h${-48 * size}z`, lit('#8A5A3A')) +
    path(
      `M${x} ${y - 4 * size}V${y - 84 * size}q${44 * size} ${46 * size} ${36 * size} ${80 * size}z`,
      lit('#FBF7EF'),
    ) +
    path(
      `M${x - 5 * size} ${y - 6 * size}V${y - 62 * size}q${-26 * size} ${30 * size} ${-24 * size} ${56 * size}z`,
      lit('#F0D2AE'),
    );
  // The paving lines fan out from the promenade's far edge to 480: index 6 falls straight down at
  // x 360, while index 7 runs from 430 to 490. They follow the paving, which would otherwise cover
  // them.
  return layers(
    backdrop(stage, 'sea'),
    times(5, i => tower(stage, 400 + i * 62, GROUND - 50, between(30, 44), between(60, 150))),
    // A fountain in the bay.
    path(`M196 ${GROUND - 30}Q202 130 206 96Q212 130 216 ${GROUND - 30}z`, '#FFFFFF', 'opacity=".75"'),
    path(`M206 96q30 26 44 130q-30 -60 -40 -100z`, '#FFFFFF', 'opacity=".35"'),
    sail(330, GROUND - 6, 0.9),
    sail(96, GROUND - 26, 0.5),
    rect(0, GROUND + 24, WIDTH, 8, lit('#FBF3E2')),
    rect(0, GROUND + 32, WIDTH, 100, lit('#E6D8C0')),
    times(12, i =>
      stroke(
        `M${360 + (i - 6) * 70} ${GROUND + 32}L${360 + (i - 6) * 130} 480`,
        darker(lit('#E6D8C0'), 0.08),
        2,
      ),
    ),
    lamps(stage, GROUND + 36),
    palm(stage, 60, GROUND + 66, 1.2),
    palm(stage, 668, GROUND + 60, 1.15),
    palm(stage, 580, GROUND + 46, 0.9),
    rect(290, GROUND + 60, 130, 7, dim('#A8764C'), 3),
    rect(304, GROUND + 67, 7, 18, dim('#7B5636')),
    rect(400, GROUND + 67, 7, 18, dim('#7B5636')),
  );
};

const mountains = (stage: Stage) => {
  const { dim, between, lit } = stage;
  const style: Style = { ...styleOf(stage), window: 'tall', roof: 'steps' };
  // Six curves join end to end from x -10 to 780, past both edges of the picture. Each control
  // point lies 50 to 120 above y and makes a hump, while the joints stay near y. The shape closes
  // at 480, so a nearer ridge covers the foot of a farther one.
  const ridge = (y: number, colour: string) =>
    path(
      `M-10 480V${y}${times(6, i => `Q${i * 130 + 50} ${y - between(50, 120)} ${i * 130 + 130} ${y - between(-10, 20)}`)}V480z`,
      colour,
    );
  // The terraces follow the houses and hide their feet. Each starts 28 lower than the last and
  // fills down to 480, so only a strip of the one behind stays visible, with a wall of 6 along its
  // edge.
  return layers(
    backdrop(stage, 'hills'),
    ridge(290, dim('#9DB5A4')),
    ridge(326, dim('#83A487')),
    times(3, i => oval(120 + i * 240, 300, 150, 16, '#FFFFFF', 'opacity=".4"')),
    times(7, i =>
      block(stage, style, {
        x: 60 + i * 88,
        base: 372 - (i % 3) * 20,
        w: 66,
        floors: 2 + (i % 2),
        floor: 28,
        bay: 24,
        colour: lit(i % 2 ? '#D9B98F' : '#EBD6B8'),
      }),
    ),
    // Terraces.
    times(
      4,
      i =>
        path(`M-10 ${372 + i * 28}q180 -22 370 0t370 0V480H-10z`, i % 2 ? dim('#7FA867') : dim('#93B873')) +
        path(`M-10 ${372 + i * 28}q180 -22 370 0t370 0v6q-180 22 -370 0t-370 0z`, dim('#B59F7E')),
    ),
    times(6, i => cypress(stage, 30 + i * 132, 400 + (i % 2) * 40, 0.7)),
  );
};

const oasis = (stage: Stage) => {
  const { lit, dim, evening } = stage;
  const style: Style = { ...styleOf(stage), window: 'tall', roof: 'steps' };
  const clay = lit('#E0BE92');
  // The houses come after the minaret and stand before its foot. They start 92 apart but are 96
  // wide, so neighbours overlap by 4 and leave no gap. One storey of 66 alternates with two of 50,
  // which makes the roofs uneven. The dunes and the two large palms come last as the foreground.
  return layers(
    backdrop(stage, 'hills'),
    rect(0, GROUND - 10, WIDTH, 140, dim('#E2CBA2')),
    times(9, i => palm(stage, 20 + i * 86, GROUND - 4, 0.8)),
    // The old town and its minaret.
    path(`M470 ${GROUND}l10 -210h34l10 210z`, clay),
    rect(472, GROUND - 222, 50, 12, lighter(clay, 0.3)),
    path(`M480 ${GROUND - 222}q17 -44 34 0z`, clay),
    rect(495.5, GROUND - 262, 3, 20, lit('#C99A4E')),
    evening && oval(497, GROUND - 226, 60, 50, 'url(#warm)'),
    times(5, i =>
      block(stage, style, {
        x: 130 + i * 92,
        base: GROUND + 14,
        w: 96,
        floors: i % 2 ? 1 : 2,
        floor: i % 2 ? 66 : 50,
        bay: 32,
        colour: i % 2 ? clay : lighter(clay, 0.2),
      }),
    ),
    times(3, i =>
      path(
        `M${-40 + i * 260} ${GROUND + 70}q140 -40 300 0t-20 70h-300z`,
        dim(i % 2 ? '#E8D3AC' : '#DDC296'),
        'opacity=".8"',
      ),
    ),
    palm(stage, 70, GROUND + 56, 1.3),
    palm(stage, 650, GROUND + 50, 1.2),
  );
};

export const cities = { towers, coast, mountains, oasis };
