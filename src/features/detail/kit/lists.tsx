import { DetailSection } from '#/components/pages/DetailSection';
import { Facts } from '#/components/words/Facts';
import type { DetailInfo } from '#/domain/listing/detailRecord';
import type { BlockProps } from '#/features/listings/openListing';
import { strings } from '#/services/texts';
import { FoldedList, factsOf, rowsOf } from '../widgets/facts/lists';

/** Features and fixtures as two sections that unfold independently. */
export function ListImageView({ listing }: BlockProps) {
  const { amenities = [], fittings = [] }: DetailInfo = listing.view.info;
  return (
    <>
      <FoldedList title={strings('propertyInfo.featuresAmenties')} rows={rowsOf(amenities)} limit={4} />
      <FoldedList title={strings('propertyInfo.fixturesFittings')} rows={rowsOf(fittings)} limit={4} />
    </>
  );
}

/** All additional information at once, below the reference number. */
export const PropertyMoreDetail = ({ listing: { additional, record } }: BlockProps) => (
  <DetailSection title={strings('propertyInfo.AddInfo')}>
    <Facts
      rows={[
        { label: strings('propertyInfo.propertyRefNo'), value: record.listingReference },
        ...factsOf(additional),
      ]}
    />
  </DetailSection>
);
