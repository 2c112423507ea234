/** Journeys walk through the built app: it is made anew when its sources changed. */
export { build as default } from '../../scripts/ready.mjs';
