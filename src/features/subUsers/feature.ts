export const subUsers = {
  slices: {},
  watchers: [],
};
