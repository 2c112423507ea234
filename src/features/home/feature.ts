import { CustomBannerReducer, strapiBannerSaga } from './banners';
import { homeRevampReducer, homeRevampSaga } from './cities';
import { touchPointDataReducer, touchPointSaga } from './touchPoints';

export const home = {
  slices: { homeRevampReducer, CustomBannerReducer, touchPointDataReducer },
  watchers: [homeRevampSaga, strapiBannerSaga, touchPointSaga],
};
