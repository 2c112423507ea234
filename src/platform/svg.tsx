import { createElement } from 'react';
import type * as Drawn from 'react-native-svg';
import type Canvas from 'react-native-svg';

/** Plain SVG elements without wrappers, because a list of homes holds hundreds. */
export const Svg = (({ testID, ...rest }: Drawn.SvgProps) =>
  createElement('svg', {
    'data-testid': testID,
    style: FIRM,
    ...rest,
  } as object)) as unknown as typeof Canvas;
export const Path = 'path' as unknown as typeof Drawn.Path;
export const Line = 'line' as unknown as typeof Drawn.Line;
export const Circle = 'circle' as unknown as typeof Drawn.Circle;
export const Rect = 'rect' as unknown as typeof Drawn.Rect;

/** As on phones, an SVG does not shrink in a tight flex row. */
const FIRM = { flexShrink: 0 };
