/*
 * Draws what surrounds the buildings: sky and far skyline, street, plants, cars and water.
 * backdrop fills the upper part and street the part from GROUND down; it has to be painted after
 * backdrop, whose shapes reach below GROUND and rely on being covered. The smaller things take a
 * foot point and mostly a size by which their measures are multiplied. Plants and ground take
 * their colours through dim and cars through lit, so the hour changes them without any further
 * choice here.
 */
import {
  darker,
  group,
  layers,
  lighter,
  mix,
  oval,
  path,
  polygon,
  rect,
  type Stage,
  stroke,
  times,
  WIDTH,
} from './kit';

/** Where buildings stand. */
export const GROUND = 356;

/**
 * The opacity sits on the group and not on the ovals, or the places where they overlap would show
 * as brighter patches.
 */
const cloud = (x: number, y: number, size: number, opacity: number) =>
  group(
    [
      [0, 0, 46, 13],
      [-26, 5, 30, 9],
      [30, 5, 34, 10],
      [4, -9, 24, 13],
    ]
      .map(([dx = 0, dy = 0, rx = 0, ry = 0]) =>
        oval(x + dx * size, y + dy * size, rx * size, ry * size, '#FFFFFF'),
      )
      .join(''),
    `opacity="${opacity}"`,
  );

/**
 * Builds one row of towers from left to right, beginning off the sheet and going on until its edge
 * is passed. backdrop calls it twice, first for the pale far row and then for the darker near one.
 */
const skyline = (stage: Stage, colour: string, reach: number, low: number) => {
  const { between, chance, whole } = stage;
  let x = -20;
  let towers = '';
  while (x < WIDTH) {
    // The power keeps most towers low and lets a few rise: a throw of 0.5 becomes about 0.19,
    // which with a reach of 150 and a low of 20 gives a height of 48.
    const [w, h] = [between(26, 62), low + between(0, 1) ** 2.4 * reach];
    // Towers begin 18 above the ground line but are drawn 30 longer than their height, so their
    // feet end at GROUND + 12, behind the plot.
    const top = GROUND - 18 - h;
    towers += rect(x, top, w, h + 30, colour);
    // Only tall towers can get a mast. Those that get none, tall or not, have a chance of a flat
    // box on the roof.
    if (h > reach * 0.55 && chance(0.5)) towers += rect(x + w / 2 - 1.5, top - 18, 3, 18, colour);
    else if (chance(0.25)) towers += rect(x + w * 0.2, top - 8, w * 0.4, 8, colour);
    // A negative gap makes neighbours overlap. The narrowest tower is 26 wide, so even a gap of -4
    // moves x forward and the loop ends.
    x += w + whole(-4, 12);
  }
  return towers;
};

const hills = ({ between }: Stage, colour: string, height: number) => {
  const y = GROUND - 10;
  // Six peaks 150 apart run from -20 to 730 and so cover the sheet beyond both edges.
  const peaks = Array.from({ length: 6 }, (_, i) => [i * 150 - 20, y - between(0.3, 1) * height] as const);
  return path(
    `M-20 ${y + 20}L-20 ${peaks[0]?.[1]}${peaks
      .slice(1)
      .map(([x, top], i) => {
        const [beforeX, before] = peaks[i] ?? [0, 0];
        return `C${beforeX + 70} ${before} ${x - 70} ${top} ${x} ${top}`;
      })
      .join('')}V${y + 20}z`,
    colour,
  );
};

/** Sky, sun and what stands far away. */
export const backdrop = (
  stage: Stage,
  far: 'city' | 'hills' | 'sea' = stage.chance(0.72) ? 'city' : 'hills',
) => {
  const { sun, evening, between, hour } = stage;
  const [x, y, radius, colour] = sun;
  const haze = { morning: '#C9D6DB', day: '#BCD3E0', noon: '#C5D6DC', dusk: '#8C6690' }[hour];
  // By day the near row is the haze moved a third towards a stronger blue, which keeps the two
  // rows related in every light.
  const near = evening ? '#5B477F' : mix(haze, '#8FAABB', 0.35);
  // The halo comes before the sun and the far row before the near one. Clouds get a third of the
  // width each, so they cannot all gather in one place, while the stars at dusk fall anywhere.
  return layers(
    rect(0, 0, WIDTH, GROUND + 20, 'url(#sky)'),
    oval(x, y, radius * 3.6, radius * 3.6, 'url(#halo)'),
    oval(x, y, radius, radius, colour),
    evening
      ? times(14, () =>
          oval(between(0, WIDTH), between(10, 150), 1.1, 1.1, '#FFFFFF', `opacity="${between(0.3, 0.8)}"`),
        )
      : times(3, i =>
          cloud(between(0, 240) + i * 240, between(60, 150), between(0.7, 1.2), between(0.45, 0.8)),
        ),
    far === 'city' && skyline(stage, haze, 150, 20) + skyline(stage, near, 70, 14),
    far === 'hills' && hills(stage, haze, 130) + hills(stage, near, 70),
    far === 'sea' &&
      rect(0, GROUND - 66, WIDTH, 90, evening ? '#5E6AA6' : '#6DBBD0') +
        times(16, () =>
          rect(
            between(0, WIDTH),
            GROUND - between(10, 60),
            between(20, 70),
            2,
            '#FFFFFF',
            1,
            'opacity=".35"',
          ),
        ),
  );
};

