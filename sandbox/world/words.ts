/*
 * Writes the English and Arabic texts of a market record: its title and its description. Fixed
 * tables hold phrase pairs by family, category or purpose; advertise draws one from each with the
 * dice it is given, then fills in the record's own numbers and names. Arabic phrases pass through
 * agree, which fits them to the gender of the kind's noun, and through counted, which picks the
 * right form after a number. The dice belong to the caller and move on with each draw, so adding,
 * removing or reordering draws or table rows can change the texts that follow.
 */
import type { Dice } from './dice';
import type { MarketKind } from './kinds';
import type { District, Facing, Listing, Text } from './records';

/**
 * The Arabic half may still hold the marks "~" and "^", and either half may hold {beds} or
 * {baths}. Such a pair is a pattern and has to go through agree and replace before anyone reads
 * it.
 */
type Pair = readonly [en: string, ar: string];

/*
 * Arabic patterns agree with the noun they speak of: "~" is the feminine ending and "^" the verb's first letter,
 * so «^قع على شارع هادئ» and «جديد~» fit both a villa and a floor.
 */
const agreed = new Map<string, [masculine: string, feminine: string]>();
/**
 * Builds both forms of a pattern at once and keeps them, so each pattern is worked out a single
 * time. «^قع» gives «يقع» for a masculine noun and «تقع» for a feminine one; a phrase without
 * marks comes back unchanged. Pass the raw pattern, not a text with numbers filled in, or the map
 * grows with each new combination.
 */
const agree = (pattern: string, feminine: boolean) => {
  const forms = agreed.get(pattern) ?? [
    pattern.replaceAll('~', '').replaceAll('^', 'ي'),
    pattern.replaceAll('~', 'ة').replaceAll('^', 'ت'),
  ];
  agreed.set(pattern, forms);
  return forms[feminine ? 1 : 0];
};

/** «غرفتا نوم»، «5 غرف نوم»، «11 غرفة نوم» */
export const counted = (count: number, [one, two, few, many]: readonly [string, string, string, string]) => {
  // One and two have their own whole phrases in Arabic, which carry no digit.
  if (count === 1 || count === 2) return count === 2 ? two : one;
  // The last two digits decide the form, so 103 is spoken of like 3 and takes the few form, while
  // 111 is spoken of like 11 and takes the many form. Zero, 100 and 102 also end up with many.
  const rest = count % 100;
  return `${grouped(count)} ${rest > 2 && rest < 11 ? few : many}`;
};
/**
 * In the order counted expects: one, two, few, many. The first two stand alone, the last two
 * follow a number, so 3 gives «3 غرف نوم» and 12 gives «12 غرفة نوم».
 */
const bedroomsAr = ['غرفة نوم واحدة', 'غرفتا نوم', 'غرف نوم', 'غرفة نوم'] as const;
const bathroomsAr = ['دورة مياه واحدة', 'دورتا مياه', 'دورات مياه', 'دورة مياه'] as const;
/**
 * Adds a plain "s" for any count but 1, zero included ("0 bedrooms"), so it fits regular nouns
 * only.
 */
export const plural = (count: number, noun: string) => `${count} ${noun}${count === 1 ? '' : 's'}`;

/**
 * The Arabic words are feminine because they follow «واجهة» in the titles, whatever the gender of
 * the property itself.
 */
export const facings: Record<Facing, Text> = {
  north: { en: 'north', ar: 'شمالية' },
  south: { en: 'south', ar: 'جنوبية' },
  east: { en: 'east', ar: 'شرقية' },
  west: { en: 'west', ar: 'غربية' },
};

