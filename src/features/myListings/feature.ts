export const myListings = {
  slices: {},
  watchers: [],
};
