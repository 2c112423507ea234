import { Zozo } from '#/features/financing/widgets/Zozo';
import { MediaBlock } from '#/features/gallery/widgets/page/MediaBlock';
import { ItemWidget } from '#/features/gallery/widgets/page/tiles';
import { GuarntedWidget } from '#/features/insights/widgets/GuarntedWidget';
import { PriceInsights } from '#/features/insights/widgets/PriceInsights';
import type { Blocks } from './widgets/BlockList';
import { AdLicensePDP } from './widgets/facts/AdLicensePDP';
import { AdditionalInfoWidget, FeaturesandFixtureWidget, StreetWidget } from './widgets/facts/lists';
import { PriceWidget } from './widgets/facts/PriceWidget';
import { PropertyVerficationWidget } from './widgets/facts/PropertyVerficationWidget';
import { InfoWithMapLink, LocationBlock } from './widgets/location';
import { MortgageView } from './widgets/MortgageView';
import { PropertyViewer } from './widgets/PropertyViewer';
import { RequirementBanner } from './widgets/RequirementBanner';
import { NearByPropertyCard } from './widgets/related/NearByPropertyCard';
import { SimilerPropertyCard } from './widgets/related/SimilerPropertyCard';
import { ReportBlock } from './widgets/report/Report';

/** The page of a property, from top to bottom. */
export const propertyBlocks: Blocks = {
  media: MediaBlock,

  // Shown at once from the card's record, and filled in when `listing.ready`.
  top: [PriceWidget, InfoWithMapLink],

  // Mounted once the whole record is there.
  rest: () => [
    PropertyVerficationWidget,
    PropertyViewer,
    FeaturesandFixtureWidget,
    ItemWidget,
    PriceInsights,
    MortgageView,
    Zozo,
    LocationBlock,
    StreetWidget,
    AdditionalInfoWidget,
    GuarntedWidget,
    AdLicensePDP,
    RequirementBanner,
    SimilerPropertyCard,
    NearByPropertyCard,
    ReportBlock,
  ],
};
