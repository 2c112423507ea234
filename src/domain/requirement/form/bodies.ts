import { consts } from '#/services/names/consts';
import { employmentTypes, partners } from '#/services/names/partners';
import { chosenBand } from './bands';
import { type Answers, askedOf, bedroomName } from './values';

/** The back end takes "" for an empty choice. */
const orNone = <Item>(list: readonly Item[]) => (list.length ? list : ('' as const));

/** The fields that a requirement and its draft share. */
function common(answers: Answers) {
  const { values, city, districts } = answers;
  const { propertyCategoryId: category, listingTypeId: purpose, buyTypeId: payment } = values;
  return {
    phoneNumber: values.mobileNumber,
    fullName: values.fullName.trim(),
    mainType: category && (category === consts.COMMERCIAL_ID ? consts.COMMERCIAL : consts.RESIDENTIAL),
    purposeType: orNone(values.propertyTypeId.map(({ slug = '' }) => slug)),
    listingType: purpose && (purpose === consts.BUY_ID ? 'req-buy' : 'req-rent'),
    cityId: city?.id ?? '',
    districtId: districts.map(({ id }) => id),
    iam: values.iAmTypeId,
    purchaseType: payment && (payment === consts.CASH_ID ? 'req-cash' : 'req-mortgage'),
    note: '',
  };
}

const bedroomsOf = (answers: Answers) => (askedOf(answers).bedrooms ? answers.values.bedRoom : []);

/** The body of a requirement's post. */
export function requirementBodyData(answers: Answers, entryPoint?: string) {
  const { values, city, districts } = answers;
  const asked = askedOf(answers);
  const shared = common(answers);
  const band = chosenBand(values);
  const bank = asked.mortgageDetails ? partners.ORVANE : asked.rentDetails ? partners.ZOZO_BANK : '';
  return {
    phoneNumberCountryCode: consts.COUNTRY_CODE,
    ...shared,
    city: city?.name ?? '',
    purchaseType: asked.payment ? shared.purchaseType : '',
    districtListData: districts,
    bedrooms: orNone(bedroomsOf(answers)),
    minPrice: band?.minValue ?? '',
    maxPrice: band?.maxValue ?? '',
    entryPoint,
    isInsideMall: asked.mall && values.insideMallOnly,
    reqBanks: bank,
    monthlySalary: bank && values.monthly_income,
    employmentMode: employmentTypes(bank)[values.emp_Mode] ?? '',
    age: asked.mortgageDetails ? values.age : '',
  };
}
export type RequirementBody = ReturnType<typeof requirementBodyData>;

/** The body of a draft, which names its bedrooms and holds no finance details. */
export function getFormDraftData(answers: Answers) {
  const band = chosenBand(answers.values);
  return {
    ...common(answers),
    zoneId: '',
    bedrooms: orNone(bedroomsOf(answers).map(bedroomName)),
    minPrice: band?.minValue,
    maxPrice: band?.maxValue,
  };
}
