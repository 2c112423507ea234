import { StyleSheet, View } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { BlurBackground } from '#/components/pictures/BlurBackground';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { GroupAsset, GroupNumber } from '#/domain/auction/records';
import { AuctionEditOverlay } from '#/features/auctions/widgets/card/StatusStrip';
import { GroupAuctionTimerSkeleton } from '#/features/auctions/widgets/detailPlaceholders';
import { CARD_FRAME } from '#/features/listings/widgets/cardFrame';
import { useOnline } from '#/platform/life';
import { consts } from '#/services/names/consts';
import { GroupAuctionBidAmount } from './GroupAuctionBidAmount';
import { GroupAuctionCTA } from './GroupAuctionCTA';
import { GroupAuctionFollow } from './GroupAuctionFollow';
import { GroupAuctionImage } from './GroupAuctionImage';
import { GroupAuctionTags } from './GroupAuctionTags';
import { GroupAuctionTimerV2 } from './GroupAuctionTimerV2';

type CardProps = {
  item: GroupAsset;
  /** Its place in the group, from 0. */
  index: number;
  auctionId?: GroupNumber;
  /** Opens the asset's page, or says why it cannot be opened. */
  onOpen: (item: GroupAsset) => void;
  /** Opens its bids. */
  onHistory: (item: GroupAsset) => void;
};

/** One asset of a group auction. */
export function AuctionPropertiesCardV2({ item, index, auctionId, onOpen, onHistory }: CardProps) {
  const isOnline = useOnline();
  const open = () => onOpen(item);
  return (
    <View testID="groupAsset" style={styles.card}>
      <View>
        <GroupAuctionImage item={item} onMoveAuctionDetail={open} />
        <View style={styles.over}>
          <GroupAuctionTags item={item} index={index} />
          <GroupAuctionFollow item={item} index={index} groupAuctionId={auctionId} />
        </View>
      </View>
      <View style={styles.body}>
        <Touch role="link" isLarge fade={0.8} onPress={open} style={styles.words}>
          <GroupAuctionText item={item} />
          {!isOnline && item.status !== consts.PAST ? (
            <View style={styles.placeholder}>
              <GroupAuctionTimerSkeleton />
            </View>
          ) : (
            <GroupAuctionTimerV2 item={item} />
          )}
          <GroupAuctionBidAmount item={item} userNetInfo={isOnline} />
          {item.isEditing ? <BlurBackground blurAmount={2} style={styles.blur} /> : null}
        </Touch>
        {item.isEditing ? null : (
          <GroupAuctionCTA item={item} onMoveAuctionDetail={open} onHistory={() => onHistory(item)} />
        )}
      </View>
      {item.isEditing ? <AuctionEditOverlay onPress={open} /> : null}
    </View>
  );
}

const GroupAuctionText = ({ item: { title, city } }: { item: GroupAsset }) => (
  <View style={styles.texts}>
    <Text numberOfLines={1} style={styles.title}>
      {title}
    </Text>
    {city ? (
      <Text numberOfLines={1} style={styles.city}>
        {city}
      </Text>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  card: { ...CARD_FRAME, marginHorizontal: 16 },
  over: {
    position: 'absolute',
    top: 8,
    start: 12,
    end: 8,
    flexDirection: 'row',
    gap: 8,
    pointerEvents: 'box-none',
  },
  body: { gap: 16, padding: 14 },
  words: { gap: 12 },
  texts: { gap: 4 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium() },
  city: { color: tone.quiet },
  placeholder: { overflow: 'hidden', marginVertical: 12 },
  blur: { marginHorizontal: -8 },
});
