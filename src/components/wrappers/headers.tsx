/*
 * Draws the heads of pages: a row of optional parts, a coloured title with a close button, and a
 * header that slides away as its page scrolls. The two still ones take their room at the top from
 * `topInset`. The sliding one measures itself on layout, keeps the distance it may travel in a
 * shared value, and derives its position and colour from that and the caller's scroll offset. Some
 * measures and styles are worked out once, when the module loads, so later changes to `device` or
 * the direction don't reach them.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Animated, {
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated';
import { AddIcon, SelvarLogoSvg, SelvarLogoSvgAr } from '#/components/assets/drawings';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { IMAGES } from '#/components/assets/images';
import { RoundButton } from '#/components/buttons/RoundButton';
import { Touch } from '#/components/buttons/Touch';
import { topInset } from '#/components/headers/HeaderRow';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { fontSize, fonts } from '#/components/theme/theme';
import { GradiantText } from '#/components/words/GradiantText';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';
import { ask } from '#/platform/phone';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import type { Navigation } from '#/services/navigation';
import { changeAppLang, strings } from '#/services/texts';
import { COLOR_BLACK, COLOR_LIGHT_PURPLE, COLOR_SECONDARY, COLOR_WHITE } from './colors';
import { CustomSVG, ImageWithText } from './pictures';

type Box = StyleProp<ViewStyle>;
type Letters = StyleProp<TextStyle>;
type Leave = Pick<Navigation, 'goBack'>;

type AppHeaderProps = {
  showLogo?: boolean;
  showAddProperty?: boolean;
  showLanguageChange?: boolean;
  navigation?: Leave & Pick<Navigation, 'navigate'>;
  /**
   * Null or an empty text draws no heading at all.
   */
  headerTitle?: string | null;
  headerTextStyle?: Letters;
  /**
   * The spacer pushes the entries after it to the end of the row. The title also has `flex: 1`, so
   * when both are there they share the free room.
   */
  addFlexSpace?: boolean;
  /**
   * This cross calls `onClosePress`, while the one of `showCrossImage` calls `onClose`. The two
   * are independent and can show together.
   */
  showCrossIcon?: boolean;
  onClosePress?: () => void;
  backEnable?: boolean;
  /**
   * 0 counts as not given and becomes 24. With `isSmallHeader` the start and end padding of that
   * style apply instead.
   */
  paddingHorizontal?: number;
  isSmallHeader?: boolean;
  /**
   * Applied last, so it can override the paddings and margin computed here.
   */
  containerStyle?: Box;
  crossIconContainer?: Box;
  showCrossImage?: boolean;
  crossImageStyle?: Box;
  onClose?: () => void;
  /** Drawn below a pop-up, which already keeps clear of the status bar. */
  isShowModal?: boolean;
  /**
   * A count other than 0 moves the row down by 10 points. In a pop-up a count above 0 also
   * replaces the top inset by 10; with 0 the pop-up's header keeps the full inset.
   */
  expiryCount?: number;
};

/** The head of the older pages; each part is switched on or off. */
export function AppHeader({
  showLogo = true,
  showAddProperty = true,
  showLanguageChange = true,
  navigation,
  headerTitle,
  headerTextStyle,
  addFlexSpace = true,
  showCrossIcon,
  onClosePress,
  backEnable,
  paddingHorizontal,
  isSmallHeader,
  containerStyle,
  crossIconContainer,
  showCrossImage,
  crossImageStyle,
  onClose,
  isShowModal,
  expiryCount = 0,
}: AppHeaderProps) {
  // Opened by a press on the logo. Without `navigation` the question still appears, but its
  // answers lead nowhere.
  const showMaps = () =>
    ask('Map Plots', 'Click to see map according to data:', [
      {
        text: 'GEOCODING & DIRECTION',
        onPress: () => navigation?.navigate(routes.MB_GEOCODING_DIRECTION_SCREEN),
      },
      {
        text: 'SEARCH/RETRIEVE & PIN DROP',
        onPress: () => navigation?.navigate(routes.MB_SEARCH_RETRIEVE_PINDROP),
      },
    ]);
  const addProperty = () => {
    navigation?.navigate(routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE);
    // Both events belong to one press and are recorded whether or not there was a `navigation` to
    // open the page.
    trackEventName(events.PP_ADD_PROP_CLICK_EVENT);
    trackEventName(events.HEADER_ADD_PROPERTY);
  };
  return (
    <View
      style={[
        styles.appRow,
        {
          paddingHorizontal: paddingHorizontal || 24,
          paddingTop: isShowModal && expiryCount > 0 ? 10 : topInset(),
          paddingBottom: isSmallHeader ? 8 : 5,
          marginTop: expiryCount ? 10 : 0,
        },
        isSmallHeader && styles.small,
        containerStyle,
      ]}
    >
      {backEnable ? (
        <RoundButton source={IMAGES.ARROW_BACK} turns onPress={() => navigation?.goBack()} />
      ) : null}
      {showLogo ? (
        <CustomSVG
          source={isRTL() ? SelvarLogoSvgAr : SelvarLogoSvg}
          size={120}
          isHeightHalf
          isClickable
          onPress={showMaps}
        />
      ) : null}
      {headerTitle ? (
        <Text role="heading" style={[styles.appTitle, headerTextStyle]}>
          {headerTitle}
        </Text>
      ) : null}
      {addFlexSpace ? <View style={styles.free} /> : null}
      {showAddProperty ? (
        <ImageWithText
          svgSource={AddIcon}
          svgSize={16}
          title={strings('home.addProperty')}
          titleStyle={styles.entry}
          containerStyle={styles.entryBox}
          isClickable
          onPress={addProperty}
        />
      ) : null}
      {showLanguageChange ? (
        <ImageWithText
          isCustomIcon
          image={ICONOGRAPHY.LANGUAGE_SELECTOR}
          size={16}
          color={COLOR_SECONDARY}
          title={strings('app.language')}
          titleStyle={[styles.entry, fonts.fontFamilyRegularLanguageSwitch()]}
          containerStyle={[styles.entryBox, styles.language]}
          isClickable
          onPress={() => changeAppLang()}
        />
      ) : null}
      {showCrossIcon ? (
        <RoundButton source={IMAGES.CROSS} onPress={onClosePress} style={crossIconContainer} />
      ) : null}
      {showCrossImage ? (
        <Touch aria-label={strings('app.close')} onPress={() => onClose?.()}>
          <Picture source={IMAGES.CROSS} size={14} style={crossImageStyle} />
        </Touch>
      ) : null}
    </View>
  );
}

