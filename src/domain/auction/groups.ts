import type { DetailRecord } from '#/domain/listing/detailRecord';
import { isRTL } from '#/platform/direction';
import { same, told } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { EditMarks, TimePair } from './auction';
import type { AuctionNumber, AuctionRecord, BiddingId, GroupAsset, GroupNumber } from './records';

/** The `data` of a group auction's answer. */
export interface GroupRecord extends Partial<TimePair> {
  id?: GroupNumber;
  auctionId?: BiddingId;
  status?: string;
  englishGroupName?: string;
  arabicGroupName?: string;
  serverTime?: number | string;
  cancelDate?: string | null;
  createdAt?: string;
  isEditing?: boolean;
  isRejected?: boolean;
  managedBy?: { managedByName?: string; phone?: string; arUserRole?: string; enUserRole?: string };
  locationDetails?: readonly { cityName?: string }[];
  auctionDetails?: {
    englishGroupName?: string;
    arabicGroupName?: string;
    createdAt?: string;
    endDate?: string;
    description?: string;
    whatsappNumber?: string;
    callingNumber?: string;
  };
}

/** Some answers have the names of a group among its details. */
export const named = ({ auctionDetails, ...group }: GroupRecord): GroupRecord => ({
  ...group,
  auctionDetails,
  englishGroupName: group.englishGroupName ?? auctionDetails?.englishGroupName,
  arabicGroupName: group.arabicGroupName ?? auctionDetails?.arabicGroupName,
});

/** In the language of the app, where the group has a name in it. */
export const groupName = ({
  arabicGroupName: arabic,
  englishGroupName: english,
}: Pick<GroupRecord, 'arabicGroupName' | 'englishGroupName'>) =>
  (isRTL() ? arabic || english : english || arabic) ?? '';

/** The cities in which a group's assets lie, each once. */
export const citiesOf = ({ locationDetails = [] }: GroupRecord, comma = isRTL() ? '، ' : ', ') =>
  [...new Set(locationDetails.flatMap(({ cityName }) => cityName || []))].join(comma);

/** A group as the parts of detail pages read it: its name is the title, its cities are the address. */
export const groupAsListing = (group: GroupRecord): DetailRecord => ({
  id: group.id ?? '',
  propertyInfo: { title: groupName(group), address: citiesOf(group) },
});

/** The highest bid for an asset: while it runs, some events tell only the current one. */
export const assetBid = ({
  status,
  currentBid,
  currentHighestBid,
}: Pick<GroupAsset, 'status' | 'currentBid' | 'currentHighestBid'>) =>
  status === consts.PAST ? currentHighestBid : (currentBid ?? currentHighestBid);

/** What an asset's card knows of its auction, for the page that it opens. */
export const assetAsAuction = (
  {
    auctionId: id,
    bidAuctionId: auctionId,
    startingBid: bidStartingPrice,
    depositAmount: bidDeposit,
    propertySequence,
    ...asset
  }: GroupAsset,
  auctionGroupId?: GroupNumber,
): AuctionRecord => {
  const { status, subStatusType, title, city, propertyId, isRegistered } = asset;
  const { leftOverMs, leftOverServerMs, endDate, cancelDate, activeBidders } = asset;
  return {
    id,
    auctionId,
    status,
    subStatusType,
    title,
    city,
    address: city,
    propertyId,
    leftOverMs,
    leftOverServerMs,
    endDate,
    cancelDate: cancelDate ?? undefined,
    isRegistered,
    activeBidders,
    // Only the centre and the marketplace itself sell in groups.
    isZaruvaAuction: true,
    zaruvaAuctionInfo: { auctionGroupId, propertySequence },
    bidStartingPrice,
    highestBid: assetBid(asset),
    bidDeposit,
  };
};

/** An open group and the assets of it that are loaded. */
export type OpenGroup = {
  groupAuctionDetailData: { data: GroupRecord } | null;
  groupPropertiesData: readonly GroupAsset[];
};
type Change = Partial<OpenGroup>;
type AnyId = AuctionNumber | string;

const groupWith = ({ groupAuctionDetailData: held }: OpenGroup, fields: Partial<GroupRecord>): Change =>
  held ? { groupAuctionDetailData: { data: { ...held.data, ...told(fields) } } } : {};

const assetsWith = (
  { groupPropertiesData }: OpenGroup,
  fieldsOf: (asset: GroupAsset) => Partial<GroupAsset> | false | undefined,
): Change => ({
  groupPropertiesData: groupPropertiesData.map(asset => {
    const fields = fieldsOf(asset);
    return fields ? { ...asset, ...told(fields) } : asset;
  }),
});

/** The group has started, been extended or closed; a start names the asset that it is about. */
export type GroupStatus = Partial<TimePair> & {
  endDate?: string;
  serverTime?: number | string;
  status?: string;
  cancelDate?: string;
  asset?: Partial<TimePair> & { id?: AnyId };
};
export const getStateForGdpStatus = (state: OpenGroup, event: GroupStatus): Change => {
  const { asset, endDate, status, serverTime, cancelDate = null, leftOverMs, leftOverServerMs } = event;
  const auctionDetails = { ...state.groupAuctionDetailData?.data.auctionDetails, ...told({ endDate }) };
  return {
    ...groupWith(state, { status, serverTime, cancelDate, auctionDetails, leftOverMs, leftOverServerMs }),
    ...(status && asset && updateAssetTimer(state, status, asset)),
  };
};

