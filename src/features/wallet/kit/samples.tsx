import { type ComponentProps, useRef, useState } from 'react';
import { Press } from '#/components/buttons/Press';
import { type Sample, say } from '#/components/samples';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { consts } from '#/services/names/consts';
import { useAppDispatch } from '#/state/actions';
import { TransactionDetailsPopup } from '../widgets/details/TransactionDetailsPopup';
import { MenuItems } from '../widgets/header/MenuItems';

const OPEN = say('فتح', 'Open');
const deposit = { productId: 12, amount: 7500 };
const transactionHistory = [
  { ...deposit, id: 70_007, status: consts.DEBITED, createdAt: '2027-09-20T15:00:00Z' },
  { ...deposit, id: 70_006, status: consts.BLOCKED, createdAt: '2027-09-14T09:30:00Z' },
];

function AuctionMovements(props: ComponentProps<typeof TransactionDetailsPopup>) {
  const dispatch = useAppDispatch();
  const sheet = useRef<SheetHandle>(null);
  const open = () => {
    sheet.current?.open();
    dispatch({
      type: 'AUCTION_WALLET_TRANSACTION_HISTORY_SUCCESS',
      payload: { data: { data: { transactionHistory } } },
    });
  };
  return (
    <>
      <Press look="soft" text={OPEN} onPress={open} />
      <TransactionDetailsPopup ref={sheet} onAuctionHistoryClick auctionId={12} {...props} />
    </>
  );
}

function HelpMenu() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Press look="soft" text={OPEN} onPress={() => setIsOpen(true)} />
      {isOpen ? <MenuItems form="auctions" onClose={() => setIsOpen(false)} /> : null}
    </>
  );
}

export const samples: Sample[] = [
  { name: 'TransactionDetailsPopup: an auction', element: <AuctionMovements /> },
  {
    name: 'TransactionDetailsPopup: a won auction',
    element: <AuctionMovements auctionBiddingValues={{ timing: say('20 سبتمبر 2027', '20 Sep 2027') }} />,
  },
  {
    name: 'TransactionDetailsPopup: an asset of a group',
    element: (
      <AuctionMovements group={{ propertySequence: '3', subStatusType: consts.SUB_AUCTION_CLOSED_SOLD }} />
    ),
  },
  { name: 'MenuItems: the auctions', element: <HelpMenu /> },
];
