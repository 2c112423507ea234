import { CustomBannerReducer, strapiBannerSaga } from './state/banners';
import { matchMakerReducer, propertyBannersSaga } from './state/propertyBanners';
import { touchPointDataReducer, touchPointSaga } from './state/touchPoints';

export const banners = {
  slices: { CustomBannerReducer, touchPointDataReducer, matchMakerReducer },
  watchers: [strapiBannerSaga, touchPointSaga, propertyBannersSaga],
};
