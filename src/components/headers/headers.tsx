import type { ReactNode } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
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
import { Touch } from '#/components/buttons/Touch';
import { glyphLabel } from '#/components/pictures/glyphLabel';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { CustomSVG, ImageWithText } from '#/components/pictures/pictures';
import {
  COLOR_BLACK,
  COLOR_GRAY_250,
  COLOR_GRAY_730,
  COLOR_GRAY_F0,
  COLOR_LIGHT_PURPLE,
  COLOR_SECONDARY,
  COLOR_TRANSPARENT,
  COLOR_WHITE,
  tone,
} from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';
import { ask } from '#/platform/phone';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { testIds } from '#/services/names/testIds';
import type { Navigation } from '#/services/navigation';
import { changeAppLang, strings } from '#/services/texts';

type Box = StyleProp<ViewStyle>;
type Letters = StyleProp<TextStyle>;
type Leave = Pick<Navigation, 'goBack'>;

/** The free space above a header: a page keeps clear of the status bar, a pop-up has none above it. */
export const topInset = (place: 'page' | 'popUp' = 'page') =>
  place === 'page' ? Math.max(device.insets.top, 10) : 10;

type HeaderRowProps = {
  start?: ReactNode;
  title?: ReactNode;
  end?: ReactNode;
  /** Where the row stands; "none" where something else keeps it clear of the status bar. */
  inset?: 'page' | 'popUp' | 'none';
  titleStyle?: Letters;
  style?: Box;
  testID?: string;
};

/** The head of a page: a way back, a title in the middle of what is left, and what else can be done. */
export const HeaderRow = ({
  start,
  title,
  end,
  inset = 'page',
  titleStyle,
  style,
  testID,
}: HeaderRowProps) => (
  <View testID={testID} style={[styles.row, inset !== 'none' && { paddingTop: topInset(inset) }, style]}>
    {start}
    {typeof title === 'string' ? (
      <Text role="heading" numberOfLines={1} style={[styles.title, titleStyle]}>
        {title}
      </Text>
    ) : (
      (title ?? <View style={styles.free} />)
    )}
    {end}
  </View>
);

type RoundButtonProps = {
  source: PictureSource;
  onPress?: () => void;
  size?: number;
  iconSize?: number;
  color?: ColorValue;
  /** Turned round in Arabic; arrows are. */
  turns?: boolean;
  label?: string;
  testID?: string;
  style?: Box;
};

/** A glyph on a disc. */
export const RoundButton = ({
  source,
  onPress,
  size = 32,
  iconSize = 12,
  color = COLOR_BLACK,
  turns,
  label = glyphLabel(source),
  testID,
  style,
}: RoundButtonProps) => (
  <Touch
    testID={testID}
    aria-label={label}
    onPress={() => onPress?.()}
    style={[styles.round, { width: size, height: size, borderRadius: size / 2 }, style]}
  >
    <Picture source={source} size={iconSize} tint={color} mirror={turns ? 'rtl' : 'never'} />
  </Touch>
);

type BackButtonProps = {
  onPress?: () => void;
  containerStyle?: Box;
  source?: string | null;
  color?: ColorValue;
  testID?: string;
};

/** The small round button by which a page is left. */
export const BackButtonComponent = ({
  onPress,
  containerStyle,
  source,
  color = COLOR_GRAY_730,
  testID = testIds.customImage,
}: BackButtonProps) => (
  <RoundButton
    source={source ?? ICONOGRAPHY.ARROW_BACK}
    size={28}
    iconSize={source === ICONOGRAPHY.CLOSE ? 10 : 12}
    turns
    style={[styles.lined, containerStyle]}
    {...{ onPress, color, testID }}
  />
);

type AppHeaderProps = {
  showLogo?: boolean;
  showAddProperty?: boolean;
  showLanguageChange?: boolean;
  navigation?: Leave & Pick<Navigation, 'navigate'>;
  headerTitle?: string | null;
  headerTextStyle?: Letters;
  addFlexSpace?: boolean;
  showCrossIcon?: boolean;
  onClosePress?: () => void;
  backEnable?: boolean;
  paddingHorizontal?: number;
  isSmallHeader?: boolean;
  containerStyle?: Box;
  crossIconContainer?: Box;
  showCrossImage?: boolean;
  crossImageStyle?: Box;
  onClose?: () => void;
  /** Drawn below a pop-up, which already keeps clear of the status bar. */
  isShowModal?: boolean;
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
    trackEventName(events.PP_ADD_PROP_CLICK_EVENT);
    trackEventName(events.HEADER_ADD_PROPERTY);
  };
  return (
    <View
      style={[
        styles.appRow,
        {
          paddingHorizontal: paddingHorizontal || 24,
          paddingTop: topInset(isShowModal && expiryCount > 0 ? 'popUp' : 'page'),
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
          onPress={changeAppLang}
        />
      ) : null}
      {showCrossIcon ? (
        <RoundButton
          source={IMAGES.CROSS}
          size={30}
          iconSize={11}
          onPress={onClosePress}
          style={crossIconContainer}
        />
      ) : null}
      {showCrossImage ? (
        <Touch aria-label={strings('app.close')} onPress={() => onClose?.()}>
          <Picture source={IMAGES.CROSS} size={14} style={crossImageStyle} />
        </Touch>
      ) : null}
    </View>
  );
}

/** The colour at a share of the way through a list of colours. */
function between(colours: readonly string[], share: number) {
  const at = share * (colours.length - 1);
  const [from = '', to = from] = colours.slice(Math.floor(at));
  const part = (colour: string, i: number) => Number.parseInt(colour.slice(1 + i * 2, 3 + i * 2), 16);
  const mixed = [0, 1, 2].map(i => Math.round(part(from, i) + (part(to, i) - part(from, i)) * (at % 1)));
  return `rgb(${mixed.join()})`;
}

