import { Animated, type ViewProps } from 'react-native';

type SlideAnimationViewProps = ViewProps & {
  /** How far the content above has scrolled. */
  scrollY?: Animated.Value;
  /** Where the view has faded; from there it slides out of sight. */
  offsetToHide?: number;
};

/** A view that fades and slides away as the page scrolls. */
export function SlideAnimationView({ scrollY, offsetToHide = 0, style, ...rest }: SlideAnimationViewProps) {
  const gone = offsetToHide + 100;
  const moved = scrollY && {
    opacity: scrollY.interpolate({
      inputRange: [offsetToHide - 100, offsetToHide - 50, offsetToHide],
      outputRange: [1, 0.8, 0.2],
      extrapolate: 'clamp',
    }),
    transform: [
      {
        translateY: scrollY.interpolate({
          inputRange: [offsetToHide, gone],
          outputRange: [0, gone],
          extrapolate: 'clamp',
        }),
      },
    ],
  };
  return <Animated.View {...rest} style={[moved, style]} />;
}
