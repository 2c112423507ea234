import type { Blocks } from './widgets/BlockList';
import { PropertyViewer } from './widgets/PropertyViewer';
import { RequirementBanner } from './widgets/RequirementBanner';
import { CardMedia, Summary } from './widgets/Summary';

/** The page of a property, from top to bottom. */
export const propertyBlocks: Blocks = {
  media: CardMedia,

  // Shown at once from the card's record, and filled in when `listing.ready`.
  top: [
    // Tags, price and title
    Summary,
  ],

  // Mounted once the whole record is there.
  rest: [
    // Status, facts and description
    // Deed warnings
    // Viewing line
    PropertyViewer,
    // Features
    // Price insights and forecast
    // Mortgage calculator or rent financing
    // Location
    // Streets and further facts
    // Advertiser and licence
    // Requirement banner
    RequirementBanner,
    // Similar and nearby homes
    // Report
  ],
};
