import type { PickersState } from '#/features/search/state/pickers';
import type { AppState } from '#/state/actions';

declare module '#/state/actions' {
  interface AppState {
    /** The plan screens' copy of the place pickers' lists. */
    muhakatatLocationFilterReducer: PickersState;
  }
}

export const selectPlanPlaces = (state: AppState) => state.muhakatatLocationFilterReducer;
