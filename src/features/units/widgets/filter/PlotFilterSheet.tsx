import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { Press } from '#/components/buttons/Press';
import { Page, PageBody, PageFoot } from '#/components/pages/Page';
import { tone } from '#/components/theme/colors';
import { propertyPriceData } from '#/domain/search/filterTables';
import { type ChildFilter, calculatePropertyCount } from '#/domain/units/childFilter';
import type { PlotPresets } from '#/domain/units/presets';
import { Card } from '#/features/filters/widgets/Card';
import { FilterTypeWrapper } from '#/features/filters/widgets/controls/FilterTypeWrapper';
import { selectEventData } from '#/features/listings/openListing';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import type { AppStore } from '#/state/store';
import {
  resetFilterPagePlots,
  selectPlots,
  updateFilterDataPlots,
  updateFilterDataPlotsAction,
} from '../../state/plots';
import { CountButton } from './CountButton';
import { AvailabilitySection, PriceSection, SizeSection } from './sections';

function appliedEvent({ priceRange, propertySizeRange, type }: ChildFilter) {
  const part = (name: string, values?: ChildFilter['type']) => (values?.length ? `${name}:${values}` : '');
  return {
    [params.VIEW_COUNT]: propertySizeRange?.length,
    [params.FILTER_APPLIED]: [
      part(params.PRICE, priceRange),
      part(params.PROPERTY_SIZE, propertySizeRange),
      part(params.PURPOSE, type),
    ].join(),
    [params.SCREEN_NAME]: params.FILTER_MDP,
  };
}

/** The content of the plot filter sheet. It edits the pending filter, which only its main button applies. */
export function PlotFilterSheet({ onClose }: { onClose: () => void }) {
  const store = useStore() as AppStore;
  const presets = useApp(state => selectPlots(state).selectedFilterDataPlots);
  const pending = useApp(state => selectPlots(state).tempfilterDataPlots);
  const change = (changes: Partial<PlotPresets>) => store.dispatch(updateFilterDataPlotsAction(changes));
  const apply = () => {
    store.dispatch(updateFilterDataPlots({ ...pending, page: 0 }));
    trackEventName(events.FiLTER_MUHAKATAT, appliedEvent(pending), selectEventData(store.getState()));
    onClose();
  };
  const form = { presets, change };
  return (
    <Page style={styles.page}>
      <PageBody style={styles.sections}>
        <Card>
          <FilterTypeWrapper
            name={consts.PROPPERTY_TYPE}
            mainTitle={strings('muhaktatDetails.purpose')}
            data={presets.tempPurposeData}
            setData={tempPurposeData => change({ tempPurposeData })}
            isMultipleSelection
          />
        </Card>
        <PriceSection {...form} steps={propertyPriceData} />
        <SizeSection {...form} />
        <AvailabilitySection {...form} kind="plot" />
      </PageBody>
      <PageFoot style={styles.foot}>
        <Press
          look="plain"
          text={strings('filter.clearFilters')}
          disabled={!calculatePropertyCount(pending) && Boolean(pending.showAvailableOnly)}
          onPress={() => store.dispatch(resetFilterPagePlots())}
        />
        <CountButton kind="plot" pending={pending} onPress={apply} style={styles.apply} />
      </PageFoot>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: tone.page },
  sections: { gap: 12, padding: 12 },
  foot: { flexDirection: 'row' },
  apply: { flex: 1 },
});
