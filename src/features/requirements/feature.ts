export const requirements = {
  slices: {},
  watchers: [],
};
