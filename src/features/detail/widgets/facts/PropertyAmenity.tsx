import { StyleSheet, View } from 'react-native';
import { Badge } from '#/components/notices/Badge';
import { AttributeGrid } from '#/components/words/AttributeGrid';
import { PropertyType } from '#/components/words/PropertyType';
import { factOf } from '#/domain/listing/listing';
import { consts } from '#/services/names/consts';
import { AuctionStatus, type AuctionStatusData } from './AuctionStatus';
import { DescriptionWidget } from './descriptions';
import { ZoziComponent } from './managedBy';
import { PropertyStatus, type PropertyStatusProps } from './PropertyStatus';
import { PropertyTag } from './PropertyTag';

/** The information block at the top of a detail page. It keeps room for what the card's record lacks. */
export function PropertyAmenity({
  btnData,
  ...status
}: PropertyStatusProps & { btnData?: AuctionStatusData }) {
  const { listing } = status;
  const { view, record, kind, ready, isAbroad } = listing;
  const isAlone = !view.isWhole && kind !== 'unit';
  const furnishing = factOf(view, consts.FURNISHING_TYPE);
  const unitTypes = (kind === 'project' && view.info.unitTypes) || [];
  return (
    <View>
      {furnishing && !view.isWhole ? (
        <PropertyType propertyFurnished={[furnishing]} containerStyle={styles.strip} />
      ) : null}
      <View style={styles.block}>
        <PropertyTag listing={listing} />
        {kind === 'auction' && btnData ? <AuctionStatus {...btnData} /> : null}
        <PropertyStatus {...status} />
        {isAlone && !isAbroad ? <ZoziComponent data={record} isLoading={!ready} /> : null}
        <AttributeGrid facts={view.facts.filter(({ key }) => key !== consts.FURNISHING_TYPE)} />
        {unitTypes.length ? (
          <View style={styles.types}>
            {unitTypes.map(({ id, name }) => (
              <Badge key={id ?? name} look="accent" text={name?.toUpperCase()} />
            ))}
          </View>
        ) : null}
      </View>
      {kind === 'unit' || kind === 'auction' ? null : <DescriptionWidget listing={listing} />}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { marginBottom: 16 },
  block: { gap: 16, paddingHorizontal: 16, paddingBottom: 20 },
  types: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
