import { LinearGradient } from 'expo-linear-gradient';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { Touch } from './Touch';

export type BottomBarItem = {
  title: string;
  icon: PictureSource;
  size?: number;
  color?: ColorValue;
  onPress: () => void;
};

const LOOKS = {
  light: { ground: tone.white, line: tone.line, ink: tone.accent },
  dark: { ground: tone.ink, line: '#FFFFFF40', ink: tone.white },
};

type BottomBarProps = {
  items: readonly BottomBarItem[];
  look?: keyof typeof LOOKS;
  /** Where the fade behind the bar begins and ends. */
  locations?: readonly [number, number, ...number[]];
  style?: StyleProp<ViewStyle>;
  barStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  lineStyle?: StyleProp<ViewStyle>;
};

/** List actions (sort, map) floating over the list's bottom. Presses keep the current request id. */
export const BottomBar = ({
  items,
  look = 'light',
  locations = [0.3, 0.7],
  style,
  barStyle,
  itemStyle,
  textStyle,
  lineStyle,
}: BottomBarProps) => {
  const { ground, line, ink } = LOOKS[look];
  return (
    <LinearGradient
      colors={[faded(tone.white, 0), tone.white]}
      locations={locations}
      style={[styles.fade, { paddingBottom: device.insets.bottom + 16 }, style]}
    >
      <View
        style={[
          styles.bar,
          { backgroundColor: ground, borderColor: look === 'dark' ? ground : line },
          barStyle,
        ]}
      >
        {items.map(({ title, icon, size = 16, color = ink, onPress }, i) => (
          <View key={title} style={styles.part}>
            {i ? <View style={[styles.line, { backgroundColor: line }, lineStyle]} /> : null}
            <Touch fade={0.6} onPress={onPress} style={[styles.item, itemStyle]}>
              <Picture source={icon} size={size} tint={color} />
              <Text numberOfLines={1} style={[styles.title, { color: ink }, textStyle]}>
                {title}
              </Text>
            </Touch>
          </View>
        ))}
      </View>
    </LinearGradient>
  );
};

const styles = StyleSheet.create({
  fade: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    alignItems: 'center',
    paddingTop: 24,
    pointerEvents: 'box-none',
  },
  bar: {
    flexDirection: 'row',
    height: 44,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: 22,
    boxShadow: '0 8px 24px #161A3340',
  },
  part: { flexDirection: 'row', alignItems: 'center' },
  line: { width: 1, height: 18 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 8, height: '100%', paddingHorizontal: 20 },
  title: { ...fontSize.fontSizeRegular(), ...fonts.fontFamilyMedium() },
});
