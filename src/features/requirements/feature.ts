import { auctionLiteSaga, postLiteReducer } from './matchNotice';
import { matchMakerReducer, propertyBannersSaga } from './propertyBanners';

export const requirements = {
  slices: { postLiteReducer, matchMakerReducer },
  watchers: [auctionLiteSaga, propertyBannersSaga],
};
