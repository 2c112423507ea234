import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { Press } from '#/components/buttons/Press';
import { Chips } from '#/components/choices/Chips';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { choose, optionLabel } from '#/domain/search/filters';
import { NewRangeSlideWrapper } from '#/features/filters/widgets/controls/NewRangeSlideWrapper';
import { useBus } from '#/services/bus';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import type { AppState } from '#/state/actions';
import { applyChanges, QUICK_FILTERS, type QuickFilter, type QuickFilterKind } from './quickFilters';

declare module '#/services/bus' {
  interface BusEvents {
    /** A pill of the projects, or of the master plans, asks for its quick filter. */
    QUICK_FILTER_CTA_SELECTION: QuickFilterKind;
    MASTERPLAN_QUICK_FILTER: QuickFilterKind;
  }
}

/** One quick filter at a time; only Apply writes it into the search. */
export function FilterBottomSheet() {
  const sheet = useRef<SheetHandle>(null);
  const [kind, setKind] = useState<QuickFilterKind>(consts.PROPPERTY_TYPE);
  const open = (asked: QuickFilterKind) => {
    setKind(asked);
    sheet.current?.open();
  };
  useBus('QUICK_FILTER_CTA_SELECTION', open);
  useBus('MASTERPLAN_QUICK_FILTER', open);
  const filter = QUICK_FILTERS[kind];
  return (
    <Sheet ref={sheet} title={strings(filter.title)}>
      <Content key={kind} filter={filter} onApplied={() => sheet.current?.close()} />
    </Sheet>
  );
}

function Content({ filter, onApplied }: { filter: QuickFilter; onApplied: () => void }) {
  const store = useStore<AppState>();
  const [opened] = useState(store.getState);
  const [data, setData] = useState(() => filter.start(opened));
  const apply = () => {
    for (const action of applyChanges(filter, data, store.getState())) store.dispatch(action);
    onApplied();
  };
  return (
    <View style={styles.content}>
      {filter.steps ? (
        <NewRangeSlideWrapper
          name={filter.name}
          dropdownData={filter.steps(opened)}
          defaultSelectedRange={[Number(data[0]?.min), Number(data[0]?.max)]}
          pressSelectedRange={([min, max]) => setData([{ min, max }])}
          containerStyle={styles.range}
        />
      ) : (
        <Chips
          label={strings(filter.title)}
          options={data
            .filter(option => filter.isShown?.(option, opened) ?? true)
            .map(option => ({ id: option.id, text: optionLabel(option, filter.name) ?? '' }))}
          chosen={data.flatMap(({ id, selected }) => (selected && id !== undefined ? id : []))}
          onChoose={({ id }) => setData(choose(data, id, 'many'))}
          chipStyle={[styles.chip, filter.isTiled && styles.tile]}
        />
      )}
      <Press look="filled" text={strings('filter.applyBtn')} onPress={apply} />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 24, padding: 16, paddingTop: 4 },
  range: { paddingHorizontal: 0 },
  chip: { minHeight: 36, borderRadius: 8 },
  tile: { flex: 1, minHeight: 44 },
});
