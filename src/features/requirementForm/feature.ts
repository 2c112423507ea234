export const requirementForm = {
  slices: {},
  watchers: [],
};
