export const posting = {
  slices: {},
  watchers: [],
};
