import { joinReducers } from '#/state/slice';
import { banksReducer, banksSaga } from './state/banks';
import { CustomBannerReducer, strapiBannerSaga } from './state/banners';
import { auctionLiteSaga, postLiteReducer } from './state/matchNotice';
import { matchMakerReducer, propertyBannersSaga } from './state/propertyBanners';
import { touchPointDataReducer, touchPointSaga } from './state/touchPoints';

export const banners = {
  slices: {
    CustomBannerReducer,
    touchPointDataReducer,
    postLiteReducer,
    matchMakerReducer: joinReducers(matchMakerReducer, banksReducer),
  },
  watchers: [auctionLiteSaga, strapiBannerSaga, touchPointSaga, propertyBannersSaga, banksSaga],
};
