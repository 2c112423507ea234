import { SINGLE_PROPERTY_URL } from '#/services/endpoints/listings';
import { ok, route } from '../../server/route';
import { listingAsked } from '../detail/detail';
import { cardOf } from '../listings/cards';

/** The listing of a tapped pin. */
export const mapCards = [
  route('GET', `${SINGLE_PROPERTY_URL}:id`, ask => ok(cardOf(listingAsked(ask), ask))),
];
