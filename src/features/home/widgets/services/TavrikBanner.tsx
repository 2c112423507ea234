/** The valuation banner; a tap searches again as the person searched last. */
export function TavrikBanner(_: { parentScreen?: string }) {
  return null;
}
