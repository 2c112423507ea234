import { useImperativeHandle, useRef } from 'react';
import { ScrollView, type ViewStyle } from 'react-native';
import { isRTL } from './direction';
import type { SidePlace, SideScrollerProps } from './listTypes';

/** Phones count from the left end in both directions; the same turns a place back into what they take. */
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

  // It can go to its start once both of its sizes are known, in whichever order they come.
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

/** Their own paging stops at each page. */
export const PAGE: ViewStyle | undefined = undefined;

export const hasMouse = () => false;
