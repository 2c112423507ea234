import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chips } from '#/components/choices/Chips';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { DetailInfo } from '#/domain/listing/detailRecord';
import { factOf, type ListingView } from '#/domain/listing/listing';
import { extractRentalValues } from '#/domain/listing/prices';
import { priceText } from '#/domain/money/money';
import type { BlockProps } from '#/features/listings/openListing';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { MortgageEstimate } from './MortgageEstimate';
import { OtherChargesToolTip } from './OtherChargesToolTip';

/** What a sale costs by the square metre, and abroad in the advertiser's own currency. */
function furtherPrices(view: ListingView) {
  const { propertyFor, conversionPrice, conversionUnit, currencyType, salePriceMin } = view.info;
  if (view.isWhole || propertyFor !== consts.PROPERTY_BUY) return '';
  const perMetre = Math.round(Number(conversionPrice) / Number(factOf(view, consts.BUITL_UP_AREA)));
  const lines = [
    perMetre > 0 &&
      Number.isFinite(perMetre) &&
      strings('propertyDetail.perMetre', { price: priceText(perMetre, conversionUnit) }),
    currencyType && currencyType !== conversionUnit && salePriceMin && priceText(salePriceMin, currencyType),
  ];
  return lines.filter(Boolean).join(' · ');
}

/** The price with the title below it. A rent that can be paid in two ways has a choice between them. */
export function PriceWidget({ listing }: BlockProps) {
  const { view } = listing;
  const [chosen, setChosen] = useState(0);
  const { title, otherCharges, conversionUnit }: DetailInfo = view.info;
  const price = view.prices[chosen] ?? view.prices[0];
  const rents = view.prices.length > 1 ? extractRentalValues(view.record) : [];
  const further = furtherPrices(view);
  return (
    <View style={styles.block}>
      <Text testID="detailPrice" style={price ? styles.price : styles.title}>
        {price ? price.amount : strings('propertyList.priceOnRequest')}
        {price ? <Text style={styles.unit}>{` ${price.unit}`}</Text> : null}
      </Text>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <View style={!view.isWhole && styles.further}>
        {further ? <Text style={styles.quiet}>{further}</Text> : null}
        {Object.values(otherCharges ?? {}).some(charge => charge !== undefined && charge !== '') ? (
          <OtherChargesToolTip otherCharges={otherCharges} currencyType={conversionUnit} />
        ) : null}
      </View>
      <MortgageEstimate listing={listing} />
      {rents.length ? (
        <Chips
          look="bar"
          label={strings('propertyDetail.rentFrequency')}
          options={rents.map((rent, id) => ({ id, text: rent.freq ?? '' }))}
          chosen={chosen}
          onChoose={({ id }) => setChosen(id)}
          style={styles.choice}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 4, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 12 },
  price: { ...fonts.fontFamilyBold(), ...fontSize.fontSizeExtraXXXLarge(), lineHeight: 34 },
  unit: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), color: tone.quiet },
  title: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeLarge(), lineHeight: 25 },
  further: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 16, minHeight: 22 },
  quiet: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  choice: { marginTop: 8 },
});
