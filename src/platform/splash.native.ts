/** Only the browser has a splash in its HTML page. */
export const hasPageSplash = false;
export const endPageSplash = () => {};
