export const shortForms = {
  slices: {},
  watchers: [],
};