/** What a place offers: its name, how a title mentions it, and the families or kinds of places that have it. */
export const amenities = {
  pool: ['Swimming pool', 'مسبح', 'with a pool', 'بمسبح خاص', 'house leisure'],
  garden: ['Garden', 'حديقة', 'with a garden', 'بحديقة خاصة', 'house leisure'],
  lift: ['Lift', 'مصعد', 'with a lift', 'مع مصعد', 'house flat building'],
  maidRoom: ["Maid's room", 'غرفة عاملة منزلية', '', '', 'house flat'],
  driverRoom: ["Driver's room", 'غرفة سائق', '', '', 'house'],
  annex: ['Annex', 'ملحق خارجي', 'with an annex', 'مع ملحق خارجي', 'house'],
  basement: ['Basement', 'قبو', 'with a basement', 'مع قبو', 'house'],
  centralCooling: ['Central air conditioning', 'تكييف مركزي', '', '', 'house work'],
  splitCooling: ['Split air conditioners', 'مكيفات سبليت', '', '', 'flat building'],
  fittedKitchen: ['Fitted kitchen', 'مطبخ راكب', 'with a fitted kitchen', 'بمطبخ راكب', 'house flat'],
  smartHome: ['Smart home system', 'نظام منزل ذكي', 'with smart controls', 'بنظام ذكي', 'house'],
  roof: ['Private roof', 'سطح خاص', 'with its own roof', 'بسطح خاص', 'house flat'],
  balcony: ['Balcony', 'شرفة', 'with a balcony', 'بشرفة', 'flat'],
  privateEntrance: ['Private entrance', 'مدخل خاص', 'with its own entrance', 'بمدخل خاص', 'flat'],
  guard: ['Guard', 'حارس', '', '', 'flat building leisure work'],
  gym: ['Gym', 'نادٍ رياضي', 'in a building with a gym', 'في مبنى بنادٍ رياضي', 'flat'],
  playground: ["Children's playground", 'منطقة ألعاب أطفال', '', '', 'flat leisure'],
  storage: ['Storage room', 'مستودع', '', '', 'flat building'],
  fibre: ['Fibre internet', 'ألياف بصرية', '', '', 'house flat land building work'],
  electricity: ['Electricity', 'كهرباء', '', '', 'land'],
  water: ['Water', 'مياه', '', '', 'land'],
  sewage: ['Sewage', 'صرف صحي', '', '', 'land'],
  glassFront: [
    'Glass front',
    'واجهة زجاجية',
    'with a glass front',
    'بواجهة زجاجية',
    'retail-outlet showroom office-space',
  ],
  mezzanine: ['Mezzanine', 'ميزانين', 'with a mezzanine', 'مع ميزانين', 'retail-outlet showroom warehouse'],
  meetingRoom: ['Meeting room', 'غرفة اجتماعات', 'with a meeting room', 'بغرفة اجتماعات', 'office-space'],
  loadingBay: ['Loading bay', 'رصيف تحميل', 'with a loading bay', 'برصيف تحميل', 'warehouse showroom'],
  fireSystem: ['Fire protection', 'نظام إطفاء', '', '', 'building work'],
  tent: ['Hair tent', 'بيت شعر', 'with a hair tent', 'مع بيت شعر', 'leisure'],
  pitch: ['Football pitch', 'ملعب كرة قدم', 'with a football pitch', 'مع ملعب كرة', 'rest-house farm'],
  barbecue: ['Barbecue area', 'منطقة شواء', '', '', 'leisure'],
  well: ['Well', 'بئر', 'with a well', 'ببئر', 'farm rest-house'],
  palms: ['Palm trees', 'نخيل', 'with palm trees', 'مع نخيل مثمر', 'farm rest-house'],
} as const satisfies Record<
  string,
  readonly [en: string, ar: string, title: string, titleAr: string, of: string]
>;

/**
 * Follows the keys of the table, so a new row there is at once a valid amenity here.
 */
export type Amenity = keyof typeof amenities;

/**
 * Lists the amenities a kind of place can have, in the order of the table. A row counts if its
 * last field names either the kind's family or its own slug.
 */
export const offersOf = ({ slug, family }: MarketKind) =>
  (Object.keys(amenities) as Amenity[]).filter(key => {
    // Split into whole words, since a search within the string would find "house" in "warehouse"
    // and "rest-house" and give a farmhouse's well to a villa.
    const owners = amenities[key][4].split(' ');
    return owners.includes(family) || owners.includes(slug);
  });

/**
 * The English word goes before the noun and the Arabic one after it. An Arabic adjective needs "~"
 * where its ending changes with the noun; phrases such as «بموقع حيوي» fit both genders as they
 * are.
 */
