import { useEffect } from 'react';
import Animated, {
  useAnimatedProps,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, G } from 'react-native-svg';
import { tone } from '#/components/theme/colors';
import { useWindowWidth } from '#/platform/windowSize';

type Time = string | number | Date;
type GradientCircleProps = { radius?: number; data?: { startDate?: Time; endDate?: Time } };

const Ring = Animated.createAnimatedComponent(Circle);
const timeOf = (time?: Time) => (time === undefined ? Number.NaN : new Date(time).getTime());

/** How much of a time window is left, from 1 at its start to 0 at its end; an empty one has nothing left. */
export function shareLeft(
  { startDate, endDate }: NonNullable<GradientCircleProps['data']>,
  now = Date.now(),
) {
  const end = timeOf(endDate);
  const whole = end - timeOf(startDate);
  return whole > 0 ? Math.min(Math.max((end - now) / whole, 0), 1) : 0;
}

/** A ring that empties as the time runs out. It follows the clock whenever its parent draws it anew. */
export function GradientCircle({ radius: given, data = {} }: GradientCircleProps) {
  const windowWidth = useWindowWidth();
  const radius = given ?? windowWidth / 2 - 75;
  const round = 2 * Math.PI * radius;
  const centre = radius + 6;
  const share = shareLeft(data);
  const drawn = useSharedValue(0);
  const duration = useReducedMotion() ? 0 : 500;
  useEffect(() => {
    drawn.set(withTiming(share, { duration }));
  }, [share, duration, drawn]);
  const dash = useAnimatedProps(() => ({ strokeDashoffset: round * (drawn.get() - 1) }));
  const circle = { cx: centre, cy: centre, r: radius };
  return (
    <Svg width={radius * 2.35} height={radius * 2.35} viewBox={`0 0 ${2 * centre} ${2 * centre}`} aria-hidden>
      <G transform={`rotate(-90 ${centre} ${centre})`}>
        <Circle {...circle} fill={tone.white} stroke={tone.line} strokeWidth={5} />
        {share > 0 ? (
          <Ring
            {...circle}
            animatedProps={dash}
            fill="none"
            stroke={tone.night}
            strokeWidth={6}
            strokeLinecap="round"
            strokeDasharray={[round, round]}
          />
        ) : null}
      </G>
    </Svg>
  );
}
