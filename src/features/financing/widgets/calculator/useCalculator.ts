import { useEffect, useReducer, useRef, useState } from 'react';
import type { SheetHandle } from '#/components/sheets/Sheet';
import {
  DownPaymentSliderDefaultValue,
  type Lender,
  mortgageOf,
  mortgageValueOf,
  termsOf,
} from '#/domain/money/mortgage';
import { actionSaveContactFilledData, type TypedContact } from '#/features/leads/state/whatsAppLead';
import { type OpenListing, useTrackDetail } from '#/features/listings/openListing';
import { useProblem } from '#/features/session/signIn';
import { useCreation } from '#/features/unsettled/useCreation';
import { consts } from '#/services/names/consts';
import { useAppDispatch } from '#/state/actions';
import { salePriceOf } from '../../mortgage';
import { setMonthlyEMI, submitCalculatorLeadData } from '../../state/actions';
import { activeTab, type CalculatorAction, initialState, reducer } from '../../state/calculator';
import { useIncome } from './rows';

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

  // Both results rest on the income, and would reach the bank without it.
  const hasIncome = useIncome() !== undefined;
  useEffect(() => {
    if (hasIncome) return;
    dispatch({ type: 'ELIGIBLE_RESULT_DATA', data: {} });
    dispatch({ type: 'AFFORDABLE_RESULT_DATA', data: { affordableResult: undefined } });
  }, [hasIncome]);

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
