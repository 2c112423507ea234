import type { Blocks } from '#/features/detail/widgets/BlockList';
import { FeaturesandFixtureWidget, StreetWidget } from '#/features/detail/widgets/facts/lists';
import { ZoziWidget } from '#/features/detail/widgets/facts/managedBy';
import { PriceWidget } from '#/features/detail/widgets/facts/PriceWidget';
import { MortgageView } from '#/features/detail/widgets/MortgageView';
import { PropertyViewer } from '#/features/detail/widgets/PropertyViewer';
import { SimilerPropertyCard } from '#/features/detail/widgets/related/SimilerPropertyCard';
import { ReportBlock } from '#/features/detail/widgets/report/Report';
import { ImgsAndMediaWidget } from '#/features/gallery/widgets/page/ImgsAndMediaWidget';
import { MediaBlock } from '#/features/gallery/widgets/page/MediaBlock';
import { ItemWidget, ItemWidgetGallery } from '#/features/gallery/widgets/page/tiles';
import { MapboxKMLSquare } from '#/features/plotsMap/widgets/previews';
import { AvailableUnits } from '#/features/units/widgets/blocks/AvailableUnits';
import { ChildSection } from '#/features/units/widgets/blocks/ChildSection';
import { AvailablePropertyTypes, UnitRefDetail } from '#/features/units/widgets/blocks/facts';
import { UnitAvailable } from '#/features/units/widgets/blocks/UnitAvailable';
import { ReserveRejection } from '#/features/units/widgets/reservation/ReserveRejection';
import { AboutProject } from './widgets/AboutProject';
import { AboutDeveloper, AdLicensePDPCDP } from './widgets/advertiser';
import { PlanMedia } from './widgets/PlanMedia';
import { ProjectBrochure } from './widgets/ProjectBrochure';
import { Summary } from './widgets/Summary';
import { Surroundings } from './widgets/Surroundings';

const pageOf = (rest: Blocks['rest']): Blocks => ({
  media: MediaBlock,
  top: [PriceWidget, Summary],
  rest,
});

const landPageOf = (rest: Blocks['rest']): Blocks => ({ ...pageOf(rest), media: PlanMedia });

export const projectBlocks = pageOf(() => [
  UnitAvailable,
  AvailablePropertyTypes,
  ChildSection,
  PropertyViewer,
  AboutProject,
  FeaturesandFixtureWidget,
  ImgsAndMediaWidget,
  ProjectBrochure,
  Surroundings,
  StreetWidget,
  AboutDeveloper,
  AdLicensePDPCDP,
  SimilerPropertyCard,
  ReportBlock,
]);

export const unitBlocks = pageOf(() => [
  ReserveRejection,
  UnitRefDetail,
  PropertyViewer,
  FeaturesandFixtureWidget,
  ItemWidget,
  AboutProject,
  MortgageView,
  Surroundings,
  StreetWidget,
  AvailableUnits,
]);

export const planBlocks = landPageOf(() => [
  UnitAvailable,
  ChildSection,
  PropertyViewer,
  MapboxKMLSquare,
  AboutProject,
  ItemWidgetGallery,
  FeaturesandFixtureWidget,
  Surroundings,
  StreetWidget,
  ZoziWidget,
]);

export const plotBlocks = landPageOf(() => [
  ReserveRejection,
  UnitRefDetail,
  PropertyViewer,
  MapboxKMLSquare,
  StreetWidget,
  FeaturesandFixtureWidget,
  AboutProject,
  MortgageView,
  AdLicensePDPCDP,
  AvailableUnits,
]);
