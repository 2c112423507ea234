import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { device } from '#/platform/device';
import { isRTL } from '#/platform/direction';
import { customLogger } from '#/services/log';
import { testIds } from '#/services/names/testIds';
import { CircularMultiColor } from '../assets/drawings';
import { ICONOGRAPHY } from '../assets/iconography';
import { IMAGES } from '../assets/images';
import { Moving } from '../assets/motion';
import { Press } from '../buttons/Press';
import type { ResizeMode } from '../pictures/fits';
import { glyphLabel } from '../pictures/glyphLabel';
import { type Mirror, Picture, type PictureSource } from '../pictures/Picture';
import type { Gradient } from '../theme/colors';
import { fontSize, fonts, shadow } from '../theme/theme';
import { Text } from '../words/Text';
import {
  COLOR_BLACK,
  COLOR_BLACK_950,
  COLOR_GRAY_65,
  COLOR_GRAY_700,
  COLOR_GREEN_060,
  COLOR_PRIMARY,
  COLOR_RED_WHITE_GRADIENT,
  COLOR_RENT_OPACITY,
  COLOR_SECONDARY,
  COLOR_TRANSPARENT,
  COLOR_WHITE,
  LIGHT_PINK,
} from './colors';
import { CustomSVG, ImageWithText } from './pictures';

type Box = StyleProp<ViewStyle>;
type Letters = StyleProp<TextStyle>;
/** Takes the id that the requests after this press carry. */
export type OnPress = (requestId: string) => void;

type LoaderProps = {
  isbuttonloader?: boolean;
  isRevampLocation?: boolean;
  /** Only heeded with `isRevampLocation`. */
  imageName?: PictureSource;
  containerStyle?: Box;
  subContainerStyle?: Box;
  loaderStyle?: Box;
  color?: ColorValue;
};

/** The spinner that a button shows while work runs. */
export const ButtonLoader = ({
  isbuttonloader,
  isRevampLocation,
  imageName = IMAGES.LOADER,
  containerStyle,
  subContainerStyle,
  loaderStyle,
  color = COLOR_SECONDARY,
}: LoaderProps) => (
  <View style={[styles.loader, containerStyle]}>
    {isbuttonloader ? (
      <View style={[styles.loaderInside, subContainerStyle]}>
        <Moving move="turn" duration={1000}>
          <Picture
            source={isRevampLocation ? imageName : IMAGES.LOADER}
            size={15}
            fit="contain"
            tint={color}
            style={loaderStyle}
          />
        </Moving>
      </View>
    ) : null}
  </View>
);

/** The colour of a label, for the spinner beside it. */
const inkOf = (...letters: Letters[]) => StyleSheet.flatten<TextStyle>(letters)?.color;

type ButtonProps = Omit<LoaderProps, 'isRevampLocation' | 'imageName'> & {
  text?: string | null;
  onPress?: OnPress;
  buttonStyle?: Box;
  textStyle?: Letters;
  activeOpacity?: number;
  buttonDisabled?: boolean;
  testID?: string;
  isImageRequired?: boolean;
  btnImage?: PictureSource;
  imageStyle?: Box;
  svgImage?: PictureSource;
  imgStyle?: Box;
  isCustomIcon?: boolean;
  source?: string;
  showActivityIndicator?: boolean;
};

/** An outlined button. A spinner alone does not stop presses: whoever sends something also sets `buttonDisabled`. */
export const Button = ({
  text,
  onPress,
  buttonStyle,
  textStyle,
  activeOpacity = 0.5,
  buttonDisabled = false,
  testID = 'buttonPress',
  isImageRequired,
  btnImage = IMAGES.BUY_PROPERTY,
  imageStyle,
  svgImage,
  imgStyle,
  isCustomIcon,
  source,
  color = COLOR_BLACK,
  isbuttonloader,
  showActivityIndicator,
  ...loader
}: ButtonProps) => (
  <Press
    testID={testID}
    fade={activeOpacity}
    disabled={buttonDisabled}
    onPress={onPress}
    aria-busy={isbuttonloader || showActivityIndicator}
    aria-label={text ? undefined : glyphLabel(source)}
    style={[styles.row, styles.outlined, buttonStyle]}
  >
    {isImageRequired ? (
      <Picture source={btnImage} size={15} fit="contain" style={[styles.image, imageStyle]} />
    ) : null}
    {svgImage ? <CustomSVG source={svgImage} size={20} containerStyle={[styles.drawing, imgStyle]} /> : null}
    {isCustomIcon ? (
      <Picture source={source} size={20} tint={color} mirror="rtl" style={styles.drawing} />
    ) : null}
    <View style={styles.row}>
      <Text style={[styles.label, textStyle]}>{text}</Text>
      {isbuttonloader ? (
        <ButtonLoader isbuttonloader color={inkOf(styles.label, textStyle)} {...loader} />
      ) : null}
      {showActivityIndicator ? <ActivityIndicator size="small" color={COLOR_WHITE} /> : null}
    </View>
  </Press>
);

