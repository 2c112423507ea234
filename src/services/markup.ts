/** What servers and text editors write by name; they write any sign by its number too. */
const SIGNS = new Map(
  Object.entries({
    amp: '&',
    apos: "'",
    lt: '<',
    gt: '>',
    quot: '"',
    nbsp: ' ',
    ndash: '–',
    mdash: '—',
    lsquo: '‘',
    rsquo: '’',
    ldquo: '“',
    rdquo: '”',
    laquo: '«',
    raquo: '»',
    bull: '•',
    middot: '·',
    hellip: '…',
    sup2: '²',
    deg: '°',
    times: '×',
    frac12: '½',
    eacute: 'é',
    copy: '©',
    reg: '®',
    trade: '™',
    rlm: '\u200f',
    lrm: '\u200e',
    zwnj: '\u200c',
  }),
);

function signOf(entity: string, name: string) {
  if (!name.startsWith('#')) return SIGNS.get(name) ?? entity;
  const code = Number(name.replace(/^#(x?)/i, (_, hex) => (hex ? '0x' : '')));
  return code <= 0x10ffff ? String.fromCodePoint(code) : entity;
}

/** The text that a server has escaped once. */
export const unescaped = (text: string) => text.replace(/&(#\d+|#x[\da-f]+|[a-z]+\d*);/gi, signOf);

/** For markup, which may be escaped twice: "&amp;lt;" is "<". */
export const decodeHTMLEntities = <T extends string | undefined>(text: T) =>
  (text && unescaped(text.replaceAll('&amp;', '&'))) as T;

/** Text as markup: what holds no tag becomes a paragraph. */
export const hasHTMLTagsElseMakeHTML = (text?: string | null) =>
  !text || /<\/?[a-z][\s\S]*>/i.test(text) ? (text ?? '') : `<p>${text}</p>`;
