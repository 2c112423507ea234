import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { COLOR_DIVIDER, COLOR_GRAY_9, tone } from '#/components/theme/colors';
import { Line, Svg } from '#/platform/svg';
import { testIds } from '#/services/names/testIds';

type LineProps = { style?: StyleProp<ViewStyle>; testID?: string };

/** A hairline. */
export const Divider = ({ style, testID = testIds.divider }: LineProps) => (
  <View testID={testID} style={[styles.hairline, style]} />
);

/** The band between the sections of a page. */
export const ComponentDivider = ({ style, testID = testIds.componentDivider }: LineProps) => (
  <View testID={testID} style={[styles.band, style]} />
);

type DashedLineProps = {
  dashLength?: number;
  /** 0 draws a solid line. */
  dashGap?: number;
  dashColor?: ColorValue;
  axis?: 'horizontal' | 'vertical';
  style?: StyleProp<ViewStyle>;
};

/** A line of dashes as long as its place. */
export const DashedLine = ({
  dashLength = 4,
  dashGap = 4,
  dashColor = tone.edge,
  axis = 'horizontal',
  style,
}: DashedLineProps) => {
  const isUpright = axis === 'vertical';
  return (
    <View aria-hidden style={[isUpright ? styles.upright : styles.lying, style]}>
      <Svg width="100%" height="100%">
        <Line
          x1={isUpright ? '50%' : 0}
          y1={isUpright ? 0 : '50%'}
          x2={isUpright ? '50%' : '100%'}
          y2={isUpright ? '100%' : '50%'}
          stroke={dashColor}
          strokeWidth={1}
          strokeDasharray={dashGap ? [dashLength, dashGap] : undefined}
        />
      </Svg>
    </View>
  );
};
export const DashSeparator = DashedLine;

const styles = StyleSheet.create({
  hairline: { width: '100%', borderBottomWidth: 1, borderBottomColor: COLOR_DIVIDER },
  band: { width: '100%', borderBottomWidth: 8, borderBottomColor: COLOR_GRAY_9 },
  lying: { width: '100%', height: 1 },
  upright: { width: 1, height: '100%' },
});
