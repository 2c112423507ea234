import type { Id } from '#/domain/listing/listingRecord';
import { phoneNumberRegex, userNameRegex } from '#/domain/people/patterns';
import {
  PROPERTY_SCHEDULE_URL,
  SIMILLAR_SUCCESS_PROPERTIES_API,
  URL_WHATSAPP_CONNECT,
} from '#/services/endpoints/leads';
import { type Ask, ok, refuse, route } from '../../server/route';
import { type Found, isFree, offerOf, search } from '../listings/listings';
import { cardsFor } from '../saved/marks';

/** Leads with this mobile number are refused. */
const BLOCKED_NUMBER = '599999999';

/** Stores the lead of a form, unless its name or number is not accepted. */
function takeLead({ state, say, body }: Ask<object>, name = '', phone = '') {
  if (!userNameRegex.test(name)) return refuse({ name: [say('The name is not valid.', 'الاسم غير صحيح.')] });
  if (phone === BLOCKED_NUMBER || !phoneNumberRegex.test(phone))
    return refuse(say('This number cannot send requests.', 'لا يمكن إرسال الطلبات من هذا الرقم.'));
  state.leads.push(body);
  return ok();
}

/** Three listings and a project in the same city from other advertisers who can be called. */
function similarSellers(ask: Ask<{ property_id: Id }>) {
  const { world } = ask.state;
  const model = offerOf(world, ask.body.property_id);
  if (!model) return ok({ properties: [] });
  const wish = {
    cityId: model.district.city.id,
    propertyFor: model.type === 'plan' ? undefined : model.purpose,
    excludePropertiesId: [model.id],
  };
  const isReachable = ({ offer }: Found) =>
    offer.advertiser.phone &&
    offer.advertiser !== model.advertiser &&
    (offer.type !== 'listing' || isFree(offer));
  const isAlike = ({ offer }: Found) =>
    model.type !== 'listing' || (offer.type === 'listing' && offer.kind === model.kind);
  const homes = search(world, { ...wish, properties: true })
    .filter(isReachable)
    .filter(isAlike);
  const projects = search(world, { ...wish, project: true }).filter(isReachable);
  const found = [...homes.slice(0, 1), ...projects.slice(0, 1), ...homes.slice(1, 3)];
  return ok({ properties: found.map(cardsFor(ask)) });
}

export const leads = [
  route<{ name: string; mobile: string }>('POST', URL_WHATSAPP_CONNECT, ask =>
    takeLead(ask, ask.body.name, ask.body.mobile),
  ),
  route<{ Name: string; Phone: string }>('POST', PROPERTY_SCHEDULE_URL, ask =>
    takeLead(ask, ask.body.Name, ask.body.Phone),
  ),
  route('POST', SIMILLAR_SUCCESS_PROPERTIES_API, similarSellers),
];
