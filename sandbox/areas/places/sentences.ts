import { setTimeout as wait } from 'node:timers/promises';
import { SEARCH_TEXT_URL } from '#/services/endpoints/places';
import { plainDigits } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { ok, refuse, route } from '../../server/route';
import type { City, District, World } from '../../world/records';
import { folded } from './places';

/** Nouns that name kinds of real estate, as `wordsOf` leaves them. */
const KINDS: [slugs: string, nouns: string][] = [
  ['villa', 'villa|villas|فيلا|فله|فلل|فيلات'],
  ['apartment', 'apartment|apartments|flat|flats|studio|شقه|شقق|استوديو'],
  ['townhouse', 'townhouse|townhouses|town house|تاون هاوس'],
  ['duplex', 'duplex|duplexes|دوبلكس'],
  ['floor', 'floor|دور|ادوار'],
  ['palace', 'palace|palaces|قصر|قصور'],
  ['villa townhouse duplex', 'house|houses|بيت|بيوت|منزل|منازل'],
  ['rest-house', 'rest house|rest houses|استراحه|استراحات'],
  ['chalet', 'chalet|chalets|شاليه|شاليهات'],
  ['farm', 'farm|farms|مزرعه|مزارع'],
  ['labour-camp', 'staff housing|سكن عمال'],
  ['residential-building', 'building|buildings|عماره|عمائر'],
  ['residential-land', 'land|plot|plots|ارض|اراضي|قطعه'],
  ['commercial-building', 'commercial building|عماره تجاريه'],
  ['commercial-land', 'commercial land|ارض تجاريه'],
  ['office-space', 'office|offices|مكتب|مكاتب'],
  ['retail-outlet', 'shop|shops|store|stores|محل|محلات'],
  ['showroom', 'showroom|showrooms|معرض|معارض'],
  ['warehouse', 'warehouse|warehouses|مستودع|مستودعات'],
];
const PURPOSES: [purpose: string, words: string][] = [
  [consts.PROPERTY_RENT, 'rent|rental|lease|ايجار|تاجير|استئجار'],
  [consts.PROPERTY_BUY, 'sale|buy|purchase|بيع|شراء|تمليك'],
];
const COMMERCIAL_KINDS = KINDS.slice(-6).map(([slug]) => slug);
/** Cities that people also write in other ways. */
const SPELLINGS: Record<string, string> = { makkah: 'mecca', madinah: 'medina', jeddah: 'jedda' };

const NUMBERS = 'one two three four five six seven eight nine'.split(' ');
const NUMBERS_AR = 'واحد اثنين ثلاث اربع خمس ست سبع ثمان تسع'.split(' ');
const digitOf = (word: string) => {
  const at = Math.max(NUMBERS.indexOf(word), NUMBERS_AR.indexOf(word.replace(/ه$/, '')));
  return at < 0 ? word : String(at + 1);
};

/** Amounts and counts that Arabic says in one word. */
const SAID: [RegExp, string][] = [
  [/مليون و ?نصف?/g, '1500000'],
  [/نصف? مليون/g, '500000'],
  [/مليون(ين|ان)/g, '2000000'],
  [/(?<!\d ?)مليون/g, '1000000'],
  [/غرفت(ين|ان)/g, '2 غرف'],
];
const SQUARE_METRES = /(\d+)\s*(?:m2|m²|sqm|sq m|square met\w+|متر(?: مربع)?|م2|م²)(?![\p{L}\d])/gu;
const LARGE = /(\d+(?:\.\d+)?)\s*(?:(k|thousand|الف|الاف)|m|million|مليون|ملايين)(?![\p{L}\d])/gu;

/** The words of a sentence alike in both languages: no articles, amounts written out, sizes followed by "sqm". */
function wordsOf(sentence: string) {
  let text = plainDigits(sentence)
    .toLowerCase()
    .replace(/(\d)[,٬](?=\d{3})/g, '$1')
    .replace(/[أإآ]/g, 'ا');
  for (const [words, number] of SAID) text = text.replace(words, ` ${number} `);
  text = text
    .replace(SQUARE_METRES, ' $1 sqm ')
    .replace(LARGE, (_, count, thousand) => ` ${Math.round(Number(count) * (thousand ? 1000 : 1_000_000))} `);
  return folded(text)
    .split(' ')
    .filter(word => word !== 'al' && word !== 'the')
    .map(word => digitOf(word.replace(/^[وف]?(لل|[بكل]?ال)(?=..)/, '')))
    .join(' ');
}

