import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { Calculator } from '#/components/assets/drawings';
import { Press } from '#/components/buttons/Press';
import { Skeleton } from '#/components/skeletons/Skeleton';
import { bar, shimmer } from '#/components/skeletons/shapes';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { showsCalculator, useLacksTerms, useMonthlyEMI } from '#/features/financing/mortgage';
import type { BlockProps } from '#/features/listings/openListing';
import { useFirstFrame } from '#/platform/idle';
import { currencyArabicFormatter } from '#/services/formats';
import { strings } from '#/services/texts';
import { PageAnchors } from '../../scroll';

const HEIGHT = 68;
/** Holds the strip's place until the lender's terms arrive, so that the page does not jump. */
const PLACEHOLDER = shimmer([bar('100%', HEIGHT, 8, 12)]);

/** The calculator's monthly instalment below the price, with a button that scrolls to the calculator. */
export function MortgageEstimate({ listing }: BlockProps) {
  const anchor = use(PageAnchors);
  const monthlyEMI = useMonthlyEMI();
  const lacksTerms = useLacksTerms();
  const isFirstFrame = useFirstFrame();
  if (!showsCalculator(listing) || lacksTerms) return null;
  if (monthlyEMI === undefined)
    return isFirstFrame ? <View style={styles.room} /> : <Skeleton tree={PLACEHOLDER} />;
  // Where the strip is narrow the amount may break off, but not the unit apart.
  const unit =
    `${listing.view.info.conversionUnit ?? strings('app.currency')} / ${strings('calculator.sarPerMonth')}`.replaceAll(
      ' ',
      '\u00a0',
    );
  return (
    <View testID="mortgageEstimate" style={styles.strip}>
      <Calculator />
      <View style={styles.words}>
        <Text style={styles.label}>{strings('calculator.estMortgage')}</Text>
        <Text style={styles.amount}>
          {currencyArabicFormatter(monthlyEMI)} <Text style={styles.label}>{unit}</Text>
        </Text>
      </View>
      <Press
        look="plain"
        text={strings('calculator.calculateEMI')}
        style={styles.button}
        textStyle={styles.buttonText}
        onPress={anchor?.scrollToCalculator}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  room: { height: HEIGHT, marginTop: 8 },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 8,
    minHeight: HEIGHT,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: tone.page,
  },
  words: { flex: 1 },
  label: { ...fonts.fontFamilyRegular(), ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
  amount: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  button: { minHeight: 40, paddingHorizontal: 10 },
  buttonText: fontSize.fontSizeRegular(),
});
