// How a typed text is looked for in the names of a list. People write Makkah, Mecca or مكه, with the article or without
// it, and Arabic in an English app: where no name holds the letters, those that sound like them are found.
// All names are read as one text: letters are replaced in it a hundred times faster than in thousands of short ones.

/** Each letter, and all that it stands for. */
type Letters = readonly (readonly [letter: string, written: string])[];

/** Letters that are written for one another, one for one: places in a text stay the same. */
const SPELT: Letters = [
  ['ا', 'أ,إ,آ,ٱ'],
  ['ي', 'ى,ئ'],
  ['و', 'ؤ'],
  ['ه', 'ة'],
  [' ', '-'],
];

/** What one hears in both alphabets: consonants, and whether a word begins with a vowel. */
const HEARD: Letters = [
  [' ', 'h ,ه , al , ال'],
  [' h', ' ah, eh, oh, uh, اح'],
  [' A', ' a, e, i, o, u, ا, ع'],
  [' W', ' w, و'],
  [' Y', ' y, ي'],
  ['ش', 'sh'],
  ['k', 'kk,kh,gh,cc,c,q,g,j,خ,غ,ك,ق,ج'],
  ['d', 'dd,dh,د,ذ,ض,ظ'],
  ['z', 'zz,ز'],
  ['t', 'tt,th,ت,ث,ط'],
  ['s', 'ss,س,ص'],
  ['b', 'bb,ب'],
  ['f', 'ff,ف'],
  ['h', 'ح,ه'],
  ['l', 'll,ل'],
  ['m', 'mm,م'],
  ['n', 'nn,ن'],
  ['r', 'rr,ر'],
  ['', 'a,e,i,o,u,w,y,ا,و,ي,ع,ء'],
];

const replace = (text: string, letters: Letters) =>
  letters
    .flatMap(([letter, written]) => written.split(',').map(each => [each, letter] as const))
    .reduce((read, [each, letter]) => read.replaceAll(each, letter), text);

/** A name as it is compared, letter by letter. */
export const plain = (name: string) => replace(name.toLowerCase(), SPELT);
/** A typed text as it is compared: without apostrophes, vowel signs, and the line that stretches Arabic words. */
export const plainTyped = (typed: string) => plain(typed.replace(/['’`ـ\u064B-\u0652]/g, '')).trim();

/** Stands between names; none holds it. */
const END = '\0';
const heard = (names: string) => replace(` ${names.replaceAll(END, ` ${END} `)} `, HEARD);

/** The names that were searched last: they stay the same while somebody types. */
let last = { list: '', names: [''], sounds: [''] };
function read(list: string) {
  if (last.list !== list) {
    const names = plain(list);
    last = { list, names: names.split(END), sounds: heard(names).split(END) };
  }
  return last;
}

/** Al Malqa, Annuzhah, الملقا, and short words before others, as in Ar Riyadh and حي الملقا. */
const ARTICLES = / (al|ال|a(?=([dnrstz])\2)|\S\S?(?= ))/g;
const isLatin = (text = '') => /[a-z]/.test(text);

/** The rows whose names hold a typed text, else those that sound like it or like a word of it, the nearest first. */
export function findRows<Row>(rows: readonly Row[], typed: string, nameOf: (row: Row) => string) {
  const letters = plainTyped(typed);
  if (!letters) return rows;
  const { names, sounds } = read(rows.map(nameOf).join(END));
  const holding = (texts: string[], part: string) => rows.filter((_, at) => texts[at]?.includes(part));

  const bare = ` ${letters}`.replace(ARTICLES, ' ').trim();
  const spelt = [letters, bare].map(part => holding(names, part)).find(found => found.length);
  if (spelt) return spelt;

  const sound = heard(bare).trim();
  const parts = [sound, ...sound.split(' ')].filter(part => part.length > 1);
  // A single sound tells something only where the letters can't be compared.
  if (!parts.length && isLatin(letters) !== isLatin(names[0])) parts.push(sound);
  const found = parts.flatMap(part => [...holding(sounds, ` ${part} `), ...holding(sounds, ` ${part}`)]);
  return [...new Set(found)];
}
