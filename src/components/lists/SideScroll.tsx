import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View, type ViewStyle } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fromStart, hasMouse, STOPS } from '#/platform/sideways';
import { strings } from '#/services/texts';

/** A place counted from the start of the line, in both directions. */
export type SideScrollHandle = { scrollTo: (x: number, isAnimated?: boolean) => void };

export type SideScrollProps = Omit<ScrollViewProps, 'ref' | 'horizontal' | 'onScroll'> & {
  ref?: Ref<SideScrollHandle>;
  /** Where it stands now, and how long it is. */
  onMove?: (x: number, whole: number) => void;
  /** How far one press on an arrow leads; most of what is seen unless told. */
  step?: number;
  /** Room before the first and after the last of its children. */
  inset?: number;
  /** Its children are pages with the style `STOPS.page`. */
  isPaged?: boolean;
  children?: ReactNode;
};

const ARROWS = [
  { way: -1, icon: ICONOGRAPHY.CHEVRONLEFT, label: 'action.previous', side: { start: 8 } },
  { way: 1, icon: ICONOGRAPHY.CHEVRONRIGHT, label: 'action.next', side: { end: 8 } },
] as const;

/** A row that is swiped. Where there is a mouse, arrows appear under it. */
export function SideScroll({
  ref,
  onMove,
  step,
  inset = 0,
  isPaged,
  style,
  contentContainerStyle,
  children,
  ...rest
}: SideScrollProps) {
  const scroller = useRef<ScrollView>(null);
  const isStill = useReducedMotion();
  const [isOver, setIsOver] = useState(false);
  const [{ x, whole, seen }, setPlace] = useState({ x: 0, whole: 0, seen: 0 });
  const size = useRef({ whole: 0, seen: 0 });

  const scrollTo = (to: number, isAnimated = true) => {
    const { whole, seen } = size.current;
    const place = Math.min(Math.max(to, 0), Math.max(whole - seen, 0));
    scroller.current?.scrollTo({ x: fromStart(place, whole, seen), animated: isAnimated && !isStill });
  };
  useImperativeHandle(ref, () => ({ scrollTo }));

  return (
    <View
      style={style}
      onPointerEnter={() => {
        if (!hasMouse()) return;
        setPlace({ x, ...size.current });
        setIsOver(true);
      }}
      onPointerLeave={() => setIsOver(false)}
    >
      <ScrollView
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        {...rest}
        ref={scroller}
        horizontal
        // Browsers stop at a page's edge, and would not leave this room by themselves.
        style={[{ scrollPaddingInline: inset } as ViewStyle, isPaged && STOPS.row]}
        contentContainerStyle={[{ paddingHorizontal: inset }, contentContainerStyle]}
        onLayout={event => {
          size.current.seen = event.nativeEvent.layout.width;
          rest.onLayout?.(event);
        }}
        onContentSizeChange={(width, height) => {
          size.current.whole = width;
          rest.onContentSizeChange?.(width, height);
        }}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
          const now = fromStart(contentOffset.x, contentSize.width, layoutMeasurement.width);
          onMove?.(now, contentSize.width);
          if (hasMouse()) setPlace({ x: now, ...size.current });
        }}
      >
        {children}
      </ScrollView>
      {isOver
        ? ARROWS.map(({ way, icon, label, side }) =>
            (way < 0 ? x > 1 : x < whole - seen - 1) ? (
              <Touch
                key={way}
                aria-label={strings(label)}
                onPress={() => scrollTo(x + way * (step ?? seen * 0.8))}
                style={[styles.arrow, side]}
              >
                <Picture source={icon} mirror="rtl" size={18} tint={tone.ink} />
              </Touch>
            ) : null,
          )
        : null}
    </View>
  );
}

const styles = StyleSheet.create({
  arrow: {
    position: 'absolute',
    top: '50%',
    width: 36,
    height: 36,
    marginTop: -18,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: tone.white,
    boxShadow: '0 2px 8px rgba(22, 26, 51, 0.2)',
  },
});
