/**
 * What answers lack. `values`: records have no texts, numbers and lists of them, at any depth, and every second one of
 * a list has no nested records either. `fields`: lists are missing, and records have nothing but their ids.
 */
export type Nulls = 'values' | 'fields';

/** Without these a record could not be told from another, or a session would end. */
const KEPT = new Set(['id', 'uid', 'auctionUUID', 'key', 'propIdentityTypeId', 'token', 'refreshToken']);

const isObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !(value instanceof Date);
const isNested = (value: unknown) => (Array.isArray(value) ? value.some(isObject) : isObject(value));

/** A record is any object with an id. */
function emptied(value: unknown, nulls: Nulls, isInRecord = false): unknown {
  if (Array.isArray(value))
    return value.map((item, index) =>
      emptied(item, isInRecord || index % 2 === 0 ? nulls : 'fields', isInRecord),
    );
  if (!isObject(value)) return value ?? null;
  const isRecord = isInRecord || 'id' in value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => {
      const isLost = isRecord
        ? !KEPT.has(name) && (nulls === 'fields' || !isNested(field))
        : nulls === 'fields' && Array.isArray(field) && name !== 'data';
      return [name, isLost ? null : emptied(field, nulls, isRecord)];
    }),
  );
}

/** `id`, `cityId`, `entity_id`, `propertyTypeIds`; a person's national number is always a text. */
const IDS = /^id$|(?<!national)Ids?$|(?<!absher)_ids?$/;

/** As good as chance, but the same in every run. */
const chance = (text: string) =>
  [...text].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 8191, 7);
const isHeads = (text: string) => chance(text) % 2 === 0;

function turned(id: unknown): unknown {
  if (Array.isArray(id)) return id.map(turned);
  if (typeof id === 'number') return String(id);
  return typeof id === 'string' && String(Number(id)) === id ? Number(id) : id;
}

/** Sends the ids that `isTurned` names as texts in place of numbers, and as numbers in place of texts. */
function withIdsTurned(value: unknown, isTurned: (name: string) => boolean): unknown {
  if (Array.isArray(value)) return value.map(item => withIdsTurned(item, isTurned));
  if (!isObject(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [
      name,
      IDS.test(name) && isTurned(name) ? turned(field) : withIdsTurned(field, isTurned),
    ]),
  );
}

/** Words for a state, which systems spell in several ways; a text that begins with a capital is to be shown. */
const WORDS = /^(status|subStatusType|transactionStatus|paymentStatus)$/;
const isState = (name: string, field: string) => WORDS.test(name) && /^[a-z_-]+$/.test(field);

/** Lists that may as well have another name, as long as their answer has no other. */
const ROWS =
  /^(additionalInfo|properties|auctions|auctionResponse|bids|invoices|walletTransactionHistory|rows|requirement|projects|rentalData)$/;

function renamed(answer: unknown) {
  if (!isObject(answer) || !isObject(answer.data)) return answer;
  const fields = Object.entries(answer.data);
  const [list, another] = fields.filter(([, field]) => Array.isArray(field) && field.some(isObject));
  if (!list || another || !ROWS.test(list[0])) return answer;
  const data = Object.fromEntries(fields.map(([name, field]) => [name === list[0] ? 'items' : name, field]));
  return { ...answer, data };
}

/** Fields whose names nobody has confirmed, with another that is as likely. */
const NAMES: Record<string, string | undefined> = {
  random: 'randomNumber',
  standardFees: 'commissionAmount',
};
function withOtherNames(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(withOtherNames);
  if (!isObject(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [NAMES[name] ?? name, withOtherNames(field)]),
  );
}

/**
 * The full answer in a form that nobody ruled out: most ids turned, most other numbers as texts, most lists under another
 * name, a few fields too, and states spelt in capitals.
 */
export function otherwise(answer: unknown, address: string, language = 'ar'): unknown {
  // The forms of services outside are known.
  if (address.startsWith('/outside/')) return answer;
  // In one language or the other each field has its turn, and of two that are compared mostly one alone.
  const spared = language === 'ar' ? 0 : 1;
  const isMeant = (name: string) => chance(address + name) % 3 !== spared;
  const written = (value: unknown): unknown => {
    if (Array.isArray(value)) return value.map(written);
    if (!isObject(value)) return value;
    return Object.fromEntries(
      Object.entries(value).map(([name, field]) => {
        // Decimals, sums and long numbers often travel as texts, so any number may. The ids have had their turn.
        if (typeof field === 'number' && !IDS.test(name) && isMeant(name)) return [name, String(field)];
        if (typeof field === 'string' && isState(name, field))
          return [name, field.toUpperCase().replace(/[-_]/g, ' ')];
        return [name, written(field)];
      }),
    );
  };
  const turned = withOtherNames(written(withIdsTurned(answer, isMeant)));
  return isMeant('data') ? renamed(turned) : turned;
}

/** An answer as other back ends may give it. What is a number with one kind of nulls is a text with the other. */
export const withNulls = (answer: unknown, nulls: Nulls, address: string) =>
  emptied(
    withIdsTurned(answer, name => isHeads(address + name) === (nulls === 'values')),
    nulls,
  );
