import { setDirection } from '#/platform/direction';
import { read, write } from '#/platform/storage';
import { withThousands } from './figures';
import { consts } from './names/consts';
import { type Restart, startAnew } from './restart';
import { deliver, type Language, textAt } from './texts/inForce';
import type { ContentKey, CountKey, TextKey } from './texts/keys';
import type { Counted } from './texts/same';
import { type Content, isCounted, type Texts } from './texts/tables';

export { isRTL } from '#/platform/direction';
export { type Language, translationGetters } from './texts/inForce';
export type { ContentKey, CountKey, TextKey } from './texts/keys';
export { mergeTexts } from './texts/tables';

export const DefaultLanguage: Language = consts.AR;

type At<T, K extends string> = K extends `${infer First}.${infer Rest}`
  ? First extends keyof T
    ? At<T[First], Rest>
    : never
  : K extends keyof T
    ? T[K]
    : never;
type Values = Record<string, string | number>;
type ValuesFor<K> = K extends CountKey ? [Values & { count: string | number }] : [Values?];

let active: Language = DefaultLanguage;
export const getLocale = () => active;

/** The plural form for a number, which may be written as "1,250" or "50+". */
function formFor(forms: Counted, count: string | number | undefined) {
  const number = Number(String(count).replace(/[^\d.]/g, ''));
  const rest = number % 100;
  if (number === 1) return forms.one;
  if (number === 2) return forms.two ?? forms.other;
  if (rest >= 3 && rest <= 10) return forms.few ?? forms.other;
  return (rest > 10 && forms.many) || forms.other;
}

/**
 * The content at a dotted key in the language of the app, with `{{name}}` filled from the values;
 * null for an empty key, "" for one that no table holds. A text with forms takes the one for `count`.
 * Numbers are written as 1,250: what must not be, such as a year, is given as text.
 */
export function strings(key: '' | null | undefined): null;
export function strings<K extends TextKey>(key: K, ...values: ValuesFor<K>): string;
export function strings<K extends ContentKey>(key: K): At<Texts, K>;
export function strings(key: string | null | undefined, values: Values = {}) {
  if (!key) return null;
  let at = textAt(active, key);
  if (isCounted(at)) at = formFor(at, values.count);
  if (typeof at !== 'string') return at ?? '';
  return at.replace(/\{\{(\w+)\}\}/g, (marker, name: string) => {
    const value = values[name] ?? marker;
    return typeof value === 'number' ? withThousands(value) : value;
  });
}

const directionOf = (language: Language) => (language === consts.AR ? 'rtl' : 'ltr');

export type ServerTexts = { ar?: Content; en?: Content };

/** Makes a language the active one; server texts are merged first. The direction follows at the next start. */
export function setI18nConfig(language: string | null | undefined, server?: ServerTexts | null) {
  if (server?.ar) deliver('ar', server.ar);
  if (server?.en) deliver('en', server.en);
  active = language === consts.EN ? consts.EN : DefaultLanguage;
  setDirection(directionOf(active));
}

const LANGUAGE_CODE_ASYNC_KEY = 'LANGUAGE_CODE_ASYNC_KEY';
export const saveLanguage = (code: string) => write(LANGUAGE_CODE_ASYNC_KEY, code);
export const loadLanguageCode = () => read(LANGUAGE_CODE_ASYNC_KEY);

/** Restarts the app in the other language. */
export async function changeAppLang(restart?: Restart) {
  const other = active === consts.AR ? consts.EN : consts.AR;
  await saveLanguage(other);
  setDirection(directionOf(other));
  await startAnew(restart);
}
