import { strings, type TextKey } from '#/services/texts';
import { nameOf, withoutEmpty } from './details';
import { applies, type Id, postPropertyFormModel as model } from './fields';
import type { FeaturesSection } from './sections';

/** Chips up to `most`; with `zero` they start at 0, under that name. */
const rooms = (most: number, zero?: TextKey) => () => [
  ...(zero ? [{ id: 0, name: strings(zero) }] : []),
  ...Array.from({ length: most }, (_, at) => ({ id: at + 1, name: String(at + 1) })),
];

export const ROOMS = [
  { member: model.propertyBedroom, options: rooms(10, 'postProperty.field.studio') },
  { member: model.propertyBathroom, options: rooms(10) },
  { member: model.propertyLivingRoom, options: rooms(4, 'postProperty.field.none') },
  { member: model.propertyGuestRoom, options: rooms(4, 'postProperty.field.none') },
] as const;

export const COUNTS = [
  model.propertyCarParking,
  model.propertyNoOfApartment,
  model.propertyNoOfOffice,
  model.propertyNoOfOpening,
  model.propertyNoOfPalmTree,
  model.propertyNoOfWaterWell,
];

export const SIDES = [
  model.propertyBordersAndLength.propertyLandDepth,
  model.propertyBordersAndLength.propertyLandLength,
];

const MEMBERS = [
  ...ROOMS.map(({ member }) => member),
  model.propertyFurnishing,
  model.propertyTotalFloor,
  model.propertyFloor,
  ...COUNTS,
  ...SIDES,
];

export type Features = Record<(typeof MEMBERS)[number]['name'], string>;

/** The form's values for a saved section. Answers that were given for another sub type are dropped. */
export const featuresOf = (saved: FeaturesSection | undefined, type: Id) =>
  Object.fromEntries(
    MEMBERS.map(member => [member.name, applies(member, type) ? String(saved?.[member.name] ?? '') : '']),
  ) as Features;

/** An empty field is sent as null, which erases an earlier answer. */
export const featuresBody = (values: Features) =>
  Object.fromEntries(MEMBERS.map(({ name }) => [name, values[name] === '' ? null : values[name]]));

/** The properties of the analytics event for saved features. */
export function featuresEvent(values: Features, furnishings?: Parameters<typeof nameOf>[0]) {
  const [bedrooms, , livingRooms, guestRooms] = ROOMS;
  return withoutEmpty({
    Bedroom: nameOf(bedrooms.options(), values.Bedroom),
    Bathroom: values.Bathroom,
    Guest_room: nameOf(guestRooms.options(), values.GuestRoom),
    LivingRoom: nameOf(livingRooms.options(), values.LivingRoom),
    Furnishing: nameOf(furnishings, values.furnishingTypeId),
    Property_Floor: values.PropertyFloor,
    Floors: values.ApartmentTotalFloor,
    No_Of_Apartments: values.noOfApartments,
    No_Of_Office: values.noOfOffice,
    No_Of_Opening: values.noOfOpening,
    No_Of_PalmTrees: values.noOfPalmTrees,
    No_Of_WaterWells: values.noOfWaterWells,
    Land_Depth: values.landDepth,
    Land_Length: values.landLength,
    TotalCarParking: values.TotalCarParking,
  });
}
