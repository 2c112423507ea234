import { type Ref, useImperativeHandle, useRef } from 'react';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { useWindowHeight } from '#/platform/windowSize';
import { strings } from '#/services/texts';
import { FiltersPage, type FiltersPageProps } from '../screens/FiltersPage';

type FilterSheetProps = Omit<FiltersPageProps, 'onClose'> & { ref?: Ref<SheetHandle> };

/** The filter page over a list or a map. */
export function FilterSheet({ ref, ...page }: FilterSheetProps) {
  const sheet = useRef<SheetHandle>(null);
  const height = useWindowHeight() - 25;
  const close = () => sheet.current?.close();
  useImperativeHandle(ref, () => ({ open: () => sheet.current?.open(), close }));
  return (
    <Sheet ref={sheet} label={strings('filter.filters')} height={height} hasGrip={false}>
      <FiltersPage {...page} onClose={close} />
    </Sheet>
  );
}
