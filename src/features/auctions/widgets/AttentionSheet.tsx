import { useEffect, useRef, useState } from 'react';
import { Press } from '#/components/buttons/Press';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { selectContactNumber, WalletAuctionContact } from '#/features/wallet/state/content';
import { HelpLine } from '#/features/wallet/widgets/details/HelpLine';
import { makeCall } from '#/services/phone';
import { strings } from '#/services/texts';
import { useApp } from '#/state/actions';
import { useAsk } from '#/state/useAsk';
import { Attention } from './Attention';

/** Why nobody can bid: the seller edits the auction, its update was turned down, or it was taken off the market. */
export type AuctionNotice = 'edited' | 'rejected' | 'withdrawn';

/** The notice of an auction that is being edited, or was rejected. */
export const noticeOf = ({ isEditing, isRejected }: { isEditing?: boolean; isRejected?: boolean }) =>
  isRejected ? 'rejected' : isEditing ? 'edited' : null;

type AttentionSheetProps = {
  /** Opens the sheet for as long as there is one. */
  notice: AuctionNotice | null;
  onClose: () => void;
  /** Leads from an auction that is gone to the others; without it the sheet only closes. */
  onExplore?: () => void;
};

export function AttentionSheet({ notice, onClose, onExplore }: AttentionSheetProps) {
  const sheet = useRef<SheetHandle>(null);
  useEffect(() => {
    if (notice) sheet.current?.open();
    else sheet.current?.close();
  }, [notice]);
  // The words stay while the sheet sinks.
  const [shown, setShown] = useState(notice);
  if (notice && notice !== shown) setShown(notice);
  const close = () => sheet.current?.close();

  return (
    <Sheet
      ref={sheet}
      label={strings(shown === 'withdrawn' ? 'auctionBid.withdrawTitleAttention' : TITLE)}
      onHide={onClose}
    >
      {shown === 'withdrawn' ? (
        <Withdrawn onClose={close} onExplore={onExplore} />
      ) : (
        <Attention
          title={strings(TITLE)}
          lines={[
            shown === 'rejected' && strings('auction.registrationBidsRemoved'),
            strings('auction.editRejectFollowmessage'),
          ]}
          onClose={close}
        >
          <Press look="filled" text={strings('auction.gotIt')} onPress={close} />
        </Attention>
      )}
    </Sheet>
  );
}

const TITLE = 'auction.auctionUpdateInProgress';

function Withdrawn({ onClose, onExplore }: Pick<AttentionSheetProps, 'onClose' | 'onExplore'>) {
  useAsk(WalletAuctionContact());
  const number = useApp(selectContactNumber);
  return (
    <Attention
      title={strings('auctionBid.withdrawTitleAttention')}
      lines={[strings('auctionBid.unapprovedMsg')]}
      onClose={onClose}
    >
      <Press
        look="filled"
        text={strings('zaruva.exploreAuction')}
        onPress={() => {
          onClose();
          onExplore?.();
        }}
      />
      <HelpLine number={number} onCall={() => makeCall(number ?? '')} />
    </Attention>
  );
}
