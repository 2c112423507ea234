/*
 * Gathers the routes of the detail pages. Those for a single listing find their record through
 * listingAsked, which throws a 404, so the builders after it can rely on a real listing.
 */
import {
  PROPERTY_ADDITIONAL_INFO_URL,
  PROPERTY_AMENITIES_URL,
  PROPERTY_DETAIL_URL,
} from '#/services/endpoints/detail';
import { type Ask, ok, route, Stop } from '../../server/route';
import type { Listing } from '../../world/records';
import { asSent } from '../listings/cards';
import { additionalOf, amenitiesOf } from './amenities';
import { developments } from './developments';
import { licencePage } from './licence';
import { detailOf } from './record';
import { reports } from './reports';

/** The listing that the path's `:id` names: by its id or, as links do, by its slug. */
export function listingAsked({ state, params, say }: Omit<Ask, 'body'>): Listing {
  // The part after the last hyphen is the id: villa-riyadh-512 gives 512, and a plain 512 stays
  // whole.
  const found = state.world.find(params.id?.split('-').at(-1) ?? '');
  // The world also finds projects and plans, which are refused here.
  if (found?.type !== 'listing') throw new Stop(404, say('No such listing', 'الإعلان غير موجود'));
  return found;
}

export const detail = [
  licencePage,
  ...developments,
  ...reports,
  route('GET', `${PROPERTY_DETAIL_URL}/:id`, ask => ok(detailOf(listingAsked(ask), ask))),
  route('GET', `${PROPERTY_AMENITIES_URL}/:id`, ask => {
    const listing = listingAsked(ask);
    return ok(asSent(listing, amenitiesOf(listing, ask)));
  }),
  route('GET', `${PROPERTY_ADDITIONAL_INFO_URL}/:id`, ask => ok(additionalOf(listingAsked(ask), ask))),
];
