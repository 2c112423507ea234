import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { tone } from '#/components/theme/colors';
import { Line, Svg } from '#/platform/svg';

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

/** Joins two marks in a column: as high as what stands beside them, which it never stretches. */
export const DashedJoin = ({ dashColor }: Pick<DashedLineProps, 'dashColor'>) => (
  <View style={styles.join}>
    <DashedLine axis="vertical" dashColor={dashColor} style={styles.joining} />
  </View>
);

const styles = StyleSheet.create({
  join: { flex: 1, width: 1, marginVertical: 4 },
  joining: { position: 'absolute' },
  lying: { width: '100%', height: 1 },
  upright: { width: 1, height: '100%' },
});
