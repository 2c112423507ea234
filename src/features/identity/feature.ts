export const identity = {
  slices: {},
  watchers: [],
};
