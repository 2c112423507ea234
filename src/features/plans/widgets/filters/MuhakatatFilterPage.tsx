import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { BackButtonComponent } from '#/components/headers/BackButtonComponent';
import { HeaderRow } from '#/components/headers/HeaderRow';
import { Page, PageBody } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { chooseOnly, selectedChipAsText, wholeRange } from '#/domain/search/filters';
import { propertyPriceData, propertySizeData } from '#/domain/search/filterTables';
import { planQuery, rangeEntry } from '#/domain/search/plans';
import { FilterCard } from '#/features/filters/widgets/controls/FilterCard';
import { trackEventName, trackScreenName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { setFbEventName } from '#/services/names/params';
import { strings } from '#/services/texts';
import { useAnswer } from '#/state/answers';
import { usePlanFilters } from '../../usePlanFilters';
import { MuhakatatFilterOptionCard, PriceRange, SizeRange } from './controls';
import { FilterFooter } from './FilterFooter';

/** All filters of the plan list. They are edited in a draft, which only the footer applies. */
export function MuhakatatFilterPage({ onClose }: { onClose: () => void }) {
  const { criteria, applied, apply } = usePlanFilters();
  const [purposes, setPurposes] = useState(applied.purposes);
  const [price, setPrice] = useState(applied.price);
  const [size, setSize] = useState(applied.size);
  const selection = [
    rangeEntry(consts.PROPERTY_PRICE, price),
    { name: consts.PROPPERTY_TYPE, data: purposes },
    rangeEntry(consts.PROPERTY_SIZE, size),
  ];

  const params = planQuery({ ...criteria, propertyStatus: purposes, selectedFilter: selection }, 0, false);
  /** How many plans the draft finds; nothing if nobody could tell. */
  const [count, setCount] = useState<number | undefined>(0);
  const { busy, send } = useAnswer('MUHAKATAT_COUNT_REQUEST', {
    ok: ({ data }) => setCount(data?.count ?? 0),
    failed: () => setCount(undefined),
  });
  const ask = () => send({ data: { params } });
  const begin = useEffectEvent(ask);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each draft is counted
  useLayoutEffect(() => begin(), [JSON.stringify(params)]);

  const appliedPurposes = applied.purposes.flatMap(({ id, selected }) => (selected ? id : [])).join('_');
  useEffect(() => {
    trackScreenName(setFbEventName(events.FILTER_VIEW_SCREEN, appliedPurposes || 'all'));
  }, [appliedPurposes]);

  const reset = () => {
    setPurposes(chooseOnly(purposes));
    setPrice(wholeRange(propertyPriceData));
    setSize(wholeRange(propertySizeData));
  };
  const confirmFilters = () => {
    apply(purposes, selection);
    onClose();
    trackEventName(events.FILTER_MUHAKATAT_EVENT, {
      view_count: count,
      filter_applied: selectedChipAsText(selection),
    });
  };

  return (
    <Page>
      <HeaderRow
        isInside
        start={<BackButtonComponent onPress={onClose} />}
        title={strings('filter.filters')}
        end={<Press look="link" text={strings('newfilter.reset')} onPress={reset} style={styles.reset} />}
      />
      <PageBody style={styles.body}>
        <FilterCard
          filterTitle={strings('muhaktatDetails.purpose')}
          verticalHeight={16}
          wrapperStyle={styles.section}
          filterChild={
            <View style={styles.chips}>
              <MuhakatatFilterOptionCard value={purposes} onChange={setPurposes} />
            </View>
          }
        />
        <FilterCard
          filterTitle={strings('newfilter.priceWithSAR')}
          verticalHeight={16}
          wrapperStyle={styles.section}
          filterChild={<PriceRange value={price} onChange={setPrice} />}
        />
        <FilterCard
          filterTitle={strings('filter.plotSizeTitle')}
          verticalHeight={16}
          filterChild={<SizeRange value={size} onChange={setSize} />}
        />
      </PageBody>
      <FilterFooter
        componenet="fp"
        isMuhakatat
        propertiesCount={count}
        isFilterFetching={busy}
        confirmFilters={confirmFilters}
        onRetry={count === undefined && !busy ? ask : undefined}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  reset: { minHeight: 44, paddingHorizontal: 0 },
  body: { gap: 0, paddingHorizontal: 0, paddingTop: 0 },
  section: { paddingBottom: 20, borderBottomWidth: 1, borderColor: tone.line },
  chips: { paddingHorizontal: 16 },
});
