export const projectPages = {
  slices: {},
  watchers: [],
};
