export const payouts = {
  slices: {},
  watchers: [],
};