const updateAssetTimer = (
  state: OpenGroup,
  status: string,
  { id = '', leftOverMs, leftOverServerMs }: NonNullable<GroupStatus['asset']>,
) => assetsWith(state, ({ auctionId }) => same(auctionId, id) && { status, leftOverMs, leftOverServerMs });

/** An upcoming group starts at another time, and all of its assets with it. */
export type GroupTimes = Partial<TimePair> & { serverTime?: number | string };
export const getStateForGdpExtension = (
  state: OpenGroup,
  { serverTime, leftOverMs, leftOverServerMs }: GroupTimes,
): Change => ({
  ...groupWith(state, { serverTime, leftOverMs, leftOverServerMs }),
  ...assetsWith(state, () => ({ leftOverMs, leftOverServerMs })),
});

export type ClosedAsset = { id?: AnyId; isAuctionCanceled?: boolean; cancelDate?: string };
export const getStateForGdpAuctionStatus = (state: OpenGroup, closed: readonly ClosedAsset[] = []): Change =>
  assetsWith(state, ({ auctionId }) => {
    const entry = closed.find(({ id }) => same(id ?? '', auctionId));
    return (
      entry && {
        status: entry.isAuctionCanceled ? consts.CANCEL : consts.PAST,
        cancelDate: entry.cancelDate,
      }
    );
  });

/** The seller begins or ends an edit. With `isAuctionEditModeOn`, even false, it is about the asset `id`. */
export type GroupEdit = {
  id?: AnyId;
  isAuctionEditModeOn?: boolean;
  isAuctionGroupEditModeOn?: boolean;
  isRejected?: boolean;
  status?: string;
};
export function getStateForGdpEdit(state: OpenGroup, event: GroupEdit): Change {
  const { id = '', isAuctionEditModeOn, isAuctionGroupEditModeOn, isRejected = false, status } = event;
  const marks = (isEditing = false) => ({ isEditing, isRejected, ...(status && { status }) });
  if ('isAuctionEditModeOn' in event)
    return assetsWith(state, ({ auctionId }) => same(auctionId, id) && marks(isAuctionEditModeOn));
  return 'isAuctionGroupEditModeOn' in event ? groupWith(state, marks(isAuctionGroupEditModeOn)) : {};
}

/** What a follow that was refused tells about the asset or its group. */
export const getPayloadWhenAuctionInRejecectOrEditState = (marks: EditMarks, id?: AnyId): GroupEdit => {
  const { isAuctionGroupEditing, isAuctionGroupReject, isAuctionEditing, isAuctionReject } = marks;
  const isGroup = isAuctionGroupEditing || isAuctionGroupReject;
  const isRejected = Boolean(isGroup ? isAuctionGroupReject : isAuctionReject);
  return {
    ...(isGroup
      ? { isAuctionGroupEditModeOn: true }
      : { id, isAuctionEditModeOn: Boolean(isAuctionEditing || isAuctionReject) }),
    isRejected,
    ...(isRejected && { status: consts.UPCOMING }),
  };
};

export type AssetExtension = Partial<TimePair> & {
  selvarAuctionId?: AnyId;
  end_date?: string;
  activeBidders?: number;
  highestBid?: number;
};
export const getStateForGdpAssetExtended = (state: OpenGroup, event: AssetExtension): Change => {
  const { selvarAuctionId = '', end_date: endDate, activeBidders, highestBid, ...times } = event;
  const { leftOverMs, leftOverServerMs } = times;
  return assetsWith(
    state,
    ({ auctionId }) =>
      same(auctionId, selvarAuctionId) && {
        endDate,
        activeBidders,
        currentBid: highestBid,
        leftOverMs,
        leftOverServerMs,
      },
  );
};

export type AssetBid = {
  id?: AnyId;
  noOfFollowers?: number;
  noOfPlacedBids?: number;
  activeBidder?: number;
  bid?: { amount?: number | string };
};
export const getStateForUpdatedGDPAsset = (state: OpenGroup, event: AssetBid): Change => {
  const amount = event.bid?.amount === undefined ? undefined : Number(event.bid.amount);
  return assetsWith(
    state,
    ({ auctionId }) =>
      same(auctionId, event.id ?? '') && {
        followCount: event.noOfFollowers,
        totalBids: event.noOfPlacedBids,
        activeBidders: event.activeBidder,
        currentHighestBid: amount,
        currentBid: amount,
      },
  );
};

/** Somebody follows one more asset, or one less: the count may have come as text. */
export const getStateForGdpAssetCount = (
  state: OpenGroup,
  { auctionId, isFollowing }: { auctionId: BiddingId; isFollowing: boolean },
): Change =>
  assetsWith(
    state,
    ({ bidAuctionId, followCount }) =>
      same(bidAuctionId, auctionId) && {
        followCount: Math.max((Number(followCount) || 0) + (isFollowing ? -1 : 1), 0),
      },
  );
