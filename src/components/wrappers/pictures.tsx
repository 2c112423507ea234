/*
 * Turns a wide set of optional properties into those of `Picture`, `Glyph` and `Touch`, and holds
 * no state of its own. `Picture` does the loading, including the second address; the code here
 * settles which source is drawn, in what size and tint, and whether it is mirrored. `CustomImage`,
 * `ImageWithText` and `ImageButton` choose between `CustomSVG` for a drawing and `Picture` for the
 * rest. Apart from `ImageButton`, the boxes with an `isClickable` property pass a press handler on
 * only when it is set.
 */
import type { ComponentProps, ReactNode } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { IMAGES } from '#/components/assets/images';
import type { LOTTIE } from '#/components/assets/motion';
import { Touch } from '#/components/buttons/Touch';
import { FITS, type ResizeMode } from '#/components/pictures/fits';
import { Glyph, type GlyphProps } from '#/components/pictures/Glyph';
import { glyphLabel } from '#/components/pictures/glyphLabel';
import { type Mirror, mirrored, Picture, type PictureSource } from '#/components/pictures/Picture';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';
import {
  COLOR_BLACK,
  COLOR_BLACK_700,
  COLOR_GRAY_65,
  COLOR_GRAY_70,
  COLOR_GRAY_85,
  COLOR_GRAY_500,
  COLOR_GRAY_DA,
  COLOR_SECONDARY,
  COLOR_TRANSPARENT,
  COLOR_WHITE,
} from './colors';

type Box = StyleProp<ViewStyle>;
/**
 * Left out counts as no, so a picture is mirrored only on request; `ImageWithText` makes that
 * request by default.
 */
const inRtl = (isRtlEnable?: boolean): Mirror => (isRtlEnable ? 'rtl' : 'never');

/** A glyph; with `onPress` it is a button. */
export function CustomIcon({ name = '', color = COLOR_BLACK, onPress, ...rest }: GlyphProps) {
  // `rest` comes last, so a `testID` from the caller replaces the one given here.
  const glyph = <Glyph testID="custIcon" name={name} color={color} {...rest} />;
  // Without a handler no box is put around the glyph, so it takes its place in the parent's layout
  // directly.
  if (!onPress) return glyph;
  return (
    <Touch aria-label={rest['aria-label'] ?? glyphLabel(name)} onPress={onPress as () => void}>
      {glyph}
    </Touch>
  );
}

type CustomSVGProps = {
  source?: PictureSource;
  /**
   * Zero counts as left out: no width or height is set, and `isHeightHalf` and `isCircular` then
   * change nothing. A size of 90 with `isHeightHalf` gives a box of 90 by 30.
   */
  size?: number;
  /** A third of the width. */
  isHeightHalf?: boolean;
  /**
   * Takes half of `size` as the radius and overrules `borderRadius`; 40 gives 20.
   */
  isCircular?: boolean;
  borderRadius?: number;
  backgroundColor?: ColorValue;
  isImgCentered?: boolean;
  /**
   * Last in the list of styles, so it wins over the size, the radius and the alignment set by the
   * other properties.
   */
  containerStyle?: Box;
  /**
   * Mirrors the whole box through its style; the `Picture` inside is told nothing of it.
   */
  isRtlEnable?: boolean;
  /**
   * `onPress` has no effect without it.
   */
  isClickable?: boolean;
  onPress?: () => void;
  disabled?: boolean;
  label?: string;
};

