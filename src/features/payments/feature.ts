export const payments = {
  slices: {},
  watchers: [],
};
