import { shallowEqual } from 'react-redux';
import { getLocationInfoObject } from '#/domain/places/places';
import { verifiedIn } from '#/features/filters/state/count';
import { CountLine } from '#/features/filters/widgets/quick/CountLine';
import { selectSearch } from '#/features/search/selectors';
import { updateSortingBy } from '#/features/search/state/context';
import { isRTL } from '#/platform/direction';
import { strings } from '#/services/texts';
import { useApp, useAppDispatch } from '#/state/actions';

/** How many results there are in the chosen place, and the order that they stand in. */
export function SortingWidget() {
  const dispatch = useAppDispatch();
  const { count, isLoading, where, sortBy, isVerifiedSRP } = useApp(
    state => ({
      count: state.propertyListReducer.propertyCount ?? 0,
      isLoading: state.propertyListReducer.isFetching,
      where: selectSearch(state).locationInfo,
      sortBy: selectSearch(state).sortBy,
      isVerifiedSRP: verifiedIn(state, 'results'),
    }),
    shallowEqual,
  );
  const place = isRTL() ? where?.zoneNameAr || where?.cityNameAr : where?.zoneName || where?.cityName;
  const found = strings('newfilter.results', { count });
  return (
    <CountLine
      text={`${strings('search.properties')} ${strings('app.in')} ${place ?? ' '} | ${found}`}
      isLoading={isLoading}
      sortBy={sortBy}
      onSort={sortBy => dispatch(updateSortingBy({ sortBy, isVerifiedSRP }))}
      eventParam={getLocationInfoObject({
        cityName: where?.cityName ?? undefined,
        zoneName: where?.zoneName ?? undefined,
      })}
    />
  );
}
