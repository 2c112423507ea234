import { StyleSheet, View } from 'react-native';
import { tone } from '#/components/theme/colors';
import type { MyListing, TabHeaderEntry } from '#/domain/myListings/records';
import { PropertyAmenity, PropertyInfo } from '#/features/listings/widgets/classicInfo';
import { same } from '#/services/formats';
import { listingStatus } from '#/services/names/listingStatus';
import { ImageContainerLayout } from './ImageContainerLayout';
import { CardTag, ReferenceLine } from './lines';
import { type CardActions, PPCardBottomCTA } from './PPCardBottomCTA';
import { PropertyCardStatusStrip } from './PropertyCardStatusStrip';

type Props = { item: MyListing; headers: readonly TabHeaderEntry[]; actions: CardActions };

/** One of the advertiser's own listings. It reports the chosen action, and the page runs it. */
export const PostPropertyCard = ({ item, headers, actions }: Props) => (
  <View testID="myListing" style={styles.card}>
    <PropertyCardStatusStrip item={item} headers={headers} />
    <ImageContainerLayout item={item} />
    <CardTag item={item} />
    <View style={styles.body}>
      <ReferenceLine item={item} />
      <PropertyInfo
        // Only a listing that is on the market has viewers.
        id={isActive(item) ? item.id : undefined}
        title={item.title}
        subTitle={item.address}
      />
      <PropertyAmenity aminities={item.attributes} />
    </View>
    <PPCardBottomCTA item={item} actions={actions} />
  </View>
);

const isActive = ({ general }: MyListing) => same(general?.subStatusTypeId, listingStatus.TAB_TYPE_ACTIVE);

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    borderWidth: 1,
    borderColor: tone.line,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: tone.white,
  },
  body: { gap: 10, paddingHorizontal: 16, paddingVertical: 12 },
});
