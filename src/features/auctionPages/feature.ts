export const auctionPages = {
  slices: {},
  watchers: [],
};
