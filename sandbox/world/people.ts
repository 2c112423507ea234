/*
 * Makes up 210 advertisers out of word lists whose entries pair English with Arabic, so that one
 * draw fills both languages alike. The roles are laid out in a row first, and the place in that
 * row settles the id, phone, licence and which company words are taken. Gender, names, stories,
 * pictures and missing numbers are drawn from the Dice handed in.
 */
import type { Dice } from './dice';
import type { Advertiser, Text } from './records';

type Pair = [en: string, ar: string];

const text = ([en, ar]: Pair): Text => ({ en, ar });

const men: Pair[] = [
  ['Abdullah', 'عبدالله'],
  ['Mohammed', 'محمد'],
  ['Fahad', 'فهد'],
  ['Khalid', 'خالد'],
  ['Saud', 'سعود'],
  ['Turki', 'تركي'],
  ['Nasser', 'ناصر'],
  ['Sultan', 'سلطان'],
  ['Bandar', 'بندر'],
  ['Majed', 'ماجد'],
  ['Omar', 'عمر'],
  ['Ibrahim', 'إبراهيم'],
  ['Yousef', 'يوسف'],
  ['Rayan', 'ريان'],
  ['Hamad', 'حمد'],
  ['Saleh', 'صالح'],
];
const women: Pair[] = [
  ['Noura', 'نورة'],
  ['Sarah', 'سارة'],
  ['Reem', 'ريم'],
  ['Hessa', 'حصة'],
  ['Maha', 'مها'],
  ['Lama', 'لمى'],
  ['Abeer', 'عبير'],
  ['Ghada', 'غادة'],
];
const families: Pair[] = [
  ['Al Otaibi', 'العتيبي'],
  ['Al Qahtani', 'القحطاني'],
  ['Al Harbi', 'الحربي'],
  ['Al Ghamdi', 'الغامدي'],
  ['Al Zahrani', 'الزهراني'],
  ['Al Shehri', 'الشهري'],
  ['Al Dosari', 'الدوسري'],
  ['Al Mutairi', 'المطيري'],
  ['Al Shammari', 'الشمري'],
  ['Al Anazi', 'العنزي'],
  ['Al Subaie', 'السبيعي'],
  ['Al Malki', 'المالكي'],
  ['Al Juhani', 'الجهني'],
  ['Al Asiri', 'عسيري'],
  ['Al Balawi', 'البلوي'],
  ['Al Omari', 'العمري'],
];

/** Two words of each name a company: 'Darb Al Ghaf'. */
const firstWords: Pair[] = [
  ['Darb', 'درب'],
  ['Rukn', 'ركن'],
  ['Wahat', 'واحة'],
  ['Masakin', 'مساكن'],
  ['Ufuq', 'أفق'],
  ['Manazil', 'منازل'],
  ['Afnan', 'أفنان'],
  ['Sahat', 'ساحة'],
];
const secondWords: Pair[] = [
  ['Al Ghaf', 'الغاف'],
  ['Al Talh', 'الطلح'],
  ['Al Khuzama', 'الخزامى'],
  ['Al Sidr', 'السدر'],
  ['Al Arak', 'الأراك'],
  ['Al Rayhan', 'الريحان'],
  ['Al Ghaym', 'الغيم'],
  ['Al Mazn', 'المزن'],
];

const about: Pair[] = [
  [
    'builds family homes in calm districts and hands each one over with its guarantees in writing. Its teams stay in charge for two years after the keys.',
    'تبني بيوتًا للعائلات في أحياء هادئة، وتسلّم كل بيت بضمانات مكتوبة، وتبقى فرق الصيانة في خدمة الملاك سنتين بعد التسليم.',
  ],
  [
    'plans whole neighbourhoods: homes, shaded walks, shops and a mosque within five minutes on foot.',
    'تخطط أحياءً متكاملة: مساكن وممرات مظللة ومحلات ومسجد على بُعد خمس دقائق مشيًا.',
  ],
  [
    'has delivered apartments and offices for eighteen years. It works with local contractors and publishes the progress of each site every month.',
    'تسلّم الشقق والمكاتب منذ ثمانية عشر عامًا، وتعمل مع مقاولين محليين، وتنشر نسب الإنجاز في كل موقع شهريًا.',
  ],
];

/**
 * The order matters, since roles are laid out in blocks: developers take places 0 to 27, brokers
 * 28 to 139, owners 140 to 209. A changed count moves the ids of all who come after it.
 */
const ROLES = [
  { role: 'developer', count: 28 },
  { role: 'broker', count: 112 },
  { role: 'owner', count: 70 },
] as const;

export const makeAdvertisers = ({ pick, chance, whole, some }: Dice): Advertiser[] => {
  // Eight first words times eight second words give 64 pairs, just as many as are asked for. A
  // longer or shorter word list calls for another number here.
  const companies = some(
    firstWords.flatMap(first =>
      secondWords.map((second): Pair => [`${first[0]} ${second[0]}`, `${first[1]} ${second[1]}`]),
    ),
    64,
  );
  const roles = ROLES.flatMap(({ role, count }) => Array.from({ length: count }, () => role));
  return roles.map((role, i): Advertiser => {
    // Ids run from 9001 to 9210 without gaps.
    const id = 9001 + i;
    // Drawn once and kept, because both the first name and the portrait must agree on it.
    const woman = chance(0.22);
    const [first, family] = [pick(woman ? women : men), pick(families)];
    // Half of the brokers work for a company of their own.
    const company =
      role === 'developer' || (role === 'broker' && i % 3) ? companies[i % companies.length] : undefined;
    // Places 64 apart take the same pair of words, and the trade tells them apart: developer 0 and
    // broker 64 share theirs, but one ends in 'Development' and the other in 'Real Estate'.
    const [trade, tradeAr] =
      role === 'developer' ? ['Development', 'للتطوير العقاري'] : ['Real Estate', 'العقارية'];
    // Nine digits as long as the place stays below 9000: place 5 gets 500001005. The place makes
    // it unique.
    const phone = `50000${String(1000 + i)}`;
    // Two separate draws, so an advertiser can lack the phone, WhatsApp, both or neither.
    const [mute, deaf] = [chance(0.09), chance(0.07)];
    const story = pick(about);
    return {
      id,
      role,
      name: { en: `${first[0]} ${family[0]}`, ar: `${first[1]} ${family[1]}` },
      company: company && text([`${company[0]} ${trade}`, `${company[1]} ${tradeAr}`]),
      about:
        role === 'developer' && company
          ? text([`${company[0]} ${story[0]}`, `شركة ${company[1]} ${story[1]}`])
          : undefined,
      phone: mute ? undefined : phone,
      whatsApp: deaf ? undefined : phone,
      falLicence: role === 'owner' ? undefined : `12000${String(10000 + i)}`,
      picture: company ? `logo-${whole(1, 9)}.png` : `${woman ? 'woman' : 'man'}-${whole(1, 9)}.png`,
      featured: role === 'broker' && chance(0.16),
    };
  });
};
