import { same } from '#/services/formats';
import type { TextKey } from '#/services/texts';
import { propertyTypesObj as types } from './propertyTypes';

export type Id = string | number | null | undefined;

/** How many digits these numbers may have. */
export const PRICE_DIGITS = 10;
export const SIDE_DIGITS = 4;
export const WIDTH_DIGITS = 3;

/** A field of the listing form. The lists hold property sub types. */
export type Member = {
  /** The key in the form, the request body and the saved section. */
  name: string;
  label: TextKey;
  labelOptional?: TextKey;
  requiredErrorMsg: TextKey;
  /** The types that show the field; all of them without this list. */
  supportedPropertyType?: readonly string[];
  /** The types for which it gets its full checks. */
  supportedPropertyTypeForValidation?: readonly string[];
};

const FLATS = [types.APARTMENT_ID, types.FLOOR_ID];
const HOUSES = [types.VILLA_ID, types.TOWNHOUSE_ID, types.DUPLEX_ID, types.PALACE_ID];
const RETREATS = [types.REST_HOUSE_ID, types.CHALET_ID, types.FARM_HOUSE_ID];
const BUILDINGS = [types.BUILDING_ID, types.COMMERCIAL_BUILDING_ID, types.LABOR_CAMP_ID];
const SHOPS = [types.RETAIL_ID, types.SHOWROOM_ID];
const UNITS = [...FLATS, ...SHOPS, types.OFFICE_SPACE_ID];
const LANDS = [types.RESIDENTIAL_LAND_ID, types.COMMERCIAL_LAND_ID];
const HOMES = [...FLATS, ...HOUSES, ...RETREATS];
const WITH_PLOT = [...HOUSES, ...RETREATS, ...BUILDINGS, ...LANDS, types.WAREHOUSE_ID];
const BUILT = [...UNITS, ...HOUSES, ...RETREATS, ...BUILDINGS, types.WAREHOUSE_ID];

const except = (ids: string[], ...others: string[]) => ids.filter(id => !others.includes(id));
const ON_STREET = except([...UNITS, ...WITH_PLOT], types.LABOR_CAMP_ID);

const REQUIRED = 'postProperty.vallidation.general';
const CHOOSE = 'postProperty.invalid.choice';

const member = <const Name extends string, const More extends Partial<Member> & Record<string, unknown>>(
  name: Name,
  label: TextKey,
  more?: More,
) => ({ name, label, requiredErrorMsg: REQUIRED, ...more }) as Member & { name: Name } & More;
const choice = <const Name extends string>(name: Name, label: TextKey, shownFor?: string[]) =>
  member(name, label, { requiredErrorMsg: CHOOSE, supportedPropertyType: shownFor });
const count = <const Name extends string>(name: Name, label: TextKey, shownFor: string[]) =>
  member(name, label, { supportedPropertyType: shownFor, vallidValueError: 'postProperty.invalid.count' });

const propertyCity = member('cityId', 'postProperty.field.city', {
  requiredErrorMsg: 'postProperty.invalid.place',
});

