/**
 * A text that depends on a number, one form for each kind of number: Arabic needs all five, English two.
 * `{{count}}` in a form is the number; a form without it is only the word.
 */
export type Counted = { one: string; two?: string; few?: string; many?: string; other: string };

/** The shape of an English table: its Arabic twin must hold the same keys with contents of the same kind. */
export type Same<T> = T extends string
  ? string
  : T extends Counted
    ? Required<Counted>
    : T extends boolean
      ? boolean
      : T extends readonly (infer Item)[]
        ? Same<Item>[]
        : { [K in keyof T]: Same<T[K]> };

/** One feature's texts. The English table gives the keys; a missing or extra Arabic text does not compile. */
export const texts = <English>(tables: { en: English; ar: NoInfer<Same<English>> }) => tables;
