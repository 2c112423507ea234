/*
 * Shows a row of titles above the content of the open tab, and can change tabs by swipe. Presses
 * and swipes both end in `choose`, which updates the open tab, remembers it as visited and tells
 * the caller. Visited panels stay mounted inside `Activity` and are merely hidden, while unvisited
 * ones are not drawn at all.
 */
import { Activity, type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector, PointerType } from 'react-native-gesture-handler';
import { Touch, type TouchProps } from '#/components/buttons/Touch';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { isRTL } from '#/platform/direction';

/**
 * A tab without `draw` has a title but no panel, which suits a caller that shows the content
 * itself from `onChange`.
 */
export type Tab = { id: string; title: string; draw?: () => ReactNode };

export type TabsProps = {
  tabs: readonly Tab[];
  /** The id of the initial tab; the first tab by default. */
  start?: string;
  /**
   * Not called for the initial tab, nor when the open tab is pressed again.
   */
  onChange?: (id: string, isSwipe: boolean) => void;
  /** A finger that moves sideways over the content changes the tab; strips in it keep their own swipe. */
  swipes?: boolean;
  style?: StyleProp<ViewStyle>;
};

type TabTitleProps = Pick<TouchProps, 'onPress' | 'onLayout'> & { title: string; isChosen: boolean };

export const TabTitle = ({ title, isChosen, ...touch }: TabTitleProps) => (
  <Touch
    {...touch}
    role="tab"
    aria-selected={isChosen}
    fade={0.7}
    style={[styles.tab, isChosen && styles.chosen]}
  >
    <Text numberOfLines={1} style={[styles.title, isChosen && styles.chosenTitle]}>
      {title}
    </Text>
  </Touch>
);

/** Top tabs. Each tab's content mounts when first opened and then keeps its state. */
export function Tabs({ tabs, start, onChange, swipes = false, style }: TabsProps) {
  // `start` is read on the first render only; changing it later does not switch tabs. An empty
  // list leaves this undefined.
  const [open, setOpen] = useState(start ?? tabs[0]?.id);
  // Begins with the initial tab, so its panel is drawn at once.
  const [visited, setVisited] = useState([open]);
  const choose = (id: string, isSwipe = false) => {
    if (id === open) return;
    setOpen(id);
    // Filtering first keeps each id in the list once, however often its tab is reopened.
    setVisited([...visited.filter(other => other !== id), id]);
    onChange?.(id, isSwipe);
  };
  // Stops at both ends: from the first tab a step of -1 looks up index -1, finds nothing and
  // changes nothing.
  const turn = (steps: number) => {
    const next = tabs[tabs.findIndex(({ id }) => id === open) + steps];
    if (next) choose(next.id, true);
  };
  // Moving 20 sideways activates the pan, while moving 20 up or down first makes it fail and
  // leaves the touch to vertical scrolling. `runOnJS` is needed because `onEnd` sets React state.
  const swipe = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX([-SLOP, SLOP])
    .failOffsetY([-SLOP, SLOP])
    .onEnd(({ translationX, pointerType }) => {
      // Mouse drags never turn the tab, and a finger must end at least 60 from where it began: 59
      // is ignored, 60 counts.
      if (pointerType === PointerType.MOUSE || Math.abs(translationX) < TURN) return;
      // The next tab lies in the reading direction. Left to right, a move of -80 gives `true ===
      // false`, so +1 and the next tab; right to left, the same move gives `true === true`, so -1
      // and the previous one.
      turn(translationX < 0 === isRTL() ? -1 : 1);
    });
  // A hidden `Activity` keeps the panel's state but cleans up its effects, which run again when
  // the tab is reopened.
  const panels = tabs.map(({ id, draw }) =>
    draw && visited.includes(id) ? (
      <Activity key={id} mode={id === open ? 'visible' : 'hidden'}>
        <View role="tabpanel" style={styles.page}>
          {draw()}
        </View>
      </Activity>
    ) : null,
  );
  return (
    <View style={[styles.page, style]}>
      <View style={styles.bar}>
        <ScrollView
          horizontal
          role="tablist"
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.titles}
        >
          {tabs.map(({ id, title }) => (
            <TabTitle key={id} title={title} isChosen={id === open} onPress={() => choose(id)} />
          ))}
        </ScrollView>
      </View>
      {swipes ? (
        <GestureDetector gesture={swipe} touchAction="pan-y" userSelect="auto">
          <View style={styles.page}>{panels}</View>
        </GestureDetector>
      ) : (
        panels
      )}
    </View>
  );
}

/** A finger that goes this far sideways no longer scrolls or presses; this far, it turns to the next tab. */
const SLOP = 20;
const TURN = 60;

const styles = StyleSheet.create({
  page: { flexGrow: 1, flexShrink: 1 },
  bar: { borderBottomWidth: 1, borderColor: tone.line },
  titles: { flexGrow: 1 },
  tab: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 16,
    borderBottomWidth: 2,
    borderColor: tone.clear,
  },
  chosen: { borderColor: tone.accent },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), color: tone.quiet },
  chosenTitle: { ...fonts.fontFamilySemiBold(), color: tone.accent },
});
