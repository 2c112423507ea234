import { consts } from '#/services/names/consts';
import { type PriceName, projectPriceName, type ShortFormValues, wholePrices } from './values';

/** Stands for any rent above the top of the scale. */
const rentPriceMaxValue = 100_001;

function pricesOf(values: ShortFormValues, name: PriceName) {
  const [first, last] = wholePrices(name);
  const [minPrice = first, max = last] = values[name] ?? [];
  // The rent scale goes beyond that figure, and a maximum must not lie below its minimum.
  const isOpenRent =
    name === 'projectMinMaxPriceRent' && Math.trunc(max) === last && minPrice < rentPriceMaxValue;
  return { minPrice, maxPrice: isOpenRent ? rentPriceMaxValue : max };
}

const typeAndPlace = ({ mainTypeId, cityId, districtId }: ShortFormValues) => ({
  mainTypeId,
  countryId: consts.COUNTRY_ID,
  cityId,
  districtId,
});

const multimedia = (link = '', documents: ShortFormValues['imageDocsData'] = []) => ({
  all: documents.filter(({ isUploaded }) => isUploaded).map(({ name }) => name),
  videoLink: [link],
});

export const projectLiteBody = (values: ShortFormValues) => ({
  titleAr: values.projectNameAr,
  titleEn: values.projectNameEn ?? '',
  ...typeAndPlace(values),
  listingTypeId: values.listingTypeId,
  description: values.otherFeatures ?? '',
  ...pricesOf(values, projectPriceName(values.listingTypeId)),
  totalUnit: values.projectUnits,
  multimedia: multimedia(values.youtubeVideoUrl, values.imageDocsData),
});

export const muhakatatLiteBody = (values: ShortFormValues) => ({
  titleAr: values.muhakatatNameAr,
  titleEn: values.muhakatatNameEn ?? '',
  ...typeAndPlace(values),
  description: values.otherFeatures ?? '',
  ...pricesOf(values, 'muhakatatMinMaxPrice'),
  totalPlots: values.totalPlots,
  multimedia: multimedia(values.youtubeVideoUrl),
});

export const auctionLiteBody = (values: ShortFormValues) => ({
  ...typeAndPlace(values),
  propertyTypeId: values.propertyTypeId,
  expectedSalePrice: values.ExpectedSalePrice,
  description: values.OtherFeaturesOptional ?? '',
  multimedia: multimedia(values.videoURL),
});
