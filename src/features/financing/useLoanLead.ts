import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { tellLeft } from '#/components/notices/outcomes';
import type { Id } from '#/domain/listing/listingRecord';
import { useProblem } from '#/features/session/signIn';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { partners } from '#/services/names/partners';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { LOAN_OCCUPATIONS, occupationOf } from './occupations';
import {
  type LoanResponse,
  mortgageZavivoBankAction,
  mortgageZavivoBankSetStep,
  mortgageZavivoBankStepOne,
} from './state/actions';
import { completedLead, type LoanParams, openingLead } from './state/leads';

export type WorkValues = { age: string; employmentMode: Id; monthlyIncome: string };

const idOf = ({ status, data }: LoanResponse) => (status !== false && data?.lead_id) || null;

/**
 * Posts the opening lead on mount, and the completed lead on `complete`. The completed lead waits for the
 * response to the opening one and carries the id from it, or null if that failed. Any other id would
 * overwrite another application.
 */
export function useLoanLead(params: LoanParams) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { tell, clear } = useProblem();
  const applicant = useApp(state => state.propertyDetailReducer.mortgageStepOneData);
  const income = useApp(state => state.propertyDetailReducer.monthly_Income);
  const [lead] = useState(() => openingLead(params, applicant ?? {}, income));
  /** Undefined until the opening lead has been answered. */
  const leadId = useRef<Id | null>(undefined);
  const submitted = useRef<WorkValues>(undefined);
  const [isQueued, setIsQueued] = useState(false);

  const track = (event: string, screen_type: string, more?: object) => {
    const occupation = occupationOf(LOAN_OCCUPATIONS, submitted.current?.employmentMode);
    const own = { screen_type, bank_name: partners.ORVANE_BANK, previous_screen: lead.sourceModule };
    trackEventName(event, own, occupation && { emp_mode: strings(occupation.label) }, more);
  };

  const completed = useAnswer(mortgageZavivoBankAction.type, {
    ok(response) {
      if (!idOf(response)) return tell(response.status === false && response.message);
      const { conversionPrice = 0, city = '' } = params.data?.propertyInfo ?? {};
      track(events.LOAN_SUCCESSFULL_SUBMISSION_DISPLAY, partners.Loan_offer_detail_page, {
        property_price: conversionPrice,
        city,
        city_id: lead.cityId,
        property_type: lead.propertyType,
      });
      navigation.goBack();
      dispatch(mortgageZavivoBankSetStep(2));
    },
    failed: tell,
    left: tellLeft,
  });
  const sendIfReady = () => {
    if (!submitted.current) return;
    setIsQueued(leadId.current === undefined);
    if (leadId.current === undefined) return;
    const { age, employmentMode, monthlyIncome } = submitted.current;
    const slug = occupationOf(LOAN_OCCUPATIONS, employmentMode)?.slug;
    const bankData = completedLead(lead, leadId.current, {
      employmentMode: slug,
      age: Number(age),
      monthlyIncome,
    });
    completed.send({ data: { bankData } });
  };

  const opened = (id: Id | null) => {
    leadId.current = id;
    sendIfReady();
  };
  const opening = useAnswer(mortgageZavivoBankAction.type, {
    ok: response => opened(idOf(response)),
    failed: () => opened(null),
    // The user may have submitted the form and left before the server answered the opening lead.
    left: ({ end, body }) => opened(end === 'ok' ? idOf(body as LoanResponse) : null),
  });
  const open = useEffectEvent(() => {
    const REDF_beneficiary = lead.isREDF === 1 ? consts.YES : consts.NO;
    track(events.LOAN_GET_STARTED_CLICKED, partners.Loan_offer_page, { REDF_beneficiary });
    dispatch(mortgageZavivoBankStepOne(lead));
    dispatch(mortgageZavivoBankSetStep(1));
    opening.send({ data: { bankData: lead } });
  });
  useEffect(() => open(), []);

  return {
    busy: isQueued || completed.busy,
    complete(work: WorkValues) {
      clear();
      submitted.current = work;
      track(events.LOAN_SUBMIT_1_CLICKED, partners.Loan_offer_detail_page_1);
      sendIfReady();
    },
  };
}
