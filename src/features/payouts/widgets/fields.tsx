/*
 * Holds the form parts of a withdrawal: the IBAN, the looked-up bank name, the amount and the
 * consent. None of them keeps state of its own here; values come in as props and changes go out
 * through callbacks, so the form that renders them owns the data.
 */
import type { Ref } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { Field, type FieldProps } from '#/components/fields/Field';
import { NumberField } from '#/components/fields/numberFields';
import { Bubble, type BubbleHandle } from '#/components/notices/Bubble';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { amountText, withCurrency } from '#/domain/money/money';
import { typedIban } from '#/domain/typing/typed';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import type { BankLookup } from '../useBankName';

/**
 * `onChangeText` is taken out of the props and set after the spread, so the caller gets the text
 * that `typedIban` returns and not the raw input. The props before the spread are defaults: a
 * `maxLength` passed in replaces 44.
 */
export const IbanField = ({ onChangeText, ...field }: FieldProps) => (
  <Field
    latin
    label={strings('EWallet.Iban')}
    start={consts.SA}
    maxLength={44}
    autoCapitalize="characters"
    autoCorrect={false}
    {...field}
    onChangeText={text => onChangeText?.(typedIban(text))}
  />
);

/**
 * Can't be typed in; name, error and spinner all follow the state of the lookup.
 */
export const BankField = ({ bank }: { bank: BankLookup }) => (
  <Field
    editable={false}
    label={strings('EWallet.bankName')}
    placeholder={strings('EWallet.bankFromIban')}
    value={bank.name}
    error={bank.problem}
    end={bank.busy ? <ActivityIndicator aria-label={strings('app.loading')} color={tone.accent} /> : null}
  />
);

/** The amount of a withdrawal; a `balance` shows below it. */
export const WithdrawalField = ({ balance, ...field }: FieldProps & { balance?: number }) => (
  <NumberField
    label={strings('EWallet.amountTitle')}
    placeholder={strings('EWallet.enterAmount')}
    isMoney
    digits={15}
    end={strings('app.currency')}
    info={
      balance === undefined
        ? null
        : `${strings('auctionWallet.CurrentBalence')} ${withCurrency(amountText(balance))}`
    }
    {...field}
  />
);

/**
 * The ref is only handed on to the bubble, so a callback ref fits too.
 */
type ConsentProps = { ref: Ref<BubbleHandle>; isGiven: boolean; onChange: (isGiven: boolean) => void };

/** The confirmation of the bank details. Its ref opens the bubble that asks for it. */
export function Consent({ ref, isGiven, onChange }: ConsentProps) {
  // Shared by the row and the bubble's anchor, so both flip the same `isGiven`. The tick changes
  // once the parent passes the new value back.
  const toggle = () => onChange(!isGiven);
  return (
    <Bubble
      ref={ref}
      text={strings('EWallet.pleaseConfirmThis')}
      onAnchorPress={toggle}
      anchorStyle={styles.anchor}
      anchor={
        <ChoiceRow
          mark="check"
          chosen={isGiven}
          label={strings('EWallet.confiramtion')}
          labelStyle={styles.consent}
          onPress={toggle}
        />
      }
    />
  );
}

const styles = StyleSheet.create({
  anchor: { alignSelf: 'stretch' },
  consent: { ...fontSize.fontSizeSmallRegular(), color: tone.slate },
});
