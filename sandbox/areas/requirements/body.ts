import type { World } from '../../world/records';
import type { Wish } from './store';

/** A list that has no entries is sent as the empty text. */
type List = (string | number)[] | '';

/** What the requirement form sends, as a requirement or as a draft. */
export interface FormBody {
  phoneNumber: string;
  fullName: string;
  mainType: string;
  purposeType: List;
  listingType: string;
  cityId: string | number;
  districtId: List;
  iam: string;
  purchaseType: string;
  bedrooms: List;
  minPrice: number | '';
  maxPrice: number | '';
  note: string;
}

export const listOf = (list?: List) => (Array.isArray(list) ? list.map(String) : []);

const PURPOSES: Record<string, Wish['purpose']> = { 'req-buy': 'sale', 'req-rent': 'rent' };
const PAYMENTS: Record<string, Wish['payment']> = { 'req-cash': 'cash', 'req-mortgage': 'mortgage' };

/** Nothing when the purpose, the types, the budget or the districts are missing, or a district lies in another city. */
export function wishOf(world: World, body: Partial<FormBody>): Wish | undefined {
  const purpose = PURPOSES[body.listingType ?? ''];
  const kinds = world.kinds.filter(({ slug }) => listOf(body.purposeType).includes(slug));
  const ofCity = world.cities.find(({ id }) => String(id) === String(body.cityId))?.districts ?? [];
  const ids = listOf(body.districtId);
  const [first, ...others] = ids.flatMap(wanted => ofCity.filter(({ id }) => String(id) === wanted));
  if (!purpose || !kinds.length || !body.maxPrice || !first || others.length + 1 < ids.length)
    return undefined;
  return {
    purpose,
    kinds,
    iam: body.iam,
    note: body.note,
    districts: [first, ...others],
    bedrooms: listOf(body.bedrooms),
    min: Number(body.minPrice) || 0,
    max: Number(body.maxPrice),
    payment: PAYMENTS[body.purchaseType ?? ''],
  };
}
