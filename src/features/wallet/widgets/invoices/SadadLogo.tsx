/*
 * Draws a short caption and a logo, stacked or side by side. The logo's address is joined from the
 * base URL of the current environment and a fixed path, and the base is asked for at each render.
 */
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { getBaseURLBasedOnDevEnv } from '#/services/address';
import { SADAD_LOGO } from '#/services/endpoints/payouts';
import { strings } from '#/services/texts';

/** "Powered by" above the logo, or beside it. */
export const SadadLogo = ({ inRow }: { inRow?: boolean }) => (
  <View style={[styles.all, inRow && styles.row]}>
    <Text style={styles.text}>{strings('EWallet.poweredBy')}</Text>
    <Picture
      source={getBaseURLBasedOnDevEnv() + SADAD_LOGO}
      fallback=""
      fit="contain"
      label={strings('SADADInvoice.sadad')}
      style={styles.logo}
    />
  </View>
);

/**
 * `row` is laid over `all`, so it changes just the direction and the gap; the centring stays.
 */
const styles = StyleSheet.create({
  all: { alignItems: 'center', justifyContent: 'center' },
  row: { flexDirection: 'row', gap: 5 },
  text: { ...fontSize.fontSizeSmall(), color: tone.quiet },
  logo: { width: 68, height: 24, backgroundColor: tone.clear },
});
