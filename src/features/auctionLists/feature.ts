export const auctionLists = {
  slices: {},
  watchers: [],
};
