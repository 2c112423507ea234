/*
 * Offers the history's statuses as a list of checkboxes in a sheet. `Choices` keeps a draft of the
 * ticked statuses, which the rows and the clear button change without telling the caller. The
 * apply button hands the draft to `onApply`; closing the sheet is up to the caller.
 */
import { type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { PageBody, PageFoot } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { getAmountStatus } from '#/domain/money/movements';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

/** The statuses that the history can be narrowed to, in the order in which they are shown and sent. */
const walletHistoryFilteredData = [
  consts.CREDITED,
  consts.BLOCKED,
  consts.REVERSED,
  consts.DEBITED,
  consts.WITHDRAW_REQUEST,
  consts.WITHDRAW_SUCCESSFUL,
  consts.WITHDRAW_FAILED,
];

/**
 * `onApply` receives an empty array when nothing is ticked, so callers must take that as a valid
 * choice.
 */
type FiltersProps = { applied: readonly string[]; onApply: (status: string[]) => void };

/** The history's status filter. Each opening starts from what is applied, and only "Apply" changes that. */
export const FiltersPopup = ({ ref, ...rest }: FiltersProps & { ref?: Ref<SheetHandle> }) => (
  <Sheet ref={ref} label={strings('EWallet.filterTitle')}>
    <Choices {...rest} />
  </Sheet>
);

function Choices({ applied, onApply }: FiltersProps) {
  // The copy serves as the first value only. A change of `applied` while `Choices` stays mounted
  // doesn't reach the draft.
  const [ticked, setTicked] = useState([...applied]);
  // Flips the tapped status and leaves the others: a slug stays if it is either ticked or tapped,
  // but not both. With BLOCKED and DEBITED ticked, tapping CREDITED gives CREDITED, BLOCKED,
  // DEBITED, and tapping BLOCKED leaves DEBITED. Filtering the full list, not the ticked one,
  // keeps its order however the user taps, and drops a status that the list doesn't have.
  const toggle = (tapped: string) =>
    setTicked(walletHistoryFilteredData.filter(slug => ticked.includes(slug) !== (slug === tapped)));
  return (
    <>
      <View style={styles.head}>
        <Text role="heading" style={styles.title}>
          {strings('EWallet.filterTitle')}
        </Text>
        <Press text={strings('EWallet.clear')} onPress={() => setTicked([])} />
      </View>
      <PageBody style={styles.choices}>
        {walletHistoryFilteredData.map(slug => (
          <ChoiceRow
            key={slug}
            mark="check"
            label={getAmountStatus(slug)}
            chosen={ticked.includes(slug)}
            style={styles.choice}
            onPress={() => toggle(slug)}
          />
        ))}
      </PageBody>
      <PageFoot>
        <Press look="filled" text={strings('EWallet.apply')} onPress={() => onApply(ticked)} />
      </PageFoot>
    </>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 48, paddingHorizontal: 16 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraLarge(), flex: 1 },
  choices: { gap: 0, paddingTop: 0, paddingBottom: 8 },
  choice: { minHeight: 46 },
});
