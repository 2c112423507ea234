/*
 * Lists the holder, bank, account number and IBAN of a payout account in a sheet, and leads from
 * there to the withdraw request page in edit mode. The edit press only notes the wish in a ref
 * flag and closes the sheet through the parent's ref. The move to the page waits for the sheet's
 * `onHide`, which reads the flag; a sheet closed in another way leaves it false and goes nowhere.
 */
import { type RefObject, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { PageBody } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Facts } from '#/components/words/Facts';
import { Text } from '#/components/words/Text';
import { grouped } from '#/domain/money/iban';
import type { WithdrawStatus } from '#/features/wallet/state/actions';
import { leftToRight } from '#/services/formats';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useHolderName } from '../useHolderName';

/**
 * An object ref and not a callback ref, since the edit press itself reads `ref.current`.
 */
type Props = { ref: RefObject<SheetHandle | null>; account: WithdrawStatus };

/** The sheet with the payout account, and the way to change it. */
export function WalletAccountDetail({ ref, account }: Props) {
  const navigation = useAppNavigation();
  const holder = useHolderName();
  // A ref and not state, so `afterClosing` reads the latest value without a render in between.
  const wantsEdit = useRef(false);
  const afterClosing = () => {
    if (wantsEdit.current) navigation.push(routes.WALLET_WITHDRAW_REQUEST_PAGE, { isEditRequested: true });
    // Cleared on each hide, or a later plain dismissal would push the edit page again.
    wantsEdit.current = false;
  };
  return (
    <Sheet ref={ref} title={strings('AddMoney.accDetails')} onHide={afterClosing}>
      <PageBody style={styles.body}>
        <Text style={styles.text}>{strings('EWallet.allTheRequesed')}</Text>
        <Facts
          rows={[
            { label: strings('AddMoney.accountName'), value: holder },
            { label: strings('EWallet.bankName'), value: account.bankName },
            { label: strings('AddMoney.accountNo'), value: account.acNo },
            { label: strings('AddMoney.IBANNo'), value: leftToRight(grouped(account.iban)) },
          ]}
        />
        <Text style={styles.tip}>{strings('EWallet.yourAccReq')}</Text>
        <Press
          look="filled"
          text={strings('EWallet.editDetails')}
          onPress={() => {
            // Set before `close()`, so that the flag is there however soon `onHide` follows.
            wantsEdit.current = true;
            ref.current?.close();
          }}
        />
      </PageBody>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  body: { gap: 12, paddingTop: 0 },
  text: { color: tone.slate },
  tip: { ...fontSize.fontSizeSmall(), color: tone.quiet },
});
