/*
 * Draws the picture, title and line of text that stand in for missing content. Both views hand
 * their parts to `OutcomePage` with the same frame and tone; `CommonEmptyView` also wraps it in a
 * scroll view and can add one button, while `NoPropertyView` has neither. The room above the
 * picture comes from `above`, which reads `device` at render, whereas the button's width is worked
 * out once, when the module loads.
 */
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { device } from '#/platform/device';
import { strings } from '#/services/texts';
import { IMAGES } from '../assets/images';
import { OutcomePage } from '../pages/OutcomePage';
import { Picture, type PictureSource } from '../pictures/Picture';

/** Room above a picture, as a share of the screen; phones with a notch have more of it. */
const above = (withNotch: number) => device.size.height * (device.notch === 'none' ? 0.065 : withNotch);

type CommonEmptyViewProps = {
  title?: string;
  subTitle?: string;
  buttonText?: string;
  onButtonPress?: () => void;
  /**
   * Left out, it counts as true. With false the list of buttons is empty, so `buttonText`,
   * `onButtonPress` and both button styles have no effect.
   */
  showBtn?: boolean;
  image?: PictureSource;
  /** Above the picture. */
  marginTop?: number;
  /**
   * Drops the 70 points above the scroll view; the picture's own `marginTop` stays.
   */
  noMargin?: boolean;
  /** A larger picture. */
  unitReserved?: boolean;
  titleStyle?: StyleProp<TextStyle>;
  subTitleStyle?: StyleProp<TextStyle>;
  btnStyle?: StyleProp<ViewStyle>;
  btnTextStyle?: StyleProp<TextStyle>;
  /**
   * Comes last in the picture's styles, so a size or margin given here beats `unitReserved` and
   * `marginTop`.
   */
  imgStyle?: StyleProp<ViewStyle>;
  /**
   * Goes to the scrolled content, not to the scroll view itself, and can replace the 130 points
   * kept free below.
   */
  scrollStyle?: StyleProp<ViewStyle>;
};

/** A list that is still empty, and a way to fill it. */
export const CommonEmptyView = ({
  title = '',
  subTitle = '',
  buttonText = strings('app.seeOurProperties'),
  onButtonPress,
  showBtn = true,
  image = IMAGES.EMPTY_FAV,
  marginTop = above(0.12),
  noMargin,
  unitReserved = false,
  titleStyle,
  subTitleStyle,
  btnStyle,
  btnTextStyle,
  imgStyle,
  scrollStyle,
}: CommonEmptyViewProps) => (
  <ScrollView
    showsVerticalScrollIndicator={false}
    style={!noMargin && styles.lower}
    contentContainerStyle={[styles.content, scrollStyle]}
  >
    <OutcomePage
      frame="block"
      tone="empty"
      picture={
        <Picture
          source={image}
          fit="contain"
          style={[styles.picture, unitReserved && styles.larger, { marginTop }, imgStyle]}
        />
      }
      title={title}
      titleStyle={titleStyle}
      lines={[subTitle]}
      lineStyle={subTitleStyle}
      buttons={
        showBtn
          ? [
              {
                text: buttonText,
                onPress: onButtonPress,
                style: [styles.button, btnStyle],
                textStyle: btnTextStyle,
              },
            ]
          : []
      }
    />
  </ScrollView>
);

type NoPropertyViewProps = {
  title?: string;
  subTitle?: string;
  image?: PictureSource;
  /**
   * Styles the box around the picture. The picture fills that box, so a width or height given here
   * resizes it.
   */
  imgContainer?: StyleProp<ViewStyle>;
  /** The picture is the same in both directions. */
  noRtl?: boolean;
};

/** Nothing was found. */
export const NoPropertyView = ({
  title = '',
  subTitle = '',
  image = IMAGES.NO_PROPERTY_FOUND,
  imgContainer,
  noRtl,
}: NoPropertyViewProps) => (
  <OutcomePage
    frame="block"
    tone="empty"
    picture={
      <View style={[styles.picture, { marginTop: above(0.1) }, imgContainer]}>
        <Picture source={image} fit="contain" mirror={noRtl ? 'never' : 'rtl'} style={styles.filled} />
      </View>
    }
    title={title}
    lines={[subTitle]}
  />
);

/**
 * The button takes 90% of the screen less 48 points: 303 on a screen 390 wide.
 */
const styles = StyleSheet.create({
  lower: { marginTop: 70 },
  content: { paddingBottom: 130 },
  picture: { width: 232, height: 232 },
  larger: { width: 261, height: 261 },
  filled: { width: '100%', height: '100%' },
  button: { minHeight: 44, width: device.size.width * 0.9 - 48 },
});
