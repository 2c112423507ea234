/** The HTML page shows a splash before any script runs, until the app removes it. */
export const hasPageSplash = typeof document !== 'undefined' && document.getElementById('splash') !== null;
export const endPageSplash = () => document.getElementById('splash')?.remove();
