export const plans = {
  slices: {},
  watchers: [],
};
