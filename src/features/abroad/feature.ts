import { abroadReducer, abroadSaga } from './state/abroad';

export const abroad = {
  slices: { internationalReducer: abroadReducer },
  watchers: [abroadSaga],
};
