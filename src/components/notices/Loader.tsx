import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Press } from '#/components/buttons/Press';
import { useIsLong } from '#/components/pages/clocks';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';
import { Live } from './Live';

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
  /** The loader covers only a part of the page, so the page's own back button stays free. */
  isPart?: boolean;
};

/** A blocking spinner over the page. After a long wait it says so, and offers a way back. */
export const Loader = ({ isLoading = false, ...rest }: LoaderProps) =>
  isLoading ? <Waiting {...rest} /> : null;

function Waiting({
  showLoader = true,
  loadingText,
  loadingSubText,
  textStyle,
  subTextStyle,
  containerStyle,
  loaderContainer,
  isPart,
}: LoaderProps) {
  const navigation = use(NavigationContext);
  const isLong = useIsLong(true);
  // This text may ask the user to keep the page open, but nobody has to do that for long.
  const subText = isLong ? undefined : loadingSubText;
  return (
    <View testID="loader" style={[styles.layer, containerStyle]}>
      <View style={[styles.card, loaderContainer]}>
        <View
          accessible
          role="progressbar"
          aria-busy
          aria-label={[loadingText ?? strings('app.loading'), subText].filter(Boolean).join('. ')}
          style={styles.words}
        >
          <ActivityIndicator
            size="large"
            color={tone.accent}
            animating={showLoader}
            hidesWhenStopped={false}
          />
          {loadingText ? <Text style={[styles.text, textStyle]}>{loadingText}</Text> : null}
          {subText ? <Text style={[styles.subText, subTextStyle]}>{subText}</Text> : null}
        </View>
        {isLong ? (
          <Live role="status" says={strings('app.takesLong')}>
            <Text style={styles.subText}>{strings('app.takesLong')}</Text>
          </Live>
        ) : null}
        {isLong && !isPart && navigation?.canGoBack() ? (
          <Press look="link" text={strings('app.back')} onPress={() => navigation.goBack()} />
        ) : null}
      </View>
    </View>
  );
}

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
  words: { alignItems: 'center', gap: 8 },
  text: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), textAlign: 'center' },
  subText: { ...fontSize.fontSizeRegular(), textAlign: 'center', color: tone.quiet },
});
