/** The browser's own page shows the brand before any script has run, until this ends it. */
export const hasPageSplash = typeof document !== 'undefined' && document.getElementById('splash') !== null;
export const endPageSplash = () => document.getElementById('splash')?.remove();