type ButtonBlockProps = {
  text?: string | null;
  onPress?: OnPress;
  buttonStyle?: Box;
  textStyle?: Letters;
  isLoading?: boolean;
  testID?: string;
  disabled?: boolean;
  activeOpacity?: number;
};

/** A filled button across the page. */
export const ButtonBlock = ({
  text,
  onPress,
  buttonStyle,
  textStyle,
  isLoading,
  testID = testIds.buttonID,
  disabled,
  activeOpacity = 0.4,
}: ButtonBlockProps) => (
  <Press
    testID={testID}
    fade={activeOpacity}
    disabled={disabled}
    onPress={onPress}
    aria-busy={isLoading}
    style={[styles.row, styles.block, buttonStyle]}
  >
    <Text style={[styles.label, styles.blockLabel, textStyle]}>{text}</Text>
    {isLoading ? <ButtonLoader isbuttonloader color={inkOf(styles.blockLabel, textStyle)} /> : null}
  </Press>
);

type IconButtonProps = {
  text?: string | null;
  onPress?: OnPress;
  buttonStyle?: Box;
  textStyle?: Letters;
  image?: PictureSource;
  imageStyle?: Box;
  tintColor?: ColorValue;
  activeOpacity?: number;
  svgSource?: PictureSource;
  svgSize?: number;
  /** Turns a glyph round in both directions, a drawing only right to left. */
  isRtlEnable?: boolean;
  iconName?: string;
  isCustomIcon?: boolean;
  iconSize?: number;
  color?: ColorValue;
  isDisabled?: boolean;
  isHomePageIcon?: boolean;
  testID?: string;
  /** What a screen reader says where there is no text. */
  label?: string;
};

/** A glyph or a picture with a text after it. */
export const IconButton = ({
  text,
  onPress,
  buttonStyle,
  textStyle,
  image,
  imageStyle,
  tintColor,
  activeOpacity = 0.5,
  svgSource,
  svgSize,
  isRtlEnable,
  iconName,
  isCustomIcon,
  iconSize = 13,
  color = COLOR_BLACK,
  isDisabled,
  isHomePageIcon,
  testID = testIds.iconButton,
  label = text ? undefined : glyphLabel(iconName),
}: IconButtonProps) => {
  const mirror: Mirror = isRtlEnable ? 'always' : 'never';
  return (
    <Press
      testID={testID}
      fade={activeOpacity}
      disabled={isDisabled}
      onPress={onPress}
      aria-label={label}
      style={[styles.row, styles.icon, buttonStyle]}
    >
      {svgSource ? (
        <CustomSVG source={svgSource} size={svgSize} isRtlEnable={isRtlEnable} containerStyle={imageStyle} />
      ) : isCustomIcon ? (
        iconName && (
          <View style={[styles.glyph, isHomePageIcon && styles.largeGlyph, imageStyle]}>
            <Picture source={iconName} size={iconSize} tint={color} mirror={mirror} />
          </View>
        )
      ) : (
        <Picture source={image} fit="contain" tint={tintColor} style={imageStyle} />
      )}
      {text ? <Text style={[styles.iconLabel, textStyle]}>{text}</Text> : null}
    </Press>
  );
};

type LinearGradientButtonProps = {
  text?: string | null;
  onPress?: OnPress;
  buttonStyle?: Box;
  textStyle?: Letters;
  gradientStyle?: Box;
  isImageRequired?: boolean;
  btnImage?: PictureSource;
  iconStyle?: Box;
  LinearGradientColor?: Gradient;
  rtlEnabled?: boolean;
};

/** A white pill in a thin ring of colours. */
export const LinearGradientButton = ({
  text,
  onPress,
  buttonStyle,
  textStyle,
  gradientStyle,
  isImageRequired,
  btnImage = IMAGES.BUY_PROPERTY,
  iconStyle,
  LinearGradientColor = COLOR_RED_WHITE_GRADIENT,
  rtlEnabled = true,
}: LinearGradientButtonProps) => (
  <LinearGradient
    colors={LinearGradientColor}
    start={{ x: 1, y: 1 }}
    end={{ x: 1, y: 0 }}
    style={[styles.ring, gradientStyle]}
  >
    <Press onPress={onPress} style={[styles.row, styles.pill, buttonStyle]}>
      {isImageRequired ? (
        <Picture
          source={btnImage}
          size={20}
          fit="contain"
          mirror={rtlEnabled ? 'rtl' : 'never'}
          style={[styles.image, iconStyle]}
        />
      ) : null}
      <Text numberOfLines={1} style={[styles.label, textStyle]}>
        {text}
      </Text>
    </Press>
  </LinearGradient>
);

