/** The calculator's tabs, with each one's name in events and in leads. */
export const tabButtons = [
  { id: 0, title: 'calculator.mortgageCalculator', event: 'Mortgage', lead: 'mortgage' },
  { id: 1, title: 'calculator.loanEligibility', event: 'LoanEligibility', lead: 'eligible' },
  { id: 2, title: 'calculator.affordability', event: 'Affordability', lead: 'affordability' },
] as const;

/** A calculator section's own state: its tab, the tabs' last results, and which view its sheet shows. */
export type CalculatorState = {
  applySheetVisible: boolean;
  mortgageSheetVisible: boolean;
  affordabilitySheetVisible: boolean;
  isShowThankYou?: boolean;
  currentSelectedTab: string;
  affordableBreakDownText?: string;
  eligibleResult?: number;
  affordableResult?: number;
};

export type CalculatorAction =
  | { type: 'APPLY_NOW_CTA' | 'MORTGAGE_BREAK_DOWN_CTA' }
  | { type: 'AFFORDABILITY_BREAK_DOWN_CTA'; data: { affordableBreakDownText: string } }
  | { type: 'ELIGIBLE_RESULT_DATA'; data: { result?: number } }
  | { type: 'AFFORDABLE_RESULT_DATA'; data: { affordableResult?: number } }
  | { type: 'LEAD_SUBMIT_SUCCESS'; data: { isShowThankYou: boolean } }
  | { type: 'SET_CURRENT_TAB_SELECTION'; data: { index?: number } };

const NO_VIEW = {
  applySheetVisible: false,
  mortgageSheetVisible: false,
  affordabilitySheetVisible: false,
  isShowThankYou: false,
};

export const initialState: CalculatorState = { ...NO_VIEW, currentSelectedTab: 'Mortgage' };

export function reducer(state: CalculatorState, action: CalculatorAction): CalculatorState {
  switch (action.type) {
    case 'APPLY_NOW_CTA':
      return { ...state, ...NO_VIEW, applySheetVisible: true };
    case 'MORTGAGE_BREAK_DOWN_CTA':
      return { ...state, ...NO_VIEW, mortgageSheetVisible: true };
    case 'AFFORDABILITY_BREAK_DOWN_CTA':
      return { ...state, ...NO_VIEW, affordabilitySheetVisible: true, ...action.data };
    case 'ELIGIBLE_RESULT_DATA':
      return { ...state, eligibleResult: action.data.result };
    case 'AFFORDABLE_RESULT_DATA':
    case 'LEAD_SUBMIT_SUCCESS':
      return { ...state, ...action.data };
    case 'SET_CURRENT_TAB_SELECTION':
      return { ...state, currentSelectedTab: tabButtons[action.data.index ?? 0]?.event ?? '' };
  }
}

export const activeTab = ({ currentSelectedTab }: CalculatorState) =>
  tabButtons.find(({ event }) => event === currentSelectedTab) ?? tabButtons[0];
