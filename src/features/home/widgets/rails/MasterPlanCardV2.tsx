/*
 * Fetches the master plans for the home page and shows them as a rail. The answer comes back
 * through the plan list in the store, from which both the items and the loading flag are read.
 */
import { useState } from 'react';
import { muhakatatPropertySorting } from '#/domain/search/filterTables';
import { planQuery } from '#/domain/search/plans';
import { fetchMuhakatatList, selectPlanList } from '#/features/plans/state/list';
import { muhakatatResetInitialState } from '#/features/search/state/plans';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { isRTL, strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { selectHome } from '../../state/home';
import { ListingRail } from './ListingRail';

const PLACE = { screen: consts.HOME_SCREEN_PAGE, previous: consts.HOME_SCREEN_PAGE };

/** Master plans of the whole country. */
export function MasterPlanCardV2() {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const plans = useApp(state => selectPlanList(state).allSaudiMasterPlanList);
  const isFetching = useApp(state => selectPlanList(state).isListFetching);

  // Asked for once: the language of the rails comes with their answers.
  const [isCallingFromHome] = useState(
    useApp(state => selectHome(state).dataLang === (isRTL() ? consts.AR : consts.EN)),
  );
  // The city and the flag stand after the spread, so they win over what planQuery gives for the
  // same names.
  const params = { ...planQuery({ sortBy: muhakatatPropertySorting[0] }), cityId: 0, isCallingFromHome };
  useAsk(fetchMuhakatatList({ params }));

  // The search state of the plans is reset before the page opens, so that it doesn't start from an
  // earlier search.
  const seeAll = () => {
    dispatch(muhakatatResetInitialState());
    navigation.navigate(routes.MUHAKATAT_PAGE_ROUTE, { fromHome: true });
  };
  // The skeleton stands only while there is nothing to show; plans already held stay in view
  // during a new fetch. The way to all needs at least two plans: for one, or for a list not there
  // yet (NaN > 1 is false), it is left out.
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