type ButtonWithLoaderProps = {
  isIbanVerified?: boolean;
  isVerifing?: boolean;
  onVerifyPress?: OnPress;
  title?: string | null;
  buttonStyle?: Box;
  loaderStyle?: Box;
  buttonTextStyle?: Letters;
  loaderColor?: ColorValue;
  buttonColor?: ColorValue;
  iconSize?: number;
  isCustomIcon?: boolean;
  customIconProps?: { name: string; size: number; color: ColorValue; style?: Box };
};

const VERIFIED = { name: ICONOGRAPHY.TICKETFILL, size: 20, color: COLOR_GREEN_060 };

/** The end of a field that is verified on request: a button, then a spinner, then a tick. */
export function ButtonWithLoader({
  isIbanVerified,
  isVerifing,
  onVerifyPress = () => customLogger(''),
  title = '',
  buttonStyle,
  loaderStyle,
  buttonTextStyle,
  loaderColor = COLOR_SECONDARY,
  buttonColor = COLOR_SECONDARY,
  iconSize = 16,
  isCustomIcon = true,
  customIconProps = VERIFIED,
}: ButtonWithLoaderProps): ReactNode {
  if (isIbanVerified) {
    const { name, size, color, style } = customIconProps;
    return <Picture source={name} size={size} tint={color} style={style} />;
  }
  if (isVerifing) return <ActivityIndicator color={loaderColor} style={loaderStyle ?? styles.verify} />;
  return (
    <IconButton
      text={title}
      onPress={onVerifyPress}
      buttonStyle={buttonStyle ?? styles.verify}
      textStyle={buttonTextStyle ?? styles.verifyLabel}
      color={buttonColor}
      iconSize={iconSize}
      isCustomIcon={isCustomIcon}
    />
  );
}

type ButtonTextImageProps = {
  image?: PictureSource;
  title?: string;
  selected?: boolean;
  onPress?: OnPress;
  isCustomIcon?: boolean;
};

/** One of several kinds of media: white on the dark page, black on white when it shows. */
export const ButtonTextImage = ({ image, title, selected, onPress, isCustomIcon }: ButtonTextImageProps) => {
  const ink = selected ? COLOR_BLACK : COLOR_WHITE;
  return (
    <Press
      fade={0.6}
      aria-selected={selected}
      onPress={onPress}
      style={[styles.media, { backgroundColor: selected ? COLOR_WHITE : COLOR_TRANSPARENT }]}
    >
      <ImageWithText
        imagePosition="right"
        isRtlEnable={false}
        size={18}
        titleStyle={[styles.mediaTitle, { color: ink }]}
        color={ink}
        image={image}
        title={title}
        isCustomIcon={isCustomIcon}
      />
    </Press>
  );
};

type ButtonVerticalTextImageProps = {
  image?: PictureSource;
  title?: string;
  onPress?: OnPress;
  svgSource?: PictureSource;
  svgSize?: number;
  isRtlEnable?: boolean;
  imgSizeColorStyle?: Box;
  containerStyle?: Box;
  imgStyle?: Box;
  titleStyle?: Letters;
  resizeMode?: ResizeMode;
  textTop?: boolean;
};

/** A small white tile with a picture and a title above or below it. */
export const ButtonVerticalTextImage = ({
  image = IMAGES.MAP,
  title,
  onPress,
  svgSource,
  svgSize,
  isRtlEnable,
  imgSizeColorStyle,
  containerStyle,
  imgStyle,
  titleStyle,
  textTop,
}: ButtonVerticalTextImageProps) => {
  const text = title ? <Text style={[styles.tileTitle, titleStyle]}>{title}</Text> : null;
  return (
    <View style={[styles.tile, containerStyle]}>
      <Press
        fade={0.6}
        onPress={onPress}
        aria-label={title ? undefined : glyphLabel(image)}
        style={styles.tileInside}
      >
        {textTop ? text : null}
        {svgSource ? (
          <CustomSVG source={svgSource} size={svgSize} isRtlEnable={isRtlEnable} containerStyle={imgStyle} />
        ) : (
          <Picture
            source={image}
            size={20}
            fit="contain"
            mirror={isRtlEnable ? 'rtl' : 'never'}
            style={[imgSizeColorStyle, imgStyle]}
          />
        )}
        {textTop ? null : text}
      </Press>
    </View>
  );
};

