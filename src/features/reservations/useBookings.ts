import type { ReservedKind } from '#/domain/reservation/reservation';
import { consts } from '#/services/names/consts';
import { useApp } from '#/state/actions';
import { useAnswer } from '#/state/answers';
import { usePages } from '#/state/pages';
import { useOnFocus } from '#/state/useOnFocus';
import { fetchMyBookingList, fetchMyUnitBookingList, selectBookings } from './state/bookings';

const pageSize = consts.LRP_MIN_COUNT;

/** The user's bookings of one kind. The first page loads again on focus and on return to the app. */
export function useBookings(kind: ReservedKind) {
  const held = useApp(selectBookings);
  const isUnit = kind === 'unit';
  const list = isUnit
    ? {
        rows: held.myUnitBookingdata,
        total: held.myBookingUnitCount,
        busy: held.isUnitFetching || held.isUnitPaginating,
        failed: held.mybookingUnitFail || held.isUnitPaginationError,
        ended: held.isPageUnitFinished,
      }
    : {
        rows: held.myBookingdata,
        total: held.myBookingPlotCount,
        busy: held.isListFetching || held.isPaginating,
        failed: held.mybookingFail || held.isPaginationError,
        ended: held.isPageFinished,
      };
  const { send } = useAnswer((isUnit ? fetchMyUnitBookingList : fetchMyBookingList).type);
  const pages = usePages({
    ...list,
    held: list.rows.length,
    size: pageSize,
    first: 1,
    query: kind,
    isAnswered: true,
    load: page =>
      send({
        data: { param: { page, pageSize, onlyCount: false, ...(isUnit && { entityType: consts.PROJECT }) } },
      }),
  });
  useOnFocus(pages.restart, undefined, 0);
  return { ...list, ...pages };
}
