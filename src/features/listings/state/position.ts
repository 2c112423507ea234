import { dataAction } from '#/state/actions';

declare module '#/state/actions' {
  interface AppActions {
    /** The card at this index of a list was opened; the results keep it for "next" and "previous". */
    UPDATE_CURRENT_POSITION: { data: { currentPosition: number } };
  }
}

export const setUpdateCurrentPosition = dataAction('UPDATE_CURRENT_POSITION');
