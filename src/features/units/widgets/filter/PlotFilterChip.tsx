import { useRef } from 'react';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { type ChildFilter, calculatePropertyCount } from '#/domain/units/childFilter';
import { plotPresets } from '#/domain/units/presets';
import { useWindowHeight } from '#/platform/windowSize';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { updatePresetFilterDataPlots, updateTempFilterDataPlots } from '../../state/plots';
import { FilterChip } from './FilterChip';
import { PlotFilterSheet } from './PlotFilterSheet';

/** Counts the groups that the applied plot filter sets, and opens the sheet on a copy of it. */
export function PlotFilterChip({ filter }: { filter: ChildFilter }) {
  const dispatch = useAppDispatch();
  const sheet = useRef<SheetHandle>(null);
  const height = useWindowHeight() - 25;
  const count = calculatePropertyCount(filter);
  const title = strings('filter.filters');
  const open = () => {
    dispatch(updateTempFilterDataPlots(filter));
    dispatch(updatePresetFilterDataPlots(plotPresets(filter)));
    sheet.current?.open();
  };
  return (
    <>
      <FilterChip
        text={title}
        glyph={ICONOGRAPHY.FILTER_NEW}
        isSet={count > 0}
        count={count}
        onPress={open}
      />
      <Sheet ref={sheet} title={title} height={height}>
        <PlotFilterSheet onClose={() => sheet.current?.close()} />
      </Sheet>
    </>
  );
}
