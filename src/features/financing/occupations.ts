import { same } from '#/services/formats';
import { employment } from '#/services/names/partners';

const GOVERNMENT = { label: 'mortgageZavivoBank.government', slug: employment.GOVERNMENT } as const;
const PRIVATE_SECTOR = {
  label: 'mortgageZavivoBank.privateSector',
  slug: employment.PRIVATE_SECTOR,
} as const;

/** The kinds of work that each partner asks about; a lead carries the slug. */
export const LOAN_OCCUPATIONS = [
  { id: 1, ...GOVERNMENT },
  { id: 2, label: 'orvaneBank.millitary', slug: employment.MILLITARY },
  { id: 3, ...PRIVATE_SECTOR },
  { id: 4, label: 'orvaneBank.retired', slug: employment.RETIRED },
  { id: 5, label: 'orvaneBank.employee', slug: employment.EMPLOYE },
  { id: 6, label: 'mortgageZavivoBank.selfEmployed', slug: employment.SELF_EMPLOYED },
] as const;

export const RENT_OCCUPATIONS = [
  { id: 1, ...GOVERNMENT },
  { id: 2, ...PRIVATE_SECTOR },
] as const;

export const occupationOf = <Option extends { id: number }>(
  options: readonly Option[],
  id?: number | string,
) => options.find(option => same(option.id, id));
