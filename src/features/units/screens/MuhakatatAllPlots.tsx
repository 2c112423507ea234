import type { ScreenProps } from '#/services/screens';
import { useAppDispatch } from '#/state/actions';
import { leavePlotFilter, updateFilterDataPlots, updateFilterDataPlotsAction } from '../state/plots';
import { useChildFilter, useChildList } from '../useChildList';
import { useOnLeave } from '../useOnLeave';
import { ChildrenPage } from '../widgets/ChildrenPage';
import { PlotFilterChip } from '../widgets/filter/PlotFilterChip';

/** All plots of a plan. Leaving clears their filter, unless the plan's map lies beneath, which has a way to them too. */
export function MuhakatatAllPlots({ route }: ScreenProps<'MUHAKATAT_ALL_PLOTS'>) {
  const { compoundId, isMapScreen } = route?.params ?? {};
  const dispatch = useAppDispatch();
  const filter = useChildFilter('plot', compoundId);
  const list = useChildList('plot', 'full', filter);
  useOnLeave(() => (isMapScreen ? [] : leavePlotFilter()));
  const clear = () => {
    for (const action of leavePlotFilter()) dispatch(action);
    dispatch(updateFilterDataPlotsAction({ showAvailableOnly: false }));
    dispatch(updateFilterDataPlots({ compoundId, showAvailableOnly: false }));
  };
  return (
    <ChildrenPage kind="plot" parentId={compoundId} list={list} onClear={clear}>
      <PlotFilterChip filter={filter} />
    </ChildrenPage>
  );
}
