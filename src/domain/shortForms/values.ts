import { wholeRange } from '#/domain/search/filters';
import { muhakatatRangeData, projectPriceData, projectPriceDataForRent } from '#/domain/search/filterTables';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';

export const AUCTION = 'Auction';
export const PROJECT = 'Project';
export const MUHAKATAT = 'Muhakatat';
export type ProductName = typeof AUCTION | typeof PROJECT | typeof MUHAKATAT;

/** The listing type of a project for rent. */
export const PPL_RENT_ID = 4;

/** The names are text keys. */
export const projectForBothData = [{ id: 139, name: 'lite.form.both' }] as const;
export const projectTypeBothData = [
  { id: Number(consts.RESIDENTIAL_ID), name: 'postProperty.form.residential' },
  { id: Number(consts.COMMERCIAL_ID), name: 'postProperty.form.comercial' },
  { id: 64, name: 'lite.form.projectTypeBoth' },
] as const;

type TextName =
  | 'mainTypeId'
  | 'propertyTypeId'
  | 'listingTypeId'
  | 'cityId'
  | 'districtId'
  | 'projectNameAr'
  | 'projectNameEn'
  | 'muhakatatNameAr'
  | 'muhakatatNameEn'
  | 'projectUnits'
  | 'totalPlots'
  | 'ExpectedSalePrice'
  | 'videoURL'
  | 'youtubeVideoUrl'
  | 'OtherFeaturesOptional'
  | 'otherFeatures';

export const PRICE_SCALES = {
  projectMinMaxPrice: { steps: projectPriceData, step: 50_000 },
  projectMinMaxPriceRent: { steps: projectPriceDataForRent, step: 2500 },
  muhakatatMinMaxPrice: { steps: muhakatatRangeData, step: 50_000 },
};
export type PriceName = keyof typeof PRICE_SCALES;

/** The values of the three short forms; each form holds some of them. */
export type ShortFormValues = { [Name in TextName]?: string } & { [Name in PriceName]?: number[] } & {
  imageDocsData?: { name: string; isUploaded?: boolean }[];
};

/** A project for both sale and rent is priced as one for sale. */
export const projectPriceName = (listingTypeId?: string): PriceName =>
  same(listingTypeId, PPL_RENT_ID) ? 'projectMinMaxPriceRent' : 'projectMinMaxPrice';

export const wholePrices = (name: PriceName) => wholeRange(PRICE_SCALES[name].steps);
