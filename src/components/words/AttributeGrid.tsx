import { cardFacts } from '#/domain/listing/facts';
import type { Fact } from '#/domain/listing/listingRecord';
import { Facts } from './Facts';

/** A listing's attributes, two to a row; one that is empty or 0 takes no cell. */
export const AttributeGrid = ({ facts }: { facts: readonly Fact[] }) => (
  <Facts
    as="grid"
    rows={cardFacts(facts, 'labelled', facts.length).map(({ key, name = key, icon, text }) => ({
      label: name,
      icon,
      value: text,
    }))}
  />
);