const looks: Record<MarketKind['family'], Pair[]> = {
  house: [
    ['Modern', 'مودرن'],
    ['Spacious', 'واسع~'],
    ['Elegant', 'أنيق~'],
    ['Bright', 'بإضاءة طبيعية'],
    ['Well-kept', 'نظيف~'],
    ['Quiet', 'هادئ~'],
    ['Corner', 'زاوية'],
  ],
  flat: [
    ['Bright', 'مشرق~'],
    ['Spacious', 'واسع~'],
    ['Renovated', 'مجدد~'],
    ['Quiet', 'هادئ~'],
    ['Elegant', 'أنيق~'],
    ['Family', 'عوائل'],
    ['Front-facing', 'أمامي~'],
  ],
  land: [
    ['Level', 'مستوي~'],
    ['Corner', 'زاوية'],
    ['Serviced', 'مخدوم~'],
    ['Ready-to-build', 'جاهز~ للبناء'],
  ],
  building: [
    ['Solidly built', 'بناء شخصي'],
    ['Corner', 'زاوية'],
    ['Well-kept', 'نظيف~'],
    ['Recently built', 'حديث~ البناء'],
  ],
  work: [
    ['Ready', 'جاهز~'],
    ['Spacious', 'واسع~'],
    ['Corner', 'زاوية'],
    ['Well-placed', 'بموقع حيوي'],
    ['Fitted-out', 'مجهز~'],
  ],
  leisure: [
    ['Green', 'بمسطحات خضراء'],
    ['Private', 'خاص~'],
    ['Family', 'عائلي~'],
    ['Spacious', 'واسع~'],
  ],
};

/**
 * Studio is not a family of its own: advertise turns to it for a flat without bedrooms, where a
 * phrase with {beds} would make no sense. Use {beds} and {baths} at most once in each text,
 * because replace fills only the first one it finds.
 */
const rooms: Record<MarketKind['family'] | 'studio', Pair[]> = {
  house: [
    [
      'Ground floor: majlis, dining room, family living room and kitchen. Upstairs: {beds}, the main one with a dressing room.',
      'الدور الأرضي: مجلس ومقلط وصالة عائلية ومطبخ. الدور الأول: {beds}، الرئيسية منها بغرفة ملابس.',
    ],
    [
      'It has {beds}, {baths}, two living rooms and a majlis with a separate entrance for guests.',
      '^ضم {beds} و{baths} وصالتين ومجلسًا بمدخل مستقل للضيوف.',
    ],
    [
      '{beds} and {baths} on two floors, with an open living room that looks onto the courtyard.',
      '{beds} و{baths} على دورين، مع صالة مفتوحة مطلة على الحوش.',
    ],
  ],
  flat: [
    ['{beds}, {baths}, a living room and a separate kitchen.', '{beds} و{baths} وصالة ومطبخ مستقل.'],
    [
      'The plan is practical: {beds}, {baths}, a majlis by the door and a living room at the back.',
      'التقسيم عملي: {beds} و{baths}، ومجلس عند المدخل وصالة داخلية.',
    ],
    [
      '{beds} and {baths}. The living room gets the light all morning.',
      '{beds} و{baths}، والصالة تدخلها الشمس طوال الصباح.',
    ],
  ],
  studio: [
    ['One open room with a kitchenette and a bathroom.', 'غرفة واحدة مفتوحة مع مطبخ صغير ودورة مياه.'],
    [
      'A sleeping corner, a sofa corner and a kitchenette by the window.',
      'ركن للنوم وركن للجلوس ومطبخ صغير بجوار النافذة.',
    ],
  ],
  land: [
    [
      'The plot is level, with clear borders and a ready title deed.',
      'الأرض مستوية وحدودها واضحة، والصك إلكتروني جاهز للإفراغ.',
    ],
    [
      'Suits a villa with an annex; building permits here are quick.',
      'تصلح لفيلا مع ملحق، ورخص البناء في المخطط سريعة.',
    ],
    [
      'Neighbouring plots are built, and asphalt and lighting reach the border.',
      'القطع المجاورة مبنية، والسفلتة والإنارة واصلة إلى حد الأرض.',
    ],
  ],
  building: [
    [
      'The units are practical, and there is always demand for them here.',
      'الوحدات بتقسيم عملي، وعليها طلب دائم في الحي.',
    ],
    ['Separate meters for each unit, and parking on two sides.', 'لكل وحدة عداد مستقل، والمواقف من جهتين.'],
    [
      'The structure was inspected last year, and the report comes with the deed.',
      'فُحص الهيكل الإنشائي العام الماضي، والتقرير مرفق مع الصك.',
    ],
  ],
  work: [
    [
      'Ready to open: floors, lighting and cooling are in place.',
      'جاهز للتشغيل: الأرضيات والإنارة والتكييف مكتملة.',
    ],
    [
      'Parking for customers is right in front, and the sign can be seen from the road.',
      'مواقف الزبائن أمام الباب مباشرة، واللوحة واضحة من الشارع.',
    ],
    ['The space is open and can be divided as the work needs.', 'المساحة مفتوحة ويمكن تقسيمها حسب النشاط.'],
  ],
  leisure: [
    [
      'A majlis, a living room and {beds}, with lawns and a seating area outdoors.',
      'مجلس وصالة و{beds}، مع مسطحات خضراء وجلسة خارجية.',
    ],
    [
      'The walls are high and no neighbour looks in, so families feel at home.',
      'الأسوار عالية ولا يكشفها أحد، والخصوصية تامة للعوائل.',
    ],
    [
      'The trees are grown, and water reaches every corner by drip lines.',
      'الأشجار مكتملة النمو، وشبكة الري بالتنقيط تصل إلى كل زاوية.',
    ],
  ],
};

