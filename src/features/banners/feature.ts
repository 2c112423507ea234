import { joinReducers } from '#/state/slice';
import { banksReducer, banksSaga } from './state/banks';
import { CustomBannerReducer, strapiBannerSaga } from './state/banners';
import { matchMakerReducer, propertyBannersSaga } from './state/propertyBanners';
import { touchPointDataReducer, touchPointSaga } from './state/touchPoints';

export const banners = {
  slices: {
    CustomBannerReducer,
    touchPointDataReducer,
    matchMakerReducer: joinReducers(matchMakerReducer, banksReducer),
  },
  watchers: [strapiBannerSaga, touchPointSaga, propertyBannersSaga, banksSaga],
};
