export const reservations = {
  slices: {},
  watchers: [],
};