/** A box around a drawing, which keeps the size of its own. */
export const CustomSVG = ({
  source,
  size,
  isHeightHalf,
  isCircular,
  borderRadius,
  backgroundColor = COLOR_TRANSPARENT,
  isImgCentered,
  containerStyle,
  isRtlEnable,
  isClickable,
  onPress,
  disabled,
  label,
}: CustomSVGProps) => (
  <Touch
    testID="customSVG"
    aria-label={label}
    onPress={isClickable ? onPress : undefined}
    disabled={disabled}
    style={[
      styles.centred,
      mirrored(inRtl(isRtlEnable)),
      { alignSelf: isImgCentered ? 'center' : 'flex-start' },
      size ? { width: size, height: isHeightHalf ? size / 3 : size } : undefined,
      { borderRadius: isCircular && size ? size / 2 : borderRadius, backgroundColor },
      containerStyle,
    ]}
  >
    <Picture source={source} />
  </Touch>
);

type CustomImageProps = {
  /**
   * Names the box for a screen reader when `label` is left out. `svgSource` does not, so a box
   * that has only a drawing needs a `label`.
   */
  source?: PictureSource;
  /**
   * The side of the square before the addition for clickable boxes.
   */
  size?: number;
  isClickable?: boolean;
  onPress?: () => void;
  containerStyle?: Box;
  backgroundColor?: ColorValue;
  /**
   * When set, the three radius properties are ignored.
   */
  isCircular?: boolean;
  borderRadius?: number;
  borderTopLeftRadius?: number;
  borderBottomLeftRadius?: number;
  testID?: string;
  /**
   * Wins over `source`; the glyph size, the tints and `resizeMode` then go unused.
   */
  svgSource?: PictureSource;
  svgSize?: number;
  /**
   * Goes to the picture, or to the box around the drawing when there is an `svgSource`.
   */
  imgStyle?: Box;
  /**
   * Only picks the tint: `color` when set, `tintColor` otherwise. It does not decide what is
   * drawn, as `source` goes to `Picture` either way.
   */
  isCustomIcon?: boolean;
  /**
   * Passed as the size of any `source`, not of glyphs alone. A picture that should fill the box
   * needs its size from here or from `imgStyle`.
   */
  iconSize?: number;
  color?: ColorValue;
  resizeMode?: ResizeMode;
  tintColor?: ColorValue;
  isRtlEnable?: boolean;
  /** What a screen reader says; common glyphs have a name of their own. */
  label?: string;
};

/** A square box that holds a drawing, a glyph or a picture. */
export function CustomImage({
  source,
  size = 28,
  isClickable,
  onPress,
  containerStyle,
  backgroundColor = COLOR_TRANSPARENT,
  isCircular,
  borderRadius,
  borderTopLeftRadius,
  borderBottomLeftRadius,
  testID = testIds.customImage,
  svgSource,
  svgSize,
  imgStyle,
  isCustomIcon,
  iconSize = 13,
  color = COLOR_GRAY_500,
  resizeMode = 'contain',
  tintColor,
  isRtlEnable,
  label = glyphLabel(source),
}: CustomImageProps) {
  // A clickable box is 3 wider and higher, but its radius still comes from `size`: 28 gives a side
  // of 31 and a radius of 14.
  const side = isClickable ? size + 3 : size;
  return (
    <Touch
      testID={testID}
      aria-label={label}
      onPress={isClickable ? onPress : undefined}
      style={[
        styles.centred,
        { width: side, height: side, backgroundColor },
        isCircular
          ? { borderRadius: size / 2 }
          : { borderRadius, borderTopLeftRadius, borderBottomLeftRadius },
        containerStyle,
      ]}
    >
      {svgSource ? (
        <CustomSVG source={svgSource} size={svgSize} containerStyle={imgStyle} isRtlEnable={isRtlEnable} />
      ) : (
        <Picture
          source={source}
          size={iconSize}
          fit={FITS[resizeMode]}
          tint={isCustomIcon ? color : tintColor}
          mirror={inRtl(isRtlEnable)}
          style={imgStyle}
        />
      )}
    </Touch>
  );
}