/** The plot, the pavement and the road before it. */
export const street = ({ dim }: Stage, plot = '#DCCFB8') => {
  const [kerb, road] = [dim('#CFC8BC'), dim('#8E8C93')];
  // The bands overlap on purpose, each covering the lower edge of the one before. The road runs
  // from 412 to 492, past the bottom of the sheet at 480, so no strip stays empty there.
  return layers(
    rect(0, GROUND, WIDTH, 50, dim(plot)),
    rect(0, GROUND + 40, WIDTH, 14, kerb),
    rect(0, GROUND + 52, WIDTH, 4, darker(kerb, 0.25)),
    rect(0, GROUND + 56, WIDTH, 80, road),
    times(7, i => rect(i * 116 - 20, GROUND + 92, 62, 4, lighter(road, 0.45), 2)),
  );
};

/**
 * The radius is 0.6 of the width, so the shadow shows a tenth of the width beyond either side.
 */
export const shadow = (x: number, w: number, y = GROUND + 4) =>
  oval(x + w / 2, y, w * 0.6, 12, 'url(#shadow)');

/**
 * The foot stands at x and y, while the crown is moved by the lean. Fronds and fruit hang from the
 * crown's point, so they follow the trunk.
 */
export const palm = ({ dim, between }: Stage, x: number, y: number, size: number) => {
  const lean = between(-14, 14) * size;
  const height = between(104, 128) * size;
  const [topX, topY] = [x + lean, y - height];
  const [bark, leaf] = [dim('#9A7550'), dim('#4E8A57')];
  const frond = (turn: number, reach: number, colour: string) => {
    // The sine is negated because y grows downwards in SVG, and 0.62 flattens the circle of
    // fronds.
    const [dx, dy] = [Math.cos(turn) * reach, -Math.sin(turn) * reach * 0.62];
    // Lets the tip hang by half the frond's length, or the leaves would stand out like straight
    // rays.
    const drop = reach * 0.5;
    return path(
      `M${topX} ${topY}Q${topX + dx * 0.55} ${topY + dy * 1.5 - 10 * size} ${topX + dx} ${topY + dy + drop}Q${topX + dx * 0.5} ${topY + dy * 0.9 + 4 * size} ${topX} ${topY + 4 * size}z`,
      colour,
    );
  };
  // Eleven directions from about -12 to 192 degrees, so the lowest fronds on both sides point
  // slightly below the level.
  const turns = Array.from({ length: 11 }, (_, i) => (Math.PI * (i - 0.6)) / 8.8);
  return layers(
    oval(x, y + 2, 26 * size, 5 * size, 'url(#shadow)'),
    path(
      `M${x - 5 * size} ${y}Q${x - 3 * size} ${y - height * 0.5} ${topX - 3.5 * size} ${topY}h${7 * size}Q${x + 6 * size} ${y - height * 0.5} ${x + 6 * size} ${y}z`,
      bark,
    ),
    times(7, i => {
      // Height of a ring as a share of the trunk. The lean grows with its square, which follows
      // the curve of the trunk closely enough for the rings to stay on it.
      const rise = (i + 0.7) / 8;
      return rect(
        x - 4.5 * size + lean * rise ** 2,
        y - height * rise,
        9 * size,
        2 * size,
        darker(bark, 0.22),
        1,
      );
    }),
    turns.map((turn, i) => frond(turn, between(52, 62) * size, i % 2 ? leaf : darker(leaf, 0.16))).join(''),
    turns
      .slice(2, 9)
      .map(turn => frond(turn, between(34, 42) * size, lighter(leaf, 0.16)))
      .join(''),
    times(3, i => oval(topX + (i - 1) * 7 * size, topY + 9 * size, 4 * size, 6 * size, dim('#C98A3F'))),
  );
};

export const tree = ({ dim, between, pick }: Stage, x: number, y: number, size: number) => {
  const leaf = dim(pick(['#6E9F5F', '#5F9467', '#83A85C']));
  // Centre of the crown, not its upper edge: the main oval reaches another 27 times size above it.
  const top = y - 66 * size;
  return layers(
    oval(x, y + 2, 30 * size, 5 * size, 'url(#shadow)'),
    rect(x - 3 * size, y - 46 * size, 6 * size, 46 * size, dim('#8A6B4A'), 2),
    oval(x, top, 30 * size, 27 * size, leaf),
    oval(x - 18 * size, top + 12 * size, 20 * size, 17 * size, darker(leaf, 0.08)),
    oval(x + 17 * size, top + 10 * size, 21 * size, 18 * size, darker(leaf, 0.14)),
    oval(x - 8 * size, top - 9 * size, between(12, 16) * size, 10 * size, lighter(leaf, 0.2)),
  );
};

