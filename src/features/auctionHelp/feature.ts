export const auctionHelp = {
  slices: {},
  watchers: [],
};
