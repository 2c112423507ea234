import { createElement } from 'react';
import type * as Drawn from 'react-native-svg';
import type Canvas from 'react-native-svg';

/** Browsers draw these by themselves: a list of homes holds hundreds, and each is one element. */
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

/** As on phones, a tight row doesn't squeeze them. */
const FIRM = { flexShrink: 0 };
