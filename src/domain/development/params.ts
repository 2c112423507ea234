import type { Id, ListingRecord } from '#/domain/listing/listingRecord';
import type { PlotOutlineFeature, PlotOutlines } from './records';

/** What the page of a master plan is opened with. */
export type PlanParams = {
  id: Id;
  previous_screen?: string;
  /** The card's picture and record, which the page shows until its own arrive. */
  imageUrl?: string;
  card?: ListingRecord;
};

type ChildParams = {
  id: Id;
  /** The project or plan. */
  compoundId: Id;
  propertyFor?: string;
  parentScreen?: string;
  /** The screen that the card stood on. */
  backScreen?: string;
  /** The card's record, which the page shows until its own arrives. */
  card?: ListingRecord;
};
export type UnitParams = ChildParams & { isfromBooking?: boolean };
export type PlotParams = ChildParams & { fromMyBooking?: boolean; isFromPlotDeeplink?: boolean };

export type PlotsMapParams = {
  compoundId: Id;
  kmlDataPlots?: Partial<PlotOutlines> | null;
  /** The plot to open on; without one the map shows the whole plan. */
  selectedPlotkmlData?: PlotOutlineFeature | null;
};
export type AllPlotsParams = { compoundId: Id; isMapScreen?: boolean };