type GradiantTextProps = Omit<TextProps, 'children'> & {
  colors?: readonly string[];
  children?: string | null;
};

/** Letters that pass from one colour to the next. */
export const GradiantText = ({
  colors = [tone.accent, tone.plum],
  style,
  children,
  ...rest
}: GradiantTextProps) => {
  const letters = [...(children ?? '')];
  return (
    <Text role="heading" aria-label={children ?? undefined} {...rest} style={[styles.gradient, style]}>
      {letters.map((letter, i) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a letter is its place
        <Text key={i} style={{ color: between(colors, i / Math.max(letters.length - 1, 1)) }}>
          {letter}
        </Text>
      ))}
    </Text>
  );
};

type CommonHeaderProps = {
  title?: string;
  showCloseBtn?: boolean;
  onClosePress?: () => void;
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

type HeaderBarProps = {
  navigation: Leave;
  headerText?: string;
  onBackPress?: () => void;
  isBackIconShow?: boolean;
  backIcon?: PictureSource;
  callBackFunction?: () => void;
  /** A title at the start, and only a cross to leave by. */
  isCrossIcon?: boolean;
  headerStyle?: Letters;
  isCityName?: boolean;
  cityName?: string;
  fromMasterplan?: boolean;
  resetDistrict?: () => void;
};

/** The head of web pages. */
export function HeaderBar({
  navigation,
  headerText = 'WebView',
  onBackPress,
  isBackIconShow = true,
  backIcon = IMAGES.ARROW,
  callBackFunction,
  isCrossIcon,
  headerStyle,
  isCityName,
  cityName = 'city',
  fromMasterplan,
  resetDistrict,
}: HeaderBarProps) {
  const back = () => {
    if (onBackPress) return onBackPress();
    callBackFunction?.();
    navigation.goBack();
  };
  const close = () => {
    if (isCrossIcon) resetDistrict?.();
    navigation.goBack();
  };
  return (
    <HeaderRow
      inset="none"
      style={isCrossIcon ? styles.closeBar : styles.bar}
      start={
        !isCrossIcon && isBackIconShow ? (
          <RoundButton source={backIcon} turns onPress={back} label={strings('app.back')} />
        ) : null
      }
      title={
        <View style={[styles.free, !isCrossIcon && styles.middle]}>
          <Text role="heading" numberOfLines={1} style={[styles.barTitle, headerStyle]}>
            {headerText}
          </Text>
          {isCityName ? (
            <Text style={styles.city}>{`${strings('lite.postRequirement.in')} ${cityName}`}</Text>
          ) : null}
        </View>
      }
      end={
        <Touch aria-label={strings('app.close')} onPress={close} style={styles.cross}>
          <Picture source={ICONOGRAPHY.CLOSE} size={fromMasterplan ? 18 : 14} />
        </Touch>
      }
    />
  );
}

/** Keeps its content clear of the status bar. */
export const StatusHeight = ({ children, style }: { children?: ReactNode; style?: Box }) => (
  <View style={[styles.free, { paddingTop: topInset() }, style]}>{children}</View>
);

export const HEADER_MAX_HEIGHT = device.size.height * 0.4;
/** What stays of a header that slides away. */
const KEPT_HEIGHT =
  device.insets.top + 26 + (device.os === 'ios' ? 40 : 80) + (device.notch === 'island' ? 8 : 0);

type SticyHeaderProps = {
  children?: ReactNode;
  /** How far the content below has been scrolled, in points. */
  scrollY?: SharedValue<number>;
  headerHeight?: (height: number) => void;
};

/** Slides up with the content below it until only its last part is left. */
export function SticyHeader({ children, scrollY, headerHeight }: SticyHeaderProps) {
  const range = useSharedValue(0);
  const moved = useAnimatedStyle(() => {
    if (!scrollY) return {};
    const way = [0, Math.max(range.value, 1)];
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
  if (offset <= 150) return 0;
  if (device.os !== 'ios') return 50;
  return device.notch === 'none' ? 30 : 80;
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    paddingBottom: 10,
    backgroundColor: COLOR_WHITE,
  },
  title: {
    ...fontSize.fontSizeMedium(),
    ...fonts.fontFamilySemiBold(),
    flex: 1,
    color: COLOR_BLACK,
    textAlign: 'center',
  },
  free: { flex: 1 },
  middle: { alignItems: 'center' },
  round: { alignItems: 'center', justifyContent: 'center', backgroundColor: COLOR_GRAY_250 },
  lined: { borderWidth: 1, borderColor: COLOR_GRAY_F0, backgroundColor: COLOR_TRANSPARENT },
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
  gradient: {
    ...fontSize.fontSizeRegular(),
    ...fonts.fontFamilyBold(),
    textAlign: 'center',
  },
  common: { paddingHorizontal: 20, paddingBottom: 16 },
  commonTitle: fontSize.fontSizeLarge(),
  atEnd: { alignSelf: 'flex-end' },
  bar: { paddingHorizontal: 8, paddingBottom: 0, margin: 5 },
  closeBar: { paddingHorizontal: 0, paddingBottom: 0, marginHorizontal: 20, marginBottom: 12 },
  barTitle: { ...fontSize.fontSizeExtraLarge(), ...fonts.fontFamilyBold(), color: COLOR_BLACK },
  city: { ...fonts.fontFamilyMedium(), color: COLOR_BLACK },
  cross: { margin: 6 },
  sticky: { position: 'absolute', top: 0, start: 0, end: 0, zIndex: 1 },
});
