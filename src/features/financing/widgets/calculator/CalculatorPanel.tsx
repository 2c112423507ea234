import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { Chips } from '#/components/choices/Chips';
import { Loader } from '#/components/notices/Loader';
import { faded, tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { isNumberZero, type Lender } from '#/domain/money/mortgage';
import type { BlockProps } from '#/features/listings/openListing';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { activeTab, tabButtons } from '../../state/calculator';
import { AffordabilityTab } from './AffordabilityTab';
import { CalculatorSheet } from './CalculatorSheet';
import { EligibilityTab } from './EligibilityTab';
import { MortgageTab } from './MortgageTab';
import { useCalculator } from './useCalculator';

/** The calculator's three tabs, the button that opens the loan form, and the sheet. */
export function CalculatorPanel({ listing, lender }: BlockProps & { lender: Lender }) {
  const navigation = useAppNavigation();
  const [calculator, sheetRef] = useCalculator(listing, lender);
  const { calculatedNumber, mortgageValue } = calculator;
  const tab = activeTab(calculator.calculatorState).id;

  const submitRequest = () => {
    calculator.track(events.MORTGAGE_APPLIED_EVENT);
    const { cityId, propertySubTypeSlug, city, conversionPrice } = listing.view.info;
    navigation.navigate(routes.MORTGAGE_ZAVIVO_BANK_PAGE, {
      data: { id: listing.view.id, propertyInfo: { cityId, propertySubTypeSlug, city, conversionPrice } },
      calculatedNumber,
      mortgageValue,
      previousScreen: listing.place.source ?? listing.place.screen,
    });
  };

  return (
    <View style={styles.panel}>
      <Chips
        look="bar"
        label={strings('calculator.title')}
        options={tabButtons.map(({ id, title }) => ({ id, text: strings(title) }))}
        chosen={tab}
        chipStyle={styles.tab}
        onChoose={({ id }) => calculator.dispatch({ type: 'SET_CURRENT_TAB_SELECTION', data: { index: id } })}
      />
      {tab === 0 ? (
        <MortgageTab calculator={calculator} />
      ) : tab === 1 ? (
        <EligibilityTab calculator={calculator} />
      ) : (
        <AffordabilityTab calculator={calculator} />
      )}
      <Press
        look="filled"
        text={strings('calculator.getOffer')}
        disabled={isNumberZero(calculatedNumber.principalAmout)}
        onPress={submitRequest}
      />
      <Text style={styles.disclaimer}>{strings('calculator.disclaimer')}</Text>
      <Loader isPart isLoading={calculator.isSending} containerStyle={styles.loader} />
      <CalculatorSheet sheetRef={sheetRef} calculator={calculator} loanUrl={lender.loan_url} />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: 16 },
  tab: { paddingHorizontal: 2 },
  disclaimer: { ...fontSize.fontSizeSmall(), marginTop: -4, color: tone.quiet },
  loader: { backgroundColor: faded(tone.white, 0.7) },
});
