import { useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { isRTL } from './direction';
import type { SideScrollerProps } from './listTypes';
import { dragWithMouse, SNAP } from './mouseDrag';

/** `scrollLeft` is negative in right-to-left layouts. Converts it to an offset from the start, and back. */
const fromStart = (x: number) => (isRTL() ? -x : x);

const placeOf = (box: HTMLElement | null) => ({
  x: fromStart(box?.scrollLeft ?? 0),
  whole: box?.scrollWidth ?? 0,
  seen: box?.clientWidth ?? 0,
});

/** A plain scrolling element, measured only on demand, because every card of a list has one. */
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
  const box = useRef<HTMLDivElement>(null);
  useImperativeHandle(ref, () => ({
    place: () => placeOf(box.current),
    scrollTo: (x, isAnimated) =>
      box.current?.scrollTo({ left: fromStart(x), behavior: isAnimated ? 'smooth' : 'auto' }),
  }));
  const [first] = useState(start);
  useLayoutEffect(() => {
    if (first && box.current) box.current.scrollLeft = fromStart(first);
  }, [first]);
  return (
    // biome-ignore lint/a11y/useAriaPropsSupportedByRole: only groups have a label
    <div
      ref={box}
      role={role}
      aria-label={label}
      onScroll={onMove && (({ currentTarget }) => onMove(placeOf(currentTarget)))}
      onPointerDown={event => {
        const { currentTarget: row, pointerType, button, clientX } = event;
        if (pointerType !== 'mouse' || button !== 0 || isFixed || row.scrollWidth <= row.clientWidth) return;
        // If one row lies in another, only the inner one moves.
        event.stopPropagation();
        dragWithMouse(row, clientX, page);
      }}
      style={{
        display: 'flex',
        flexGrow: 1,
        overflow: isFixed ? 'hidden' : 'auto hidden',
        scrollbarWidth: 'none',
        // Without this padding, scroll snapping would align a page with the edge and hide the inset.
        ...(page && { scrollSnapType: SNAP, scrollPaddingInline: inset }),
      }}
    >
      <View style={[styles.row, inset ? { paddingHorizontal: inset } : undefined, contentStyle]}>
        {children}
      </View>
    </div>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  page: { scrollSnapAlign: 'start', scrollSnapStop: 'always' } as ViewStyle,
});

export const PAGE: ViewStyle | undefined = styles.page;

/** Whether a pointer can hover, and so reveal a row's arrows. */
export const hasMouse = () => globalThis.matchMedia?.('(hover: hover)').matches === true;
