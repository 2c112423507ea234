import { useRef, useState } from 'react';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { getPremiumFilterData, isWhole, type Range, updateFilter, wholeRange } from '#/domain/search/filters';
import { PROPERTY_SORT_BY, propertyPriceData, type SortOption } from '#/domain/search/filterTables';
import { rangeEntry } from '#/domain/search/plans';
import { ChoicePanel } from '#/features/filters/widgets/quick/ChoicePanel';
import { SortSheet } from '#/features/filters/widgets/quick/SortSheet';
import { openIn, useWidgetBar } from '#/features/filters/widgets/quick/useWidgetBar';
import { WidgetBar } from '#/features/filters/widgets/quick/WidgetBar';
import { updatePlanSorting } from '#/features/search/state/plans';
import { trackEventName } from '#/services/analytics';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { strings, type TextKey } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { usePlanFilters } from '../../usePlanFilters';
import { MuhakatatFilterOptionCard, PriceRange } from './controls';

const [BUDGET, PURPOSE, SORT] = [0, 1, 2];

const trackSort = ({ title }: SortOption) =>
  trackEventName(events.SORT_BY_FILTER_EVENT, {
    sort_type: strings(title as TextKey),
    [params.SCREEN_TYPE]: consts.MUHAKATAT_LIST,
  });

/** The chips over the plan list: budget and purpose open a panel, the order a sheet. */
export function MuhakataFilter() {
  const dispatch = useAppDispatch();
  const { criteria, applied, apply } = usePlanFilters();
  const { widgetStatus, onWidgetPress, closeFilter } = useWidgetBar();
  const sorting = useRef<SheetHandle>(null);
  const { sortBy = PROPERTY_SORT_BY } = criteria;
  const isSorted = !same(sortBy.id, PROPERTY_SORT_BY.id);
  const purposeText = getPremiumFilterData(
    [{ name: consts.PROPPERTY_TYPE, data: applied.purposes }],
    consts.PROPPERTY_TYPE,
  );

  const press = (position: number) => {
    if (position !== SORT) return onWidgetPress(position);
    closeFilter();
    sorting.current?.open();
    trackSort(sortBy);
  };
  const confirmFilters = ({ purposes, price }: typeof applied) => {
    const { name, data } = rangeEntry(consts.PROPERTY_PRICE, price);
    apply(purposes, updateFilter(name, criteria.selectedFilter, data));
    closeFilter();
  };

  return (
    <>
      <WidgetBar
        widgetStatus={widgetStatus}
        onPress={press}
        widgets={[
          {
            position: BUDGET,
            text: strings('newfilter.budget'),
            isApplied: !isWhole(applied.price, propertyPriceData),
          },
          {
            position: PURPOSE,
            text: purposeText || strings('muhaktatDetails.purpose'),
            isApplied: Boolean(purposeText),
          },
          {
            position: SORT,
            text: strings(isSorted ? (sortBy.title as TextKey) : 'newfilter.Sort'),
            isApplied: isSorted,
            icon: ICONOGRAPHY.SORTING,
          },
        ]}
        panel={
          openIn(widgetStatus) === BUDGET ? (
            <BudgetPanel
              start={applied.price}
              onConfirm={price => confirmFilters({ ...applied, price })}
              onLeave={closeFilter}
            />
          ) : (
            <ChoicePanel title={strings('muhaktatDetails.purpose')} onLeave={closeFilter}>
              <MuhakatatFilterOptionCard
                value={applied.purposes}
                onChange={purposes => confirmFilters({ ...applied, purposes })}
              />
            </ChoicePanel>
          )
        }
      />
      <SortSheet
        ref={sorting}
        chosen={sortBy}
        track={trackSort}
        onChoose={sortBy => dispatch(updatePlanSorting({ sortBy }))}
      />
    </>
  );
}

type BudgetPanelProps = { start: Range; onConfirm: (price: Range) => void; onLeave: () => void };

function BudgetPanel({ start, onConfirm, onLeave }: BudgetPanelProps) {
  const [price, setPrice] = useState(start);
  return (
    <ChoicePanel
      title={strings('newfilter.budget_sar')}
      onClear={() => setPrice(wholeRange(propertyPriceData))}
      onConfirm={() => onConfirm(price)}
      onLeave={onLeave}
    >
      <PriceRange value={price} onChange={setPrice} paddingHorizontal={false} />
    </ChoicePanel>
  );
}
