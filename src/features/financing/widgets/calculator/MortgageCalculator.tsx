import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { again } from '#/components/buttons/again';
import { DetailSection } from '#/components/pages/DetailSection';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Skeleton } from '#/components/skeletons/Skeleton';
import { bar, shimmer } from '#/components/skeletons/shapes';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { BlockProps } from '#/features/listings/openListing';
import { partners } from '#/services/names/partners';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { showsCalculator } from '../../mortgage';
import { fetchCalculatorData, resetMortgageZavivoBank } from '../../state/actions';
import { LenderLogo } from '../logos';
import { SuccessModalPopup } from '../SuccessModalPopup';
import { CalculatorPanel } from './CalculatorPanel';

const TERMS = fetchCalculatorData({ param: { bank: partners.ORVANE } });
const PLACEHOLDER = shimmer([
  bar('100%', 48, 0, 12),
  bar('100%', 52, 24, 12),
  bar('100%', 52, 20, 12),
  bar('100%', 160, 24, 16),
  bar('100%', 48, 16, 12),
]);

/** The mortgage calculator of a detail page. */
export const MortgageCalculator = ({ listing }: BlockProps) =>
  showsCalculator(listing) ? <Section listing={listing} /> : null;

function Section({ listing }: BlockProps) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const lenders = useApp(state => state.propertyDetailReducer.calculatorData);
  const hasFailed = useApp(state => state.propertyDetailReducer.calculatorFailed);
  const hasApplied = useApp(state => state.propertyDetailReducer.mortgageStepSubmitted === 2);
  useAsk(TERMS);

  const lender = lenders?.[0];
  if (lenders && !lender) return null;
  return (
    <DetailSection testID="calculator" title={strings('calculator.title')}>
      <BankLayout />
      {lender ? (
        // New terms start the panel afresh, because its sliders' limits and rates come from them.
        <CalculatorPanel key={JSON.stringify(lender.tenure)} listing={listing} lender={lender} />
      ) : hasFailed ? (
        <OutcomePage
          tone="problem"
          frame="block"
          picture={null}
          lines={[strings('calculator.failed')]}
          buttons={[{ ...again(() => dispatch(TERMS)), look: 'soft' }]}
        />
      ) : (
        <Skeleton tree={PLACEHOLDER} />
      )}
      {hasApplied && isFocused ? (
        <SuccessModalPopup
          parentScreen={listing.place.source}
          previousScreen={listing.place.previous}
          closePopup={() => dispatch(resetMortgageZavivoBank())}
        />
      ) : null}
    </DetailSection>
  );
}

const BankLayout = () => (
  <View style={styles.bank}>
    <Text style={styles.poweredBy}>{strings('calculator.poweredBy')}</Text>
    <LenderLogo />
  </View>
);

const styles = StyleSheet.create({
  bank: { flexDirection: 'row', alignItems: 'center', gap: 8, marginTop: -6 },
  poweredBy: { ...fontSize.fontSizeSmallRegular(), color: tone.quiet },
});
