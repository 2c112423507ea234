import type { Body } from '#/features/listings/state/detail/actions';
import { inHoldsTurn } from '#/features/payments/state/checkout';
import { isAccepted } from '#/features/units/state/lists';
import { REMOVE_PRE_RESERVE_URL } from '#/services/endpoints/reservations';
import { plainAction } from '#/state/actions';
import { request, watch } from '#/state/request';

declare module '#/state/actions' {
  interface AppActions {
    /** Releases the hold that the back end puts on a plot or unit while it is being paid. */
    REMOVE_PRE_RESERVE_REQUEST: undefined;
  }
}

/** The kind under which it is kept that something may be held. */
export const HOLD = 'hold';

export const removeFromPreReserved = plainAction('REMOVE_PRE_RESERVE_REQUEST');

export const holdSaga = watch({
  every: {
    REMOVE_PRE_RESERVE_REQUEST: request({
      on: 'REMOVE_PRE_RESERVE_REQUEST',
      personal: true,
      // The page that closes asks for it, and so does whoever sees to its end.
      send: (api, _, { answers }) =>
        inHoldsTurn(() => api.get<Body<unknown>>(REMOVE_PRE_RESERVE_URL, { once: true }), answers.sessions),
      accept: isAccepted,
    }),
  },
});
