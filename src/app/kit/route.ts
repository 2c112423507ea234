/** The kit page has a route and an address only while one develops: no build for people holds it. */
export const KIT = 'Kit';

export type KitParamList = { [KIT]: { family?: string } | undefined };
