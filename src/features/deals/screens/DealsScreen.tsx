import { useEffect, useEffectEvent } from 'react';
import { dealsCityOf } from '#/domain/search/deals';
import { trackEventName } from '#/services/analytics';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { useApp, useAppDispatch } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { actionDealsCityRequest, selectDeals } from '../state/deals';
import { useDealsSearch } from '../useDealsSearch';
import { DealsList, DealsLoading } from '../widgets/DealsList';
import { DealsOnBoarding } from '../widgets/DealsOnBoarding';

/** Homes in one city that are like what the person last showed interest in. */
export function DealsScreen() {
  const dispatch = useAppDispatch();
  const cities = useApp(state => selectDeals(state).dealsCityData);
  const hasFailed = useApp(state => selectDeals(state).dealsCityFail);
  useAsk(!cities && actionDealsCityRequest());
  const { search, choose } = useDealsSearch();

  const city = search && cities && dealsCityOf(search, cities);
  // Somebody who leaves without choosing a city has been here too.
  const opened = useEffectEvent(() =>
    trackEventName(events.SCREEN_NAVIGATION + consts.DEALS, {
      city: city?.name ?? '',
      city_id: city?.cityId,
    }),
  );
  const isKnown = Boolean(search && cities);
  useEffect(() => {
    if (isKnown) opened();
  }, [isKnown]);

  if (city) return <DealsList search={search} city={city} cities={cities} onChoose={choose} />;
  const isFirstVisit = search && !search.cityId;
  if (!isFirstVisit && !(search && cities) && !hasFailed) return <DealsLoading />;
  return (
    <DealsOnBoarding
      cities={cities}
      hasFailed={hasFailed}
      onRetry={() => dispatch(actionDealsCityRequest())}
      onSelectionCity={choose}
    />
  );
}
