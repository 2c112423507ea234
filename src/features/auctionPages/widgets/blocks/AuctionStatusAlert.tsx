import { StyleSheet } from 'react-native';
import { useStore } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import {
  type BadgeFacts,
  getAuctionStatusMessage,
  isPassive,
  type StatusBadge,
  TRANS_REFUNDED,
} from '#/domain/auction/looks';
import { useDepositSheets } from '#/features/auctionEntry/useDepositSheets';
import { selectAuction } from '#/features/auctions/state/open';
import type { BlockProps } from '#/features/listings/openListing';
import { useWalletEvent } from '#/features/wallet/events';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import type { AppState } from '#/state/actions';
import { useAuctionOf } from '../../useAuctionOf';

type AuctionStatusAlertProps = {
  message: StatusBadge;
  /** Without it there is nothing behind the panel. */
  showAuctionTransaction?: () => void;
};

const LOOKS = {
  held: { ground: tone.white, line: tone.line, ink: tone.slate },
  plain: { ground: tone.white, line: tone.line, ink: tone.slate },
  won: { ground: tone.goldTint, line: tone.goldLine, ink: tone.gold },
};

/** Where the person's deposit for an auction is; a press tells more about it. */
export function AuctionStatusAlert({ message, showAuctionTransaction }: AuctionStatusAlertProps) {
  const { statusMessage, date, statusIconName, look } = message;
  const { ground, line, ink } = LOOKS[look];
  return (
    <Touch
      isLarge
      testID="auctionStatusAlert"
      onPress={showAuctionTransaction}
      style={[styles.panel, { backgroundColor: ground, borderColor: line }]}
    >
      <Glyph name={statusIconName} size={look === 'won' ? 28 : 20} color={ink} />
      <Text style={[styles.text, look === 'won' && styles.won]}>
        {[statusMessage, date].filter(Boolean).join(' ')}
      </Text>
      {showAuctionTransaction ? (
        <Picture source={ICONOGRAPHY.ARROW_RIGHT} size={14} tint={tone.quiet} mirror="rtl" />
      ) : null}
    </Touch>
  );
}

/** The deposit of somebody who has registered, for as long as there is something to tell about it. */
export function DepositSection({ listing }: BlockProps) {
  const { isRegistered, ...deposit } = useAuctionOf(listing, auction => ({
    isRegistered: auction.isRegistered,
    status: auction.status,
    subStatusType: auction.subStatusType,
    transactionStatus: auction.transactionStatus,
    bidDeposit: auction.bidDeposit,
    refundedOn: auction.refundedOn,
    cancelRefundedOn: auction.refundedOn,
    isZaruvaOnline: auction.isZaruvaAuction,
  }));
  const message = isRegistered && showAuctionAlert(deposit) ? getAuctionStatusMessage(deposit) : undefined;
  return message ? <Deposit message={message} isPassive={isPassive(deposit)} /> : null;
}

/** The deposit for a cancelled auction counts once it has been returned. */
const showAuctionAlert = ({ status, transactionStatus }: BadgeFacts) =>
  status !== consts.CANCEL || transactionStatus === TRANS_REFUNDED;

function Deposit({ message, isPassive }: { message: StatusBadge; isPassive: boolean }) {
  const store = useStore<AppState>();
  const { show, sheets } = useDepositSheets();
  const track = useWalletEvent(consts.AUCTION_DETAIL);
  const open = () => {
    const auction = selectAuction(store.getState());
    if (!auction) return;
    if (message.look === 'won') track(events.AUCTION_WIN_CLICKED);
    show(auction);
  };
  return (
    <>
      <AuctionStatusAlert message={message} showAuctionTransaction={isPassive ? undefined : open} />
      {sheets}
    </>
  );
}

const styles = StyleSheet.create({
  panel: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    marginHorizontal: 16,
    marginBottom: 20,
    paddingHorizontal: 16,
    paddingVertical: 10,
    borderWidth: 1,
    borderRadius: 12,
  },
  text: { ...fonts.fontFamilyMedium(), flex: 1, color: tone.slate },
  won: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
});
