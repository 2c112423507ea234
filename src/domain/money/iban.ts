const bare = (text: string) => text.replaceAll(' ', '');

/** In groups of four, as it stands on a card. */
export const grouped = <T extends string | undefined>(text: T) =>
  (text && bare(text).replace(/(.{4})(?=.)/g, '$1 ')) as T;

/** The IBAN that the field's text stands for. */
export const wholeIban = (typed: string) => `SA${bare(typed)}`;

export const isComplete = (typed: string) => /^[A-Z\d]{22}$/.test(bare(typed));

/** For a receipt: ten stars and the last three characters. */
export const shortMask = (iban: string) => (iban ? '*'.repeat(10) + bare(iban).slice(-3) : '');

export const MaskCharacter = (text: string, mask: string, keep: number) =>
  text.slice(Math.max(text.length - keep, 0)).padStart(text.length, mask);
