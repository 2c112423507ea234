import { type ReactElement, type Ref, useRef, useState } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useTick } from '#/components/pages/clocks';
import { faded, tone } from '#/components/theme/colors';
import { useWindowWidth } from '#/platform/windowSize';
import { Dots } from './Dots';
import { Pager, type PagerHandle } from './Pager';

type PaginationDotWidgetProps = {
  data?: readonly unknown[];
  activeIndex?: number;
  activeDotSize?: number;
  inActiveDotSize?: number;
  newDotColor?: ColorValue;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Dots that lie on a picture, in reading order. */
export const PaginationDotWidget = ({
  data = [],
  activeIndex = 0,
  inActiveDotSize = 8,
  newDotColor = tone.accent,
  containerStyle,
}: PaginationDotWidgetProps) => (
  <Dots
    count={data.length}
    at={activeIndex}
    ink={newDotColor}
    rest={tone.white}
    edge={faded(tone.ink, 0.3)}
    size={inActiveDotSize}
    style={containerStyle}
  />
);

type DotContainerProps = {
  curPage: number;
  maxPage: number;
  activeDotColor?: ColorValue;
  inactiveDotColor?: ColorValue;
};

/** Small dots on a plain ground. */
export const DotContainer = ({
  curPage,
  maxPage,
  activeDotColor = tone.accent,
  inactiveDotColor = tone.faint,
}: DotContainerProps) => (
  <Dots count={maxPage} at={curPage} ink={activeDotColor} rest={inactiveDotColor} size={5} />
);

type CommonCarouselProps<Item> = {
  ref?: Ref<PagerHandle>;
  carouselData?: readonly Item[];
  carouselRenderItem?: (slide: { item: Item; index: number }) => ReactElement | null;
  customSliderWidth?: number;
  customItemWidth?: number;
  /** How the slides beside the one in view look. */
  inactiveSlideOpacity?: number;
  inactiveSlideScale?: number;
  scrollEnabled?: boolean;
  autoplay?: boolean;
  autoplayInterval?: number;
  /** Called with the index of the visible slide. */
  currentIndex?: (index: number) => void;
  onLayoutItem?: () => void;
  /** Three kinds of dots: plain ones and larger ones over the slides, small ones below them. */
  isPaginationShow?: boolean;
  dotColor?: ColorValue;
  inactiveDotColor?: ColorValue;
  pagingDotContainerStyle?: StyleProp<ViewStyle>;
  isNewPaginationShow?: boolean;
  newDotColor?: ColorValue;
  newPagingDotContainer?: StyleProp<ViewStyle>;
  showInstaDots?: boolean;
  instaDotsWrapperStyle?: StyleProp<ViewStyle>;
  carouselContainerstyle?: StyleProp<ViewStyle>;
};

/** The shared carousel. It begins with the first slide and moves in reading direction. */
export function CommonCarousel<Item>({
  ref,
  carouselData = [],
  carouselRenderItem,
  customSliderWidth,
  customItemWidth,
  inactiveSlideOpacity = 0.7,
  inactiveSlideScale = 0.9,
  scrollEnabled = true,
  autoplay = false,
  autoplayInterval = 1000,
  currentIndex,
  onLayoutItem,
  isPaginationShow = true,
  dotColor = tone.accent,
  inactiveDotColor = tone.white,
  pagingDotContainerStyle,
  isNewPaginationShow = false,
  newDotColor,
  newPagingDotContainer,
  showInstaDots = false,
  instaDotsWrapperStyle,
  carouselContainerstyle,
}: CommonCarouselProps<Item>) {
  const windowWidth = useWindowWidth();
  const width = customSliderWidth ?? windowWidth;
  const own = useRef<PagerHandle>(null);
  const [at, setAt] = useState(0);
  const transitionDuration = useReducedMotion() ? 0 : 200;
  const count = carouselData.length;
  useTick(autoplay && count > 1 ? autoplayInterval : null, () => own.current?.go((at + 1) % count));
  return (
    <View onLayout={onLayoutItem} style={[{ width }, carouselContainerstyle]}>
      <Pager
        ref={handle => {
          own.current = handle;
          if (typeof ref === 'function') ref(handle);
          else if (ref) ref.current = handle;
        }}
        items={carouselData}
        draw={(item, index) => (
          <Animated.View
            style={[
              styles.slide,
              { transitionDuration },
              index !== at && { opacity: inactiveSlideOpacity, transform: [{ scale: inactiveSlideScale }] },
            ]}
          >
            {carouselRenderItem?.({ item, index })}
          </Animated.View>
        )}
        width={width}
        peek={Math.max(width - (customItemWidth ?? width), 0) / 2}
        isFixed={!scrollEnabled}
        counter="none"
        onChange={index => {
          setAt(index);
          currentIndex?.(index);
        }}
      />
      {isPaginationShow && count > 0 ? (
        <Dots
          count={count}
          at={at}
          ink={dotColor}
          rest={inactiveDotColor}
          edge={faded(tone.ink, 0.3)}
          size={8}
          style={[styles.over, pagingDotContainerStyle]}
        />
      ) : null}
      {isNewPaginationShow && count > 1 ? (
        <PaginationDotWidget
          data={carouselData}
          activeIndex={at}
          newDotColor={newDotColor}
          containerStyle={[styles.over, newPagingDotContainer]}
        />
      ) : null}
      {showInstaDots ? (
        <View style={[styles.below, instaDotsWrapperStyle]}>
          <DotContainer curPage={at} maxPage={count} />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  slide: { transitionProperty: ['opacity', 'transform'] },
  over: { position: 'absolute', bottom: 8, start: 0, end: 0, pointerEvents: 'none' },
  below: { height: 15, marginTop: 16, alignItems: 'center', justifyContent: 'center' },
});
