import { bare } from '#/services/names/words';

/** A word of a master list without case, separators and the number of one that the list has twice ("building-1"). */
export const plainWord = (word = '') => bare(word).replace(/\d/g, '');
