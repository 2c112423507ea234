import { VIDEOS } from '#/components/assets/motion';

/** What the app shows while it starts. */
export const Splash = () => <VIDEOS.SPLASH_GIF_REVAMP />;
