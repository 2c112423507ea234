export const plotsMap = {
  slices: {},
  watchers: [],
};
