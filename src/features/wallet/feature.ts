export const wallet = {
  slices: {},
  watchers: [],
};
