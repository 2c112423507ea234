import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import type { SidePlace, SideScrollerHandle, SideScrollerProps } from '#/platform/listTypes';
import { hasMouse, SideScroller } from '#/platform/SideScroller';
import { strings } from '#/services/texts';

/** `x` counts from the start of the row, in Arabic and English alike. */
export type SideScrollHandle = {
  scrollTo: (x: number) => void;
  /** Centres a stretch of the row, unless all of it is in view already. */
  reveal: (from: number, to: number) => void;
};

export type SideScrollProps = Omit<SideScrollerProps, 'ref'> & {
  ref?: Ref<SideScrollHandle>;
  style?: StyleProp<ViewStyle>;
};

const ARROWS = [
  { way: -1, icon: ICONOGRAPHY.CHEVRONLEFT, label: 'action.previous', side: { start: 8 } },
  { way: 1, icon: ICONOGRAPHY.CHEVRONRIGHT, label: 'action.next', side: { end: 8 } },
] as const;

/** A horizontally scrolling row. A mouse can drag it, and hovering shows arrows. */
export function SideScroll({ ref, onMove, style, ...rest }: SideScrollProps) {
  const scroller = useRef<SideScrollerHandle>(null);
  const isStill = useReducedMotion();
  /** The scroll position, tracked only while a mouse hovers. */
  const [place, setPlace] = useState<SidePlace>();

  const scrollTo = (x: number) => {
    if (!scroller.current) return;
    const { whole, seen } = scroller.current.place();
    scroller.current.scrollTo(Math.max(Math.min(x, whole - seen), 0), !isStill);
  };
  const reveal = (from: number, to: number) => {
    const { x = 0, seen = 0 } = scroller.current?.place() ?? {};
    if (from < x || to > x + seen) scrollTo((from + to - seen) / 2);
  };
  useImperativeHandle(ref, () => ({ scrollTo, reveal }));

  return (
    <View
      style={style}
      onPointerEnter={() => {
        if (hasMouse()) setPlace(scroller.current?.place());
      }}
      onPointerLeave={() => setPlace(undefined)}
    >
      <SideScroller
        {...rest}
        ref={scroller}
        onMove={now => {
          onMove?.(now);
          if (place) setPlace(now);
        }}
      />
      {place
        ? ARROWS.map(({ way, icon, label, side }) =>
            (way < 0 ? place.x > 1 : place.x < place.whole - place.seen - 1) ? (
              <Touch
                key={way}
                aria-label={strings(label)}
                onPress={() => scrollTo(place.x + way * (rest.page ?? place.seen * 0.8))}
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
