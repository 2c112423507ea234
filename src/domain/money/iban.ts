export const bare = (text: string) => text.replaceAll(' ', '');

/** In groups of four, as it stands on a card. */
export const grouped = <T extends string | undefined>(text: T) =>
  (text && bare(text).replace(/(.{4})(?=.)/g, '$1 ')) as T;

/** Hides all letters and digits but the last three characters. */
export const INANNumberFormater = (value?: string | number | null) =>
  value
    ? String(value)
        .trim()
        .replace(/[a-z\d](?=.{3})/gi, '*')
    : '';
