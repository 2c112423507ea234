/** The cards that lead from the profile to other parts of the app. */
export function TouchPointListing(_: { parentScreen?: string }) {
  return null;
}
