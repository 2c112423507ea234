import { CustomBannerReducer, strapiBannerSaga } from './banners';
import { touchPointDataReducer, touchPointSaga } from './touchPoints';

export const home = {
  slices: { CustomBannerReducer, touchPointDataReducer },
  watchers: [strapiBannerSaga, touchPointSaga],
};
