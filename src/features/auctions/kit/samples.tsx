import { useState } from 'react';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { DISTRICTS, HOME, type Sample, say } from '#/components/samples';
import type { CardPlace } from '#/domain/auction/card';
import type { AuctionItem } from '#/domain/auction/records';
import { consts } from '#/services/names/consts';
import { strings } from '#/services/texts';
import { AttentionSheet, type AuctionNotice } from '../widgets/AttentionSheet';
import { AuctionCard } from '../widgets/card/AuctionCard';

const { LIVE, UPCOMING, PAST, CANCEL } = consts;
const HOUR = 3_600_000;
const endsIn = (leftOverServerMs: number) => ({ leftOverMs: Date.now(), leftOverServerMs });

const home: AuctionItem = {
  id: 12,
  auctionId: 'sample',
  status: LIVE,
  propertyId: 100_006,
  property: {
    propertyFiles: { images: ['villa-2-dusk.jpg'] },
    propertyInfo: { title: HOME, address: say('الملقا، الرياض', 'Al Malqa, Riyadh') },
    attributes: [
      { key: consts.BUITL_UP_AREA, value: 420, unit: say('م²', 'm²'), iconClass: ICONOGRAPHY.LAND_AREA },
      {
        key: consts.BEDROOMS_NO,
        value: 5,
        iconClass: ICONOGRAPHY.BEDROOM,
        name: say('غرف النوم', 'Bedrooms'),
      },
      {
        key: consts.BATHROOMS_NO,
        value: 4,
        iconClass: ICONOGRAPHY.BATHROOM,
        name: say('دورات المياه', 'Bathrooms'),
      },
    ],
  },
  bidStartingPrice: 1_200_000,
  bidDeposit: 5000,
  landArea: 500,
  startDate: '2027-03-14T09:00:00Z',
  endDate: '2027-03-16T12:00:00Z',
  cancelDate: '2027-03-15T12:00:00Z',
};
const bid = { currentHighestBid: 12_450_000, activeBidders: 7 };
const group: AuctionItem = {
  id: 501,
  groupImages: ['villa-2-dusk.jpg'],
  type: 'online',
  status: LIVE,
  englishGroupName: 'Homes in six cities',
  arabicGroupName: 'عقارات في ست مدن',
  address: DISTRICTS.slice(0, 6),
  auctionItems: '23',
  sDepAmt: 500,
  duration: 2,
  durationUnit: 'days',
  startDate: home.startDate,
  endDate: home.endDate,
  cancelDate: home.cancelDate,
  ...endsIn(50 * HOUR),
};
const ended = { ...home, ...bid, status: PAST };

const CARDS: Record<string, [item: AuctionItem, place?: CardPlace]> = {
  live: [{ ...home, ...bid, ...endsIn(27 * HOUR) }],
  'live without bids, about to end': [{ ...home, ...endsIn(8000) }],
  'open for registration': [
    {
      ...home,
      status: UPCOMING,
      auctionRegistrationDetails: { isRegistrationOpen: true },
      ...endsIn(5 * HOUR),
    },
  ],
  ended: [ended],
  'being edited': [{ ...home, ...bid, isEditing: true, ...endsIn(HOUR) }],
  'with a deposit': [
    { ...home, ...bid, transactionStatus: 'on_hold', sellerSlug: consts.AU_SELVAR, ...endsIn(HOUR) },
    'registered',
  ],
  won: [
    {
      ...ended,
      transactionStatus: 'captured',
      subStatusType: consts.SUB_AUCTION_CLOSED_SOLD,
      sellerSlug: 'au-zaruva',
    },
    'registered',
  ],
  lost: [{ ...ended, transactionStatus: 'refunded' }, 'registered'],
  'a cancelled one that is followed': [{ ...home, status: CANCEL, auctionType: 'zaruva-online' }, 'followed'],
  'a group': [group],
  'a group that is to come': [{ ...group, status: UPCOMING, address: DISTRICTS.slice(0, 2) }],
  'a cancelled group': [{ ...group, status: CANCEL }],
};

function Notices() {
  const [notice, setNotice] = useState<AuctionNotice | null>(null);
  return (
    <>
      {(['edited', 'rejected', 'withdrawn'] as const).map(name => (
        <Press
          key={name}
          look="soft"
          text={`${strings('action.open')}: ${name}`}
          onPress={() => setNotice(name)}
        />
      ))}
      <AttentionSheet notice={notice} onClose={() => setNotice(null)} />
    </>
  );
}

export const samples: Sample[] = [
  ...Object.entries(CARDS).map(([name, [item, place = 'list']]) => ({
    name: `AuctionCard: ${name}`,
    element: <AuctionCard item={item} place={place} onOpen={() => {}} />,
    isWide: true,
  })),
  { name: 'AttentionSheet', element: <Notices /> },
];
