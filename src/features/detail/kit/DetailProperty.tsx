import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { AttributeGrid } from '#/components/words/AttributeGrid';
import { Text } from '#/components/words/Text';
import { priceText } from '#/domain/money/money';
import type { BlockProps } from '#/features/listings/openListing';
import { strings } from '#/services/texts';
import { AddressRow } from '../widgets/facts/AddressRow';

type DetailPropertyProps = BlockProps & {
  pricePerMetre?: number;
  /** Opens the map of the surroundings. */
  onPress?: () => void;
};

/** A listing in short: its title, its address and its attributes. */
export function DetailProperty({ listing, pricePerMetre, onPress }: DetailPropertyProps) {
  const { info, isWhole, facts } = listing.view;
  const developer = isWhole && listing.record.developerInfo?.name;
  return (
    <View style={styles.block}>
      <View style={styles.status}>
        {pricePerMetre ? (
          <Text style={styles.price}>
            {strings('propertyDetail.perMetre', { price: priceText(pricePerMetre, info.conversionUnit) })}
          </Text>
        ) : null}
        <Text role="heading" style={styles.title}>
          {info.title}
        </Text>
        {developer ? <Text style={styles.developer}>{`${strings('compound.by')} ${developer}`}</Text> : null}
        <AddressRow
          listing={listing}
          link={strings('accountHome.mapView')}
          glyph={ICONOGRAPHY.CHEVRONRIGHT}
          onPress={onPress}
        />
      </View>
      <AttributeGrid facts={facts} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 16, padding: 16 },
  status: { gap: 4 },
  price: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeLarge() },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeExtraLarge() },
  developer: { color: tone.quiet },
});
