// The families that `/kit` shows. A feature adds one by exporting `samples` from its `samples.tsx` and one line here.

export { samples as auctions } from '#/features/auctionLists/samples';
export { samples as auctionBids } from '#/features/auctionPages/samples';
export { samples as auctionCards } from '#/features/auctions/samples';
export { samples as detail } from '#/features/detail/samples';
export { samples as detailFacts } from '#/features/detail/widgets/facts/samples';
export { samples as filters } from '#/features/filters/samples';
export { samples as gallery } from '#/features/gallery/samples';
export { samples as leads } from '#/features/leads/samples';
export { samples as cards } from '#/features/listings/samples';
export { samples as locations } from '#/features/maps/samples';
export { samples as mapMarkers } from '#/features/maps/widgets/samples';
export { samples as matching } from '#/features/matching/samples';
export { samples as requirementStatus } from '#/features/myRequirements/samples';
export { samples as plans } from '#/features/plans/samples';
export { samples as postingEntry } from '#/features/posting/widgets/entry/samples';
export { samples as listingFields } from '#/features/posting/widgets/fields/samples';
export { samples as requirementPopup } from '#/features/requirementForm/samples';
export { samples as mapCards } from '#/features/resultsMap/samples';
export { samples as units } from '#/features/units/samples';
export { samples as walletMovements } from '#/features/wallet/samples';
export { samples as documents } from '#/features/wallet/widgets/help/samples';
export { samples as basics } from './samples/basics';
export { samples as contents } from './samples/contents';
export { samples as fields } from './samples/fields';
export { samples as placeholders } from './samples/placeholders';
export { samples as sheets } from './samples/sheets';
