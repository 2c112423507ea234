import { compoundReportListReducer, compoundReportSaga } from './state/projectReport';
import { reportListReducer, reportSaga } from './state/report';

export const detail = {
  slices: { reportListReducer, compoundReportListReducer },
  watchers: [reportSaga, compoundReportSaga],
};