type ImageWithTextProps = {
  image?: PictureSource;
  size?: number;
  tintColor?: ColorValue;
  resizeMode?: ResizeMode;
  isCustomIcon?: boolean;
  color?: ColorValue;
  svgSource?: PictureSource;
  svgSize?: number;
  imgStyle?: Box;
  /**
   * "left" and "right" are the values that draw a picture; with any other string there is none.
   */
  imagePosition?: string;
  /**
   * Hides the picture on the left only; one on the right is drawn regardless.
   */
  isLeftImage?: boolean;
  isRtlEnable?: boolean;
  /**
   * When it is null or empty the whole line is left out, and the unit that follows it goes too.
   */
  title?: string | null;
  titleStyle?: StyleProp<TextStyle>;
  numberOfLines?: number;
  /** Titles of 20 characters and more are cut. */
  isFormattedTextRequired?: boolean;
  /**
   * Only asked whether it is truthy, never shown: `unitType` appears when both are set, and a 0
   * here hides it.
   */
  auctionUnitType?: string | number | boolean;
  unitType?: string;
  unitTextStyle?: StyleProp<TextStyle>;
  text?: string | null;
  textStyle?: StyleProp<TextStyle>;
  numberOfLinesForText?: number;
  textContainer?: Box;
  separator?: boolean;
  verticalLineStyle?: Box;
  /**
   * The number 0 and an empty string draw no badge, but the string "0" does, as it is truthy.
   */
  count?: string | number;
  countStyle?: Box;
  isClickable?: boolean;
  /**
   * Receives `name` rather than the press event, so one handler can serve several entries.
   */
  onPress?: (name?: string) => void;
  name?: string;
  activeOpacity?: number;
  containerStyle?: Box;
};

/**
 * Both the length at which cutting begins and the length kept. A title of 19 stays whole, one of
 * 20 keeps all its characters and gains the dots, and one of 27 loses its last 7. The length is
 * that of a JavaScript string, so many emoji count as two.
 */
const CUT = 20;

/** A picture beside a title, with a second text and a count where they are given. */
export function ImageWithText({
  image = IMAGES.HOME,
  size = 12,
  tintColor = COLOR_GRAY_500,
  resizeMode = 'contain',
  isCustomIcon,
  color = COLOR_GRAY_500,
  svgSource,
  svgSize,
  imgStyle,
  imagePosition = 'left',
  isLeftImage = true,
  isRtlEnable = true,
  title,
  titleStyle,
  numberOfLines,
  isFormattedTextRequired,
  auctionUnitType,
  unitType,
  unitTextStyle,
  text,
  textStyle,
  numberOfLinesForText,
  textContainer,
  separator,
  verticalLineStyle,
  count,
  countStyle,
  isClickable,
  onPress,
  name,
  activeOpacity = 0.4,
  containerStyle,
}: ImageWithTextProps) {
  // A null or empty title passes through unchanged and is dropped where the text is drawn.
  const shown = isFormattedTextRequired && title && title.length >= CUT ? `${title.slice(0, CUT)}...` : title;
  // The margin lies on the side that faces the texts. It uses start and end, so it changes sides
  // with the writing direction together with the row.
  const gap = imagePosition === 'left' ? styles.gapAfter : styles.gapBefore;
  // Built once and placed before or after the texts below, so both positions share the same
  // properties.
  const picture = svgSource ? (
    <CustomSVG source={svgSource} size={svgSize} isRtlEnable={isRtlEnable} containerStyle={[gap, imgStyle]} />
  ) : (
    <Picture
      source={image}
      size={size}
      fit={FITS[resizeMode]}
      tint={isCustomIcon ? color : tintColor}
      mirror={inRtl(isRtlEnable)}
      style={[gap, imgStyle]}
    />
  );
  return (
    <Touch
      fade={activeOpacity}
      onPress={isClickable ? () => onPress?.(name) : undefined}
      style={[styles.row, containerStyle]}
    >
      {imagePosition === 'left' && isLeftImage ? picture : null}
      <View style={[styles.texts, textContainer]}>
        {separator ? <View style={[styles.separator, verticalLineStyle]} /> : null}
        {shown ? (
          <Text numberOfLines={numberOfLines} style={[styles.title, titleStyle]}>
            {shown} {auctionUnitType && unitType ? <Text style={unitTextStyle}>{unitType}</Text> : null}
          </Text>
        ) : null}
        {text ? (
          <Text numberOfLines={numberOfLinesForText} style={textStyle}>
            {text}
          </Text>
        ) : null}
      </View>
      {imagePosition === 'right' ? picture : null}
      {count ? (
        <View style={[styles.count, countStyle]}>
          <Text style={styles.countText}>{count}</Text>
        </View>
      ) : null}
    </Touch>
  );
}

