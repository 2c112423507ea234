import { shallowEqual } from 'react-redux';
import { CHILD_KINDS, type ChildKind } from '#/features/units/kinds';
import { readList } from '#/features/units/state/lists';
import { useApp } from '#/state/actions';

/** The loaded units of the open project or plots of the open plan. They leave the saved items along with it. */
export function useLoadedChildren(kind: ChildKind) {
  const { select, full, short } = CHILD_KINDS[kind];
  return useApp(
    state => [full, short].flatMap(({ names }) => readList(select(state), names).rows),
    shallowEqual,
  );
}
