/*
 * Lays out one list entry: picture, title, facts, price and time, then a strip or overlay at the
 * foot and a bell in the corner. Presses go to the caller through callbacks. On the list of
 * followed auctions the card also rewrites the stored list itself, when the time lapses, when the
 * person unfollows, or when a change is refused. Groups share the frame but show other facts and
 * have no bell.
 */
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import { SilentTouch, Touch } from '#/components/buttons/Touch';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { type CardPlace, cardBadge } from '#/domain/auction/card';
import { afterLapse, afterUnfollow } from '#/domain/auction/lists';
import { isPassive } from '#/domain/auction/looks';
import { type AuctionItem, isGroup, itemIds } from '#/domain/auction/records';
import { cardWidth, insideOf } from '#/features/listings/preload';
import { CARD_FRAME } from '#/features/listings/widgets/cardFrame';
import { useIsSignedIn } from '#/features/session/selectors';
import { isRTL } from '#/platform/direction';
import { useWindowWidth } from '#/platform/windowSize';
import { consts } from '#/services/names/consts';
import type { AppStore } from '#/state/store';
import { selectAuctionSupport, setFollowedAuctions } from '../../state/support';
import { FollowButton } from '../FollowButton';
import { GroupFacts, HomeFacts } from './CardFacts';
import { CardPicture } from './CardPicture';
import { PriceAndTime } from './PriceAndTime';
import { AuctionEditOverlay, StatusStrip } from './StatusStrip';

/**
 * Without `onStatus`, a press on the strip does the same as a press on the card.
 */
type AuctionCardProps = {
  item: AuctionItem;
  place: CardPlace;
  /** A press; the caller opens the auction, or explains that it is being edited. */
  onOpen: (item: AuctionItem) => void;
  /** A press on the strip at the foot, where it leads to the deposit instead. */
  onStatus?: (item: AuctionItem) => void;
  /** Its time has run out: see `afterLapse`. The list of followed auctions is changed by the card itself. */
  onLapse?: (item: AuctionItem) => void;
};

/** One auction, or a whole group of them, in a list. */
export function AuctionCard({ item, place, onOpen, onStatus = onOpen, onLapse }: AuctionCardProps) {
  // The store is read at the moment of a change instead of being subscribed to, so a change of the
  // followed list does not by itself redraw each card.
  const store = useStore() as AppStore;
  const isSignedIn = useIsSignedIn();
  // The card's width follows the window; the picture gets the width inside it, derived from the
  // same number.
  const width = cardWidth(useWindowWidth());
  const { status, isEditing } = item;
  const isWhole = isGroup(item);
  // A group, or an auction that is past or cancelled, gets no bell. An edited one keeps it, though
  // disabled.
  const isFollowable = !isWhole && status !== consts.PAST && status !== consts.CANCEL;
  const badge = cardBadge(item, place, isSignedIn);
  const groupName = isRTL() ? item.arabicGroupName : item.englishGroupName;
  // Card, title and editing overlay all end here, so `onOpen` also receives items that are being
  // edited and has to tell them apart.
  const open = () => onOpen(item);

  // Takes a function instead of a finished list, because the back end's answer arrives later than
  // the press: the change is then applied to the list as it stands by that time. On other places
  // it does nothing.
  const changeFollowed = (change: (list: readonly AuctionItem[]) => readonly AuctionItem[]) => {
    if (place !== 'followed') return;
    const { allFollowedData } = selectAuctionSupport(store.getState());
    store.dispatch(setFollowedAuctions(change(allFollowedData)));
  };

  // Editing takes precedence over a badge, so the two never share the foot. The bell lies outside
  // the large touch area and comes last, which draws it over the picture and keeps its press apart
  // from opening the card.
  return (
    <View style={[styles.card, { width }]}>
      {/* The title opens it too, and says which one it is. */}
      <SilentTouch onPress={open}>
        <CardPicture item={item} place={place} width={insideOf(width)} />
        <View style={styles.body}>
          <Touch role="link" fade={0.7} onPress={open}>
            <Text numberOfLines={2} style={styles.title}>
              {isWhole ? groupName : item.property?.propertyInfo?.title}
            </Text>
          </Touch>
          {isWhole ? <GroupFacts item={item} /> : <HomeFacts item={item} />}
          <PriceAndTime
            item={item}
            place={place}
            onLapse={() => {
              // The stored list is changed before the caller hears of the lapse, so a caller that
              // reads the store finds the new one.
              changeFollowed(list => afterLapse(list, item, [status ?? '']));
              onLapse?.(item);
            }}
          />
        </View>
      </SilentTouch>
      {isEditing ? (
        <AuctionEditOverlay onPress={open} />
      ) : badge ? (
        <StatusStrip badge={badge} onPress={isPassive(item) ? undefined : () => onStatus(item)} />
      ) : null}
      {isFollowable ? (
        <FollowButton
          ids={{ ...itemIds(item), group: undefined }}
          // Lists tell the same id twice.
          smallAuctionId={item.auctionId}
          place={place === 'registered' ? consts.PROFILE : consts.ASRP_PAGE}
          status={status}
          disabled={isEditing}
          onDone={isFollowed => {
            // `onDone` runs after following as well, which leaves the list as it is.
            if (!isFollowed) changeFollowed(list => afterUnfollow(list, item));
          }}
          onRefused={refusal => changeFollowed(list => afterUnfollow(list, item, refusal))}
          style={styles.bell}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...CARD_FRAME, alignSelf: 'center' },
  body: { gap: 8, paddingHorizontal: 14, paddingTop: 12, paddingBottom: 14 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), lineHeight: 24, color: tone.ink },
  bell: { position: 'absolute', top: 10, end: 10 },
});
