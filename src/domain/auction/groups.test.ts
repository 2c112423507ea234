import { consts } from '#/services/names/consts';
import { sellerParams } from './events';
import {
  assetAsAuction,
  type GroupRecord,
  getPayloadWhenAuctionInRejecectOrEditState,
  getStateForGdpAssetCount,
  getStateForGdpAssetExtended,
  getStateForGdpAuctionStatus,
  getStateForGdpEdit,
  getStateForGdpExtension,
  getStateForGdpStatus,
  getStateForUpdatedGDPAsset,
  type OpenGroup,
} from './groups';
import { type GroupAsset, recordIds } from './records';

const { LIVE, UPCOMING, PAST, CANCEL } = consts;
const TIME = { leftOverMs: 1000, leftOverServerMs: 60_000 };
const LATER = { leftOverMs: 2000, leftOverServerMs: 90_000 };

const group: GroupRecord = {
  id: 501,
  status: UPCOMING,
  cancelDate: '2027-01-01',
  ...TIME,
  auctionDetails: { endDate: '2027-01-02', description: 'Homes' },
};
const asset = (auctionId: number, more: Partial<GroupAsset> = {}): GroupAsset => ({
  auctionId,
  bidAuctionId: `b${auctionId}`,
  status: UPCOMING,
  currentBid: 400,
  followCount: '7',
  ...TIME,
  ...more,
});
const open: OpenGroup = {
  groupAuctionDetailData: { data: group },
  groupPropertiesData: [asset(1), asset(2)],
};

/** What each event changes in the group, in asset 1 and in asset 2. */
const CASES: [name: string, run: (state: OpenGroup) => Partial<OpenGroup>, object, object?, object?][] = [
  [
    'the group starts with an asset that is named in text',
    state => getStateForGdpStatus(state, { status: LIVE, ...LATER, asset: { id: '1', ...LATER } }),
    { status: LIVE, cancelDate: null, ...LATER },
    { status: LIVE, ...LATER },
  ],
  [
    'the group is extended',
    state => getStateForGdpStatus(state, { endDate: '2027-01-05', ...LATER }),
    { cancelDate: null, ...LATER, auctionDetails: { endDate: '2027-01-05', description: 'Homes' } },
  ],
  ['an upcoming group starts later', state => getStateForGdpExtension(state, LATER), LATER, LATER, LATER],
  [
    'one asset has ended and one was cancelled',
    state =>
      getStateForGdpAuctionStatus(state, [
        { id: 1 },
        { id: '2', isAuctionCanceled: true, cancelDate: '2027-01-03' },
      ]),
    {},
    { status: PAST },
    { status: CANCEL, cancelDate: '2027-01-03' },
  ],
  [
    'an asset is edited',
    state => getStateForGdpEdit(state, { id: 2, isAuctionEditModeOn: true }),
    {},
    {},
    { isEditing: true, isRejected: false },
  ],
  [
    'an edit of an asset has ended',
    state => getStateForGdpEdit(state, { id: 2, isAuctionEditModeOn: false, isAuctionGroupEditModeOn: true }),
    {},
    {},
    { isEditing: false, isRejected: false },
  ],
  [
    'the group was rejected',
    state =>
      getStateForGdpEdit(state, { isAuctionGroupEditModeOn: true, isRejected: true, status: UPCOMING }),
    { isEditing: true, isRejected: true },
  ],
  [
    'an asset runs longer',
    state => getStateForGdpAssetExtended(state, { selvarAuctionId: '2', highestBid: 480, ...LATER }),
    {},
    {},
    { currentBid: 480, ...LATER },
  ],
  [
    'somebody bids on an asset',
    state => getStateForUpdatedGDPAsset(state, { id: '1', noOfPlacedBids: 3, bid: { amount: '480' } }),
    {},
    { totalBids: 3, currentBid: 480, currentHighestBid: 480 },
  ],
  [
    'the person follows an asset',
    state => getStateForGdpAssetCount(state, { auctionId: 'b1', isFollowing: false }),
    {},
    { followCount: 8 },
  ],
  [
    'the person follows an asset no longer',
    state => getStateForGdpAssetCount(state, { auctionId: 'b2', isFollowing: true }),
    {},
    {},
    { followCount: 6 },
  ],
];

test.each(CASES)('%s', (_, run, ofGroup, first = {}, second = {}) => {
  expect({ ...open, ...run(open) }).toEqual({
    groupAuctionDetailData: { data: { ...group, ...ofGroup } },
    groupPropertiesData: [
      { ...asset(1), ...first },
      { ...asset(2), ...second },
    ],
  });
});

test('an event before the group has loaded makes no record', () => {
  const none: OpenGroup = { groupAuctionDetailData: null, groupPropertiesData: [] };
  expect({ ...none, ...getStateForGdpStatus(none, { status: LIVE }) }).toEqual(none);
});

test.each([
  [{ isAuctionEditing: true }, { id: 7, isAuctionEditModeOn: true, isRejected: false }],
  [{ isAuctionReject: true }, { id: 7, isAuctionEditModeOn: true, isRejected: true, status: UPCOMING }],
  [{ isAuctionGroupEditing: true }, { isAuctionGroupEditModeOn: true, isRejected: false }],
  [
    { isAuctionGroupReject: true, isAuctionEditing: true },
    { isAuctionGroupEditModeOn: true, isRejected: true, status: UPCOMING },
  ],
])('a follow refused with %j', (marks, edit) => {
  expect(getPayloadWhenAuctionInRejecectOrEditState(marks, 7)).toEqual(edit);
});

test('an asset opens as an auction of its group, before its page has asked', () => {
  const auction = assetAsAuction(asset(1), 501);
  expect(recordIds(auction)).toEqual({ number: 1, bidding: 'b1', group: 501 });
  expect(sellerParams(auction)).toEqual({ group_auction_id: 501, seller_type: consts.ZARUVA_STRING });
  const bids = { currentBid: 520, currentHighestBid: 480 };
  const priceOf = (status: string) => assetAsAuction(asset(1, { status, ...bids })).highestBid;
  expect([priceOf(LIVE), priceOf(PAST)]).toEqual([520, 480]);
});
