export const auctionEntry = {
  slices: {},
  watchers: [],
};
