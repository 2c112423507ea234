export const matching = {
  slices: {},
  watchers: [],
};
