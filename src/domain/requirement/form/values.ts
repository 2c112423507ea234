import type { Id } from '#/domain/listing/listingRecord';
import { propertyTypesObj as known, typeOfEntry } from '#/domain/posting/propertyTypes';
import { plainWord } from '#/domain/posting/words';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { isRTL } from '#/services/texts';
import type { ChosenCity, ChosenDistrict } from '../places';

/** An entry of a master list. */
export type Entry = { id: Id; name: string; slug?: string };

/** The master lists that the form chooses from. */
export const FORM_LISTS = [
  'requirement_listing_type',
  'requirement_purchase_type',
  'property_main_type',
  'requirement_property_type_residential',
  'requirement_property_type_commercial',
  'requirement_commercial_sub_type',
  'requirement_iam',
] as const;
export type FormLists = Record<(typeof FORM_LISTS)[number], readonly Entry[]>;

const CATEGORIES: Record<string, string | undefined> = {
  commercial: consts.COMMERCIAL_ID,
  residential: consts.RESIDENTIAL_ID,
};
/** The form's rules know the two categories by ids of our own; the back end gets their names. */
export const withOwnCategories = (lists: FormLists): FormLists => ({
  ...lists,
  property_main_type: lists.property_main_type.map(entry => ({
    ...entry,
    id: CATEGORIES[plainWord(entry.slug)] ?? entry.id,
  })),
});

export const initialValues = {
  listingTypeId: '',
  propertyCategoryId: '',
  propertyTypeId: [] as readonly Entry[],
  /** 0 is a studio, 10 more than nine. */
  bedRoom: [] as readonly number[],
  buyTypeId: '',
  budgetSarMinMaxPrice: '',
  insideMallOnly: false,
  /** The slug of the entry. */
  iAmTypeId: '',
  fullName: '',
  mobileNumber: '',
  isTermsTrue: false,
  isPreApproved: false,
  rentZozoEnable: false,
  age: '',
  emp_Mode: '',
  monthly_income: '',
};
export type FormValues = typeof initialValues;

export type FormPlaces = { city?: ChosenCity; districts: readonly ChosenDistrict[] };
/** Which partners offer finance. */
export type Offers = { mortgageEnabled?: boolean; isRentBankEnabled?: boolean };
/** All that a requirement is made from. */
export type Answers = FormPlaces & { values: FormValues; offers: Offers };

export const howWillYouPayData = [
  { id: consts.CASH_ID, name: 'lite.postRequirement.cash' },
  { id: consts.MORTGAGE_ID, name: 'lite.postRequirement.mortgage' },
] as const;

export const BEDROOMS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
export const DEFAULT_BEDROOMS = [4, 5];
/** A chip's text, and what drafts store; the studio's is a text key. */
export const bedroomName = (id: number) =>
  id === 0 ? 'filter.studio' : id === 10 ? (isRTL() ? '+9' : '9+') : String(id);

const WITH_BEDROOMS = [
  known.APARTMENT_ID,
  known.VILLA_ID,
  known.PALACE_ID,
  known.BUILDING_ID,
  known.CHALET_ID,
  known.DUPLEX_ID,
  known.REST_HOUSE_ID,
  known.LABOR_CAMP_ID,
  known.FLOOR_ID,
];
const IN_MALLS = [known.RETAIL_ID, known.SHOWROOM_ID];
const isAnyOf = (ids: readonly string[], types: readonly Entry[]) =>
  types.some(type => ids.includes(typeOfEntry(type)));

export const hasBedrooms = (types: readonly Entry[]) => isAnyOf(WITH_BEDROOMS, types);
export const isRetail = (types: readonly Entry[]) => isAnyOf(IN_MALLS, types);

export const typeList = (categoryId: string, lists: FormLists) =>
  same(categoryId, consts.COMMERCIAL_ID)
    ? lists.requirement_property_type_commercial
    : lists.requirement_property_type_residential;

/** The optional questions that apply to these values. What is not asked is neither shown, checked nor posted. */
export function askedOf({ values, offers }: Pick<Answers, 'values' | 'offers'>) {
  const payment = values.listingTypeId === consts.BUY_ID;
  const mortgage = Boolean(offers.mortgageEnabled) && payment && values.buyTypeId === consts.MORTGAGE_ID;
  const rentFinance = Boolean(offers.isRentBankEnabled) && values.listingTypeId === consts.RENT_ID;
  return {
    types: values.propertyCategoryId !== '',
    bedrooms: hasBedrooms(values.propertyTypeId),
    mall: isRetail(values.propertyTypeId),
    payment,
    mortgage,
    rentFinance,
    mortgageDetails: mortgage && values.isPreApproved,
    rentDetails: rentFinance && values.rentZozoEnable,
  };
}
