import { createContext, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'react-redux';
import {
  type BadgeFacts,
  getAuctionStatusMessage,
  isPassive,
  type StatusBadge,
  TRANS_REFUNDED,
} from '#/domain/auction/looks';
import { isOfCentre } from '#/domain/auction/records';
import type { useDepositSheets } from '#/features/auctionEntry/useDepositSheets';
import { selectAuction } from '#/features/auctions/state/open';
import { StatusStrip } from '#/features/auctions/widgets/card/StatusStrip';
import type { BlockProps } from '#/features/listings/openListing';
import { useWalletEvent } from '#/features/wallet/events';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import type { AppState } from '#/state/actions';
import { useAuctionOf } from '../../useAuctionOf';

/** Opens the sheet about the person's deposit, which the page draws over itself. */
export const ShowDeposit = createContext<ReturnType<typeof useDepositSheets>['show'] | undefined>(undefined);

/** The deposit for a cancelled auction is told once it has been returned. */
const showAuctionAlert = ({ status, transactionStatus }: BadgeFacts) =>
  status !== consts.CANCEL || transactionStatus === TRANS_REFUNDED;

/** Where the deposit of somebody who has registered is, for as long as there is something to tell about it. */
export function DepositSection({ listing }: BlockProps) {
  const { isRegistered, ...deposit } = useAuctionOf(listing, auction => ({
    isRegistered: auction.isRegistered,
    status: auction.status,
    subStatusType: auction.subStatusType,
    transactionStatus: auction.transactionStatus,
    bidDeposit: auction.bidDeposit,
    refundedOn: auction.refundedOn,
    cancelRefundedOn: auction.refundedOn,
    isZaruvaOnline: isOfCentre(auction),
  }));
  const message = isRegistered && showAuctionAlert(deposit) && getAuctionStatusMessage(deposit);
  return message ? <AuctionStatusAlert message={message} isPassive={isPassive(deposit)} /> : null;
}

type AlertProps = {
  message: StatusBadge;
  /** There is nothing more to tell yet. */
  isPassive: boolean;
};

function AuctionStatusAlert({ message, isPassive }: AlertProps) {
  const store = useStore<AppState>();
  const show = use(ShowDeposit);
  const track = useWalletEvent(consts.AUCTION_DETAIL);
  const showAuctionTransaction = () => {
    const auction = selectAuction(store.getState());
    if (!auction) return;
    if (message.look === 'won') track(events.AUCTION_WIN_CLICKED);
    show?.(auction);
  };
  return (
    <View testID="auctionStatusAlert" style={styles.panel}>
      <StatusStrip
        badge={{ ...message, showRightIcon: !isPassive }}
        onPress={isPassive ? undefined : showAuctionTransaction}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { marginHorizontal: 16, marginBottom: 20, borderRadius: 12, overflow: 'hidden' },
});
