import { useImperativeHandle, useRef } from 'react';
import { ScrollView, type ViewStyle } from 'react-native';
import { isRTL } from './direction';
import type { SidePlace, SideScrollerProps } from './listTypes';

/** Native offsets count from the left in both directions. Converts them to offsets from the start, and back. */
const fromStart = ({ x, whole, seen }: SidePlace) => (isRTL() ? whole - seen - x : x);

export function SideScroller({
  ref,
  onMove,
  start = 0,
  inset = 0,
  page,
  isFixed,
  role,
  label,
  contentStyle,
  children,
}: SideScrollerProps) {
  const scroller = useRef<ScrollView>(null);
  const place = useRef<SidePlace>({ x: start, whole: 0, seen: 0 });
  const scrollTo = (x: number, animated: boolean) =>
    scroller.current?.scrollTo({ x: fromStart({ ...place.current, x }), animated });
  useImperativeHandle(ref, () => ({ place: () => place.current, scrollTo }));

  // The initial scroll needs both the view's and the content's width, which arrive in either order.
  const isPlaced = useRef(start === 0);
  const measured = (size: Partial<SidePlace>) => {
    place.current = { ...place.current, ...size };
    if (isPlaced.current || !place.current.whole || !place.current.seen) return;
    scrollTo(start, false);
    isPlaced.current = true;
  };
  return (
    <ScrollView
      ref={scroller}
      horizontal
      role={role}
      aria-label={label}
      scrollEnabled={!isFixed}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      {...(page && {
        pagingEnabled: !inset,
        snapToInterval: inset ? page : undefined,
        disableIntervalMomentum: true,
        decelerationRate: 'fast',
      })}
      contentContainerStyle={[{ paddingHorizontal: inset }, contentStyle]}
      onLayout={({ nativeEvent }) => measured({ seen: nativeEvent.layout.width })}
      onContentSizeChange={whole => measured({ whole })}
      onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
        if (!isPlaced.current) return;
        const sizes = { whole: contentSize.width, seen: layoutMeasurement.width };
        place.current = { ...sizes, x: fromStart({ ...sizes, x: contentOffset.x }) };
        onMove?.(place.current);
      }}
    >
      {children}
    </ScrollView>
  );
}

/** Native paging needs no style on the pages. */
export const PAGE: ViewStyle | undefined = undefined;

export const hasMouse = () => false;
