import type { Id } from '#/domain/listing/listingRecord';
import { isMarked, type MarkName } from '#/domain/listing/marks';
import { useApp } from '#/state/actions';

/** Whether a listing carries a mark, for its tags and its pin. */
export const useMark = (kind: MarkName, id?: Id | null) =>
  useApp(state => isMarked(state.personalizeDataReducer, kind, { id }));
