import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { PageBody } from '#/components/pages/Page';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { DashedLine } from '#/components/words/DashedLine';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import type { Invoice } from '#/domain/money/invoices';
import { invoiceExtension, isBookingDeposit, type WalletTransaction } from '#/domain/money/movements';
import { downloadPdf } from '#/features/gallery/files';
import { consts } from '#/services/names/consts';
import { events } from '#/services/names/events';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { makeCall } from '#/services/phone';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { isEnteredFromAuction, useWalletEvent } from '../../events';
import { selectContactNumber, WalletAuctionContact } from '../../state/content';
import { useWallet } from '../../state/walletState';
import { InvoiceFacts } from '../invoices/InvoiceFacts';
import { HelpLine } from './HelpLine';
import { type GroupAsset, GroupRows, MovementRows } from './MovementRows';
import { InvoiceSummary, MovementSummary } from './Summary';

type TransactionDetailsProps = {
  ref?: Ref<SheetHandle>;
  onHide?: () => void;
  /** What the sheet shows: an invoice, one movement, or the stored movements of an auction. */
  invoice?: Invoice;
  movement?: WalletTransaction;
  onAuctionHistoryClick?: boolean;
  /** The auction that the last movement links to. */
  auctionId?: Id;
  /** Given only when the user won the auction; `timing` is when it closed. */
  auctionBiddingValues?: { timing?: string };
  /** Shows the amount even for a won auction. */
  walletProfile?: boolean;
  /** Words the movements for an asset of a group auction. */
  group?: GroupAsset;
  /** A support number that is known already. */
  walletAuctionContact?: string;
};

/** The sheet that a row of a money list opens. For an auction, it waits until the movements have arrived. */
export function TransactionDetailsPopup({
  ref,
  onHide,
  invoice,
  movement,
  onAuctionHistoryClick,
  auctionId,
  auctionBiddingValues,
  walletProfile,
  group,
  walletAuctionContact,
}: TransactionDetailsProps) {
  const navigation = useAppNavigation();
  const track = useWalletEvent(consts.REGISTRATION);
  const support = useSupport(walletAuctionContact);
  const stored = useWallet('auctionTransactionHistoryData')?.data?.transactionHistory;
  const list = (onAuctionHistoryClick ? stored : movement && [movement]) ?? [];

  const sheet = useRef<SheetHandle>(null);
  const [isWanted, setIsWanted] = useState(false);
  const close = () => {
    setIsWanted(false);
    sheet.current?.close();
  };
  useImperativeHandle(ref, () => ({ open: () => setIsWanted(true), close }));
  const hasContent = Boolean(invoice) || list.length > 0;
  useEffect(() => {
    if (!isWanted || !hasContent) return;
    setIsWanted(false);
    sheet.current?.open();
  }, [isWanted, hasContent]);
  const onAppState = useEffectEvent(close);
  useEffect(() => {
    const listener = AppState.addEventListener('change', () => onAppState());
    return () => listener?.remove();
  }, []);

  const download = (address: string) => {
    downloadPdf(address, invoiceExtension(address));
    close();
  };
  const openAuction = () => {
    close();
    track(events.AUCTION_ID_CLICKED_TRANSACTION);
    navigation.navigate(routes.AUCTION_DETAILS_PAGE_ROUTE, { params: { auctionId: Number(auctionId) } });
  };

  return (
    <Sheet
      ref={sheet}
      title={strings(invoice ? 'SADADInvoice.invoiceDetails' : 'EWallet.transactionDetails')}
      closesOnDrag={false}
      onHide={onHide}
    >
      <PageBody style={styles.body}>
        {invoice ? (
          <InvoiceSummary invoice={invoice} />
        ) : group ? (
          <Text style={styles.group}>{`${strings('zaruva.groupAuctionId')} ${auctionId ?? ''}`}</Text>
        ) : (
          <>
            <MovementSummary
              list={list}
              won={auctionBiddingValues}
              isPlain={walletProfile}
              isReservation={list.some(isBookingDeposit)}
            />
            <Text style={styles.heading}>{strings('EWallet.transactionHistory')}</Text>
          </>
        )}
        <View style={styles.box}>
          {invoice ? <InvoiceFacts invoice={invoice} /> : null}
          {list.map((entry, index) => {
            const isLast = index === list.length - 1;
            return (
              <View key={`${entry.id} ${entry.status}`}>
                {group ? (
                  <GroupRows entry={entry} asset={group} showsAmount={onAuctionHistoryClick} />
                ) : (
                  <MovementRows
                    entry={entry}
                    showsAmount={onAuctionHistoryClick}
                    linkedAuction={
                      isLast && auctionId ? (onAuctionHistoryClick ? auctionId : entry.productId) : undefined
                    }
                    onAuction={openAuction}
                    onDownload={download}
                  />
                )}
                {isLast ? null : <DashedLine />}
              </View>
            );
          })}
        </View>
        <HelpLine {...support} />
      </PageBody>
    </Sheet>
  );
}

/** The support number, and the call to it. */
function useSupport(known = '') {
  const track = useWalletEvent(useApp(isEnteredFromAuction) ? consts.AUCTION_DETAIL : consts.PROFILE);
  useAsk(!known && WalletAuctionContact());
  const number = useApp(selectContactNumber) || known;
  return {
    number,
    onCall() {
      makeCall(number);
      track(events.HELP_NUMBER_CLICKED);
    },
  };
}

const styles = StyleSheet.create({
  body: { gap: 16, paddingTop: 4 },
  group: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.accent },
  heading: { ...fonts.fontFamilySemiBold(), marginBottom: -8 },
  box: {
    paddingHorizontal: 12,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
    borderColor: tone.edge,
  },
});
