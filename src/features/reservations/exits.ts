import { StackActions } from '@react-navigation/native';
import { DOORS } from '#/domain/content/doors';
import type { Id } from '#/domain/listing/listingRecord';
import { type Reservation, reservedKind } from '#/domain/reservation/reservation';
import { selectEventData } from '#/features/listings/openListing';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { type Destination, routes } from '#/services/names/routes';
import { goTo, type Navigation } from '#/services/navigation';
import { useApp } from '#/state/actions';

/** The plots or units that are still available in the same plan or project. */
export function useSuggestions(reservation: Reservation, isRefundStatus?: true): Destination {
  const params = {
    propertyTypeParam: consts.PROPERTY_BUY,
    compoundId: reservation.compoundId,
    reserveSuggest: true,
    eventData: useApp(selectEventData),
    ...(isRefundStatus && { isRefundStatus }),
  };
  return reservedKind(reservation) === 'unit'
    ? { route: routes.COMPOUND_ALL_RESERVE_SUGGEST_UNITS, params }
    : { route: routes.MUHAKATAT_ALL_RESERVE_SUGGEST_PLOTS, params };
}

/** Puts another page in place of this one. The item's own page goes too if it lies right beneath: it is out of date. */
export function replaceWithItem(navigation: Navigation, reservation: Reservation, next: Destination) {
  const { propertyId = '', compoundId = '' } = reservation;
  const item = DOORS[reservedKind(reservation)]({ id: propertyId, compoundId });
  const beneath = navigation.getState().routes.at(-2);
  const { params } = (beneath?.params ?? {}) as { params?: { id?: Id } };
  if (beneath?.name === item.route && same(params?.id, propertyId))
    navigation.dispatch({ ...StackActions.pop(), source: beneath.key });
  goTo(navigation.replace, next);
}
