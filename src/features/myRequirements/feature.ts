/**
 * Declares the feature with no state slices and no watchers.
 */
export const myRequirements = {
  slices: {},
  watchers: [],
};
