/** Phones have no page around the app. */
export const hasPageSplash = false;
export const endPageSplash = () => {};
