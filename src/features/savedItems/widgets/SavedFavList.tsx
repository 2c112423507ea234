import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { shallowEqual } from 'react-redux';
import { isPropertyExist, savedOf } from '#/domain/listing/marks';
import { PropertySimilarCard } from '#/features/listings/widgets/PropertyRail';
import { PropertyCardSkeleton } from '#/features/listings/widgets/placeholders';
import { selectMarks } from '#/features/saved/selectors';
import { fetchHomeFavoriteProperties } from '#/features/saved/state/actions';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { getToggleTabsWithCount } from '../counts';
import { useMarkedView } from '../useMarkedView';

const { PROPERTY_BUY: SALE, PROPERTY_RENT: RENT, MIN_PERSONALIZE_COUNT: MOST } = consts;
const PURPOSES = [
  { id: SALE, propertyTitle: 'profileRevamp.buy' },
  { id: RENT, propertyTitle: 'profileRevamp.rent' },
] as const;

/**
 * The newest saved homes, for the home page. Without any it takes no room. After the first heart on the page itself it
 * comes with the next visit: it would push the pressed card away.
 */
export function SavedFavList() {
  const navigation = useAppNavigation();
  const read = useMarkedView();
  const sale = useApp(state => savedOf(selectMarks(state), SALE), shallowEqual);
  const rent = useApp(state => savedOf(selectMarks(state), RENT), shallowEqual);
  const came = useApp(state => selectMarks(state).favouriteHomeList) ?? [];
  const isBusy = useApp(state => selectMarks(state).isHomeFavFetching === true);
  const [chosen, setChosen] = useState<string>(SALE);

  const hasBoth = sale.length > 0 && rent.length > 0;
  const purpose = hasBoth ? chosen : rent.length ? RENT : SALE;
  const fav = purpose === RENT ? rent : sale;

  const hasAny = fav.length > 0;
  const isFocused = useIsFocused();
  const [isOffered, setIsOffered] = useState(hasAny);
  if (!isFocused && isOffered !== hasAny) setIsOffered(hasAny);

  useAsk(isOffered && hasAny && fetchHomeFavoriteProperties({ favParam: { fav, pageSize: MOST } }));
  // The last answer may be about the other purpose, or hold what has been removed since.
  const homes = came.filter(({ id }) => isPropertyExist(id, fav)).slice(0, MOST);

  if (!isOffered || !hasAny || !(homes.length || isBusy)) return null;
  const seeAll = () =>
    navigation.navigate(routes.FAVORITE_PAGE_ROUTE, {
      params: { sourcePage: consts.HOME_SEE_ALL, propertyTypeSelected: purpose },
    });
  return (
    <PropertySimilarCard
      heading={strings('home.savedproperties')}
      data={homes}
      read={read}
      loading={<PropertyCardSkeleton />}
      parentScreen={consts.HOME_SCREEN_PAGE}
      look="home"
      onSeeAllPress={fav.length > MOST ? seeAll : null}
      toggle={
        hasBoth
          ? {
              options: getToggleTabsWithCount(PURPOSES, [sale.length, rent.length]),
              chosen: purpose,
              onChoose: setChosen,
            }
          : undefined
      }
    />
  );
}
