import { shortFormsReducer, shortFormsSaga } from './state/requests';

export const shortForms = {
  slices: { postLiteReducer: shortFormsReducer },
  watchers: [shortFormsSaga],
};
