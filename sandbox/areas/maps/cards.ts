import { COMPOUND_DETAIL_URL, SINGLE_PROPERTY_URL } from '#/services/endpoints/listings';
import { type Ask, ok, route, Stop } from '../../server/route';
import { cardOf } from '../listings/cards';

function cardAsked(ask: Ask, type: 'listing' | 'project', id = '') {
  const found = ask.state.world.find(id);
  if (found?.type !== type) throw new Stop(404, ask.say('No such listing', 'الإعلان غير موجود'));
  return ok(cardOf(found, ask));
}

/** The listing or project of a tapped pin. */
export const mapCards = [
  route('GET', `${SINGLE_PROPERTY_URL}:id`, ask => cardAsked(ask, 'listing', ask.params.id)),
  route('GET', COMPOUND_DETAIL_URL, ask => cardAsked(ask, 'project', ask.query.projectId)),
];
