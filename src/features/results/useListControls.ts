import { useFilterEvent } from '#/features/filters/useFilterEvent';
import { resetMapBoxPropertiesAction } from '#/features/search/state/map';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useAppDispatch } from '#/state/actions';

/** What the filter and map buttons of a result list do before their page opens. */
export function useListControls(isProjectOnlySRP: boolean) {
  const dispatch = useAppDispatch();
  const { fireEvent } = useFilterEvent({ isProjectOnlySRP });
  return {
    trackFilterPress: () => fireEvent(events.MAIN_FILTER_CLICKED, consts.SRP_LIST_PAGE),
    prepareMap() {
      dispatch(resetMapBoxPropertiesAction(true));
      fireEvent(events.SWITCH_TO_MAP_SRP_LIST_EVENT, consts.SRP_LIST_PAGE);
      fireEvent(events.MAP_VIEW_EVENT, consts.SRP_LIST_PAGE, { placement: consts.MAP_VIEW_MOBILE });
    },
  };
}
