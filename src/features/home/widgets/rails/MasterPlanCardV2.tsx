import { useState } from 'react';
import { useStore } from 'react-redux';
import { planQuery } from '#/domain/search/plans';
import { fetchMuhakatatList, selectPlanList } from '#/features/plans/state/list';
import { selectPlanSearch } from '#/features/search/selectors';
import { muhakatatResetInitialState } from '#/features/search/state/plans';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { isRTL, strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import type { AppStore } from '#/state/store';
import { useAsk } from '#/state/useAsk';
import { selectHome } from '../../state/home';
import { ListingRail } from './ListingRail';

const PLACE = { screen: consts.HOME_SCREEN_PAGE, previous: consts.HOME_SCREEN_PAGE };

/** Master plans of the whole country. */
export function MasterPlanCardV2() {
  const store = useStore() as AppStore;
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const plans = useApp(state => selectPlanList(state).allSaudiMasterPlanList);
  const isFetching = useApp(state => selectPlanList(state).isListFetching);

  // Asked for once: the plans' own page uses the same list, and its filters may change beneath this one.
  const [params] = useState(() => {
    const state = store.getState();
    return {
      ...planQuery(selectPlanSearch(state)),
      cityId: 0,
      isCallingFromHome: selectHome(state).dataLang === (isRTL() ? consts.AR : consts.EN),
    };
  });
  useAsk(fetchMuhakatatList({ params }));

  const seeAll = () => {
    dispatch(muhakatatResetInitialState());
    navigation.navigate(routes.MUHAKATAT_PAGE_ROUTE, { fromHome: true });
  };
  return (
    <ListingRail
      heading={strings('homeRevamp._muhakatat')}
      section={events.MASTERPLAN}
      items={plans}
      isLoading={isFetching && !plans?.length}
      look="homePlan"
      place={PLACE}
      onSeeAll={Number(plans?.length) > 1 ? seeAll : undefined}
    />
  );
}
