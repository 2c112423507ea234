import { shallowEqual } from 'react-redux';
import { getLocationInfoValue } from '#/domain/places/places';
import {
  chooseOnly,
  type FilterName,
  type Options,
  type Selection,
  selectedChipAsText,
  selectionOf,
  typesOf,
} from '#/domain/search/filters';
import { propertyStatusData } from '#/domain/search/filterTables';
import { isForProjects } from '#/domain/search/listingBody';
import { selectSearch } from '#/features/search/selectors';
import {
  updateFilterSelection,
  updatePropertyType,
  updatePurchaseOption,
} from '#/features/search/state/context';
import { useSearchCopy } from '#/features/search/state/copies';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { params } from '#/services/names/params';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { chosenTexts } from '../appliedEvents';
import { verifiedIn } from '../state/count';
import { useLiveCount } from '../useLiveCount';
import { ChoicePanel } from '../widgets/quick/ChoicePanel';
import { useFacets } from '../widgets/quick/useFacets';
import { openIn, openOnly, type Widgets } from '../widgets/quick/useWidgetBar';
import { FilterOptionCard } from './FilterOptionCard';

type MapFilterProps = {
  widgetStatus: Widgets;
  setWidgetStatus: (widgets: Widgets) => void;
  /** As events tell it. */
  screenName?: string;
  isProjectOnlySRP?: boolean;
};

const NAMES: readonly FilterName[] = [
  consts.PROPPERTY_TYPE,
  consts.BEDROOMS,
  consts.BATHROOMS,
  consts.PROPERTY_SIZE,
  consts.NEIGHBORHOODS,
  consts.PROPERTY_AGE,
  consts.FURNISHINGS,
  consts.PARKING_COUNT,
  consts.PROPERTY_PRICE,
];

/**
 * What the open widget of the quick filters lets one choose. Buying or renting counts at once and takes all filters
 * back; the rest counts when it is confirmed.
 */
export function MapFilter({ widgetStatus, setWidgetStatus, screenName, isProjectOnlySRP }: MapFilterProps) {
  const dispatch = useAppDispatch();
  const { purpose, category, places, choice: held } = useSearchCopy('projects');
  const { purchaseOption, isVerified, project } = useApp(
    state => ({
      purchaseOption: selectSearch(state).purchaseOption,
      isVerified: Boolean(verifiedIn(state, 'projects')),
      project: selectSearch(state).projectStatus,
    }),
    shallowEqual,
  );
  const status = (!isProjectOnlySRP && purchaseOption) || purpose;
  const { choice, facets } = useFacets(
    { ...held, propertyType: typesOf(category, held.propertyType) },
    purpose,
  );
  const selection = selectionOf(choice, NAMES);
  const draft = { purpose: status, category, selection, isVerified };
  const count = useLiveCount('projects', draft, isForProjects({ project }));

  const closeFilter = () => setWidgetStatus(openOnly(widgetStatus));
  const apply = (chosen: string, filters: Selection | null) => {
    dispatch(
      isProjectOnlySRP ? updatePropertyType({ propertyStatus: chosen }) : updatePurchaseOption(chosen),
    );
    dispatch(updateFilterSelection(filters));
    closeFilter();
  };
  const told = { [params.SCREEN_TYPE]: screenName, property_sub_category: category };
  const changeStatus = (statuses: Options) => {
    const chosen = String(statuses.find(({ selected }) => selected)?.id);
    apply(chosen, null);
    trackEventName(events.CHANGE_SERVICE, {
      ...told,
      change_to: chosen,
      [params.PREVIOUS_SCREEN]: screenName,
      placement: params.IN_QUICKFILTERS,
    });
  };
  const confirmFilters = () => {
    apply(status, selection);
    trackEventName(events.QUICK_FILTER_APPLIED, {
      ...told,
      filter_applied: selectedChipAsText(selection),
      ...getLocationInfoValue(places),
      service: status,
      ...chosenTexts(selection),
      show_verified: isVerified,
      placement: params.FROM_QUICKFILTERS,
    });
  };

  const position = openIn(widgetStatus);
  const [widget, facet] = [widgetStatus[position], facets[position]];
  return widget ? (
    <ChoicePanel
      title={strings(widget.header)}
      note={count === undefined ? '' : strings('newfilter.results', { count })}
      onClear={facet?.clear}
      onConfirm={facet && confirmFilters}
      onLeave={closeFilter}
    >
      {facet?.body ?? (
        <FilterOptionCard
          compo="map_filter"
          name={consts.PROPPERTY_STATUS}
          filterOptionData={chooseOnly(propertyStatusData, [status])}
          selectedFilterOption={changeStatus}
        />
      )}
    </ChoicePanel>
  ) : null;
}
