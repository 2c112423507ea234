import { consts } from '#/services/names/consts';
import type { Advertiser, Listing, Plan, Project, Text } from './records';

/**
 * Records as thousands of people write them and as old servers store them. Each takes the place of a tidy one of the
 * market, whose other facts it keeps, so that all lists stay as long as they are and in their order.
 */

/** What was written in one language alone, and so stands in both. */
const only = (text: string): Text => ({ en: text, ar: text });

const MANY_ROOMS = ['living', 'majlis', 'kitchen', 'bedroom', 'bathroom', 'dining', 'garden', 'street'];

/** 120 letters each. */
const LONG_TITLE = {
  en: 'Luxury apartment with a private roof, two parking spaces, a maid&rsquo;s room and a sea of light near the new metro line',
  ar: 'شقة فاخرة بسطح خاص وموقفين وغرفة خادمة وإطلالة مفتوحة على الحدائق بجوار محطة المترو الجديدة والمدارس والخدمات كلها معًا',
};

const PLACES_NEARBY = [
  ['مسجد الحي', 'The mosque', 2],
  ['مدرسة ابتدائية للبنين', 'A primary school for boys', 4],
  ['مدرسة ابتدائية للبنات', 'A primary school for girls', 5],
  ['حديقة الحي والممشى', 'The park and its footpath', 6],
  ['محطة المترو', 'The metro station', 7],
  ['مركز صحي', 'A health centre', 8],
  ['سوق مركزي ومخبز', 'A supermarket and a bakery', 9],
  ['نادٍ رياضي نسائي', 'A gym for women', 11],
  ['المستشفى', 'The hospital', 14],
  ['الجامعة', 'The university', 18],
] as const;

/** 3,000 signs: blank lines, bullets, escaped signs, phone numbers among Arabic words, and an address without a break. */
const LONG_DESCRIPTION = only(`السلام عليكم ورحمة الله وبركاته

للبيع شقة فاخرة من المالك مباشرة &ndash; بدون وسيط &ndash; في موقع مميز &amp; هادئ، مساحتها 196 م&sup2; حسب الصك.


*** المميزات ***
• 4 غرف نوم، منها غرفة ماستر بغرفة ملابس
• صالة &quot;مفتوحة&quot; على المطبخ، ومجلس بمدخل مستقل
• مطبخ راكب مع الأجهزة (فرن + غسالة صحون) وضمان سنتين
• تكييف مركزي + تمديدات سمارت هوم (Smart Home)
- موقفان في القبو رقم 12/13
- خزان مستقل &amp; عداد كهرباء مستقل

للتواصل 055 123 4567 أو واتساب +966 55 123 4567 بعد صلاة العصر، والرجاء عدم الاتصال بعد الساعة 10 مساءً.

الموقع على الخريطة:
https://maps.example.com/place/riyadh/24.7136,46.6753?utm_source=advert&utm_medium=copy&utm_campaign=apartment-for-sale-in-riyadh&session=7f3e9c1ab2d84f60a5b7

*** ما حول الشقة ***
${PLACES_NEARBY.map(([ar, , minutes]) => `• ${ar}: ${minutes} دقائق بالسيارة تقريبًا، حسب الزحام في الصباح والمساء`).join('\n')}

الدفع كاش أو عن طريق البنك، والشقة مقبولة لدى جميع البنوك. السعر 935,000 ريال &ndash; قابل للتفاوض البسيط &ndash; شامل الضريبة، ولا يشمل السعي.

──────────────────────

FOR SALE BY OWNER!!! It&rsquo;s a bright flat of 196 m&sup2; on the second floor, facing east.

* 4 bedrooms &amp; 3 bathrooms
* Open living room, fitted kitchen, private entrance for guests
* 2 parking spaces in the basement

NEARBY:
${PLACES_NEARBY.map(([, en, minutes]) => `* ${en}: about ${minutes} minutes by car, more when everybody drives home`).join('\n')}

Call 055 123 4567 or write to +966 55 123 4567.

The building has a guard, two lifts and a prayer room. The roof is shared by four flats, and the owners pay 1,200 riyals a year for cleaning, water &amp; light.

Serious buyers only. No agents please. The price is what it says &hellip; thank you.

والله ولي التوفيق`);

const LINES_WITH_A_TAG = {
  ar: `شقة للبيع في عمارة جديدة
الدور الثاني
3 غرف + صالة + مطبخ
<b>السعر نهائي</b>
للتواصل 055 123 4567`,
  en: `Apartment in a new building
Second floor
3 bedrooms + living room + kitchen
<b>The price is final</b>
Call 055 123 4567`,
};

/** Fields that a record's answers say otherwise, wherever they stand in them. */
const NOWHERE = {
  address: null,
  district: null,
  districtId: null,
  districId: null,
  zone: null,
  zoneId: null,
  location: null,
};
const NO_LISTS = { attributes: null, tags: null, amenities: null, fittings: null, streetInfo: null };

