import { type Ref, useImperativeHandle, useRef } from 'react';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { ListSheet } from '#/components/sheets/ListSheet';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { PROPERTY_SORT_BY, propertySorting, type SortOption } from '#/domain/search/filterTables';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { events } from '#/services/names/events';
import { type EventParams, setFbEventName } from '#/services/names/params';
import { strings, type TextKey } from '#/services/texts';

type SortSheetProps = {
  ref?: Ref<SheetHandle>;
  /** The order that the user has chosen; choosing it again does nothing. Without one, the default applies. */
  chosen?: SortOption;
  onChoose: (option: SortOption) => void;
  /** More parameters for the analytics events. */
  eventParam?: EventParams;
  /** Sends the list's own analytics event in place of the usual ones. */
  track?: (option: SortOption) => void;
};

/** A stored order that is no longer offered counts as the default one. */
export const offeredSort = (stored?: SortOption) =>
  stored && (propertySorting.find(({ id }) => same(id, stored.id)) ?? PROPERTY_SORT_BY);

/** The orders that a list of listings can have. */
export function SortSheet({ ref, chosen, onChoose, eventParam, track }: SortSheetProps) {
  const sheet = useRef<SheetHandle>(null);
  useImperativeHandle(ref, () => ({
    open: () => sheet.current?.open(),
    close: () => sheet.current?.close(),
  }));
  const choose = (option: SortOption) => {
    if (same(option.id, chosen?.id)) return;
    sheet.current?.close();
    onChoose(option);
    if (track) return track(option);
    const order = option.title?.replace('filter.', '') ?? '';
    trackEventName(setFbEventName(events.OPTION_SELECTED_SORT_EVENT, order), eventParam);
    trackEventName(events.SORT_BY_FILTER_EVENT, eventParam, { sortby_value: order });
  };
  return (
    <ListSheet
      ref={sheet}
      title={strings('filter.sortBy')}
      rows={propertySorting}
      draw={item => (
        <ChoiceRow
          chosen={same(item.id, (chosen ?? PROPERTY_SORT_BY).id)}
          label={strings(item.title as TextKey)}
          onPress={() => choose(item)}
        />
      )}
    />
  );
}
