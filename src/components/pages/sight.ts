import { useRef, useState } from 'react';
import { Dimensions, type View } from 'react-native';
import { useIsCovered } from '#/platform/covered';
import { useSeconds } from './clocks';

/** Points beyond the screen's edges that still count as seen: further than anything moves by itself. */
const MARGIN = 200;

/**
 * For what moves without end, which keeps a phone drawing: whether it can be seen. Give `view` to its element, which is then
 * looked for once a second.
 */
export function useSight(isWanted: boolean) {
  const view = useRef<View>(null);
  const [isInView, setIsInView] = useState(true);
  const isCovered = useIsCovered();
  useSeconds(isWanted, () =>
    view.current?.measureInWindow((x, y, width, height) => {
      const screen = Dimensions.get('window');
      const isNear = (from: number, size: number, whole: number) =>
        from < whole + MARGIN && from + size > -MARGIN;
      setIsInView(isNear(x, width, screen.width) && isNear(y, height, screen.height));
    }),
  );
  return { view, isSeen: isInView && !isCovered };
}
