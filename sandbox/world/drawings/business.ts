/*
 * Draws four kinds of building as SVG text, each centred on x 360. Every function takes colours
 * and chance from the stage and hands its shapes to front in painting order, from the plants or
 * shadow behind to the car or trees before it. Later shapes cover earlier ones, so moving a line
 * can hide a detail or bare an edge. Fills such as url(#glass) need a definition with that id in
 * the finished picture.
 */
import { block, door, type Style, styleOf } from './facade';
import { darker, layers, lighter, oval, path, polygon, rect, type Stage, times } from './kit';
import { bush, car, GROUND, greenery, shadow, tree } from './nature';
import { BASE, front, plants } from './plot';

export const office = (stage: Stage) => {
  const { between, lit, pick, evening, chance } = stage;
  const colour = lit(pick(['#DDE1E8', '#E8E2D8', '#C9CFDA']));
  const fin = lit(pick(['#A8764C', '#45434F', '#8F9BB3']));
  const [x, w, floors] = [170, 380, 5];
  // Five floors of 42 and 34 more put the roof 244 above BASE.
  const top = BASE - floors * 42 - 34;
  // The ground-floor band must follow the window rows and the fins: the lowest row ends at BASE -
  // 30 and the fins at BASE - 22, while the band starts at BASE - 40 and covers those ends.
  return front(
    stage,
    { near: 1.08 },
    plants(stage, 90),
    shadow(x, w),
    rect(x, top, w, BASE - top, colour),
    times(floors, i => {
      const y = top + 16 + i * 42;
      // Nine panes of 39.6 fill the strip of 356. By day no chance is thrown for them.
      return layers(
        rect(x + 12, y, w - 24, 30, 'url(#glass)'),
        evening && times(9, n => (chance(0.6) ? rect(x + 12 + n * 39.6, y, 39.6, 30, 'url(#lamp)') : '')),
      );
    }),
    times(19, i => rect(x + 10 + i * 19.8, top + 8, 3.4, floors * 42 + 4, fin)),
    rect(x - 8, top - 8, w + 16, 10, lighter(colour, 0.4)),
    rect(x, BASE - 40, w, 40, darker(colour, 0.14)),
    times(6, i => rect(x + 14 + i * 60, BASE - 34, 50, 34, evening ? 'url(#lamp)' : 'url(#glass)')),
    rect(x + w / 2 - 60, BASE - 46, 120, 8, fin),
    plants(stage, 640),
    greenery(stage, x, x + w, BASE + 6),
    car(stage, between(60, 460), GROUND + 74),
  );
};

export const shop = (stage: Stage, big: boolean) => {
  const { lit, pick, evening, between, whole } = stage;
  const colour = lit(pick(['#F3ECE0', '#E9E3DA', '#E6D4BC']));
  const accent = lit(pick(['#3A3FC4', '#0B7A4B', '#B8684C', '#2F6F86', '#8A5A0B']));
  // Both sizes keep the middle at 360: 110 + 250 and 190 + 170.
  const [x, w, h] = big ? [110, 500, 190] : [190, 340, 170];
  const top = BASE - h;
  const glass = evening ? 'url(#lamp)' : 'url(#glass)';
  // Only the small shop calls this; the big one shows cars instead. The goods share a foot at BASE
  // - 24, and the last of the 14 ends at x + 307, inside the glass that ends at x + 320.
  const goods = () => {
    const colours = ['#C98A5B', '#7C93B8', '#B95F5A', '#7FA37A', '#D9B45F'].map(lit);
    return times(14, i => {
      const height = between(10, 26);
      return rect(
        x + 34 + i * 20,
        BASE - 24 - height,
        13,
        height,
        colours[whole(0, 4)] ?? accent,
        2,
        'opacity=".85"',
      );
    });
  };
  // Glass, goods, sheen and bars overlap in this order, so that the bars stay in front. Five bars
  // make six panes in the big shop and three make four in the small one; the - 2 centres each bar
  // on its division. The small shop's awning is 12 strips of 26, or 312, which leaves 14 at both
  // sides.
  return front(
    stage,
    { near: big ? 1.08 : 1.16 },
    plants(stage, 60),
    shadow(x, w),
    rect(x, top, w, h, colour),
    rect(x - 6, top - 8, w + 12, 10, lighter(colour, 0.4)),
    rect(x + 16, top + 18, w - 32, 30, accent, 4),
    // Letters are only hinted at.
    times(whole(5, 8), i =>
      rect(x + w / 2 - 70 + i * 18, top + 28, between(8, 14), 10, '#FFFFFF', 5, 'opacity=".9"'),
    ),
    rect(x + 20, top + 74, w - 40, h - 80, glass),
    big ? car(stage, x + 60, BASE - 6, 1.1) + car(stage, x + 290, BASE - 6, 1.1) : goods(),
    polygon(
      `${x + 20},${top + 74} ${x + 70},${top + 74} ${x + 40},${BASE - 6} ${x + 20},${BASE - 6}`,
      '#FFFFFF',
      'opacity=".2"',
    ),
    times(big ? 5 : 3, i =>
      rect(x + 20 + (i + 1) * ((w - 40) / (big ? 6 : 4)) - 2, top + 74, 4, h - 80, darker(colour, 0.4)),
    ),
    !big &&
      times(12, i =>
        path(`M${x + 14 + i * 26} ${top + 56}h26v20a13 9 0 0 1 -26 0z`, i % 2 ? '#FFFFFF' : accent),
      ),
    rect(x + 14, BASE - 7, w - 28, 7, darker(colour, 0.2)),
    plants(stage, 668),
    bush(stage, x - 14, BASE + 4, 0.8),
    bush(stage, x + w + 14, BASE + 4, 0.8),
  );
};

