import { mergeDelivered } from './delivered';
import { type Content, isCounted, isTable, lookUp, mergeTexts, TABLES, type Texts } from './tables';

export type Language = 'en' | 'ar';

/** What the content service has delivered since the start, in that order. */
const delivered: Record<Language, Content[]> = { en: [], ar: [] };
/** What was read so far, by its key: of some 2,400 texts a visit needs a few hundred. */
const known = { en: new Map<string, unknown>(), ar: new Map<string, unknown>() };

export function deliver(language: Language, texts: Content) {
  delivered[language].push(texts);
  known[language].clear();
}

const isGroup = (value: unknown) => isTable(value) && !Array.isArray(value) && !isCounted(value);

function putTogether(language: Language, key: string) {
  const [, group = '', name = ''] = key.match(/^(.*\.)?(.*)$/) ?? [];
  const made: Content = {};
  for (const table of TABLES) {
    const value = lookUp(table()[language], key);
    mergeTexts(made, { [name]: value });
    if (value !== undefined && !isGroup(value)) break;
  }
  for (const texts of delivered[language]) mergeDelivered(made, { [name]: lookUp(texts, key) }, group, texts);
  return made[name];
}

/** What stands at a dotted key: the built-in text or group, and what was delivered for it. */
export function textAt(language: Language, key: string) {
  const texts = known[language];
  if (!texts.has(key)) texts.set(key, putTogether(language, key));
  return texts.get(key);
}

function all(language: Language) {
  const texts = {};
  for (const table of TABLES) mergeTexts(texts, table()[language]);
  for (const more of delivered[language]) mergeDelivered(texts, more);
  return texts as Texts;
}

/** All texts in force, by language. */
export const translationGetters = {
  get en() {
    return all('en');
  },
  get ar() {
    return all('ar');
  },
};
