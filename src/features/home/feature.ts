import { CustomBannerReducer, strapiBannerSaga } from './banners';

export const home = { slices: { CustomBannerReducer }, watchers: [strapiBannerSaga] };