/**
 * Chosen by category and not by family, so these phrases must suit a plot as well as a finished
 * home.
 */
const surroundings: Record<MarketKind['category'], Pair[]> = {
  residential: [
    [
      'Schools, a mosque and a supermarket are within walking distance.',
      'المدارس والمسجد والتموينات على مسافة مشي.',
    ],
    [
      'Five minutes to the main road, yet the street itself is calm.',
      'خمس دقائق إلى الطريق الرئيسي، والشارع نفسه هادئ.',
    ],
    ['The district park is two streets away.', 'حديقة الحي على بُعد شارعين.'],
    ['Close to cafés, clinics and the new bus line.', '^قع قرب المقاهي والعيادات وخط الحافلات الجديد.'],
    [
      'The neighbours are families, and the area is well lit at night.',
      'الجيران عوائل، والمنطقة مضاءة جيدًا في الليل.',
    ],
    [
      'Every service is nearby, and leaving the district is easy in the morning.',
      'جميع الخدمات قريبة، والخروج من الحي صباحًا سهل.',
    ],
  ],
  commercial: [
    [
      'On a road with steady traffic, near offices and restaurants.',
      '^قع على طريق حيوي قرب المكاتب والمطاعم.',
    ],
    [
      'Two minutes to the ring road, with parking all around.',
      'دقيقتان إلى الطريق الدائري، والمواقف متوفرة حول الموقع.',
    ],
    [
      'The district grows fast, and new shops open every month.',
      'الحي في نمو سريع، والمحلات الجديدة تفتح كل شهر.',
    ],
    ['Banks, cafés and a petrol station are next door.', 'البنوك والمقاهي ومحطة الوقود بجوار الموقع.'],
  ],
};

/**
 * Chosen by purpose alone, so a closing line has to be true of land, offices and homes alike.
 */
const ends: Record<'sale' | 'rent', Pair[]> = {
  sale: [
    ['Bank financing is welcome.', 'يقبل التمويل البنكي.'],
    ['The price can be discussed after a visit.', 'السعر قابل للتفاوض بعد المعاينة.'],
    ['Visits every day from the afternoon on.', 'المعاينة يوميًا من بعد العصر.'],
    ['A fair price for those who are serious.', 'السعر مناسب للجادين.'],
    ['The deed is electronic and can be transferred the same day.', 'الصك إلكتروني والإفراغ في نفس اليوم.'],
  ],
  rent: [
    ['The contract is registered electronically.', 'العقد إلكتروني وموثق.'],
    ['Rent can be paid in two instalments.', 'يمكن دفع الإيجار على دفعتين.'],
    ['Available at once.', 'متاح~ للتسليم فورًا.'],
    ['Visits every day from the afternoon on.', 'المعاينة يوميًا من بعد العصر.'],
    ['Maintenance is on the owner.', 'الصيانة على المالك.'],
  ],
};

/**
 * Puts a comma before each group of three digits counted from the end: 935000 becomes 935,000, and
 * 1234567 becomes 1,234,567. \B keeps a comma from the very front of 123456. Meant for whole
 * numbers, as the digits after a decimal point would be grouped too.
 */
export const grouped = (value: number) => String(value).replace(/\B(?=(\d{3})+$)/g, ',');

/**
 * Puts «حي» before the Arabic name for the country with id 1 only. Elsewhere the district's own
 * name object is returned, not a copy, so callers must not change it.
 */
const hoodOf = ({ name, city }: District): Text =>
  city.country.id === 1 ? { en: name.en, ar: `حي ${name.ar}` } : name;

/**
 * Joins district and city with the comma of each script, "," in English and "،" in Arabic.
 */
export const addressOf = (district: District): Text => {
  const hood = hoodOf(district);
  return { en: `${hood.en}, ${district.city.name.en}`, ar: `${hood.ar}، ${district.city.name.ar}` };
};

