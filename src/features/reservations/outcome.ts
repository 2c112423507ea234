import { type Reservation, reservedKind } from '#/domain/reservation/reservation';
import { type PaymentStatusInfo, verdictOf } from '#/features/payments/state/checkout';
import { type Destination, routes } from '#/services/names/routes';
import { strings } from '#/services/texts';

/** The page that ends a reservation: reserved, paid but not reserved, or not paid. */
export function outcomeOf(reservation: Reservation, status: PaymentStatusInfo = {}): Destination {
  const { propertyId, compoundId, plotDetail: plotData, eventData } = reservation;
  const { isUnitReserved, fromCDP, fromMDP, parentName = '' } = reservation;
  const { transactionId, description } = status;
  const item = { propertyId, compoundId, plotData, isUnitReserved, fromCDP };
  if (verdictOf(status) !== 'paid')
    return {
      route: routes.PAYMENT_FAILED,
      params: { ...item, parentName, eventData, fromMDP, transactionId, status: description },
    };
  if (!status.isReserveStatus)
    return { route: routes.FAILED_REGISTRATION, params: { ...item, isReserve: true, payment: status } };
  return {
    route: routes.SUCCESS_REGISTRATION,
    params: {
      ...item,
      eventData,
      fromMDP,
      isReserve: true,
      transactionid: transactionId,
      RequestID: status.requestId,
      reservedAmount: status.amount,
      refNumber: status.refNo,
      address: [plotData?.title, plotData?.address].filter(Boolean).join(` ${strings('app.in')} `),
      salePrice: plotData?.salePrice,
      masterPlanName: reservedKind(reservation) === 'unit' ? '' : parentName,
    },
  };
}
