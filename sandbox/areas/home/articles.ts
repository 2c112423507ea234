import { link, page, section } from '../../server/page';
import { route } from '../../server/route';
import type { Article, Text } from '../content/article';

/** Articles about the market, by the end of their address; the home page shows them with their picture. */
export const insightArticles: Record<string, Article & { picture: string }> = {
  'first-home': {
    picture: 'villa-4-day',
    title: ['Buying your first home: where to begin', 'شراء منزلك الأول: من أين تبدأ؟'],
    sections: [
      [
        ['Know your budget', 'حدّد ميزانيتك'],
        [
          'Keep the monthly instalment below a third of your income, and put aside the fees of the purchase.',
          'احرص على ألا يتجاوز القسط الشهري ثلث دخلك، واحتفظ بمبلغ لرسوم الشراء.',
        ],
      ],
      [
        ['See the district twice', 'زر الحي مرتين'],
        [
          'Once on a working day and once in the evening: traffic and noise differ.',
          'مرة في يوم عمل ومرة في المساء، فالازدحام والضوضاء يختلفان.',
        ],
      ],
    ],
  },
  'rent-or-buy': {
    picture: 'living-1-day',
    title: ['Rent or buy? Three questions that decide', 'الإيجار أم الشراء؟ ثلاثة أسئلة تحسم القرار'],
    sections: [
      [
        ['How long will you stay?', 'كم ستبقى في المدينة؟'],
        [
          'Whoever moves again within four years usually pays less as a tenant.',
          'من ينتقل خلال أربع سنوات يدفع عادةً أقل إذا استأجر.',
        ],
      ],
    ],
  },
  'north-riyadh': {
    picture: 'street-1-dusk',
    title: ['Why the north of Riyadh keeps growing', 'لماذا يستمر نمو شمال الرياض؟'],
    sections: [
      [
        ['Close to work', 'قريب من أماكن العمل'],
        [
          'New offices, schools and metro stations have brought demand for flats and townhouses.',
          'زادت المكاتب والمدارس ومحطات المترو الجديدة الطلب على الشقق والتاون هاوس.',
        ],
      ],
    ],
  },
  'title-deeds': {
    picture: 'aerial-1-day',
    title: ['What to check in a title deed', 'ما الذي تتحقق منه في الصك؟'],
    sections: [
      [
        ['Owner, area, restrictions', 'المالك والمساحة والقيود'],
        [
          'Compare the deed with the advertising licence, and ask for the electronic deed.',
          'قارن الصك بترخيص الإعلان، واطلب الصك الإلكتروني.',
        ],
      ],
    ],
  },
};

/** All articles, each with its beginning. */
export const insightList = route('GET', '/web/:language/insights', ({ params }, reply) => {
  const language = params.language === 'en' ? 'en' : 'ar';
  const say = ([en, ar]: Text) => (language === 'en' ? en : ar);
  return page(
    reply,
    language,
    say(['Market insights', 'مقالات عقارية']),
    ...Object.entries(insightArticles).map(
      ([
        name,
        {
          title,
          sections: [first],
        },
      ]) =>
        [
          section(say(title), first ? say(first[1]) : ''),
          link(say(['Read on', 'متابعة القراءة']), `/web/${language}/${name}`),
        ].join('\n'),
    ),
  );
});
