const ENTITIES = {
  // First, so that a double-encoded entity is fully decoded.
  amp: '&',
  apos: "'",
  '#x27': "'",
  '#x2F': '/',
  '#39': "'",
  '#47': '/',
  lt: '<',
  gt: '>',
  nbsp: ' ',
  quot: '"',
};

export const decodeHTMLEntities = <T extends string | undefined>(text: T) =>
  Object.entries(ENTITIES).reduce(
    (read: string | undefined, [name, character]) => read?.replaceAll(`&${name};`, character),
    text,
  ) as T;

/** Text as markup: what holds no tag becomes a paragraph. */
export const hasHTMLTagsElseMakeHTML = (text?: string | null) =>
  !text || /<\/?[a-z][\s\S]*>/i.test(text) ? (text ?? '') : `<p>${text}</p>`;
