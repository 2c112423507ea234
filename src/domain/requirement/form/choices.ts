import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { sameDistrict } from '../places';
import { defaultTypes, type Fill } from './fill';
import {
  DEFAULT_BEDROOMS,
  type Entry,
  type FormLists,
  type FormPlaces,
  type FormValues,
  hasBedrooms,
  initialValues,
  isRetail,
} from './values';

type Changes = Partial<FormValues>;

export type FormState = {
  values: FormValues;
  /** What smart fill has put in, while it is on. */
  clicked?: Fill;
  /** The person's own choices since then. */
  changedValues: Changes;
};
export const emptyForm: FormState = { values: initialValues, changedValues: {} };

export type SingleField =
  'listingTypeId' | 'propertyCategoryId' | 'buyTypeId' | 'budgetSarMinMaxPrice' | 'iAmTypeId';
export type Choice =
  | { field: 'propertyTypeId'; type: Entry }
  | { field: 'bedRoom'; count: number }
  | { field: SingleField; id: string };

const NO_FINANCE = { isPreApproved: false, rentZozoEnable: false };

function choosePurpose(
  { values, clicked }: FormState,
  listingTypeId: string,
  lists: FormLists,
  isHomePage?: boolean,
): Changes {
  if (!clicked) {
    const emptied = { propertyCategoryId: '', propertyTypeId: [], bedRoom: [], buyTypeId: '' };
    return { listingTypeId, ...(values.listingTypeId !== '' && { ...emptied, ...NO_FINANCE }) };
  }
  // The default type follows from the purpose that is being left.
  const { propertyCategoryId } = values;
  const types = clicked.lacksTypes
    ? defaultTypes(propertyCategoryId, values.listingTypeId !== consts.RENT_ID, lists)
    : [];
  const isHomeRent = clicked.lacksTypes && isHomePage && listingTypeId === consts.RENT_ID;
  const hasDefaultBedrooms = clicked.lacksTypes ? isHomeRent : clicked.lacksBedrooms;
  return {
    ...clicked.values,
    listingTypeId,
    ...(types.length > 0 && { propertyCategoryId, propertyTypeId: types }),
    ...(hasDefaultBedrooms && { bedRoom: DEFAULT_BEDROOMS }),
    ...NO_FINANCE,
    monthly_income: '',
    emp_Mode: '',
    age: isHomeRent ? values.age : '',
  };
}

function chooseCategory({ clicked }: FormState, propertyCategoryId: string, isHomePage?: boolean): Changes {
  const emptied = { propertyCategoryId, propertyTypeId: [], bedRoom: [], insideMallOnly: false };
  if (!clicked || propertyCategoryId === consts.COMMERCIAL_ID) return emptied;
  const { propertyTypeId, bedRoom } = clicked.values;
  if (clicked.lacksTypes) return { ...emptied, bedRoom: isHomePage ? DEFAULT_BEDROOMS : bedRoom };
  return clicked.values.propertyCategoryId === propertyCategoryId
    ? { ...emptied, propertyTypeId, bedRoom }
    : emptied;
}

/** Adds or removes an item. `own` follows, but never gains an item that smart fill had chosen. */
function toggle<Item>(
  list: readonly Item[],
  own: readonly Item[] = [],
  item: Item,
  is: (each: Item) => boolean,
) {
  const without = (items: readonly Item[]) => items.filter(each => !is(each));
  return list.some(is)
    ? { all: without(list), own: without(own) }
    : { all: [...list, item], own: [...without(own), item] };
}

/** Applies a tap on a chip, with what it clears or refills elsewhere in the form. */
export function setFormData(
  state: FormState,
  choice: Choice,
  lists: FormLists,
  isHomePage?: boolean,
): FormState {
  const { values, changedValues } = state;
  const apply = (changes: Changes, own = changes, kept = changedValues) => ({
    ...state,
    values: { ...values, ...changes },
    changedValues: state.clicked ? { ...kept, ...own } : {},
  });
  // A tap on a chosen answer clears nothing that depends on it, but makes it the person's own.
  if ('id' in choice && values[choice.field] === choice.id) return apply({ [choice.field]: choice.id });
  switch (choice.field) {
    case 'listingTypeId':
      // Under smart fill the other fields are refilled, so earlier own choices are gone.
      return apply(choosePurpose(state, choice.id, lists, isHomePage), { listingTypeId: choice.id }, {});
    case 'propertyCategoryId':
      return apply(chooseCategory(state, choice.id, isHomePage), {
        propertyCategoryId: choice.id,
        propertyTypeId: [],
        bedRoom: [],
      });
    case 'propertyTypeId': {
      const { type } = choice;
      const { all, own } = toggle(values.propertyTypeId, changedValues.propertyTypeId, type, ({ id }) =>
        same(id, type.id),
      );
      const bedrooms = hasBedrooms(all) ? undefined : { bedRoom: [] };
      return apply(
        { propertyTypeId: all, insideMallOnly: isRetail(all) && values.insideMallOnly, ...bedrooms },
        { propertyTypeId: own, ...bedrooms },
      );
    }
    case 'bedRoom': {
      const { count } = choice;
      const { all, own } = toggle(values.bedRoom, changedValues.bedRoom, count, id => id === count);
      return apply({ bedRoom: all }, { bedRoom: own });
    }
    case 'buyTypeId':
      return apply({ buyTypeId: choice.id, isPreApproved: false });
    default:
      return apply({ [choice.field]: choice.id });
  }
}

export const switchOn = ({ values }: FormState, fill: Fill): FormState => ({
  values: { ...values, ...fill.values },
  clicked: fill,
  changedValues: {},
});

/** Takes smart fill's values out; own types keep the category under which they show. */
export function switchOff({ values, changedValues }: FormState): FormState {
  const { fullName, mobileNumber, isTermsTrue, propertyCategoryId } = values;
  const category = changedValues.propertyTypeId?.length ? { propertyCategoryId } : undefined;
  return {
    values: { ...initialValues, fullName, mobileNumber, isTermsTrue, ...changedValues, ...category },
    changedValues: {},
  };
}

/** The places that remain when smart fill is switched off: another city, and districts that were added. */
export function ownPlaces({ city, districts }: FormPlaces, fill: Fill): FormPlaces {
  if (!same(city?.id, fill.city?.id)) return { city, districts };
  const own = districts.filter(({ id, name }) => !fill.districts.some(each => sameDistrict(each, id, name)));
  return { city: own.length ? city : undefined, districts: own };
}
