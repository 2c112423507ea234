import { isRTL, restart, setDirection } from '#/platform/direction';
import { read, write } from '#/platform/storage';
import { consts } from './names/consts';
import { type Texts, translationGetters } from './texts/tables';

export { isRTL } from '#/platform/direction';
export { translationGetters } from './texts/tables';

export type Language = keyof typeof translationGetters;
export const DefaultLanguage: Language = consts.AR;

type Path<T, Wanted, Start extends string = ''> = {
  [K in keyof T & string]:
    | (T[K] extends Wanted ? `${Start}${K}` : never)
    | (T[K] extends readonly unknown[] | string | boolean ? never : Path<T[K], Wanted, `${Start}${K}.`>);
}[keyof T & string];

/** The keys of all texts, so that a misspelt one does not compile. */
export type TextKey = Path<Texts, string>;
/** The keys of all other contents: lists, switches and groups. */
export type ContentKey = Exclude<Path<Texts, unknown>, TextKey>;
type At<T, K extends string> = K extends `${infer First}.${infer Rest}`
  ? First extends keyof T
    ? At<T[First], Rest>
    : never
  : K extends keyof T
    ? T[K]
    : never;
type Values = Record<string, string | number>;

let active: Language = DefaultLanguage;
export const getLocale = () => active;

/**
 * The content at a dotted key in the language of the app, with `{{name}}` filled from the values;
 * null for an empty key, "" for one that no table holds.
 */
export function strings(key: '' | null | undefined): null;
export function strings(key: TextKey, values?: Values): string;
export function strings<K extends ContentKey>(key: K): At<Texts, K>;
export function strings(key: string | null | undefined, values: Values = {}) {
  if (!key) return null;
  let at: unknown = translationGetters[active];
  for (const step of key.split('.')) at = (at as Record<string, unknown> | undefined)?.[step];
  if (typeof at !== 'string') return at ?? '';
  return at.replace(/\{\{(\w+)\}\}/g, (marker, name: string) => String(values[name] ?? marker));
}

type Content = Record<string, unknown>;
const isGroup = (value: unknown): value is Content => typeof value === 'object' && value !== null;
const UNSAFE = new Set(['__proto__', 'constructor', 'prototype']);

/** Lays one table over another, records and lists position by position; what only the older one has stays. */
export function mergeTexts(into: Content, from: Content) {
  for (const [key, value] of Object.entries(from)) {
    if (UNSAFE.has(key)) continue;
    const held = into[key];
    if (isGroup(value) && isGroup(held) && Array.isArray(value) === Array.isArray(held))
      mergeTexts(held, value);
    else into[key] = isGroup(value) ? mergeTexts(Array.isArray(value) ? ([] as never) : {}, value) : value;
  }
  return into;
}

export type ServerTexts = { ar?: Content; en?: Content };

/** Makes a language the active one; server texts are merged first. The direction follows at the next start. */
export function setI18nConfig(language: string | null | undefined, server?: ServerTexts | null) {
  if (isGroup(server)) mergeTexts(translationGetters, server);
  active = language === consts.EN ? consts.EN : DefaultLanguage;
  setDirection(active === consts.AR ? 'rtl' : 'ltr');
}

const LANGUAGE_CODE_ASYNC_KEY = 'LANGUAGE_CODE_ASYNC_KEY';
export const saveLanguage = (code: string) => write(LANGUAGE_CODE_ASYNC_KEY, code);
export const loadLanguageCode = () => read(LANGUAGE_CODE_ASYNC_KEY);

/** The time of the last language switch: the link that opened the app is not opened again after the restart. */
export const SWITCH_TIME = 'handleDeeplink';

/** Starts the app anew in the other language. */
export async function changeAppLang() {
  await write(SWITCH_TIME, String(Date.now()));
  await saveLanguage(isRTL() ? consts.EN : consts.AR);
  restart();
}