type ButtonCircleDotProps = {
  title?: string;
  count?: string | number;
  selected?: boolean;
  dotColor?: ColorValue;
  multiColor?: boolean;
  onPress?: OnPress;
  buttonDisabled?: boolean;
  activeOpacity?: number;
  buttonStyle?: Box;
  textStyle?: Letters;
  circleDotStyle?: Box;
};

/** A status: its dot, its name and how many there are. */
export const ButtonCircleDot = ({
  title,
  count,
  selected,
  dotColor,
  multiColor,
  onPress,
  buttonDisabled,
  activeOpacity = 0.5,
  buttonStyle,
  textStyle,
  circleDotStyle,
}: ButtonCircleDotProps) => (
  <Press
    fade={activeOpacity}
    aria-selected={selected}
    disabled={buttonDisabled}
    onPress={onPress}
    style={[styles.status, selected && styles.chosen, buttonStyle]}
  >
    {multiColor ? (
      <CircularMultiColor style={styles.manyColours} />
    ) : dotColor ? (
      <View
        style={[
          styles.dot,
          { backgroundColor: dotColor },
          dotColor === COLOR_TRANSPARENT && styles.noColour,
          circleDotStyle,
        ]}
      />
    ) : null}
    <Text numberOfLines={1} style={[styles.statusTitle, selected && styles.chosenTitle, textStyle]}>
      {`${title ?? ''} (${count ?? ''})`}
    </Text>
  </Press>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  loader: { paddingVertical: 3 },
  loaderInside: { paddingStart: 12 },
  outlined: {
    minHeight: 44,
    marginTop: 10,
    borderWidth: 1,
    borderColor: COLOR_PRIMARY,
    borderRadius: 12,
  },
  label: {
    ...fontSize.fontSizeRegular(),
    ...fonts.fontFamilyBold(),
    color: COLOR_BLACK,
    textAlign: 'center',
  },
  image: { marginEnd: 10 },
  drawing: { marginEnd: 8.5, alignSelf: 'center' },
  block: {
    width: device.size.width * 0.9,
    height: 45,
    marginTop: 10,
    alignSelf: 'center',
    borderRadius: 12,
    backgroundColor: COLOR_PRIMARY,
  },
  blockLabel: { ...fontSize.fontSizeMedium(), color: COLOR_WHITE },
  icon: { borderRadius: 8, backgroundColor: COLOR_PRIMARY },
  iconLabel: { ...fontSize.fontSizeSmall(), color: COLOR_WHITE },
  glyph: { width: 18, height: 18, marginHorizontal: 5, alignItems: 'center', justifyContent: 'center' },
  largeGlyph: { width: 24, height: 24 },
  ring: { width: 100, borderRadius: 18, backgroundColor: COLOR_WHITE },
  pill: {
    width: 98,
    marginVertical: 1.8,
    marginHorizontal: 1,
    minHeight: 32,
    borderRadius: 18,
    backgroundColor: COLOR_WHITE,
  },
  verify: {
    minWidth: 56,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: LIGHT_PINK,
  },
  verifyLabel: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), color: COLOR_SECONDARY },
  media: { alignItems: 'center', justifyContent: 'center', marginHorizontal: 8, padding: 4, borderRadius: 8 },
  mediaTitle: { ...fontSize.fontSizeExtraSmall(), ...fonts.fontFamilyRegular() },
  tile: {
    ...shadow.shadow(),
    width: 50,
    height: 50,
    borderWidth: 1,
    borderColor: COLOR_GRAY_65,
    borderRadius: 8,
    backgroundColor: COLOR_WHITE,
  },
  tileInside: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  tileTitle: { ...fontSize.fontSizeExtraSmall(), color: COLOR_BLACK_950 },
  status: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: COLOR_GRAY_65,
    borderRadius: 22,
  },
  chosen: { borderColor: COLOR_SECONDARY, backgroundColor: COLOR_RENT_OPACITY },
  manyColours: { marginEnd: 8, marginTop: isRTL() ? 4 : 0 },
  dot: { width: 20, height: 20, marginEnd: 12, borderRadius: 10 },
  noColour: { borderWidth: 1.5, borderColor: COLOR_GRAY_65 },
  statusTitle: {
    ...fontSize.fontSizeMedium(),
    ...fonts.fontFamilyMedium(),
    maxWidth: '85%',
    color: COLOR_GRAY_700,
  },
  chosenTitle: { color: COLOR_SECONDARY },
});
