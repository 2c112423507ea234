/*
 * Paints the outer parts that house pictures share: a wall with posts, greenery, and the frame
 * that puts a building on its street. They all measure upwards from BASE, the line that buildings
 * stand on, so moving it moves walls and plants together.
 */
import type { Style } from './facade';
import { darker, group, layers, oval, rect, type Stage, times } from './kit';
import { backdrop, cypress, GROUND, palm, street, tree } from './nature';

export const BASE = GROUND + 8;

/** The wall around a plot, with a lamp on every second post. */
export const fence = ({ evening }: Stage, { second, trim }: Style, from: number, to: number, height = 44) =>
  layers(
    rect(from, BASE - height, to - from, height, second),
    rect(from, BASE - height - 4, to - from, 5, trim),
    rect(from, BASE - 6, to - from, 6, darker(second, 0.16)),
    times((to - from) / 64 + 1, i => {
      // Holds the last post inside the wall. From 0 to 200 the fourth post would start at 192 and
      // is pulled back to 190, so its 10 units end flush.
      const x = Math.min(to - 10, from + i * 64);
      return layers(
        rect(x, BASE - height - 6, 10, height + 6, trim),
        evening && i % 2
          ? oval(x + 5, BASE - height - 10, 22, 22, 'url(#warm)') +
              oval(x + 5, BASE - height - 10, 4, 4, '#FFE9B0')
          : '',
      );
    }),
  );

export const plants = (stage: Stage, x: number, size = 1) =>
  stage.pick([palm, palm, tree, cypress])(stage, x, BASE, size);

interface Setting {
  far?: Parameters<typeof backdrop>[1];
  plot?: string;
  /** How near the viewer stands. */
  near?: number;
}

/**
 * Only the street and the things on it are enlarged; the backdrop stays outside the group. Scaling
 * happens around (360, BASE), which then lands 14 higher.
 */
export const front = (stage: Stage, { far, plot, near = 1.22 }: Setting, ...things: (string | false)[]) =>
  backdrop(stage, far) +
  group(
    layers(street(stage, plot), ...things),
    `transform="translate(360 ${BASE - 14}) scale(${near}) translate(-360 ${-BASE})"`,
  );
