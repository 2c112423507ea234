import { shallowEqual } from 'react-redux';
import type { Id } from '#/domain/listing/listingRecord';
import { CHILD_KINDS, type ChildKind } from '#/features/units/kinds';
import { readList } from '#/features/units/state/lists';
import { same } from '#/services/formats';
import { useApp } from '#/state/actions';

/** The units of this project or plots of this plan that the lists hold. They leave the saved items along with it. */
export function useLoadedChildren(kind: ChildKind, parentId?: Id) {
  const { select, full, short } = CHILD_KINDS[kind];
  return useApp(
    state =>
      [full, short]
        .flatMap(({ names }) => readList(select(state), names).rows)
        .filter(({ compoundDetails }) => same(compoundDetails?.compundId, parentId)),
    shallowEqual,
  );
}