/**
 * Leaves out title and description, which advertise produces, so a record can be handed over
 * before it has them.
 */
type Facts = Pick<
  Listing,
  'purpose' | 'area' | 'bedrooms' | 'bathrooms' | 'streets' | 'amenities' | 'age' | 'district'
>;

/** "a 15 m street", "an 18 m street" */
export const streetOf = (width: number) => `${width === 18 ? 'an' : 'a'} ${width} m street`;

/** What an advertiser writes above and below the pictures. */
export const advertise = (
  kind: MarketKind,
  facts: Facts,
  { pick, chance }: Dice,
): { title: Text; description: Text } => {
  const { family, feminine, name } = kind;
  // The defaults step in only where a field is undefined; a bedroom count of 0 stays 0 and leads
  // to the studio texts when the family is flat.
  const { area, bedrooms = 0, bathrooms = 1, district, purpose, streets } = facts;
  // Only the first street is spoken of. With an empty list the text speaks of a 15 m street facing
  // north.
  const [street = { width: 15, facing: 'north' as const }] = streets;
  const { en: hood, ar: hoodAr } = hoodOf(district);
  const road = streetOf(street.width);

  // A place of age 0 that is not for leisure has an even chance of being called new; otherwise the
  // word comes from its family. The chance is drawn last, so older places use up no throw for it.
  const look =
    facts.age === 0 && family !== 'leisure' && chance(0.5)
      ? (['New', 'جديد~'] as const)
      : pick(looks[family]);
  // The cast does not prove that the key is in the table, which is why the lines below read the
  // result with "?.".
  const offered = amenities[pick(facts.amenities) as Amenity];
  const special = (): Pair => [offered?.[2] ?? '', offered?.[3] ?? ''];
  // An amenity with a title phrase is put in three times beside four other choices, so it fills 3
  // of 7 places; one without, such as a guard, leaves just the four. The entries are functions,
  // and only the one picked is called, by the brackets at the end.
  const highlight = pick<() => Pair>([
    ...(offered?.[2] ? [special, special, special] : []),
    () => [`on ${road}`, `على شارع ${street.width} م`],
    () => [`facing ${facings[street.facing].en}`, `واجهة ${facings[street.facing].ar}`],
    () => [`in ${hood}`, `في ${hoodAr}`],
    () => [`for ${purpose} in ${hood}`, `${purpose === 'sale' ? 'للبيع' : 'للإيجار'} في ${hoodAr}`],
  ])();
  // Lower case for the middle of a title, as in "Spacious villa with a pool"; the description
  // starts a sentence with the name and keeps its capital.
  const noun = name.en.toLowerCase();

  const [beds, baths] = [plural(bedrooms, 'bedroom'), plural(bathrooms, 'bathroom')];
  const [bedsAr, bathsAr] = [counted(bedrooms, bedroomsAr), counted(bathrooms, bathroomsAr)];
  const size = grouped(area);
  const layout = pick(rooms[family === 'flat' && !bedrooms ? 'studio' : family]);
  // Each key must be in the table here: an unknown one gives undefined, and taking it apart below
  // would throw.
  const listed = facts.amenities.map(key => amenities[key as Amenity]);
  const around = pick(surroundings[kind.category]);
  const end = pick(ends[purpose]);
  // English puts the look before the noun, Arabic after it and in agreement with it: «واسع~»
  // becomes «واسعة» for a feminine kind. In the Arabic description agree runs before the counts
  // are filled in, so its map sees only the fixed patterns. Highlights skip agree and so must hold
  // no marks.
  return {
    title: {
      en: `${look[0]} ${noun} ${highlight[0]}`,
      ar: `${name.ar} ${agree(look[1], feminine)} ${highlight[1]}`,
    },
    description: {
      en: [
        `${name.en} of ${size} m² in ${hood} on ${road}.`,
        layout[0].replace('{beds}', beds).replace('{baths}', baths),
        `Also: ${listed.map(([en]) => en.toLowerCase()).join(', ')}.`,
        around[0],
        end[0],
      ].join(' '),
      ar: [
        `${name.ar} بمساحة ${size} م² في ${hoodAr} على شارع عرضه ${street.width} م.`,
        agree(layout[1], feminine).replace('{beds}', bedsAr).replace('{baths}', bathsAr),
        `المزايا: ${listed.map(([, ar]) => ar).join('، ')}.`,
        agree(around[1], feminine),
        agree(end[1], feminine),
      ].join(' '),
    },
  };
};
