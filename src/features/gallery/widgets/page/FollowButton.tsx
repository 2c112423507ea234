import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { RoundButton } from '#/components/buttons/RoundButton';
import { tone } from '#/components/theme/colors';
import type { AuctionMedia } from '#/domain/listing/gallery';
import type { Id } from '#/domain/listing/listingRecord';
import { saveFavItemToServer, type Tell, unSaveFavItemFromServer } from '#/features/saved/state/actions';
import { useSignIn } from '#/features/session/signIn';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';

type FollowButtonProps = {
  id: Id;
  auction: AuctionMedia;
  isFollowed: boolean;
  /** Called with nothing when the server accepts the change, and with its message when it refuses. */
  onAnswer?: Tell['data']['callbackFunc'];
};

const AUCTION_IDENTITY_TYPE = 95;

/** Follows an auction from the corner of its media. A guest signs in first. */
export function FollowButton({ id, auction, isFollowed, onAnswer }: FollowButtonProps) {
  const dispatch = useDispatch();
  const whenSignedIn = useSignIn();
  const callSaveFavApi = () => {
    const requestParam = {
      type: consts.FOLLOWED_AUCTION,
      entityIds: [{ id, propIdentityType: AUCTION_IDENTITY_TYPE }],
      smallAuctionId: auction.auctionId,
      groupId: auction.groupAuctionId,
    };
    dispatch(
      (isFollowed ? unSaveFavItemFromServer : saveFavItemToServer)({ requestParam, callbackFunc: onAnswer }),
    );
  };
  return (
    <RoundButton
      source={isFollowed ? ICONOGRAPHY.AUCTION_NOTIFICATION_FILLED : ICONOGRAPHY.AUCTION_NOTIFICATION}
      label={strings(isFollowed ? 'bigGallery.unfollow' : 'bigGallery.follow')}
      iconSize={16}
      color={isFollowed ? tone.accent : tone.ink}
      onPress={() => whenSignedIn(callSaveFavApi)}
      style={[styles.corner, { backgroundColor: isFollowed ? tone.accentTint : tone.white }]}
    />
  );
}

const styles = StyleSheet.create({ corner: { position: 'absolute', top: 7, end: 7 } });
