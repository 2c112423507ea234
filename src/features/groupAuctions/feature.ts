export const groupAuctions = {
  slices: {},
  watchers: [],
};
