import { detailSimilarPropertyReducer, propertyDetailReducer } from './state/detail/slices';
import { propertyDetailSaga } from './state/detail/watcher';
import {
  nearByPropertyReducer,
  nearByPropertySaga,
  similerPropertyReducer,
  similerPropertySaga,
} from './state/similar';

export const listings = {
  slices: {
    similerPropertyReducer,
    nearByPropertyReducer,
    propertyDetailReducer,
    detailSimilarPropertyReducer,
  },
  watchers: [similerPropertySaga, nearByPropertySaga, propertyDetailSaga],
};
