import type { RequirementRecord } from '#/domain/requirement/records';
import type { Ask, State } from '../../server/route';
import { isEligible, type Requirement } from './store';

const STATUSES: Record<Requirement['slug'], [id: number, en: string, ar: string]> = {
  'req-match-in-progress': [425, 'Active', 'نشط'],
  'req-closed': [426, 'Closed', 'مغلق'],
  'req-inactive': [427, 'Inactive', 'غير نشط'],
};

export function recordOf(
  requirement: Requirement,
  { say, language, state }: Pick<Ask, 'say' | 'language'> & { state: Pick<State, 'world'> },
) {
  const { id, slug, createdAt, assignments, purchase, wish } = requirement;
  const [statusId, ...status] = STATUSES[slug];
  const isRent = wish.purpose === 'rent';
  const types = wish.kinds.map(({ name }) => name[language]);
  const city = wish.districts[0].city.name[language];
  const district = wish.districts.map(({ name }) => name[language]);
  return {
    requirementId: id,
    title: say(
      `${types[0]} ${isRent ? 'for rent' : 'for sale'} in ${city}`,
      `${types[0]} ${isRent ? 'للإيجار' : 'للبيع'} في ${city}`,
    ),
    location: [...district, city].join(say(', ', '، ')),
    createdOn: createdAt,
    statusId,
    status: say(...status),
    statusSlug: slug,
    agentCount: assignments.length,
    premiumPkgPurchased: Boolean(purchase),
    eligibleToUpgrade: isEligible(state.world, requirement),
    iam: wish.iam && (wish.iam === 'broker' ? say('Broker', 'وسيط') : say('Property Seeker', 'باحث عن عقار')),
    lookingFor:
      wish.kinds[0]?.category === 'commercial' ? say('Commercial', 'تجاري') : say('Residential', 'سكني'),
    purpose: isRent ? say('Rent', 'إيجار') : say('Buy', 'شراء'),
    purchaseType: wish.payment
      ? { cash: say('Cash', 'نقدًا'), mortgage: say('Mortgage', 'تمويل عقاري') }[wish.payment]
      : '',
    city,
    zone: '',
    district,
    propertyType: types.join(', '),
    bedrooms: wish.bedrooms.join(','),
    min: wish.min,
    max: wish.max,
    timeframe: '',
    note: wish.note ?? '',
  } satisfies RequirementRecord;
}
