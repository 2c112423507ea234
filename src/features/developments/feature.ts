export const developments = {
  slices: {},
  watchers: [],
};
