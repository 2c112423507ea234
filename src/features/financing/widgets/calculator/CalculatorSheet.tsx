import { useIsFocused } from '@react-navigation/native';
import { type RefObject, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { ConsentLine, MobileField, NameField } from '#/components/fields/contactFields';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { PageBody } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Facts } from '#/components/words/Facts';
import { Text } from '#/components/words/Text';
import { priceText } from '#/domain/money/money';
import type { CalculatedNumber } from '#/domain/money/mortgage';
import { namePhoneValidationSchema } from '#/domain/people/rules';
import { useContactForm } from '#/features/leads/leadForm';
import type { TypedContact } from '#/features/leads/state/whatsAppLead';
import { useDoor } from '#/features/session/useDoor';
import { openAddress } from '#/platform/phone';
import { isPage } from '#/platform/phoneTypes';
import type { LegalPage } from '#/services/legalPages';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import type { CalculatorState } from '../../state/calculator';
import type { CalculatorProps } from './useCalculator';

const TITLES = {
  payment: 'calculator.myPaymentBreakDown',
  affordability: 'calculator.affordabilityBreakDown',
  form: 'calculator.btmTitle',
} as const;

function viewOf(state: CalculatorState) {
  if (state.mortgageSheetVisible) return 'payment';
  if (state.affordabilitySheetVisible) return 'affordability';
  return state.isShowThankYou ? 'thanks' : 'form';
}

type CalculatorSheetProps = CalculatorProps & { sheetRef: RefObject<SheetHandle | null>; loanUrl?: string };

/** The calculator's sheet: a breakdown, then the lead form, then the thank-you view. */
export function CalculatorSheet({ sheetRef, calculator, loanUrl }: CalculatorSheetProps) {
  const { calculatorState, track } = calculator;
  const isFocused = useIsFocused();
  const go = useDoor();
  const close = () => sheetRef.current?.close();

  const submit = (contact: TypedContact) => {
    calculator.submitLead(contact);
    close();
  };
  const { field, send } = useContactForm(namePhoneValidationSchema, submit, { busy: calculator.isSending });

  // The sheet closes for the privacy and terms pages, and opens again on the way back.
  const isAway = useRef(false);
  useEffect(() => {
    if (!isFocused || !isAway.current) return;
    isAway.current = false;
    sheetRef.current?.open();
  }, [isFocused, sheetRef]);
  const leaveFor = (page: LegalPage) => {
    isAway.current = true;
    go('webPage', page);
  };

  const view = viewOf(calculatorState);
  const trackForm = (event: string) => () => calculatorState.applySheetVisible && track(event);
  const apply = () => {
    calculator.dispatch({ type: 'APPLY_NOW_CTA' });
    track(events.MORTGAGE_APPLIED_EVENT);
  };

  return (
    <Sheet
      ref={sheetRef}
      title={view === 'thanks' ? null : strings(TITLES[view])}
      label={strings('calculator.thankTitle')}
      closesOnDrag={view !== 'payment'}
      hasGrip
      onShow={trackForm(events.MORTGAGE_POPUP_OPENED_EVENT)}
      onHide={trackForm(events.MORTGAGE_POPUP_CLOSED_EVENT)}
    >
      {view === 'thanks' ? (
        <LeadSuccessComponet calculator={calculator} loanUrl={loanUrl} onClose={close} />
      ) : view === 'form' ? (
        <PageBody style={styles.body}>
          <Text style={styles.text}>{strings('calculator.btmSubTitle')}</Text>
          <View style={styles.fields}>
            <NameField {...field('userName')} />
            <MobileField {...field('phoneNumber')} />
            <ConsentLine onOpen={leaveFor} />
          </View>
          <Press look="filled" text={strings('scheduleProperty.submit')} onPress={() => send()} />
        </PageBody>
      ) : (
        <PageBody style={styles.body}>
          {view === 'payment' ? (
            <BreakDownMortgage calculatedNumber={calculator.calculatedNumber} />
          ) : (
            <Text style={styles.text}>{calculatorState.affordableBreakDownText}</Text>
          )}
          <Press look="filled" text={strings('calculator.applyNow')} onPress={apply} />
        </PageBody>
      )}
    </Sheet>
  );
}

const AMOUNTS = [
  ['calculator.estHomeBudget', 'homeEstimate'],
  ['calculator.principalAmount', 'principalAmout'],
  ['calculator.interestAmount', 'interestPay'],
] as const;

const BreakDownMortgage = ({ calculatedNumber }: { calculatedNumber: CalculatedNumber }) => (
  <Facts
    rows={AMOUNTS.map(([label, name]) => ({
      label: strings(label),
      value: priceText(Math.round(Number(calculatedNumber[name] ?? 0))),
    }))}
  />
);

type LeadSuccessProps = CalculatorProps & { loanUrl?: string; onClose: () => void };

function LeadSuccessComponet({ calculator: { track }, loanUrl = '', onClose }: LeadSuccessProps) {
  const finish = () => {
    onClose();
    track(events.MORTGAGE_GOTIT_CLICKED_EVENT);
  };
  const openLink = () => {
    openAddress(loanUrl);
    track(events.MORTGAGE_MORE_DETAIL_LINK_CLICKED_EVENT);
  };
  return (
    <>
      <OutcomePage
        tone="success"
        frame="sheet"
        title={strings('calculator.thankTitle')}
        lines={[strings('calculator.thankDes')]}
        buttons={[{ text: strings('calculator.gotIt'), onPress: finish }]}
      />
      {isPage(loanUrl) ? (
        <View style={styles.more}>
          <Text style={styles.knowMore}>{strings('calculator.thankKnowMore')}</Text>
          <Press
            look="link"
            role="link"
            icon="external-link"
            text={loanUrl}
            textStyle={styles.link}
            onPress={openLink}
          />
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  body: { paddingTop: 0 },
  text: { ...fontSize.fontSizeMedium(), lineHeight: 24, color: tone.quiet },
  fields: { gap: 6 },
  more: { marginTop: -8, paddingHorizontal: 8, paddingBottom: 8 },
  knowMore: { textAlign: 'center', color: tone.quiet },
  link: fontSize.fontSizeRegular(),
});
