import { useEffect, useEffectEvent, useReducer, useRef, useState } from 'react';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { loanAffordabiltyPercentage } from '#/domain/money/affordability';
import {
  DownPaymentSliderDefaultValue,
  eligibleLoanAmount,
  type Lender,
  mortgageOf,
  mortgageValueOf,
  termsOf,
} from '#/domain/money/mortgage';
import { actionSaveContactFilledData, type TypedContact } from '#/features/leads/state/whatsAppLead';
import { type OpenListing, useTrackDetail } from '#/features/listings/openListing';
import { usePersonId } from '#/features/session/selectors';
import { useProblem } from '#/features/session/signIn';
import { useCreation } from '#/features/unsettled/useCreation';
import { consts } from '#/services/names/consts';
import { useAppDispatch } from '#/state/actions';
import { salePriceOf } from '../../mortgage';
import { setMonthlyEMI, submitCalculatorLeadData } from '../../state/actions';
import { activeTab, type CalculatorAction, initialState, reducer } from '../../state/calculator';
import { monthlyAmount } from '../fields';
import { useIncome } from './rows';

type Borrower = { obligations: string; age?: number };

/** One calculator's inputs, result and lead, shared by its tabs and its sheet. */
export function useCalculator(listing: OpenListing, lender: Lender) {
  const dispatchToStore = useAppDispatch();
  const trackDetail = useTrackDetail();
  const { tell } = useProblem();
  const sheetRef = useRef<SheetHandle>(null);
  const [calculatorState, dispatch] = useReducer(reducer, initialState);
  const terms = termsOf(lender);
  const [percent, setPercent] = useState(DownPaymentSliderDefaultValue);
  const [tenure, setTenure] = useState(terms.TenureSliderMax);

  const listingId = listing.view.id;
  const price = salePriceOf(listing);
  const mortgageValue = mortgageValueOf(price, percent, tenure, terms);
  const calculatedNumber = mortgageOf(price, mortgageValue);
  const instalment = Number(calculatedNumber.montlyEMI);
  useEffect(() => {
    dispatchToStore(setMonthlyEMI({ data: instalment }));
  }, [instalment, dispatchToStore]);

  // The bank gets both results, whichever tab is open. So a change in one tab may update the others' results.
  const income = useIncome();
  const [borrower, setBorrower] = useState<Borrower>({ obligations: '' });
  // When the store forgets a guest's income, their obligations and age are forgotten too.
  const forget = useEffectEvent(() => income === undefined && setBorrower({ obligations: '' }));
  const person = usePersonId();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each person
  useEffect(() => void forget(), [person]);
  const owed = borrower.obligations === '' ? 0 : monthlyAmount(borrower.obligations);
  // Without an age there is no result: the slider's lowest age would promise most users too much.
  const payments =
    income && borrower.age && owed !== undefined ? eligibleLoanAmount(income, owed, borrower.age) : undefined;
  useEffect(() => dispatch({ type: 'ELIGIBLE_RESULT_DATA', data: { result: payments } }), [payments]);

  /** The instalment that the user typed. It counts until the calculated instalment, `over`, changes. */
  const [typed, setTyped] = useState<{ text: string; over: number }>();
  const borne = typed?.over === instalment ? typed.text : String(Math.round(instalment));
  const part = borne === '' ? 0 : monthlyAmount(borne);
  const share = income && part !== undefined ? loanAffordabiltyPercentage(income, part) : undefined;
  useEffect(() => {
    // The bank's scale ends at 100.
    dispatch({ type: 'AFFORDABLE_RESULT_DATA', data: { affordableResult: share && Math.min(share, 100) } });
  }, [share]);

  const show = (view: CalculatorAction) => {
    dispatch(view);
    sheetRef.current?.open();
  };
  const lead = useCreation(submitCalculatorLeadData.type, {
    ok: () => show({ type: 'LEAD_SUBMIT_SUCCESS', data: { isShowThankYou: true } }),
    failed: tell,
  });
  const submitLead = (contact: TypedContact) => {
    const leadData = {
      entity_id: listingId,
      mobile: contact.phoneNumber,
      code: consts.COUNTRY_CODE,
      user_name: contact.userName,
      client_id: lender.id,
      total: calculatedNumber.homeEstimate,
      lead_interval: tenure,
      lead_percent: mortgageValue.interestRate,
      annuity: calculatedNumber.montlyEMI,
      calc_type: activeTab(calculatorState).lead,
      eligible_amount: calculatorState.eligibleResult,
      affordability_status: calculatorState.affordableResult,
    };
    lead.send({ data: { leadData } });
    dispatchToStore(actionSaveContactFilledData(contact));
  };

  const calculator = {
    calculatorState,
    dispatch,
    terms,
    mortgageValue,
    calculatedNumber,
    setPercent,
    setTenure,
    borrower,
    setBorrower,
    /** All that the borrower can pay back, including the interest. */
    payments,
    /** The instalment that the user typed, or else the calculated one. */
    borne,
    setBorne: (text: string) => setTyped({ text, over: instalment }),
    /** How much of the income the instalment takes, in per cent. */
    share,
    /** Opens the sheet on a view. */
    show,
    submitLead,
    isSending: lead.busy,
    /** The calculator's events end in the name of the open tab. */
    track: (event: string, more?: Record<string, unknown>) => {
      trackDetail(event + calculatorState.currentSelectedTab, more);
    },
  };
  return [calculator, sheetRef] as const;
}

export type CalculatorProps = { calculator: ReturnType<typeof useCalculator>[0] };
