import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';

type LoaderProps = {
  isLoading?: boolean;
  /** Whether the spinner animates. */
  showLoader?: boolean;
  loadingText?: string | null;
  loadingSubText?: string | null;
  textStyle?: StyleProp<TextStyle>;
  subTextStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  loaderContainer?: StyleProp<ViewStyle>;
};

/** A blocking spinner over the page. */
export const Loader = ({
  isLoading = false,
  showLoader = true,
  loadingText,
  loadingSubText,
  textStyle,
  subTextStyle,
  containerStyle,
  loaderContainer,
}: LoaderProps) =>
  isLoading ? (
    <View
      testID="loader"
      accessible
      role="progressbar"
      aria-busy
      aria-label={[loadingText ?? strings('app.loading'), loadingSubText].filter(Boolean).join('. ')}
      style={[styles.layer, containerStyle]}
    >
      <View style={[styles.card, loaderContainer]}>
        <ActivityIndicator size="large" color={tone.accent} animating={showLoader} hidesWhenStopped={false} />
        {loadingText ? <Text style={[styles.text, textStyle]}>{loadingText}</Text> : null}
        {loadingSubText ? <Text style={[styles.subText, subTextStyle]}>{loadingSubText}</Text> : null}
      </View>
    </View>
  ) : null;

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: faded(tone.ink, 0.45),
  },
  card: { alignItems: 'center', gap: 8, padding: 20, borderRadius: 20, backgroundColor: tone.white },
  text: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), textAlign: 'center' },
  subText: { ...fontSize.fontSizeRegular(), textAlign: 'center', color: tone.quiet },
});