export const cypress = ({ dim }: Stage, x: number, y: number, size: number) => {
  const leaf = dim('#4F7F5B');
  // One side of the outline from the tip to the foot; a negative half mirrors it to the left.
  const shape = (half: number) =>
    `M${x} ${y - 96 * size}C${x + half * 1.5 * size} ${y - 50 * size} ${x + half * size} ${y - 6 * size} ${x} ${y - 4 * size}`;
  // Changing the second M to an L joins both sides into one closed shape. The right side alone,
  // closed by a straight line down the middle, is then laid over it as the shaded half.
  return layers(
    oval(x, y, 15 * size, 3.5 * size, 'url(#shadow)'),
    path(`${shape(13)}${shape(-13).replace('M', 'L')}z`, leaf),
    path(`${shape(13)}z`, darker(leaf, 0.14)),
  );
};

export const bush = ({ dim, pick, chance, between }: Stage, x: number, y: number, size: number) => {
  const leaf = dim(pick(['#7BA565', '#6A9A66', '#8FB06A']));
  // The colour is picked even when no flowers follow, so the throw for flowers always comes at the
  // same place.
  const flower = dim(pick(['#E58AA8', '#F2C2D0', '#F0B45A']));
  return layers(
    oval(x - 12 * size, y - 6 * size, 13 * size, 10 * size, darker(leaf, 0.1)),
    oval(x + 12 * size, y - 6 * size, 14 * size, 10 * size, darker(leaf, 0.06)),
    oval(x, y - 10 * size, 15 * size, 12 * size, leaf),
    chance(0.5) &&
      times(6, () =>
        oval(x + between(-18, 18) * size, y - between(4, 18) * size, 2.2 * size, 2.2 * size, flower),
      ),
  );
};

export const greenery = (stage: Stage, from: number, to: number, y = GROUND + 6) => {
  const { between, whole } = stage;
  // from and to bound the middles of the bushes. A bush of size 1.1 reaches almost 29 further to
  // the side, so a door or edge needs that much room.
  return times(whole(2, 4), () => bush(stage, between(from, to), y, between(0.7, 1.1)));
};

export const car = ({ lit, pick, evening }: Stage, x: number, y: number, size = 1) => {
  const body = lit(pick(['#F2F3F5', '#C9CDD6', '#3F4560', '#B9493F', '#5B7FA6', '#E8DCC6']));
  // Measures inside the car count from its rear end and, in up, from the ground upwards. x is
  // therefore the left end and not the middle; the body ends at x + 122 for size 1.
  const at = (dx: number) => x + dx * size;
  const up = (dy: number) => y - dy * size;
  const wheel = (dx: number) =>
    oval(at(dx), up(7), 9 * size, 9 * size, '#2E2B3A') +
    oval(at(dx), up(7), 4.4 * size, 4.4 * size, '#B9BCC6');
  // The car faces right: headlight at 116, rear light at 4. Only the headlight changes at dusk.
  // The wheels come last, over the lower edge of the body.
  return layers(
    oval(at(62), up(0), 74 * size, 6 * size, 'url(#shadow)'),
    path(
      `M${at(4)} ${up(9)}V${up(24)}Q${at(6)} ${up(29)} ${at(16)} ${up(30)}L${at(30)} ${up(46)}Q${at(34)} ${up(50)} ${at(42)} ${up(50)}H${at(82)}Q${at(90)} ${up(50)} ${at(95)} ${up(45)}L${at(106)} ${up(31)}Q${at(121)} ${up(29)} ${at(122)} ${up(20)}V${up(9)}z`,
      body,
    ),
    path(`M${at(35)} ${up(31)}L${at(45)} ${up(45)}H${at(61)}V${up(31)}z`, 'url(#glass)'),
    path(
      `M${at(65)} ${up(31)}V${up(45)}H${at(81)}Q${at(86)} ${up(45)} ${at(89)} ${up(42)}L${at(97)} ${up(31)}z`,
      'url(#glass)',
    ),
    rect(at(4), up(20), 118 * size, 2 * size, darker(body, 0.14)),
    rect(at(116), up(25), 6 * size, 5 * size, evening ? '#FFE7A8' : '#F7F4E8', 2),
    rect(at(4), up(25), 4 * size, 5 * size, '#D2544B', 1),
    wheel(29),
    wheel(97),
  );
};

/** A pool that lies flat on the ground. */
export const pond = ({ dim }: Stage, x: number, y: number, w: number, depth = 12) =>
  polygon(
    `${x + 14},${y} ${x + w - 14},${y} ${x + w},${y + depth} ${x},${y + depth}`,
    dim('#F3EFE6'),
    `stroke="${dim('#F3EFE6')}" stroke-width="6" stroke-linejoin="round"`,
  ) +
  polygon(`${x + 14},${y} ${x + w - 14},${y} ${x + w},${y + depth} ${x},${y + depth}`, 'url(#pool)') +
  stroke(
    `M${x + w * 0.25} ${y + depth * 0.45}h${w * 0.2}M${x + w * 0.55} ${y + depth * 0.7}h${w * 0.16}`,
    '#FFFFFF',
    1.6,
    'opacity=".6" stroke-linecap="round"',
  );
