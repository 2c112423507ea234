import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { strings } from '#/services/texts';
import { Touch } from '../buttons/Touch';
import { Badge } from '../notices/Badge';
import { Picture } from '../pictures/Picture';
import { tone } from '../theme/colors';
import { fontSize, fonts } from '../theme/theme';
import { Text } from '../words/Text';
import { COLOR_RED_600 } from './colors';

type TagProps = {
  title?: string | null;
  hideVerifiedIcon?: boolean;
  textStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** The verified tag over a listing's picture, or its featured one. */
export const VerifiedTag = ({
  title = strings('detailCarousal._verified'),
  isFeatured = false,
  hideVerifiedIcon = false,
  textStyle,
  containerStyle,
}: TagProps & { isFeatured?: boolean }) => (
  <Badge
    look={isFeatured ? 'gold' : 'white'}
    text={title}
    tick={!hideVerifiedIcon}
    style={containerStyle}
    textStyle={textStyle}
  />
);
/** The same beside another tag. */
export const NewVerifiedTag = (props: TagProps) => <VerifiedTag {...props} />;

export const FeaturedTag = ({
  title = strings('detailCarousal.featured'),
  textStyle,
  containerStyle,
}: TagProps) => <Badge look="gold" text={title} style={containerStyle} textStyle={textStyle} />;

export const FeaturedPlusTagComp = ({
  title = strings('detailCarousal.featuredPlus'),
  textStyle,
  containerStyle,
}: TagProps) => <Badge look="goldStrong" text={title} style={containerStyle} textStyle={textStyle} />;

type BadgeIconProps = {
  iconSource?: ReactElement;
  clickable?: boolean;
  onPress?: () => void;
  /** What a screen reader calls it, before the number. */
  label?: string;
  showCount?: boolean;
  count?: number | string;
  containerStyle?: StyleProp<ViewStyle>;
  countContainerStyle?: StyleProp<ViewStyle>;
};

/** A drawing with a number in its corner. */
export const BadgeIcon = ({
  iconSource,
  clickable = true,
  onPress,
  label,
  showCount = true,
  count = 1,
  containerStyle,
  countContainerStyle,
}: BadgeIconProps) => (
  <Touch
    onPress={clickable ? onPress : null}
    aria-label={label && (showCount ? `${label}, ${count}` : label)}
    style={[styles.icon, containerStyle]}
  >
    <Picture source={iconSource} />
    {showCount ? (
      <View style={[styles.bubble, countContainerStyle]}>
        <Text style={styles.count}>{count}</Text>
      </View>
    ) : null}
  </Touch>
);

const styles = StyleSheet.create({
  icon: { alignSelf: 'flex-start', marginHorizontal: 10 },
  bubble: {
    position: 'absolute',
    top: -6,
    end: -6,
    minWidth: 16,
    height: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLOR_RED_600,
  },
  count: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeExtraSmall(),
    lineHeight: 16,
    color: tone.white,
  },
});
