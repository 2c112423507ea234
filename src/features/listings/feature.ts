import {
  nearByPropertyReducer,
  nearByPropertySaga,
  similerPropertyReducer,
  similerPropertySaga,
} from './state/similar';

export const listings = {
  slices: { similerPropertyReducer, nearByPropertyReducer },
  watchers: [similerPropertySaga, nearByPropertySaga],
};
