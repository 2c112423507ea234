import type { SubscriptionPackage } from '#/domain/requirement/records';
import { GET_PURCHASE_DETAILS_URL, GET_SUBSCRIPTION_PACKAGE_URL } from '#/services/endpoints/requirements';
import { type Ask, ok, refuse, route } from '../../server/route';
import type { Order } from '../payments/orders';
import { isEligible, ownRequirement, PREMIUM_BROKERS, upgrade } from './store';

const PRICE = 150.4;

/** How a paid order upgrades the signed-in person's requirement; undefined where the plan is not on offer at this amount. */
export function planDelivery(ask: Ask<object>, id: string, amount: number) {
  const requirement = ownRequirement(ask, id);
  if (!isEligible(ask.state.world, requirement) || amount !== Math.round(PRICE)) return;
  return ({ transactionId }: Order) =>
    upgrade(ask.state.world, requirement, {
      transactionId,
      transactionDate: new Date().toISOString(),
      totalAmount: PRICE,
    });
}

export const premiumPlan = [
  route('GET', GET_SUBSCRIPTION_PACKAGE_URL, ({ say }) =>
    ok({
      packages: [
        {
          price: PRICE,
          benefits: [
            {
              title: say('Guaranteed agents', 'وسطاء موثوقون'),
              free: false,
              premium: String(PREMIUM_BROKERS),
            },
            { title: say('Call and WhatsApp', 'الاتصال وواتساب'), free: true, premium: true },
            { title: say('Instant matching', 'ترشيح فوري'), free: false, premium: true },
            { title: say('Shown first to agents', 'يظهر للوسطاء أولًا'), free: false, premium: true },
          ],
        } satisfies SubscriptionPackage,
      ],
    }),
  ),

  route('POST', GET_PURCHASE_DETAILS_URL, ask => {
    const { purchase } = ownRequirement(ask, ask.body.requirementId);
    return purchase ? ok(purchase) : refuse(ask.say('This request has no plan.', 'لا توجد باقة لهذا الطلب.'));
  }),
];

export const planQuestions = (say: Ask['say']) => ({
  contentTitle: say('About premium access', 'عن الباقة المميّزة'),
  contentDescription: say(
    'What people ask before they upgrade a requirement.',
    'أكثر الأسئلة تكرارًا قبل ترقية الطلب.',
  ),
  entityValue: {
    entity_value: [
      {
        title: say('How are the agents chosen?', 'كيف يُختار الوسطاء؟'),
        description: say(
          'By how well their listings in your districts fit your requirement.',
          'بحسب مطابقة إعلاناتهم في الأحياء المطلوبة لطلبك.',
        ),
      },
      {
        title: say('Will I be charged again?', 'هل يتكرر الخصم؟'),
        description: say('No. You pay once, for one requirement.', 'لا، الدفع مرة واحدة ولطلب واحد.'),
      },
      {
        title: say('How long does it last?', 'ما مدة الباقة؟'),
        description: say('Until you close the requirement.', 'تستمر حتى إغلاق الطلب.'),
      },
    ],
  },
});
