export const bare = (text: string) => text.replaceAll(' ', '');

/** In groups of four, as it stands on a card. */
export const grouped = <T extends string | undefined>(text: T) =>
  (text && bare(text).replace(/(.{4})(?=.)/g, '$1 ')) as T;