export const postPropertyFormModel = {
  propertyFor: choice('listingTypeId', 'postProperty.field.purpose'),
  propertyCity,
  propertyCities: propertyCity,
  propertyDistrict: member('districtId', 'postProperty.field.district'),

  propertyType: choice('mainTypeId', 'postProperty.field.mainType'),
  propertySubType: choice('propertyTypeId', 'postProperty.field.subType'),
  possessionType: choice('possessionTypeId', 'postProperty.field.possession', BUILT),
  buildYear: member('buildYear', 'postProperty.field.buildYear'),
  residencyType: choice('residencyType', 'postProperty.field.residency', FLATS),
  propertyBuitArea: member('builtUpArea', 'postProperty.field.builtUpArea', {
    labelOptional: 'postProperty.field.builtUpAreaOptional',
    vallidAreaErrorMsg: 'postProperty.invalid.area',
    supportedPropertyType: BUILT,
    supportedPropertyTypeForValidation: except(BUILT, ...RETREATS),
  }),
  propertyCarpetArea: member('carpetArea', 'postProperty.field.landArea', {
    supportedPropertyType: WITH_PLOT,
    supportedPropertyTypeForValidation: WITH_PLOT,
  }),
  propertyElectricity: choice('electricityMeter', 'postProperty.field.electricity'),
  propertyWater: choice('waterMeter', 'postProperty.field.water'),
  propertyFacing: choice('facingTypeId', 'postProperty.form.facing', except(ON_STREET, types.WAREHOUSE_ID)),
  propertyStreetInfo: member('streetInfo', 'postProperty.form.Street_details', {
    noStreetErrorMsg: CHOOSE,
    supportedPropertyType: ON_STREET,
    supportedTypeForStreetWidth: except(ON_STREET, types.OFFICE_SPACE_ID),
  }),
  propertyPrice: member('price', 'postProperty.form.salePrice', {
    requiredErrorMsg: 'postProperty.invalid.salePrice',
  }),

  propertyBedroom: member('Bedroom', 'postProperty.field.bedrooms', {
    labelOptional: 'postProperty.field.bedroomsOptional',
    requiredErrorMsg: CHOOSE,
    supportedPropertyType: HOMES,
    supportedPropertyTypeForValidation: except(HOMES, types.FARM_HOUSE_ID),
  }),
  propertyBathroom: choice('Bathroom', 'postProperty.field.bathrooms', except(HOMES, types.FARM_HOUSE_ID)),
  propertyLivingRoom: choice('LivingRoom', 'postProperty.field.livingRooms', HOMES),
  propertyGuestRoom: choice('GuestRoom', 'postProperty.field.guestRooms', HOMES),
  propertyFurnishing: member('furnishingTypeId', 'postProperty.field.furnishing', {
    supportedPropertyType: [...HOMES, types.OFFICE_SPACE_ID],
  }),
  propertyTotalFloor: member('ApartmentTotalFloor', 'postProperty.field.floors', {
    labelOptional: 'postProperty.field.floorsOptional',
    vallidValueError: 'postProperty.invalid.count',
    totalFloorsShould: 'postProperty.invalid.floors',
    supportedPropertyType: [...UNITS, ...HOUSES, ...BUILDINGS],
    supportedPropertyTypeForValidation: [...FLATS, ...BUILDINGS],
  }),
  propertyFloor: member('PropertyFloor', 'postProperty.field.floor', {
    labelOptional: 'postProperty.field.floorOptional',
    errorMaxFloorMsg: 'postProperty.invalid.floorAboveTotal',
    propertyFloorShould: 'postProperty.invalid.floor',
    supportedPropertyType: UNITS,
    supportedPropertyTypeForValidation: FLATS,
    isOptional: SHOPS,
  }),
  propertyCarParking: count('TotalCarParking', 'postProperty.field.parking', BUILT),
  propertyNoOfApartment: count('noOfApartments', 'postProperty.field.apartments', [
    types.VILLA_ID,
    ...BUILDINGS,
  ]),
  propertyNoOfOffice: count('noOfOffice', 'postProperty.field.offices', [
    types.OFFICE_SPACE_ID,
    types.COMMERCIAL_BUILDING_ID,
  ]),
  propertyNoOfOpening: count('noOfOpening', 'postProperty.field.openings', [...SHOPS, types.WAREHOUSE_ID]),
  propertyNoOfPalmTree: count('noOfPalmTrees', 'postProperty.field.palms', [types.FARM_HOUSE_ID]),
  propertyNoOfWaterWell: count('noOfWaterWells', 'postProperty.field.wells', [types.FARM_HOUSE_ID]),
  propertyBordersAndLength: member('bordersAndLength', 'postProperty.field.borders', {
    supportedPropertyType: LANDS,
    propertyLandDepth: count('landDepth', 'postProperty.field.landDepth', LANDS),
    propertyLandLength: count('landLength', 'postProperty.field.landLength', LANDS),
  }),

  propertyImages: { name: 'PropertyFiles' },
  propertyVideoLink: member('videoURL', 'postProperty.field.video', {
    vallidIdErrorMsg: 'postProperty.invalid.video',
  }),

  idType: choice('idType', 'postProperty.field.idType'),
  idNumber: {
    name: 'idNumber',
    labelNationlId: 'postProperty.field.nationalIdNumber',
    labelNationlIdOwner: 'postProperty.field.nationalIdNumberOwner',
    iqmaId: 'postProperty.field.iqamaNumber',
    iqmaIdOwner: 'postProperty.field.iqamaNumberOwner',
    labelCr: 'postProperty.field.crNumber',
    labelCrOwner: 'postProperty.field.crNumberOwner',
    requiredErrorNid: 'postProperty.invalid.nationalId',
    requiredErrorIqama: 'postProperty.invalid.iqama',
    requiredErrorCrNo: 'postProperty.invalid.cr',
  },
  deedNumber: member('deedNumber', 'postProperty.field.deedNumber', {
    requiredErrorMsg: 'postProperty.invalid.deed',
    validIdErrorMsg: 'postProperty.invalid.idLength',
    validDeedErrorMsg: 'postProperty.invalid.deedLength',
  }),
} as const;

const checkElementRequired = (ids: readonly string[] | undefined, type: Id) =>
  ids?.some(id => same(id, type)) ?? false;

const KNOWN = Object.values(types);
/** Nobody can say what a type that is new lacks or needs: it shows all fields, and requires none of these. */
const isNew = (type: Id) => !checkElementRequired(KNOWN, type);

/** Whether a step shows the field for a sub type. */
export const applies = ({ supportedPropertyType }: Member, type: Id) =>
  !supportedPropertyType || isNew(type) || checkElementRequired(supportedPropertyType, type);

/** Whether a field that is required wherever it shows is required for a sub type. */
export const isDemanded = (member: Member, type: Id) => !isNew(type) && applies(member, type);

/** Whether the field gets its full checks for a sub type. */
export const isChecked = (member: Member, type: Id) =>
  checkElementRequired(member.supportedPropertyTypeForValidation, type);

/** What each street of a sub type must tell. */
export const streetNeeds = (type: Id) => ({
  isFacingReq: applies(postPropertyFormModel.propertyFacing, type),
  isStreetWidthReq:
    isNew(type) ||
    checkElementRequired(postPropertyFormModel.propertyStreetInfo.supportedTypeForStreetWidth, type),
});

export const isFloorRequired = (type: Id) =>
  isDemanded(postPropertyFormModel.propertyFloor, type) &&
  !checkElementRequired(postPropertyFormModel.propertyFloor.isOptional, type);
