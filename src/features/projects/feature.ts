import { trendingProjectProperty, trendingProjectPropertySaga } from './state/trending';

export const projects = {
  slices: { trendingProjectProperty },
  watchers: [trendingProjectPropertySaga],
};
