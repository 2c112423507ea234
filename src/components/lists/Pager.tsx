import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Contained } from '#/components/pages/Contained';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { afterFrame } from '#/platform/idle';
import type { SidePlace } from '#/platform/listTypes';
import { PAGE } from '#/platform/SideScroller';
import { strings } from '#/services/texts';
import { Dots } from './Dots';
import { SideScroll, type SideScrollHandle } from './SideScroll';

export type PagerHandle = { go: (page: number) => void };

export type PagerProps<Item> = {
  ref?: Ref<PagerHandle>;
  items: readonly Item[];
  /** Draws one page; the page fills the width. */
  draw: (item: Item, index: number) => ReactNode;
  /** The page that shows first. */
  start?: number;
  counter?: 'dots' | 'number' | 'none';
  /** Called with the index of the visible page, and whether a person has turned to it. */
  onChange?: (page: number, isSwiped: boolean) => void;
  width?: number;
  /** How much of the neighbours shows at either side. */
  peek?: number;
  /** The id of the items' owner. When a recycled row gets another id, the pager returns to its first page. */
  of?: string | number;
  /** Renders the neighbouring pages only after a touch or hover, to keep long lists fast. */
  isLazy?: boolean;
  isFixed?: boolean;
  style?: StyleProp<ViewStyle>;
  counterStyle?: StyleProp<ViewStyle>;
};

/** A horizontal pager in reading direction. Only the visible page and its neighbours are rendered. */
export function Pager<Item>({
  ref,
  items,
  draw,
  start = 0,
  counter = 'dots',
  onChange,
  width: given,
  peek = 0,
  of,
  isLazy = false,
  isFixed,
  style,
  counterStyle,
}: PagerProps<Item>) {
  const scroller = useRef<SideScrollHandle>(null);
  const [measured, setMeasured] = useState(device.size.width);
  const [held, setHeld] = useState({ of, at: start, isAwake: !isLazy && start + peek > 0, scroller: of });
  // A recycled row that had been swiped gets a new scroller, at the first page.
  const {
    at,
    isAwake,
    scroller: key,
  } = held.of === of
    ? held
    : { at: start, isAwake: !isLazy, scroller: held.at === start ? held.scroller : of };
  const width = (given ?? measured) - 2 * peek;
  const page = Math.min(at, items.length - 1);
  const wake = () => {
    if (!isAwake) setHeld({ of, at, isAwake: true, scroller: key });
  };
  // The page that was asked for shows before its neighbours are made.
  const drawn = useEffectEvent(wake);
  useEffect(() => (isLazy ? undefined : afterFrame(() => drawn())), [isLazy]);

  /** The page that it is sent to: those on the way are drawn, but not told. */
  const aim = useRef<number>(undefined);
  /** Where it was being sent when a finger came down: it may get there all the same, as under one that scrolls the page. */
  const lastAim = useRef<number>(undefined);
  const go = (to: number) => {
    aim.current = to === at ? undefined : to;
    scroller.current?.scrollTo(to * width);
  };
  useImperativeHandle(ref, () => ({ go }));
  const move = ({ x }: SidePlace) => {
    const next = Math.min(Math.max(Math.round(x / width), 0), items.length - 1);
    if (next === at) return;
    setHeld({ of, at: next, isAwake: true, scroller: key });
    if (aim.current !== undefined && aim.current !== next) return;
    const isSwiped = aim.current === undefined && next !== lastAim.current;
    aim.current = undefined;
    onChange?.(next, isSwiped);
  };

  return (
    <View
      onLayout={given ? undefined : ({ nativeEvent }) => setMeasured(nativeEvent.layout.width)}
      onTouchStart={() => {
        // A finger may hold it on its way.
        lastAim.current = aim.current;
        aim.current = undefined;
        wake();
      }}
      onPointerEnter={wake}
      style={[{ width: given }, style]}
    >
      <SideScroll
        key={key}
        ref={scroller}
        page={width}
        start={start * width}
        onMove={move}
        isFixed={isFixed || items.length < 2}
        inset={peek}
      >
        {(isAwake ? items : items.slice(0, 1)).map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: pages keep their places
          <View key={index} style={[PAGE, { width }]}>
            {Math.abs(index - page) <= 1 ? <Contained of={item}>{() => draw(item, index)}</Contained> : null}
          </View>
        ))}
        {isAwake || items.length < 2 ? null : <View style={[PAGE, { width: width * (items.length - 1) }]} />}
      </SideScroll>
      {items.length < 2 || counter === 'none' || !(isAwake || isLazy) ? null : counter === 'dots' ? (
        <Dots
          count={items.length}
          at={page}
          ink={tone.white}
          rest={faded(tone.white, 0.7)}
          edge={faded(tone.ink, 0.45)}
          size={8}
          isStill={!isAwake}
          style={[styles.dots, counterStyle]}
        />
      ) : (
        <View
          accessible
          aria-label={strings('app.pageOf', { page: page + 1, count: items.length })}
          style={[styles.number, counterStyle]}
        >
          <Text style={styles.figures}>
            {page + 1} / {items.length}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  dots: { position: 'absolute', bottom: 8, start: 0, end: 0, pointerEvents: 'none' },
  number: {
    position: 'absolute',
    bottom: 12,
    end: 12,
    minHeight: 26,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 13,
    pointerEvents: 'none',
    backgroundColor: faded(tone.ink, 0.75),
  },
  figures: {
    ...fonts.fontFamilyMedium(),
    ...fontSize.fontSizeSmall(),
    color: tone.white,
    writingDirection: 'ltr',
  },
});
