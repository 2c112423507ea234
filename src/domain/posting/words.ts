/** A word of the back end's without case and separators, in which systems differ. */
export const plainWord = (word = '') => word.toLowerCase().replace(/[^a-z]/g, '');
