import { array, object } from 'yup';
import { getValidVideoId } from '#/domain/listing/media';
import { choice, present, type Rule, text, upTo, wholeNumber } from '#/domain/people/rules';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import type { TextKey } from '#/services/texts';
import type { Features } from './features';
import {
  type Id,
  isChecked,
  isDemanded,
  isFloorRequired,
  type Member,
  postPropertyFormModel as model,
  PRICE_DIGITS,
  SIDE_DIGITS,
  streetNeeds,
  WIDTH_DIGITS,
} from './fields';
import { OTHER_COUNTRY_ID } from './propertyTypes';

const MAX_FLOORS = 50;

const required = (member: Member) => present(member.requiredErrorMsg);
const when = (holds: unknown, ...rules: Rule[]) => (holds ? rules : []);

/** False for a value that begins with "0". */
const propertyDetailValidatedValue = (value: unknown) => !String(value ?? '').startsWith('0');

// These pass an empty field; `required` is what refuses it.
const positive = (problem: TextKey): Rule => [
  value => value === '' || (Number(value) >= 1 && propertyDetailValidatedValue(value)),
  problem,
];
/** A field that takes a whole number, whatever else it demands. */
const number = (...rules: Rule[]) => text(...rules, wholeNumber());
const atMost = (limit: number, problem: TextKey): Rule => [value => Number(value) <= limit, problem];

/** A district is required unless `districtRule` is empty. */
export const basicDetailsVallidation = (districtRule = '') =>
  object({
    listingTypeId: text(required(model.propertyFor)),
    cityId: text(required(model.propertyCity), [
      value => value !== OTHER_COUNTRY_ID,
      model.propertyCity.requiredErrorMsg,
    ]),
    districtId: text(...when(districtRule, required(model.propertyCity))),
  });

export function propertyVerificationVallidation(idType: Id) {
  const { idNumber, deedNumber } = model;
  const other = same(idType, consts.IQAMA) ? idNumber.requiredErrorIqama : idNumber.requiredErrorCrNo;
  return object({
    idNumber: text(present(same(idType, consts.NATION_ID) ? idNumber.requiredErrorNid : other), [
      /^\d{10}$/,
      deedNumber.validIdErrorMsg,
    ]),
    deedNumber: text(required(deedNumber), [/^\d{12}$/, deedNumber.validDeedErrorMsg]),
  });
}

function streets(type: Id) {
  const member = model.propertyStreetInfo;
  const { isFacingReq, isStreetWidthReq } = streetNeeds(type);
  const list = array(
    object({
      streetWidth: number(...when(isStreetWidthReq, required(member)), upTo(WIDTH_DIGITS)),
      facingTypeId: choice(...when(isFacingReq, [id => Number(id) >= 1, member.requiredErrorMsg])),
      position: choice(),
    }),
  );
  return isDemanded(member, type)
    ? list.required(member.noStreetErrorMsg).min(1, member.noStreetErrorMsg)
    : list;
}

export function propertyDetailsVallidation(type: Id, hasBuildYear: boolean) {
  const area = (member: Member) =>
    number(
      ...when(isChecked(member, type), required(member), positive(model.propertyBuitArea.vallidAreaErrorMsg)),
    );
  return object({
    mainTypeId: text(required(model.propertyType)),
    propertyTypeId: text(required(model.propertySubType)),
    possessionTypeId: text(...when(isDemanded(model.possessionType, type), required(model.possessionType))),
    buildYear: text(...when(hasBuildYear, required(model.buildYear))),
    residencyType: choice(),
    facingTypeId: text(),
    builtUpArea: area(model.propertyBuitArea),
    carpetArea: area(model.propertyCarpetArea),
    electricityMeter: choice(required(model.propertyElectricity)),
    waterMeter: choice(required(model.propertyWater)),
    streetInfo: streets(type),
    price: number(required(model.propertyPrice), upTo(PRICE_DIGITS)),
  });
}

export function propertyfeaturesVallidation(type: Id) {
  const { propertyTotalFloor: total, propertyFloor: floor, propertyBordersAndLength: borders } = model;
  type Counted = Member & { vallidValueError: TextKey };
  const count = (member: Counted) => number(positive(member.vallidValueError));
  const side = (member: Counted) =>
    number(
      ...when(isDemanded(borders, type), required(member)),
      positive(member.vallidValueError),
      upTo(SIDE_DIGITS),
    );
  const withinBuilding: Rule = [
    (value, { ApartmentTotalFloor: floors }) =>
      floors == null || floors === '' ? !isChecked(floor, type) : Number(value) <= Number(floors),
    floor.errorMaxFloorMsg,
  ];
  return object({
    Bedroom: text(...when(isChecked(model.propertyBedroom, type), required(model.propertyBedroom))),
    Bathroom: text(...when(isDemanded(model.propertyBathroom, type), required(model.propertyBathroom))),
    LivingRoom: text(),
    GuestRoom: text(),
    furnishingTypeId: text(),
    ApartmentTotalFloor: number(
      ...when(isChecked(total, type), required(total), positive(total.vallidValueError)),
      atMost(MAX_FLOORS, total.totalFloorsShould),
    ),
    PropertyFloor: number(
      ...when(
        isFloorRequired(type),
        required(floor),
        withinBuilding,
        atMost(MAX_FLOORS, floor.propertyFloorShould),
      ),
    ),
    TotalCarParking: count(model.propertyCarParking),
    noOfApartments: count(model.propertyNoOfApartment),
    noOfOffice: count(model.propertyNoOfOffice),
    noOfOpening: count(model.propertyNoOfOpening),
    noOfPalmTrees: count(model.propertyNoOfPalmTree),
    noOfWaterWells: count(model.propertyNoOfWaterWell),
    landDepth: side(borders.propertyLandDepth),
    landLength: side(borders.propertyLandLength),
  } satisfies Record<keyof Features, unknown>);
}

export const propertyMediaVallidation = object({
  videoURL: text([
    link => link === '' || getValidVideoId(link.toLowerCase()) !== '',
    model.propertyVideoLink.vallidIdErrorMsg,
  ]),
});
