import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { Live } from '#/components/notices/Live';
import { tone } from '#/components/theme/colors';
import { Text } from '#/components/words/Text';

type ToastProps = { message?: string; containerStyle?: StyleProp<ViewStyle> };

/** A dark pill near the bottom of the page, shown for as long as it has a message. */
export const Toast = ({ message, containerStyle }: ToastProps) =>
  message ? (
    <Live role="alert" says={message} style={[styles.layer, containerStyle]}>
      <Animated.View entering={FadeIn} style={styles.pill}>
        <Text style={styles.text}>{message}</Text>
      </Animated.View>
    </Live>
  ) : null;

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    start: 24,
    end: 24,
    bottom: 50,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  pill: { paddingHorizontal: 20, paddingVertical: 10, borderRadius: 24, backgroundColor: tone.ink },
  text: { color: tone.white, textAlign: 'center' },
});
