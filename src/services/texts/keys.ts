import type { Counted } from './same';
import type { Texts } from './tables';

type Path<T, Wanted, Start extends string = ''> = {
  [K in keyof T & string]:
    | (T[K] extends Wanted ? `${Start}${K}` : never)
    | (T[K] extends readonly unknown[] | string | boolean | Counted
        ? never
        : Path<T[K], Wanted, `${Start}${K}.`>);
}[keyof T & string];

/** The keys of all texts, so that a misspelt one does not compile. */
export type TextKey = Path<Texts, string | Counted>;
export type CountKey = Path<Texts, Counted>;
/** The keys of all other contents: lists, switches and groups. */
export type ContentKey = Exclude<Path<Texts, unknown>, TextKey>;