/** All are among the first results of the whole country or of Riyadh. */
const listings: Record<number, Partial<Listing>> = {
  // For sale: land without a place.
  105572: { title: only('أرض'), sent: NOWHERE },
  // An apartment with much to tell.
  105562: { title: LONG_TITLE, description: LONG_DESCRIPTION },
  // An apartment with an upright photo and a size with decimals, from the company with the longest name.
  105559: {
    description: LINES_WITH_A_TAG,
    media: {
      images: ['living-1-day-upright.jpg', 'kitchen-1-noon.jpg', 'bedroom-1-day-upright.jpg'],
      floorPlans: [],
    },
    sent: { [consts.BUITL_UP_AREA]: '218.00' },
  },
  // The dearest villa.
  105561: {
    title: { en: 'Villa by Saad &amp; Sons, 290 m&sup2;', ar: 'فيلا من سعد &amp; أبنائه، 290 م&sup2;' },
    price: 999_999_999,
  },
  // An apartment whose first photo is gone from the file host.
  105524: { title: only('شقة'), media: { images: ['gone.jpg', 'living-1-day.jpg'], floorPlans: [] } },
  // Commercial land for one riyal: its price is to be asked for.
  105384: {
    title: only('Land, price on request'),
    description: only('Call me for the price. No text messages.'),
    price: 1,
  },

  // For rent: a villa with forty photos.
  105569: {
    media: {
      images: Array.from(
        { length: 40 },
        (_, at) => `${MANY_ROOMS[at % MANY_ROOMS.length]}-${1 + Math.floor(at / MANY_ROOMS.length)}-day.jpg`,
      ),
      floorPlans: [],
    },
  },
  // A floor that is described in Arabic only, at an address with escaped signs.
  105567: {
    title: only('دور أرضي للإيجار مدخل مستقل وحوش'),
    description: only('دور أرضي نظيف، 4 غرف وصالة وحوش.\n\nللتواصل 055 123 4567'),
    sent: { address: 'شارع العليا &amp; طريق الملك فهد', [consts.BUITL_UP_AREA]: '224.00' },
  },
  // An apartment that is described in English only, for one riyal.
  105565: {
    title: only('New apartment, families only'),
    description: only('2 bedrooms &amp; 1 living room.\nAsk for the rent: +966 55 123 4567'),
    price: 1,
    rent: { yearly: 1, usual: 'yearly' },
  },
  // A villa without photos, and with null in place of most lists.
  105560: { media: { images: [], floorPlans: [] }, amenities: [], streets: [], sent: NO_LISTS },
};

/** Both are auctioned, alone and live. */
const auctioned: Record<number, Partial<Listing>> = {
  // Auction 107.
  105278: {
    title: {
      en: 'Villa of Saad &amp; Sons with two annexes, a pool, a garden, a lift and a private street in Ishbiliyah, sold by court order',
      ar: 'فيلا سعد &amp; أبنائه بملحقين ومسبح وحديقة ومصعد وشارع خاص في حي إشبيلية بقرار من المحكمة، تباع بما عليها من منافع وارتفاقات',
    },
    sent: NOWHERE,
  },
  // Auction 103.
  105369: {
    title: only('شقة'),
    media: {
      images: ['gone.jpg', 'living-1-day-upright.jpg', 'kitchen-1-noon.jpg', 'bedroom-1-day.jpg'],
      floorPlans: [],
    },
  },
};

const projects: Record<number, Partial<Project>> = {
  201166: {
    title: {
      en: 'Sidra Village &ndash; Phase 2 &amp; 3 (Villas, Townhouses &amp; Apartments) by the park',
      ar: 'قرية سدرة &ndash; المرحلة الثانية &amp; الثالثة (فلل وتاون هاوس وشقق) بجوار الحديقة',
    },
    description: LINES_WITH_A_TAG,
    media: { images: ['compound-8-day-upright.jpg'], floorPlans: [] },
  },
  200695: {
    description: LONG_DESCRIPTION,
    media: { images: [], floorPlans: [] },
    amenities: [],
    sent: { ...NOWHERE, unitTypes: null },
  },
};

const plans: Record<number, Partial<Plan>> = {
  301447: {
    title: { en: 'Jouri Plan No. 3115/A &amp; 3115/B', ar: 'مخطط جوري رقم 3115/أ &amp; 3115/ب' },
    description: LONG_DESCRIPTION,
    media: { images: ['gone.jpg'], floorPlans: [] },
  },
  302286: {
    title: only('Sahab'),
    media: { images: [], floorPlans: [] },
    sent: { ...NOWHERE, images: null, tags: null },
  },
};

const advertisers: Record<number, Partial<Advertiser>> = {
  // 60 letters, and a wide logo; a broker with listings in all of the country.
  9111: {
    company: {
      en: 'Afnan Al Arak Company for Real Estate Marketing & Management',
      ar: 'شركة أفنان الأراك المتحدة للتسويق والاستثمار وإدارة الأملاك',
    },
    picture: 'wide-logo-1.png',
  },
  // A white logo without a ground.
  9102: {
    company: { en: 'Saad &amp; Sons', ar: 'سعد &amp; أبناؤه' },
    picture: 'white-logo-1.png',
  },
  // Developers of the two projects.
  9025: { company: only('Darb Al Khuzama &amp; Partners'), picture: 'wide-logo-2.png' },
  9004: { picture: 'white-logo-2.png' },
};

export const UNTIDY = { listings, auctioned, projects, plans, advertisers };

/** Untidies the records that a table names. */
export function untidy<T extends { id: number }>(records: readonly T[], table: Record<number, Partial<T>>) {
  for (const record of records) Object.assign(record, table[record.id]);
}
