import { object } from 'yup';
import { getValidVideoId } from '#/domain/listing/media';
import { numberRegex, titleRegex } from '#/domain/people/patterns';
import { present, type Rule, text, upTo, wholeNumber } from '#/domain/people/rules';
import { PRICE_DIGITS } from '#/domain/posting/fields';

export const MAX_COUNT_LENGTH = 4;

const filled = present('lite.vallidation.general');
const title: Rule = [name => !name || titleRegex.test(name), 'lite.vallidation.specialCharNotAllowed'];

const required = text(filled);
const arabicName = text(filled, title);
const englishName = text(title);
const count = text(filled, upTo(MAX_COUNT_LENGTH), wholeNumber());
const videoLink = text([
  link => !link || getValidVideoId(link.toLowerCase()) !== '',
  'lite.vallidation.invalidUrl',
]);
const auctionChoice = text(present('postAuctionLite.genericRequired'));

export const postAuctionLiteValidations = object({
  mainTypeId: auctionChoice,
  propertyTypeId: auctionChoice,
  cityId: auctionChoice,
  districtId: auctionChoice,
  ExpectedSalePrice: text(
    present('postAuctionLite.requiredExpectedPrice'),
    [numberRegex, 'postAuctionLite.invalidExpectedPrice'],
    upTo(PRICE_DIGITS),
  ),
  videoURL: videoLink,
});

const development = {
  mainTypeId: required,
  cityId: required,
  districtId: required,
  youtubeVideoUrl: videoLink,
};

export const postProjectLiteValidation = object({
  projectNameAr: arabicName,
  projectNameEn: englishName,
  listingTypeId: required,
  projectUnits: count,
  ...development,
});

export const postMuhakatatLiteValidation = object({
  muhakatatNameAr: arabicName,
  muhakatatNameEn: englishName,
  totalPlots: count,
  ...development,
});

/** What a field holds after a change. */
export type Typing = (old: string, typed: string) => string;

export const shortFormTyping = {
  name: (old, typed) => (typed && !typed.trim() ? old : typed),
  /** Blanks alone empty the field. */
  clearingName: (_, typed) => (typed.trim() ? typed : ''),
} satisfies Record<string, Typing>;