type CommonHeaderProps = {
  title?: string;
  showCloseBtn?: boolean;
  onClosePress?: () => void;
  /**
   * Seen only with `showCloseBtn`. The button is announced as closing whichever picture is given.
   */
  crossIcon?: PictureSource;
};

/** A title in colours below a way to close the page. */
export const CommonHeader = ({
  title = '',
  showCloseBtn,
  onClosePress,
  crossIcon = IMAGES.CROSS,
}: CommonHeaderProps) => (
  <View style={[styles.common, { paddingTop: topInset() }]}>
    {showCloseBtn ? (
      <RoundButton
        source={crossIcon}
        onPress={onClosePress}
        label={strings('app.close')}
        style={styles.atEnd}
      />
    ) : null}
    <GradiantText style={styles.commonTitle}>{title}</GradiantText>
  </View>
);

/**
 * Fixed at load: 320 on a screen 800 high. The kept height below is fixed then too, for example 59
 * + 26 + 40 + 8 = 133 on an iOS device with an island and a top inset of 59.
 */
export const HEADER_MAX_HEIGHT = device.size.height * 0.4;
/** What stays of a header that slides away. */
const KEPT_HEIGHT =
  device.insets.top + 26 + (device.os === 'ios' ? 40 : 80) + (device.notch === 'island' ? 8 : 0);

type SticyHeaderProps = {
  children?: ReactNode;
  /** How far the content below has been scrolled, in points. */
  scrollY?: SharedValue<number>;
  /**
   * Gets the full height at every layout. The header lies over the page and takes no room of its
   * own, so a page needs this number to start its content below it.
   */
  headerHeight?: (height: number) => void;
};

/** Slides up with the content below it until only its last part is left. */
export function SticyHeader({ children, scrollY, headerHeight }: SticyHeaderProps) {
  // How far the header may slide. It is 0 until the first layout, so the header stays put until it
  // has been measured.
  const range = useSharedValue(0);
  const moved = useAnimatedStyle(() => {
    // Without a scroll offset the header neither moves nor gets a background.
    if (!scrollY) return {};
    // The two ends of the input must differ, so the upper one is at least 1 even when there is
    // nothing to slide.
    const way = [0, Math.max(range.value, 1)];
    // With a range of 167, an offset of 100 moves the header up by 100 and one of 300 by 167;
    // pulling below 0 leaves it in place. The background goes from transparent to full over the
    // same way. The appended `00` is an alpha value, so the colour has to be written as six hex
    // digits.
    return {
      transform: [{ translateY: -interpolate(scrollY.value, way, [0, range.value], 'clamp') }],
      backgroundColor: interpolateColor(scrollY.value, way, [`${COLOR_LIGHT_PURPLE}00`, COLOR_LIGHT_PURPLE]),
    };
  });
  return (
    <Animated.View
      style={[styles.sticky, moved]}
      onLayout={({ nativeEvent }) => {
        const { height } = nativeEvent.layout;
        // A header 300 high with 133 kept may slide 167. One lower than the kept part gets 0
        // rather than a negative range, which would push it down.
        range.value = Math.max(height - KEPT_HEIGHT, 0);
        headerHeight?.(height);
      }}
    >
      {children}
    </Animated.View>
  );
}

/** The height that a header takes back once its page has been scrolled this far. */
export function stickyHeaderHeight(offset: number) {
  // The limit itself still counts as not scrolled: 150 gives 0, while 151 gives 50 on Android and
  // the web.
  if (offset <= 150) return 0;
  if (device.os !== 'ios') return 50;
  // On iOS every notch other than `none` gives 80.
  return device.notch === 'none' ? 30 : 80;
}

/**
 * The paddings of `small` ask for the direction here, once, unlike the logo, which asks at each
 * render.
 */
const styles = StyleSheet.create({
  free: { flex: 1 },
  appRow: { flexDirection: 'row', alignItems: 'center', backgroundColor: COLOR_WHITE },
  small: { paddingHorizontal: undefined, paddingStart: isRTL() ? 16 : 9, paddingEnd: isRTL() ? 4 : 16 },
  appTitle: {
    ...fontSize.fontSizeMedium(),
    ...fonts.fontFamilyBold(),
    flex: 1,
    paddingVertical: 5,
    color: COLOR_BLACK,
    textAlign: 'center',
  },
  entry: { ...fontSize.fontSizeSmall(), ...fonts.fontFamilyBold(), color: COLOR_SECONDARY },
  entryBox: { paddingVertical: 10 },
  language: { marginStart: 20 },
  common: { paddingHorizontal: 20, paddingBottom: 16 },
  commonTitle: fontSize.fontSizeLarge(),
  atEnd: { alignSelf: 'flex-end' },
  sticky: { position: 'absolute', top: 0, start: 0, end: 0, zIndex: 1 },
});
