import { StyleSheet, View } from 'react-native';
import { Badge } from '#/components/notices/Badge';
import type { GroupAsset } from '#/domain/auction/records';
import { AuctionStatusLabel } from '#/features/listings/widgets/header/AuctionStatusLabel';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

/** Over an asset's picture: how its auction stands, and its place in the group. */
export function GroupAuctionTags({ item, index }: { item: GroupAsset; index: number }) {
  const { status, subStatusType, propertySequence } = item;
  const isSold = status === consts.PAST && subStatusType === consts.SUB_AUCTION_CLOSED_SOLD;
  return (
    <View style={styles.row}>
      <AuctionStatusLabel status={status ?? null} />
      {isSold ? <Badge look="white" tick text={strings('zaruva.sold')} /> : null}
      {Number(propertySequence) > 0 ? <Badge look="accent" text={assetName(index)} /> : null}
    </View>
  );
}

/** Assets are counted by their place in the list. */
export const assetName = (index: number) => `${strings('zaruva.asset')} ${index + 1}`;

const styles = StyleSheet.create({
  // On a narrow phone the last one goes below the others.
  row: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 4, paddingTop: 6, pointerEvents: 'none' },
});
