import type { GroupRecord } from '#/domain/auction/groups';
import type { AuctionItem, AuctionRecord } from '#/domain/auction/records';
import { consts } from '#/services/names/consts';
import { type Auction, assetsOf, type Group, isOfCentre } from './engine';
import { managerOf } from './record';
import { groupTimesOf, stamp, stateOf } from './times';
import { type Asker, statusIdOf } from './views';

const citiesOf = ({ state, language }: Asker, group: Group) => [
  ...new Set(assetsOf(state.house, group).map(({ home }) => home.district.city.name[language])),
];
const picturesOf = ({ state }: Asker, group: Group) =>
  assetsOf(state.house, group)
    .slice(0, 5)
    .flatMap(({ home }) => home.media.images[0] ?? []);

/** A whole group as lists carry it. */
export function groupItemOf(ask: Asker, group: Group): AuctionItem {
  const { house } = ask.state;
  const assets = assetsOf(house, group);
  const { status } = stateOf(house, group);
  return {
    id: group.number,
    auctionId: group.bidding,
    type: group.kind,
    sellerSlug: group.seller,
    status,
    statusTypeId: statusIdOf(status),
    ...groupTimesOf(house, group),
    sDepAmt: assets.length ? Math.min(...assets.map(({ deposit }) => deposit)) : undefined,
    auctionItems: String(assets.length),
    duration: 2,
    durationUnit: 'days',
    groupImages: picturesOf(ask, group),
    englishGroupName: group.name.en,
    arabicGroupName: group.name.ar,
    address: citiesOf(ask, group),
    isEditing: Boolean(group.isEditing),
  };
}

/** A group's media, stored under its own number. */
export function groupGalleryOf(ask: Asker, group: Group) {
  const section = (type: string, iconClass: string, names: string[], kind = type) => ({
    type,
    iconClass,
    data: names.map(content => ({ type: kind, content, entityId: group.number })),
  });
  const pictures = picturesOf(ask, group);
  return {
    images: section(consts.MEDIA_FILE_IMAGE, 'gallery', pictures),
    videos: section(consts.MEDIA_FILE_VIDEO, 'youtube', []),
    brochure: section(consts.BROCHURE, 'pdf-file', pictures.length ? ['brochure-1.pdf'] : []),
    attachments: pictures.length
      ? [section(consts.ATTACHMENTS, 'pdf-file', ['brochure-2.pdf'], consts.PDF)]
      : [],
  };
}

const logoOf = ({ origin, language }: Asker, group: Group) =>
  isOfCentre(group) ? { zaruvaLogo: `${origin}/content/images/${language}/auction-centre.webp` } : undefined;

/** What the page of an asset is told of its group. */
export function groupInfoOf(ask: Asker, auction: Auction): AuctionRecord['zaruvaAuctionInfo'] {
  const { group } = auction;
  return (
    group && {
      auctionGroupId: group.number,
      propertySequence: assetsOf(ask.state.house, group).indexOf(auction) + 1,
      callingNumber: managerOf(ask, auction).callingNumber,
      logo: logoOf(ask, group),
      groupGallery: { brochure: groupGalleryOf(ask, group).brochure },
    }
  );
}

/** A group as its own page shows it. */
export function groupOf(ask: Asker, group: Group): GroupRecord {
  const { house } = ask.state;
  const [first] = assetsOf(house, group);
  const { managedByDetails, callingNumber } = first ? managerOf(ask, first) : {};
  const { startDate: _, endDate, ...times } = groupTimesOf(house, group);
  return {
    id: group.number,
    auctionId: group.bidding,
    status: stateOf(house, group).status,
    serverTime: stamp(house, house.now()),
    ...times,
    createdAt: stamp(house, group.createdAt),
    isEditing: Boolean(group.isEditing),
    managedBy: managedByDetails && {
      managedByName: managedByDetails.managedByName,
      phone: managedByDetails.phone,
      enUserRole: managedByDetails.enUserRole,
      arUserRole: managedByDetails.arUserRole,
    },
    locationDetails: citiesOf(ask, group).map(cityName => ({ cityName })),
    auctionDetails: {
      englishGroupName: group.name.en,
      arabicGroupName: group.name.ar,
      endDate,
      callingNumber,
      whatsappNumber: managedByDetails?.whatsApp,
      description: ask.say(
        `${group.name.en}: every home is sold in an auction of its own. Register for the ones that you want and bid on each until its time has run out. Homes can be viewed by appointment.`,
        `${group.name.ar}: يُباع كل عقار في مزاد مستقل. يمكن التسجيل في المزادات التي تهمك، والمزايدة على كل عقار حتى انتهاء وقته. وتتاح معاينة العقارات بموعد مسبق.`,
      ),
    },
  };
}