export const warehouse = (stage: Stage) => {
  const { lit, pick, between } = stage;
  const colour = lit(pick(['#DADDE3', '#E6DFD2', '#C8D2D8']));
  const accent = lit(pick(['#3E6C8F', '#B8684C', '#4F7E78']));
  // Here top is a fixed height in the picture, not derived from BASE, so a change to BASE
  // stretches the walls.
  const [x, w, top] = [110, 500, 196];
  return front(
    stage,
    { near: 1.08 },
    shadow(x, w),
    path(`M${x} ${BASE}V${top + 30}L${x + w / 2} ${top - 16}L${x + w} ${top + 30}V${BASE}z`, colour),
    times(28, i => rect(x + 8 + i * 17.6, top + 34, 2, BASE - top - 34, darker(colour, 0.09))),
    path(
      `M${x - 12} ${top + 34}L${x + w / 2} ${top - 24}L${x + w + 12} ${top + 34}v8L${x + w / 2} ${top - 14}L${x - 12} ${top + 42}z`,
      accent,
    ),
    times(3, i => {
      // Doors start at 150, 300 and 450. The accent shape behind each is 6 larger at the top and
      // sides, which leaves a frame around the door.
      const left = x + 40 + i * 150;
      return layers(
        rect(left - 6, BASE - 108, 122, 108, accent),
        rect(left, BASE - 102, 110, 102, lit('#EEF0F2')),
        times(9, n => rect(left, BASE - 98 + n * 11.4, 110, 1.6, lit('#B9BEC8'))),
      );
    }),
    rect(x + w / 2 - 44, top + 26, 88, 22, 'url(#glass)', 3),
    // A lorry at the second door.
    oval(410, GROUND + 92, 100, 7, 'url(#shadow)'),
    rect(330, GROUND + 14, 116, 66, lit('#F6F4EF'), 3),
    rect(330, GROUND + 50, 116, 6, accent),
    path(`M448 ${GROUND + 80}V${GROUND + 30}h26q6 0 9 6l11 20v24z`, accent),
    path(`M456 ${GROUND + 38}h17l10 18h-27z`, 'url(#glass)'),
    times(
      3,
      i =>
        oval([354, 424, 474][i] ?? 0, GROUND + 84, 10, 10, '#2E2B3A') +
        oval([354, 424, 474][i] ?? 0, GROUND + 84, 4.5, 4.5, '#B9BCC6'),
    ),
    tree(stage, 54, BASE, 0.9),
    tree(stage, between(650, 680), BASE, 0.9),
  );
};

export const camp = (stage: Stage) => {
  // The spread comes first, so the window and roof given here win while the colours still vary.
  const style: Style = { ...styleOf(stage), window: 'tall', roof: 'slab' };
  // The door at 340 and the skipped bays belong together: 110 + 5 × 42 = 320 and 110 + 7 × 42 =
  // 404 enclose it. The two pairs of strips sit one storey of 56 apart, so they must follow a
  // change to floor.
  return front(
    stage,
    { near: 1.08 },
    plants(stage, 60),
    shadow(100, 520),
    block(stage, style, { x: 110, base: BASE, w: 500, floors: 3, floor: 56, bay: 42, skip: [5, 6] }),
    times(
      2,
      i =>
        rect(110, BASE - 12 - (i + 1) * 56, 500, 5, style.trim) +
        rect(110, BASE - 30 - (i + 1) * 56, 500, 2.4, style.frame),
    ),
    door(stage, style, 340, BASE, 46, 46),
    plants(stage, 666),
    greenery(stage, 130, 320, BASE + 4),
    car(stage, 420, GROUND + 74),
  );
};
