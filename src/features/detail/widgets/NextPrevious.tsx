import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { isRTL } from '#/platform/direction';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import { useDetailScroll } from '../scroll';
import { useNeighbours } from '../useNeighbours';

/** How much of a tab stays on screen while the page scrolls. */
const STRIP = 33;
const SLIDE = 400;

function useIsScrolling() {
  const [isScrolling, setIsScrolling] = useState(false);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);
  useDetailScroll(() => {
    setIsScrolling(true);
    clearTimeout(rest.current);
    rest.current = setTimeout(() => setIsScrolling(false), SLIDE);
  });
  return isScrolling;
}

/** Two tabs at the screen's edges that open the neighbours of a listing in the results. */
export function NextPreviousPropProjectCta({ id, position }: { id: Id; position?: number }) {
  const { backMove, nextMove } = useNeighbours(id, position);
  const isScrolling = useIsScrolling();
  return (
    <View testID={testIds.rootViewNextPrevCTA} style={styles.tabs}>
      {backMove ? <Tab side="previous" isShrunk={isScrolling} onPress={backMove} /> : null}
      <View testID={testIds.blankViewCTA} style={styles.between} />
      {nextMove ? <Tab side="next" isShrunk={isScrolling} onPress={nextMove} /> : null}
    </View>
  );
}

const SIDES = {
  previous: {
    text: 'propertyInfo.prev',
    glyph: ICONOGRAPHY.CHEVRONLEFT,
    frame: testIds.viewPrevCTA,
    touch: testIds.prevTouchableCTA,
  },
  next: {
    text: 'propertyInfo.next',
    glyph: ICONOGRAPHY.CHEVRONRIGHT,
    frame: testIds.viewNxtCTA,
    touch: testIds.nextTouchableCTA,
  },
} as const;

type TabProps = { side: keyof typeof SIDES; isShrunk: boolean; onPress: () => void };

function Tab({ side, isShrunk, onPress }: TabProps) {
  const { text, glyph, frame, touch } = SIDES[side];
  const outwards = (side === 'next') === isRTL() ? -1 : 1;
  const distance = useSharedValue(STRIP);
  const slid = useSharedValue(0);
  useEffect(() => slid.set(withTiming(isShrunk ? 1 : 0, { duration: SLIDE })), [isShrunk, slid]);

  const tab = useAnimatedStyle(() => ({
    transform: [{ translateX: outwards * slid.get() * distance.get() }],
  }));
  // The chevron moves back by as much, and so stays in the visible strip.
  const chevron = useAnimatedStyle(() => ({
    transform: [{ translateX: -outwards * slid.get() * distance.get() }],
  }));
  const label = useAnimatedStyle(() => ({ opacity: Math.max(0, 1 - 2 * slid.get()) }));

  return (
    <Animated.View
      testID={frame}
      onLayout={({ nativeEvent }) => distance.set(nativeEvent.layout.width - STRIP)}
      style={tab}
    >
      <Touch testID={touch} fade={0.8} onPress={onPress} style={[styles.tab, styles[side]]}>
        <Animated.View style={label}>
          <Text style={styles.text}>{strings(text)}</Text>
        </Animated.View>
        <Animated.View style={chevron}>
          <Picture source={glyph} size={13} tint={tone.white} mirror="rtl" />
        </Animated.View>
      </Touch>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  tabs: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 12,
    flexDirection: 'row',
    pointerEvents: 'box-none',
  },
  between: { flex: 1, pointerEvents: 'none' },
  tab: { alignItems: 'center', gap: 4, height: 36, backgroundColor: tone.ink },
  previous: {
    flexDirection: 'row-reverse',
    paddingStart: 10,
    paddingEnd: 14,
    borderTopEndRadius: 18,
    borderBottomEndRadius: 18,
  },
  next: {
    flexDirection: 'row',
    paddingStart: 14,
    paddingEnd: 10,
    borderTopStartRadius: 18,
    borderBottomStartRadius: 18,
  },
  text: { ...fonts.fontFamilyMedium(), color: tone.white },
});
