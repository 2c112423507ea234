import { StyleSheet, View } from 'react-native';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import type { AuctionLogos } from '#/domain/auction/records';

/** The logos of the broker's firm and of the auction centre. */
export function ZaruvaLogo({ brokerageFirmLogo, zaruvaLogo }: AuctionLogos) {
  const logos = [brokerageFirmLogo, zaruvaLogo].filter(Boolean);
  if (!logos.length) return null;
  return (
    <View testID="auctionLogos" style={styles.row}>
      {logos.map((uri, at) => (
        <View key={uri} style={[styles.place, at > 0 && styles.ruled]}>
          <Picture source={{ uri }} fit="contain" style={styles.logo} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingBottom: 20 },
  place: { justifyContent: 'center' },
  ruled: { paddingStart: 12, borderStartWidth: 1, borderColor: tone.line },
  logo: { width: 81, height: 47 },
});
