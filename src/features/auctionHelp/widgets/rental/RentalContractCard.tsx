/*
 * Turns one rental contract into a titled row of labelled facts. Whether it is open, and what a
 * press does, comes from the host and passes straight through to ExpandableRow. Words the code
 * knows from the server are translated. An unknown period is shown as it came, while an unknown
 * type or status falls back to a fixed label.
 */
import { StyleSheet } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { DashedLine } from '#/components/words/DashedLine';
import { Facts } from '#/components/words/Facts';
import { Text } from '#/components/words/Text';
import { getDateSlash } from '#/services/dates';
import { currencyArabicFormatter, leftToRight } from '#/services/formats';
import { strings, type TextKey } from '#/services/texts';
import type { RentalContract } from '../../state/rentalContracts';
import { ExpandableRow } from '../ExpandableRow';

/**
 * Looked up by the server's exact word, capitals included. Partial makes a miss undefined in the
 * types too, so both callers have to handle it.
 */
const PERIODS: Partial<Record<string, { rent: TextKey; payments: TextKey }>> = {
  Yearly: { rent: 'rentalContract.sar/Year', payments: 'rentalContract.yearly' },
  Quarterly: { rent: 'rentalContract.sar/Quarter', payments: 'rentalContract.quarterly' },
};

/** The rent in whole riyals, and how often it is due: of another period the server's own word. */
function rentOf({ annualContractValue, annualContractPeriod = '' }: RentalContract) {
  // parseInt cuts and does not round: '24000.5' and 24000.9 both give 24000. It stops at the first
  // character that is no digit, so text must come without separators. A missing value gives NaN.
  const amount = currencyArabicFormatter(Number.parseInt(String(annualContractValue), 10));
  const period = PERIODS[annualContractPeriod];
  // The translated text already names currency and period, so nothing else is added. For a
  // quarterly 24000 the test expects '24,000 ر.س كل ربع سنة'.
  if (period) return `${amount} ${strings(period.rent)}`.trim();
  // Empty parts are dropped before joining, so a missing amount or period leaves no stray dot.
  // With 24000 and Monthly both remain: '24,000 ر.س · Monthly'.
  return [amount && `${amount} ${strings('app.currency')}`, annualContractPeriod].filter(Boolean).join(' · ');
}

/**
 * Reads contractPeriod, whereas the rent goes by annualContractPeriod, so one card can show two
 * different periods. An unknown word is shown as it is.
 */
function paymentsOf({ contractPeriod = '' }: RentalContract) {
  const period = PERIODS[contractPeriod];
  return period ? strings(period.payments) : contractPeriod;
}

type RentalContractCardProps = {
  data: RentalContract;
  /** From 0. */
  index: number;
  /**
   * This and the two below reach ExpandableRow through the rest props, so their names must match
   * its own.
   */
  isExpanded: boolean;
  onPress: () => void;
  onHeight?: (height: number) => void;
};

/** One rental contract: the number of its deed, and its facts once it is opened. */
export function RentalContractCard({ data, index, ...row }: RentalContractCardProps) {
  // Only this exact word counts as active; a missing or different status reads as inactive.
  const isActive = data.contractStatus === 'Active';
  const { contractDuration: years } = data;
  // The heading counts from 1, so index 0 is shown as 1, and a missing deed number becomes a dash.
  // Any type other than Electronic, even none, is labelled manual. The duration is tested against
  // undefined and not for truth, so 0 years is still put into words.
  return (
    <ExpandableRow
      title={
        strings('rentalContract.titleDeed', { deedNumber: index + 1 }) + leftToRight(data.titleDeed ?? '-')
      }
      {...row}
      style={styles.card}
    >
      <DashedLine />
      <Facts
        rows={[
          {
            label: strings('rentalContract.contractType'),
            value: strings(
              data.contractType === 'Electronic' ? 'rentalContract.electronic' : 'rentalContract.manual',
            ),
          },
          { label: strings('rentalContract.unitNumber'), value: data.unitNumber || '-' },
          {
            label: strings('rentalContract.contractStatus'),
            value: (
              <Text style={[styles.status, isActive && styles.active]}>
                {strings(isActive ? 'rentalContract.active' : 'rentalContract.inactive')}
              </Text>
            ),
          },
          { label: strings('rentalContract.annualValue'), value: rentOf(data) },
          { label: strings('rentalContract.startDate'), value: getDateSlash(data.startDate) },
          { label: strings('rentalContract.endDate'), value: getDateSlash(data.endDate) },
          { label: strings('rentalContract.nextDueDate'), value: getDateSlash(data.nextRentDueDate) },
          {
            label: strings('rentalContract.contractPeriod'),
            value: paymentsOf(data),
          },
          {
            label: strings('rentalContract.contractDuration'),
            value: years === undefined ? undefined : strings('rentalContract.years', { count: years }),
          },
          {
            label: strings('rentalContract.lastPayment'),
            value: getDateSlash(data.lastRentalPaymentDate) ?? '-',
          },
        ]}
      />
    </ExpandableRow>
  );
}

/**
 * `active` stands after `status` in the style array, so its green replaces the gold.
 */
const styles = StyleSheet.create({
  card: {
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
  status: { ...fonts.fontFamilySemiBold(), color: tone.gold },
  active: { color: tone.green },
});