type SpaceProps = { height?: ViewStyle['height']; width?: ViewStyle['width']; backgroundColor?: ColorValue };

/**
 * Keeps a distance between neighbours; a measure that is left out is up to the layout of the
 * parent.
 */
export const Space = ({ height, width, backgroundColor = COLOR_TRANSPARENT }: SpaceProps) => (
  <View style={{ height, width, backgroundColor }} />
);

type NetworkImageProps = {
  source?: PictureSource;
  resizeMode?: ResizeMode;
  style?: Box;
  onLoadEnd?: () => void;
  onProgress?: ComponentProps<typeof Picture>['onProgress'];
  label?: string;
};

/** A photo by its address, or a picture of the app. */
export const NetworkImage = ({ resizeMode = 'cover', ...rest }: NetworkImageProps) => (
  <Picture fallback="" fit={FITS[resizeMode]} {...rest} />
);

type ImageWrapperProps = {
  imageSource?: PictureSource;
  /**
   * Tried when `imageSource` fails. A changed `imageSource` starts again from the first address.
   */
  fallbackURL?: string;
  resizeMode?: ResizeMode;
  imageStyle?: Box;
  onLoadEnd?: () => void;
  /** Kept for callers; all photos are cached. */
  enableFastImage?: boolean;
  label?: string;
};

/** A photo that is looked for at a second address when the first one fails. */
export const ImageWrapperComp = ({
  imageSource,
  fallbackURL = '',
  resizeMode = 'cover',
  imageStyle,
  onLoadEnd,
  label,
}: ImageWrapperProps) => (
  <Picture
    source={imageSource}
    fallback={fallbackURL}
    fit={FITS[resizeMode]}
    style={imageStyle}
    onLoadEnd={onLoadEnd}
    label={label}
    isUrgent
  />
);

type ImageButtonProps = {
  onPress?: () => void;
  disableButton?: boolean;
  activeOpacity?: number;
  buttonStyle?: Box;
  /**
   * This alone decides what is drawn: an `svgImage` without it is ignored, and with it
   * `imageSource` is.
   */
  svgEnabled?: boolean;
  svgImage?: PictureSource;
  isCustomIcon?: boolean;
  imageSource?: PictureSource;
  /**
   * Counts only together with `isCustomIcon`; other pictures get no size from here.
   */
  size?: number;
  /**
   * Also counts only with `isCustomIcon`. There it goes before `tintColor` and applies even when
   * `isTintColorShow` is false.
   */
  color?: ColorValue;
  resizeMode?: ResizeMode;
  enableFastImage?: boolean;
  fallbackURL?: string;
  imageStyle?: Box;
  tintColor?: ColorValue;
  /**
   * On by default with a white `tintColor`, so a picture that should keep its own colours needs
   * false here.
   */
  isTintColorShow?: boolean;
  isRtlEnable?: boolean;
  label?: string;
};

