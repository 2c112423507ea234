import type { PlotItem } from '#/domain/development/records';
import type { Listing, Plan, Project } from '../../world/records';
import { type Amenity, amenities } from '../../world/words';
import { cardOf, listerOf, type Reader, STATUS_NAMES } from '../listings/cards';
import { plotAsHome } from '../listings/listings';
import { amountOf, type Child, childrenOf } from './store';

const FACINGS = {
  north: ['North', 'شمالية'],
  south: ['South', 'جنوبية'],
  east: ['East', 'شرقية'],
  west: ['West', 'غربية'],
} as const;

export const asHome = (child: Child): Listing => (child.type === 'plot' ? plotAsHome(child) : child);

/** The one line that a card highlights. */
function highlightOf(child: Child, { say }: Reader) {
  if (child.type === 'plot') return say('Water and electricity connected', 'المياه والكهرباء واصلة');
  if (child.streets.length > 1) return say('On a corner of two streets', 'على زاوية شارعين');
  const merit = (child.amenities as Amenity[])
    .map(key => amenities[key])
    .find(([, , praise]) => praise && !child.title.en.includes(praise));
  return merit && say(merit[0], merit[1]);
}

/** Adds what only units and plots have to their record as a home, a card's or a detail page's. */
export function withChildFields<T extends PlotItem>(record: T, child: Child, reader: Reader) {
  const { say } = reader;
  const { advertiser, reference, purpose, kind, streets, status } = asHome(child);
  const [unitNo, parent] =
    child.type === 'plot' ? [child.number, child.plan] : [child.unit.number, child.unit.project];
  const tag = (type: string, [en, ar]: readonly [string, string]) => ({ type, name: say(en, ar) });
  const use =
    child.type === 'plot'
      ? tag(kind.category, kind.category === 'commercial' ? ['Commercial', 'تجاري'] : ['Residential', 'سكني'])
      : tag(purpose, purpose === 'sale' ? ['For sale', 'للبيع'] : ['For rent', 'للإيجار']);
  const streetFacts = streets.slice(0, child.type === 'plot' ? 1 : 0).map(({ facing }) => ({
    key: 'facing',
    name: say('Facing', 'الواجهة'),
    iconClass: `street-${facing}`,
    value: tag(facing, FACINGS[facing]).name,
  }));
  return {
    ...record,
    unitNo,
    refNo: reference,
    compoundDetails: { unitNo, refNo: reference, compundId: parent.id },
    reservation: { userId: child.holder?.userId, price: amountOf(child) },
    leadContactInfo: { ...record.leadContactInfo, ownerName: listerOf(advertiser, reader).name },
    attributes: [...(record.attributes ?? []), ...streetFacts],
    propertyInfo: {
      description: highlightOf(child, reader),
      ...record.propertyInfo,
      salePrice: child.price,
      tags: [tag(status, STATUS_NAMES[status]), use],
    },
  };
}

/** A unit or plot as lists carry it. */
export const childCard = (child: Child, reader: Reader) =>
  withChildFields(cardOf(asHome(child), reader) as PlotItem, child, reader);

/** The `unitsAvailable` of a project's or plan's detail record. */
export function availabilityOf(parent: Project | Plan) {
  const all = childrenOf(parent);
  const available = all.filter(({ status }) => status === 'available').map(asHome);
  const rowOf = (purpose: Listing['purpose']) => {
    const prices = available.filter(home => home.purpose === purpose).map(({ price }) => price);
    return prices.length ? { price: Math.min(...prices), count: prices.length } : undefined;
  };
  return { total: all.length, available: available.length, sale: rowOf('sale'), rent: rowOf('rent') };
}
