export const projects = {
  slices: {},
  watchers: [],
};