/** A button that fills its parent with a drawing, a glyph or a picture. */
export function ImageButton({
  onPress,
  disableButton,
  activeOpacity = 0.4,
  buttonStyle,
  svgEnabled,
  svgImage,
  isCustomIcon,
  imageSource,
  size,
  color,
  resizeMode = 'cover',
  fallbackURL = '',
  imageStyle,
  tintColor = COLOR_WHITE,
  isTintColorShow = true,
  isRtlEnable,
  label = glyphLabel(imageSource),
}: ImageButtonProps) {
  // Undefined means no tint. The `||` also turns an empty `tintColor` into that, where `??` would
  // pass it on.
  const tint = (isTintColorShow && tintColor) || undefined;
  return (
    <Touch
      fade={activeOpacity}
      aria-label={label}
      disabled={disableButton}
      onPress={() => onPress?.()}
      style={[styles.imageButton, buttonStyle]}
    >
      {svgEnabled ? (
        <CustomSVG source={svgImage} />
      ) : (
        <Picture
          source={imageSource}
          size={isCustomIcon ? size : undefined}
          tint={isCustomIcon ? (color ?? tint) : tint}
          mirror={inRtl(isRtlEnable)}
          fallback={fallbackURL}
          fit={FITS[resizeMode]}
          style={imageStyle}
        />
      )}
    </Touch>
  );
}

type LottieAnimationProps = {
  /**
   * The entry is itself a component. It is renamed to `Animation` when unpacked because JSX takes
   * a lowercase name for a built-in element.
   */
  source: (typeof LOTTIE)[keyof typeof LOTTIE];
  lottieStyle?: Box;
  autoPlay?: boolean;
  loop?: boolean;
  /** The length of one round in milliseconds; the animation's own when left out. */
  duration?: number;
  speed?: number;
  resizeMode?: ResizeMode;
};

/** Plays an entry of `LOTTIE`. */
export function LottieAnimation({
  source: Animation,
  lottieStyle,
  autoPlay = true,
  loop = true,
  duration,
  speed = 1,
}: LottieAnimationProps): ReactNode {
  // `flatten` merges nested lists of styles and gives undefined for none, hence the empty object.
  // Only measures that are numbers reach the animation: with a width of "50%" and a height of 80
  // it is told 80 alone, while the box around it keeps both.
  const { width, height } = StyleSheet.flatten<ViewStyle>(lottieStyle) ?? {};
  return (
    <View testID={testIds.LOTTIE} style={lottieStyle}>
      <Animation
        width={typeof width === 'number' ? width : undefined}
        height={typeof height === 'number' ? height : undefined}
        playing={autoPlay}
        loop={loop}
        duration={duration}
        speed={speed}
      />
    </View>
  );
}

/** Stands where a listing has no photo. */
export const EmptyImage = ({ emptyTitle = strings('postProperty.item.noImage') }) => (
  <View style={styles.empty}>
    <ImageWithText isCustomIcon image="image" size={45} color={COLOR_GRAY_85} />
    <Text style={styles.emptyText}>{emptyTitle}</Text>
  </View>
);

/**
 * `texts` may shrink, so a long title gives way to the picture and the count beside it. `count` is
 * a circle for a narrow number, 16 wide with a radius of 8, and grows sideways for a longer one
 * because only its least width is set.
 */
const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: { flexShrink: 1 },
  gapAfter: { marginEnd: 8.5 },
  gapBefore: { marginStart: 8.5 },
  separator: { width: 1, height: 24, backgroundColor: COLOR_GRAY_65 },
  title: { ...fontSize.fontSizeRegular(), ...fonts.fontFamilyBold(), color: COLOR_BLACK_700 },
  count: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 16,
    height: 16,
    borderRadius: 8,
    backgroundColor: COLOR_SECONDARY,
  },
  countText: { ...fontSize.fontSizeSmall(), color: COLOR_WHITE, textAlign: 'center' },
  imageButton: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
  },
  empty: {
    flex: 1,
    minHeight: 200,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_GRAY_DA,
  },
  emptyText: {
    ...fontSize.fontSizeMedium(),
    marginVertical: 12,
    lineHeight: 24,
    color: COLOR_GRAY_70,
  },
});
