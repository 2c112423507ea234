import { CommonActions } from '@react-navigation/native';
import { type Reservation, reservedKind } from '#/domain/reservation/reservation';
import { consts } from '#/services/names/consts';
import { type Destination, routes } from '#/services/names/routes';
import type { Navigation } from '#/services/navigation';

/** The plots or units that are still available in the same plan or project. */
export const suggestionsFor = (reservation: Reservation, isRefundStatus?: true): Destination => ({
  route:
    reservedKind(reservation) === 'unit'
      ? routes.COMPOUND_ALL_RESERVE_SUGGEST_UNITS
      : routes.MUHAKATAT_ALL_RESERVE_SUGGEST_PLOTS,
  params: {
    propertyTypeParam: consts.PROPERTY_BUY,
    compoundId: reservation.compoundId,
    reserveSuggest: true,
    ...(isRefundStatus && { isRefundStatus }),
  },
});

/** Replaces this screen and the one beneath it, whose item is out of date. The stack's first screen always stays. */
export function replaceWithOpener(navigation: Navigation, { route, params }: Destination) {
  const state = navigation.getState();
  const stack = [...state.routes.slice(0, Math.max(state.routes.length - 2, 1)), { name: route, params }];
  navigation.dispatch(CommonActions.reset({ ...state, index: stack.length - 1, routes: stack }));
}
