import { joinReducers } from '#/state/slice';
import { plotListReducer, plotListSaga } from './state/plots';
import { rejectionReducer, rejectionSaga } from './state/rejection';
import { unitListReducer, unitListSaga } from './state/units';

/**
 * A unit of a project and a plot of a master plan are one thing: `units/kinds.ts` holds what differs, and lists,
 * cards, filters, reservation and bookings take a kind. `developments` keeps projects and plans by id, and
 * `projectPages` has the four pages as lists of blocks. The lists and their filter belong to the page of the
 * project, plan, unit or plot, with all that opens from it; only what is suggested after a missed reservation has
 * its own. A list loads again on every return (`useChildList`), because a reservation may have taken a row.
 */
export const units = {
  slices: {
    unitListReducer,
    muhakatatDetailReducer: joinReducers(plotListReducer, rejectionReducer),
  },
  watchers: [unitListSaga, plotListSaga, rejectionSaga],
};
