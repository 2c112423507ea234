import { type Ref, useImperativeHandle, useRef } from 'react';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { useWindowHeight } from '#/platform/windowSize';
import { strings } from '#/services/texts';
import type { FilterMode } from '../modes';
import { FiltersPage } from '../screens/FiltersPage';

/** The filter page over a list or a map. */
export function FilterSheet({ ref, mode }: { ref?: Ref<SheetHandle>; mode: FilterMode }) {
  const sheet = useRef<SheetHandle>(null);
  const height = useWindowHeight() - 25;
  const close = () => sheet.current?.close();
  useImperativeHandle(ref, () => ({ open: () => sheet.current?.open(), close }));
  return (
    <Sheet ref={sheet} label={strings('filter.filters')} height={height} hasGrip={false}>
      <FiltersPage mode={mode} onClose={close} />
    </Sheet>
  );
}
