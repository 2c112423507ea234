import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { isAuctionNotComplete } from '#/domain/auction/auction';
import { getPayloadWhenAuctionInRejecectOrEditState } from '#/domain/auction/groups';
import type { GroupAsset, GroupNumber } from '#/domain/auction/records';
import { useFollow } from '#/features/auctions/useFollow';
import { trackEventName } from '#/services/analytics';
import { withThousands } from '#/services/figures';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { updateGDPAssetCount, updateGDPAuctionStatus, updateGroupAssetEditStatus } from '../state/group';
import { assetName } from './GroupAuctionTags';

type FollowProps = { item: GroupAsset; index: number; groupAuctionId?: GroupNumber };

/** Follows one asset, and tells how many do. */
export function GroupAuctionFollow({ item, index, groupAuctionId }: FollowProps) {
  const { auctionId: number, bidAuctionId: bidding, isEditing, followCount } = item;
  const dispatch = useAppDispatch();
  const status = isEditing ? consts.PAST : item.status;
  const isClosed = status === consts.PAST || status === consts.CANCEL;
  const { isFollowed, busy, toggle } = useFollow(
    { number, bidding, group: groupAuctionId },
    {
      smallAuctionId: undefined,
      say: on => toastOf(on, index),
      onDone: on => dispatch(updateGDPAssetCount({ auctionId: bidding, isFollowing: !on })),
      onRefused(auction) {
        const { cancelDate } = auction;
        if (isAuctionNotComplete(auction))
          dispatch(updateGroupAssetEditStatus(getPayloadWhenAuctionInRejecectOrEditState(auction, number)));
        // Without a date the refusal has another reason, and the auction goes on.
        else if (cancelDate)
          dispatch(updateGDPAuctionStatus([{ id: number, isAuctionCanceled: true, cancelDate }]));
      },
    },
  );
  const count = Number(followCount) || 0;
  const label = strings(isFollowed ? 'auctionFollow.following' : 'auctionFollow.follow');
  const ink = isClosed || isFollowed ? tone.quiet : tone.ink;
  const press = () => {
    toggle();
    trackEventName(isFollowed ? events.UNFOLLOWING_BUTTON : events.FOLLOW_BUTTON, {
      screen_type: events.ZARUVA_GDP,
      group_auction_id: groupAuctionId,
      auction_id: number,
      status,
    });
  };
  return (
    <Touch
      accessibilityHint={assetName(index)}
      aria-selected={isFollowed}
      aria-busy={busy}
      disabled={isClosed || busy}
      fade={0.3}
      onPress={press}
      style={styles.pill}
    >
      <Glyph
        name={
          isClosed
            ? ICONOGRAPHY.NOTIFICATION_OFF
            : isFollowed
              ? ICONOGRAPHY.CHECK
              : ICONOGRAPHY.AUCTION_NOTIFICATION
        }
        size={16}
        color={ink}
      />
      <Text style={[styles.label, { color: ink }]}>{label}</Text>
      {count > 0 ? (
        <View style={styles.count}>
          <Text style={styles.number}>{withThousands(count)}</Text>
        </View>
      ) : null}
    </Touch>
  );
}

const toastOf = (isFollowed: boolean, index: number) =>
  [
    strings(isFollowed ? 'zaruva.assetFollowText' : 'zaruva.assetUnfollowText', {
      assetName: assetName(index),
    }),
    strings(isFollowed ? 'zaruva.receiveNotificationsText' : 'zaruva.unReceiveNotificationsText'),
  ].join(' ');

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    minHeight: 36,
    paddingHorizontal: 12,
    borderRadius: 18,
    backgroundColor: tone.white,
  },
  label: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeSmallRegular() },
  count: {
    minWidth: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    marginEnd: -6,
    borderRadius: 12,
    backgroundColor: tone.mist,
  },
  number: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeSmall(), color: tone.slate },
});
