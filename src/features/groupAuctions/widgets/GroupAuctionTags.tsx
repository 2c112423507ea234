import { StyleSheet, View } from 'react-native';
import { Badge } from '#/components/notices/Badge';
import type { GroupAsset } from '#/domain/auction/records';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

const STATUS = {
  [consts.UPCOMING]: { text: 'zaruva.upcoming', look: 'gold' },
  [consts.LIVE]: { text: 'zaruva.live', look: 'white' },
  [consts.PAST]: { text: 'zaruva.close', look: 'grey' },
  [consts.CANCEL]: { text: 'regAuctions.cancelled', look: 'grey' },
} as const;

/** Over an asset's picture: how its auction stands, and its place in the group. */
export function GroupAuctionTags({ item, index }: { item: GroupAsset; index: number }) {
  const { status = '', subStatusType, propertySequence } = item;
  const known = STATUS[status as keyof typeof STATUS];
  const isSold = status === consts.PAST && subStatusType === consts.SUB_AUCTION_CLOSED_SOLD;
  return (
    <View style={styles.row}>
      {known ? <Badge look={known.look} text={strings(known.text)} /> : null}
      {isSold ? <Badge look="dark" text={strings('zaruva.sold')} /> : null}
      {Number(propertySequence) > 0 ? <Badge look="accent" text={assetName(index)} /> : null}
    </View>
  );
}

/** Assets are counted by their place in the list. */
export const assetName = (index: number) => `${strings('zaruva.asset')} ${index + 1}`;

const styles = StyleSheet.create({
  // On a narrow phone the last one goes below the others.
  row: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 4, paddingTop: 4, pointerEvents: 'none' },
});
