import type { Fact } from '#/components/words/Facts';
import { amountText, priceText } from '#/domain/money/money';
import { type Reservation, reservedKind } from '#/domain/reservation/reservation';
import { strings } from '#/services/texts';
import { KINDS } from '../../kinds';

/** What tells a plot or unit from its neighbours, which often share its title. */
export function reservedFacts(reservation: Reservation): Fact[] {
  const { number, salePrice } = reservation.plotDetail ?? {};
  const { number: numberLabel, parent } = KINDS[reservedKind(reservation)];
  return [
    { label: strings(numberLabel), value: number },
    { label: strings(parent), value: reservation.parentName },
    { label: strings('successPage.price'), value: salePrice ? priceText(amountText(salePrice)) : undefined },
  ];
}
