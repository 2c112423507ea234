import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Touch } from '#/components/buttons/Touch';
import { TapShield } from '#/components/pages/TapShield';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';
import { strings } from '#/services/texts';
import type { SheetHandle } from './Sheet';

type SliderBottomSheetProps = {
  ref?: Ref<SheetHandle>;
  bottomSheetChild?: ReactNode;
  isBottomSheetOpen?: boolean;
  sliderMaxHeight?: number;
  sliderMinHeight?: number;
  onOpenBottomSheet?: () => void;
  onCloseBottomSheet?: () => void;
};

/** A panel that always shows its head at the bottom edge and slides up over the page, which stays in use. */
export function SliderBottomSheet({
  ref,
  bottomSheetChild,
  isBottomSheetOpen = false,
  sliderMaxHeight = device.size.height,
  sliderMinHeight = 150,
  onOpenBottomSheet,
  onCloseBottomSheet,
}: SliderBottomSheetProps) {
  const height = Math.max(sliderMaxHeight - sliderMinHeight, sliderMinHeight);
  const rest = height - sliderMinHeight;
  const [isOpen, setIsOpen] = useState(isBottomSheetOpen);
  const depth = useSharedValue(isBottomSheetOpen ? 0 : rest);
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: depth.get() }] }));

  const move = (opens: boolean) => {
    depth.set(withTiming(opens ? 0 : rest, { duration: 250 }));
    if (opens === isOpen) return;
    setIsOpen(opens);
    (opens ? onOpenBottomSheet : onCloseBottomSheet)?.();
  };
  useImperativeHandle(ref, () => ({ open: () => move(true), close: () => move(false) }));

  const from = isOpen ? 0 : rest;
  const drag = Gesture.Pan()
    .activeOffsetY([-8, 8])
    .onUpdate(({ translationY }) => depth.set(Math.min(Math.max(from + translationY, 0), rest)))
    .onEnd(({ velocityY }) => {
      const opens = Math.abs(velocityY) > 500 ? velocityY < 0 : depth.get() < rest / 2;
      scheduleOnRN(move, opens);
    });

  return (
    <Animated.View style={[styles.panel, { height }, place]}>
      <GestureDetector gesture={drag}>
        <View>
          <Touch
            aria-label={strings(isOpen ? 'propertyInfo.seeLess' : 'propertyInfo.seeMore')}
            aria-expanded={isOpen}
            onPress={() => move(!isOpen)}
            style={styles.head}
          >
            <View style={styles.grip} />
          </Touch>
        </View>
      </GestureDetector>
      <ScrollView
        scrollEnabled={isOpen}
        contentContainerStyle={styles.content}
        onScrollEndDrag={({ nativeEvent: { contentOffset, velocity } }) => {
          // A pull at the very top closes the panel.
          if (contentOffset.y <= 0 && (contentOffset.y < -40 || (velocity?.y ?? 0) < -0.5)) move(false);
        }}
      >
        {bottomSheetChild}
      </ScrollView>
      <TapShield key={isOpen ? 'open' : 'closed'} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    borderTopStartRadius: 24,
    borderTopEndRadius: 24,
    overflow: 'hidden',
    backgroundColor: tone.white,
    boxShadow: '0 -4px 24px rgba(22, 26, 51, 0.12)',
  },
  head: { alignItems: 'center', paddingTop: 20, paddingBottom: 12 },
  grip: { width: 36, height: 4, borderRadius: 2, backgroundColor: tone.edge },
  content: { paddingBottom: 40 },
});
