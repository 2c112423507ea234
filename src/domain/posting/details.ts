import { formatNumber, same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { isNonEmpty } from '#/services/operators';
import { strings } from '#/services/texts';
import type { Id } from './fields';
import { mainTypeData, propertyTypesObj } from './propertyTypes';
import type { DetailsSection } from './sections';
import {
  getFacingItemName,
  STEPS_ALL,
  STEPS_FOR_LANDS,
  STEPS_WITHOUT_AMENETIES,
  type StepsKind,
} from './steps';

export type Street = NonNullable<DetailsSection['streetInfo']>[number];
type Named = readonly { id: string | number; name: string }[];

export const streetNumberData = [1, 2, 3, 4].map(id => ({ id, name: String(id) }));

/** Keeps the first streets and adds empty ones up to the count. */
export const withStreetCount = (streets: readonly Street[], count: number): Street[] =>
  Array.from(
    { length: count },
    (_, at) => streets[at] ?? { facingTypeId: 0, streetWidth: '', position: at + 1 },
  );

const OLDEST_BUILD_YEAR = 1950;
/** The newest year first. */
export const prepareBuildYearList = (thisYear = new Date().getFullYear()) =>
  Array.from({ length: thisYear - OLDEST_BUILD_YEAR + 1 }, (_, age) => String(thisYear - age));

const EMPTIED_BY_MAIN_TYPE = {
  propertyTypeId: '',
  possessionTypeId: '',
  buildYear: '',
  residencyType: false,
};
const EMPTIED_BY_SUB_TYPE = {
  possessionTypeId: '',
  buildYear: '',
  facingTypeId: '',
  builtUpArea: '',
  carpetArea: '',
  streetInfo: [],
  residencyType: false,
};

/** The form's values for a saved section, or those of an empty form. */
export const detailsOf = (saved: DetailsSection = {}) => ({
  mainTypeId: String(saved.mainTypeId ?? ''),
  propertyTypeId: String(saved.propertyTypeId ?? ''),
  possessionTypeId: String(saved.possessionTypeId ?? ''),
  buildYear: String(saved.buildYear ?? ''),
  // The form doesn't ask for the facing, but must keep it: else an unchanged form would seem changed.
  facingTypeId: String(saved.facingTypeId ?? ''),
  builtUpArea: formatNumber(saved.builtUpArea),
  carpetArea: formatNumber(saved.carpetArea),
  electricityMeter: saved.electricityMeter ?? null,
  waterMeter: saved.waterMeter ?? null,
  streetInfo: (saved.streetInfo ?? []).map(
    (street, at): Street => ({
      facingTypeId: Number(street.facingTypeId ?? 0),
      streetWidth: formatNumber(street.streetWidth),
      position: at + 1,
    }),
  ),
  price: formatNumber(saved.price),
  residencyType: saved.residencyType ?? false,
});
export type Details = ReturnType<typeof detailsOf>;
export type DetailsChoice = 'mainTypeId' | 'propertyTypeId' | 'possessionTypeId';

/** The values that a choice changes: its own, and those that depend on it, which it empties. */
export function choiceChanges(name: DetailsChoice, id: string, hasBuildYear?: boolean): Partial<Details> {
  if (name === 'mainTypeId') return { ...EMPTIED_BY_MAIN_TYPE, mainTypeId: id };
  if (name === 'propertyTypeId') return { ...EMPTIED_BY_SUB_TYPE, propertyTypeId: id };
  return { possessionTypeId: id, ...(!hasBuildYear && { buildYear: '' }) };
}

export function stepsKindOf(mainType: Id, type: Id): StepsKind {
  const { COMMERCIAL_LAND_ID, FARM_HOUSE_ID, RESIDENTIAL_LAND_ID } = propertyTypesObj;
  if (same(mainType, consts.COMMERCIAL_ID))
    return same(type, COMMERCIAL_LAND_ID) ? STEPS_FOR_LANDS : STEPS_WITHOUT_AMENETIES;
  return same(type, FARM_HOUSE_ID) || same(type, RESIDENTIAL_LAND_ID) ? STEPS_WITHOUT_AMENETIES : STEPS_ALL;
}

export const nameOf = (list: Named | undefined, id: Id) => list?.find(entry => same(entry.id, id))?.name;
export const withoutEmpty = (record: object) =>
  Object.fromEntries(Object.entries(record).filter(([, value]) => isNonEmpty(value)));

const getStreetWidthValue = (streets: readonly Street[]) =>
  streets.flatMap(({ streetWidth }) => streetWidth || []).join('|');

/** The properties of the analytics event for saved details. */
export function detailsEvent(
  values: Details,
  lists: { types?: Named; possessions?: Named; facings?: Named },
) {
  const mainType = mainTypeData.find(({ id }) => id === values.mainTypeId);
  const yesOrNo = (flag: unknown) =>
    strings(String(flag) === 'true' ? 'postProperty.form.yes' : 'postProperty.form.no');
  const area = (size: string) => size && `${size} ${strings('app.sqm')}`;
  return {
    Property_type: mainType && strings(mainType.name),
    Property: nameOf(lists.types, values.propertyTypeId),
    Property_price: `${values.price} ${strings('app.currency')}`,
    Street: values.streetInfo.length,
    Electricity_meter: yesOrNo(values.electricityMeter),
    Water_meter: yesOrNo(values.waterMeter),
    ...withoutEmpty({
      Property_status: nameOf(lists.possessions, values.possessionTypeId),
      Building_year: values.buildYear,
      Facing: getFacingItemName(values.streetInfo, lists.facings),
      Street_width: getStreetWidthValue(values.streetInfo),
      Land_area: area(values.carpetArea),
      BulitUP_area: area(values.builtUpArea),
    }),
  };
}
