/** Homes, projects and master plans in rails, the way to the auctions, and what is promoted among them. */
export function HomeListingCarousels() {
  return null;
}
