/*
 * Draws a bare page from the current route alone: its name as the heading and, where the navigator
 * can go back, a button that does so.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { strings } from '#/services/texts';

/** Stands in for a page that is not built yet, under its own name. */
export function ComingPage() {
  // On the first page of the stack `canGoBack()` is false, so no button is drawn that would do
  // nothing.
  const navigation = useNavigation();
  // The heading is the route's registered name, not a text from `strings`, so it isn't translated.
  const { name } = useRoute();
  return (
    <View style={styles.page}>
      <View style={styles.head}>
        {navigation.canGoBack() ? (
          <Press
            icon={ICONOGRAPHY.ARROW_BACK}
            aria-label={strings('app.back')}
            onPress={() => navigation.goBack()}
          />
        ) : null}
        <Text style={styles.title} role="heading">
          {name}
        </Text>
      </View>
    </View>
  );
}

/**
 * The top inset is read once, when the module loads.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.white, paddingTop: device.insets.top },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: 16 },
  title: { ...fontSize.fontSizeLarge(), ...fonts.fontFamilySemiBold(), color: tone.ink },
});
