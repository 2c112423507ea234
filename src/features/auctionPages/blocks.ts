import type { Blocks } from '#/features/detail/widgets/BlockList';
import { FeaturesandFixtureWidget, StreetWidget } from '#/features/detail/widgets/facts/lists';
import { AuctionHistory } from './widgets/bid/AuctionHistory';
import { DepositSection } from './widgets/blocks/AuctionStatusAlert';
import {
  DescriptionSection,
  FactsSection,
  HolderSection,
  LocationAndDescWrapper,
  LogosSection,
  MediaSection,
  RentalSection,
  SidesSection,
  SummarySection,
  TilesSection,
} from './widgets/blocks/sections';

/** The page of an auction, from top to bottom. */
export const auctionBlocks: Blocks = {
  media: MediaSection,
  top: [SummarySection, DepositSection],
  rest: () => [
    AuctionHistory,
    DescriptionSection,
    TilesSection,
    FeaturesandFixtureWidget,
    LocationAndDescWrapper,
    StreetWidget,
    SidesSection,
    RentalSection,
    HolderSection,
    LogosSection,
    FactsSection,
  ],
};
