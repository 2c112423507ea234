import { type ReactNode, useDeferredValue, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { Contained } from '#/components/pages/Contained';
import { Nearness, useIsNear } from '#/components/pictures/Near';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { SidePlace } from '#/platform/listTypes';
import { useNear } from '#/platform/near';
import { useWindowWidth } from '#/platform/windowSize';
import { strings } from '#/services/texts';
import { SideScroll } from './SideScroll';

export type RailProps<Item> = {
  title?: ReactNode;
  items?: readonly Item[];
  /** Renders one card, which sets its own width. */
  draw: (item: Item, index: number) => ReactNode;
  keyOf?: (item: Item, index: number) => string | number;
  /** The handler of the "see all" link. */
  seeAll?: (() => void) | null;
  /** The loading placeholder; with neither it nor items, the rail renders nothing. */
  loading?: ReactNode;
  /** The first card in view has changed. */
  onSeen?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
};

/** How many cards render at once; the rest follow when the app is idle. */
const FIRST = 2;

/** No card is narrower: so many are in view before the row is moved. */
const NARROWEST = 150;

/** A row of cards under its title. The photos of those out of view come once somebody touches the row. */
export function Rail<Item>({
  title,
  items = [],
  draw,
  keyOf,
  seeAll,
  loading,
  onSeen,
  style,
}: RailProps<Item>) {
  const [seen, setSeen] = useState(0);
  const { box, isNear } = useNear();
  const isAroundNear = useIsNear();
  const [isAwake, setIsAwake] = useState(false);
  const wake = () => setIsAwake(true);
  const inView = Math.ceil(useWindowWidth() / NARROWEST);
  const cards = useDeferredValue(items, items.slice(0, FIRST));
  if (!items.length && !loading) return null;
  const move = ({ x, whole }: SidePlace) => {
    wake();
    const step = (whole - 2 * SIDE + GAP) / cards.length;
    const first = Math.min(Math.max(Math.round(x / step), 0), cards.length - 1);
    if (first === seen) return;
    setSeen(first);
    onSeen?.(first);
  };
  return (
    <View
      ref={box}
      collapsable={false}
      onTouchStart={wake}
      onPointerEnter={wake}
      onFocus={wake}
      style={[styles.rail, style]}
    >
      {title || seeAll ? (
        <View style={styles.head}>
          {typeof title === 'string' ? (
            <Text role="heading" style={styles.title}>
              {title}
            </Text>
          ) : (
            title
          )}
          {seeAll && items.length ? (
            <Press text={strings('propertyList.seeAllProperties')} textStyle={styles.all} onPress={seeAll} />
          ) : null}
        </View>
      ) : null}
      {items.length ? (
        <SideScroll onMove={move} inset={SIDE} contentStyle={styles.cards}>
          {cards.map((item, index) => (
            <View key={keyOf?.(item, index) ?? index}>
              <Nearness value={isAroundNear && isNear && (isAwake || index < inView)}>
                <Contained of={item}>{() => draw(item, index)}</Contained>
              </Nearness>
            </View>
          ))}
        </SideScroll>
      ) : (
        loading
      )}
    </View>
  );
}

const SIDE = 16;
const GAP = 12;

const styles = StyleSheet.create({
  rail: { gap: 12 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingHorizontal: SIDE,
  },
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeLarge(),
    flexShrink: 1,
    color: tone.ink,
  },
  all: fontSize.fontSizeRegular(),
  cards: { gap: GAP },
});
