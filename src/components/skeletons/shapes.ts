import type { ViewStyle } from 'react-native';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';

/** A placeholder block. With `of` it is a container, painted only when its style has a colour. */
export type Shape = {
  style?: ViewStyle;
  of?: readonly Shape[];
  /** The colour of the blocks inside, over which a light passes. */
  shimmer?: string;
  /** The width of the logo, which stands here in place of a block. */
  logo?: number;
  scroll?: 'horizontal' | 'vertical';
};

/** The screen's width at start; many blocks are a fraction of it. */
export const W = device.size.width;

type Size = ViewStyle['width'];

/** A rounded block, `above` points below what precedes it. */
export const bar = (width: Size, height: Size, above = 0, radius = 4, style?: ViewStyle): Shape => ({
  style: { width, height, marginTop: above, borderRadius: radius, ...style },
});

export const col = (of: readonly Shape[], style?: ViewStyle): Shape => ({ of, style });

/** Side by side, spread to both ends. */
export const row = (of: readonly Shape[], above = 0, style?: ViewStyle): Shape => ({
  of,
  style: { flexDirection: 'row', justifyContent: 'space-between', marginTop: above, ...style },
});

export const gap = (height: number) => col([], { height });

export const times = <T>(count: number, shape: T): T[] => Array.from({ length: count }, () => shape);

/**
 * A column that a light passes over. It reaches from edge to edge, with padding in place of margins: on a grey
 * ground the light would show where it ends.
 */
export const shimmer = (of: readonly Shape[], style?: ViewStyle, colour: string = tone.line): Shape => ({
  of,
  style,
  shimmer: colour,
});

/** A shape with the logo over it, centred across. Its centre lies `middle` points below the upper edge. */
export const withLogo = (shape: Shape, middle: Size = '50%', width = 80) =>
  col([
    shape,
    col([{ logo: width }], {
      position: 'absolute',
      start: 0,
      end: 0,
      top: middle,
      height: 0,
      alignItems: 'center',
      justifyContent: 'center',
    }),
  ]);

/** Corners rounded only at the side where a row starts. */
const startCorners = (radius: number): ViewStyle => ({
  borderRadius: 0,
  borderTopStartRadius: radius,
  borderBottomStartRadius: radius,
});

// What several placeholders share.

/** Title, subtitle and tag of a card. */
export const titles = [bar(0.6 * W, 20, 10), bar(0.4 * W, 12, 10), bar(0.2 * W, 12, 10)];
export const threeFacts = row(times(3, bar(0.25 * W, 20)), 16);
export const twoButtons = row(times(2, bar(0.4 * W, 40)), 16);

/** A line of text. */
export const fieldLine = bar(0.3 * W, 12, 10, 8);

/** A white card with a picture at its start and lines beside it. */
export const rowCard = (width: number, height: number, picture: ViewStyle, lines: Shape[]) =>
  shimmer(
    [
      row([
        bar('auto', height, 0, 0, { ...picture, ...startCorners(8) }),
        col(lines, { flex: 1, marginStart: 10 }),
      ]),
    ],
    { width, height, borderRadius: 8, backgroundColor: tone.white },
  );

const evenly: ViewStyle = { justifyContent: 'space-evenly' };

export const statusTabs = shimmer([
  row(times(4, bar(80, 32, 0, 20, { marginHorizontal: 8 })), 0, { padding: 16, ...evenly }),
]);
