/** The shape of an English table: its Arabic twin must hold the same keys with contents of the same kind. */
export type Same<T> = T extends string
  ? string
  : T extends boolean
    ? boolean
    : T extends readonly (infer Item)[]
      ? Same<Item>[]
      : { [K in keyof T]: Same<T[K]> };