/** What stands before an amount and says which end it is, with at most one more word between. */
const ATMOST = / ب?(under|below|less than|up to|within|max|budget|اقل من|تحت|حتي|حدود|يتجاوز|يزيد) (\S+ )?$/;
const ATLEAST = / (over|above|more than|from|least|min|اكثر من|فوق|من) (\S+ )?$/;

interface Ends {
  min: number;
  max?: number;
}

/** What a sentence asks for; undefined when it names neither a kind, nor a place, nor rooms. */
export function understood({ cities }: Pick<World, 'cities'>, sentence: string) {
  let text = ` ${wordsOf(sentence)} `;
  const has = (words: string) => text.includes(` ${words} `);
  const take = (words: string) => {
    if (!has(words)) return false;
    text = text.replace(` ${words} `, ' · ');
    return true;
  };
  const isNamed = ({ name }: City | District) =>
    [name.en, name.ar].some(each => has(wordsOf(each))) || has(SPELLINGS[name.en.toLowerCase()] ?? '·');

  const here = cities.filter(({ country }) => country.id === 1);
  const named = here.find(isNamed);
  const [first, ...others] = (named?.districts ?? here.flatMap(city => city.districts)).filter(isNamed);
  const districts = first ? [first, ...others.filter(({ city }) => city === first.city)].slice(0, 5) : [];
  const city = named ?? first?.city;

  const isStudio = has('studio') || has('استوديو');
  const nouns = KINDS.flatMap(([slugs, words]) => words.split('|').map(noun => ({ noun, slugs })));
  const propertyTypeData = nouns
    .sort((a, b) => b.noun.length - a.noun.length)
    .flatMap(({ noun, slugs }) => (take(noun) ? slugs.split(' ') : []));
  const isCommercial =
    /commercial|تجاري/.test(text) || propertyTypeData.some(slug => COMMERCIAL_KINDS.includes(slug));

  const countsOf = (noun: string) => {
    const [all = '', ...counts] =
      text.match(new RegExp(` (\\d+)(?:(?: or| to| او| الي)? (\\d+))? (?:${noun})`)) ?? [];
    text = text.replace(all, ' · ');
    return counts.filter(Boolean).map(Number);
  };
  const bathroomsCount = countsOf('bath|دورات|حمام');
  const bedroomsCount = isStudio ? [0] : countsOf('bed|br|room|غرف');

  /** Two numbers are both ends; what a single one means is usual unless the words before it say otherwise. */
  const rangeOf = (pattern: RegExp, usual: (number: number) => Ends): Ends[] | undefined => {
    const found = [...text.matchAll(pattern)];
    const [least, most] = found.map(([, number]) => Number(number)).sort((a, b) => a - b);
    const before = `${text.slice(0, found[0]?.index)} `;
    text = text.replace(pattern, ' · ');
    if (least === undefined) return undefined;
    if (most !== undefined) return [{ min: least, max: most }];
    if (ATMOST.test(before)) return [{ min: 0, max: least }];
    return [ATLEAST.test(before) ? { min: least } : usual(least)];
  };
  const propertySizeRange = rangeOf(/ (\d+) sqm/g, size => ({
    min: Math.round(size * 0.9),
    max: Math.round(size * 1.1),
  }));
  const priceRange = rangeOf(/ (\d{4,})/g, price => ({ min: 0, max: price }));

  if (!propertyTypeData.length && !city && !bedroomsCount.length) return undefined;
  return {
    filters: {
      propertyFor: PURPOSES.find(([, words]) => words.split('|').some(has))?.[0],
      type: isCommercial ? consts.COMMERCIAL : consts.RESIDENTIAL,
      propertyTypeData,
      bedroomsCount,
      bathroomsCount,
      propertySizeRange,
      priceRange,
    },
    city,
    districts,
  };
}

/** Longer than the app waits for a sentence. */
const LONG = 25_000;

export const sentences = [
  route<{ question: string }>('POST', SEARCH_TEXT_URL, async ({ state, body, language }) => {
    const { question = '' } = body;
    if (/^\s*(slow|ببطء)/i.test(question)) await wait(LONG, undefined, { ref: false });
    const told = understood(state.world, question);
    // The app knows this text and says it in its own words.
    if (!told) return refuse('', 'Invalid query');
    const { filters, city, districts } = told;
    return ok({
      filters,
      location: city && {
        cityId: city.id,
        cityName: city.name[language],
        districtId: districts.map(({ id }) => id),
        districtName: districts.map(({ name }) => name[language]),
      },
    });
  }),
];
