import type { Feature, FeatureCollection, Polygon } from 'geojson';
import type { DetailInfo, DetailLister, DetailRecord } from '#/domain/listing/detailRecord';
import type { Id, ListingRecord } from '#/domain/listing/listingRecord';

/** A status chip: `name` is its text, `type` the word that chooses its colours. */
export type Tag = { type?: string; name?: string };

/** The lowest price and the number of units for one purpose. */
type Supply = { price?: Id; count?: number };

export interface ProjectContact extends DetailLister {
  referenceNo?: Id;
  roleNameEn?: string;
  roleNameAr?: string;
}

export type Developer = NonNullable<ListingRecord['developerInfo']> & {
  /** The developer's markup: draw it with `RichText` only. */
  about?: string;
};

/** The `data` of the detail response of a project or a master plan. */
export interface ProjectRecord extends DetailRecord {
  projectInfo?: DetailInfo & { labels?: readonly Tag[] };
  contactDetails?: ProjectContact;
  developerInfo?: Developer;
  unitsAvailable?: { total?: number; available?: number; sale?: Supply; rent?: Supply };
  /** The types of a project's units, and how many there are of each; `icon` is a glyph. */
  propertyTypes?: readonly { icon?: string; name?: string; count?: number }[];
  /** The full address of a plan's outline file. */
  kmlUrl?: string;
}

/** A plot of a plan or a unit of a project, as lists, cards and detail responses carry it. */
export interface PlotItem extends DetailRecord {
  /** A plot's number; a unit is named by its `refNo`. */
  unitNo?: Id;
  /** Who holds the reservation, and its amount. */
  reservation?: { userId?: Id; price?: Id };
  leadContactInfo?: { ownerName?: string } | null;
}

/** `avail`: "A" available, "R" reserved (by `userId`), "NW" another developer's, anything else not available. */
export type PlotProperties = { avail?: string; userId?: Id; planNo?: Id };
export type PlotOutlineFeature = Feature<Polygon, PlotProperties>;
export type PlotOutlines = FeatureCollection<Polygon, PlotProperties>;

/** Ids compare as numbers, so 12 finds "12". */
export const outlineOf = (outlines: Partial<PlotOutlines> | null | undefined, plotId?: Id) =>
  outlines?.features?.find(({ id }) => Number(id) === Number(plotId));
