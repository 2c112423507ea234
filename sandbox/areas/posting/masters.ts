import { OTHER } from '#/domain/requirement/closing';
import { PPL_RENT_ID } from '#/domain/shortForms/values';
import { PROPERTY_TYPES_URL, TYPE_MASTER_URL } from '#/services/endpoints/posting';
import { consts } from '#/services/names/consts';
import { type Ask, ok, route } from '../../server/route';
import { kinds } from '../../world/kinds';
import { amenities, offersOf } from '../../world/words';

type Row = [id: number, slug: string, en: string, ar: string];

/** Lists that forms choose from, by their name. Their order counts: forms start with a certain place. */
const lists: Record<string, Row[]> = {
  requirement_listing_type: [
    [Number(consts.BUY_ID), 'req-buy', 'Buy', 'شراء'],
    [Number(consts.RENT_ID), 'req-rent', 'Rent', 'إيجار'],
  ],
  requirement_purchase_type: [
    [Number(consts.CASH_ID), 'cash', 'Cash', 'نقدًا'],
    [Number(consts.MORTGAGE_ID), 'mortgage', 'Mortgage', 'تمويل عقاري'],
  ],
  requirement_iam: [
    [431, 'property-seeker', 'Property Seeker', 'باحث عن عقار'],
    [432, 'broker', 'Broker', 'وسيط'],
  ],
  requirement_commercial_sub_type: [[441, 'inside-mall', 'Inside a mall', 'داخل مجمع تجاري']],
  requirement_fullfilment_failure_reasons: [
    [451, 'no-fit', 'The homes did not fit', 'العقارات غير مناسبة'],
    [452, 'too-expensive', 'Too expensive', 'الأسعار مرتفعة'],
    [453, 'no-answer', 'Agents did not answer', 'لم يتواصل الوسطاء'],
    [454, 'changed-mind', 'I no longer look for a home', 'لم أعد أبحث عن عقار'],
    [Number(OTHER), 'other', 'Other', 'سبب آخر'],
  ],
  requirement_outside_selvar_reasons: [
    [461, 'other-site', 'Through another site', 'عبر موقع آخر'],
    [462, 'own-agent', 'Through an agent I know', 'عبر وسيط أعرفه'],
    [463, 'friends', 'Through family or friends', 'عبر الأهل أو الأصدقاء'],
  ],
  property_main_type: [
    [Number(consts.COMMERCIAL_ID), consts.COMMERCIAL, 'Commercial', 'تجاري'],
    [Number(consts.RESIDENTIAL_ID), consts.RESIDENTIAL, 'Residential', 'سكني'],
  ],
  property_listing_type: [
    [Number(consts.PP_SALE_ID), consts.PROPERTY_BUY, 'For sale', 'للبيع'],
    [PPL_RENT_ID, consts.PROPERTY_RENT, 'For rent', 'للإيجار'],
  ],
  property_facing_type: [
    [471, 'north', 'North', 'شمال'],
    [472, 'south', 'South', 'جنوب'],
    [473, 'east', 'East', 'شرق'],
    [474, 'west', 'West', 'غرب'],
  ],
  property_furnishing_type: [
    [481, 'furnished', 'Furnished', 'مؤثث'],
    [482, 'partly', 'Partly furnished', 'مؤثث جزئيًا'],
    [483, 'unfurnished', 'Not furnished', 'غير مؤثث'],
  ],
  property_possession_type: [
    [Number(consts.POS_COMPLETED_ID), 'ready', 'Ready to move in', 'جاهز للسكن'],
    [492, 'building', 'Under construction', 'قيد الإنشاء'],
  ],
  property_deactivate_reason: [
    [521, 'not-interested', 'I no longer want to sell or rent it', 'لم أعد أرغب في البيع أو التأجير'],
    [522, 'no-responses', 'I am not getting responses', 'لا تصلني استفسارات'],
    [consts.DEACTIVATE_OTHERS, 'other', 'Other', 'سبب آخر'],
  ],
  auction_seller: [
    [561, consts.AU_SELVAR, 'Selvar', 'سلفار'],
    [562, 'au-zaruva', 'Zaruva', 'زاروفا'],
  ],
  auction_status: [
    [consts.ALL_ID, 'all', 'All', 'الكل'],
    [consts.LIVE_ID, consts.LIVE, 'Live', 'مباشر'],
    [consts.UPCOMING_ID, consts.UPCOMING, 'Upcoming', 'قادم'],
    [consts.PAST_ID, consts.PAST, 'Ended', 'منتهٍ'],
  ],
};

const kindsOf = ({ state, language }: Pick<Ask, 'state' | 'language'>, category?: string) =>
  state.world.kinds
    .filter(kind => kind.category === category)
    .map(({ id, slug, name }) => ({ id, slug, name: name[language] }));

const amenityList = ({ say }: Pick<Ask, 'say'>) =>
  Object.entries(amenities).map(([id, [en, ar]]) => ({
    id,
    name: say(en, ar),
    propertyTypeIds: kinds.filter(kind => offersOf(kind).some(key => key === id)).map(kind => kind.id),
  }));

export const masterList = (name: string, { say }: Pick<Ask, 'say'>) =>
  (lists[name] ?? []).map(([id, slug, en, ar]) => ({ id, slug, name: say(en, ar) }));

export const masters = [
  route<{ types: string[] }>('POST', TYPE_MASTER_URL, ask => {
    const entries = (name: string) => {
      if (name === 'property_amenities') return amenityList(ask);
      const category = /^requirement_property_type_(\w+)/.exec(name)?.[1];
      return category ? kindsOf(ask, category) : masterList(name, ask);
    };
    return ok(Object.fromEntries((ask.body.types ?? []).map(name => [name, entries(name)])));
  }),

  route('GET', PROPERTY_TYPES_URL, ask => ok(kindsOf(ask, ask.query.type))),
];

export const masterId = (list: string, slug?: string) => lists[list]?.find(row => row[1] === slug)?.[0];
export const masterSlug = (list: string, id: unknown) =>
  lists[list]?.find(row => String(row[0]) === String(id))?.[1];
