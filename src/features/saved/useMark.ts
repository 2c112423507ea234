import type { Id } from '#/domain/listingRecord';
import { isMarked, type MarkName } from '#/domain/marks';
import { useApp } from '#/state/actions';

/** Whether a listing carries a mark, for its tags and its pin. */
export const useMark = (kind: MarkName, id?: Id | null) =>
  useApp(state => isMarked(state.personalizeDataReducer, kind, { id }));
