export const units = {
  slices: {},
  watchers: [],
};
