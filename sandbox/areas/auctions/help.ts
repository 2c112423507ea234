import {
  AUCTION_ZARUVA_CONTACT_US_URL,
  RENTAL_CONTRACT_API,
  SOCKET_LOGGING,
} from '#/services/endpoints/auctions';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import { type Ask, ok, route } from '../../server/route';
import { findAuction } from './engine';
import { deedsOf } from './record';
import { AUCTIONS } from './seeds';
import { stamp } from './times';

type Say = Ask['say'];

const SUPPORT_LINE = '+9668000000002';
const CHAT_LINE = '+966500000020';

export const auctionQuestions = (say: Say) => [
  {
    title: say('What do I need to take part?', 'ما المطلوب للمشاركة في المزاد؟'),
    points: [
      say('An account with a verified identity.', 'حساب تم التحقق من هوية صاحبه.'),
      say(
        'The deposit of the auction, from your e-wallet or by card.',
        'مبلغ المشاركة في المزاد، من المحفظة أو بالبطاقة.',
      ),
    ],
  },
  {
    title: say('When do I get my deposit back?', 'متى يُعاد مبلغ المشاركة؟'),
    answer: say(
      'As soon as the auction ends, unless you hold the highest bid.',
      'فور انتهاء المزاد، إلا إذا كانت مزايدتك هي الأعلى.',
    ),
  },
  {
    title: say('Why was the time extended?', 'لماذا مُدّد وقت المزاد؟'),
    answer: say(
      'A bid in the last minutes gives everybody else time to answer.',
      'عند المزايدة في الدقائق الأخيرة يُمدّد الوقت لإتاحة الفرصة لبقية المزايدين.',
    ),
  },
  {
    title: say('What does the buyer pay?', 'ما الذي يدفعه المشتري؟'),
    answer: say(
      `The highest bid, a commission of ${consts.FIXED_AUCTION_COMISSION}% and the tax on it.`,
      `قيمة أعلى مزايدة، وسعيًا بنسبة ${consts.FIXED_AUCTION_COMISSION}%، وضريبة القيمة المضافة على السعي.`,
    ),
  },
];

/** The promotion of one auction; `picture` gives the address of a banner. */
export function auctionBanners(picture: (name: string) => string, site: (name: string) => string) {
  const auction = {
    uid: AUCTIONS.live,
    eventId: consts.AU_SELVAR,
    isActive: true,
    mobileImage: picture('auctions'),
    navigateToApp: routes.AUCTION_DETAILS_PAGE_ROUTE,
    ruleData: { event_name: 'auction_banner', width: 375, height: 180 },
  };
  // The web address is for versions of the app that know no auctions.
  const web = { webInApp: true, webInAppUrl: site('app') };
  return [{ ...auction, ...web, banners: [{ bannerData: [auction] }] }];
}

/** An entry of managed content: what its fields mean depends on its name. */
const entry = (id: number, entity_name: string, entity_exfield1: string, entity_exfield2 = '') => ({
  id,
  entity_group: 'auction',
  entity_name,
  entity_value: entity_name,
  entity_exfield1,
  entity_exfield2,
  is_active: true,
});

const DAY = 86_400_000;
/** How often a rent is due, and after how many days. */
const PERIODS: [string, number][] = [
  ['Quarterly', 90],
  ['Yearly', 365],
  ['Monthly', 30],
];
/** The contracts of an auctioned building: most have a few. */
const contractsOf = (number: number) => (number === AUCTIONS.live ? 45 : number % 4);

export const auctionHelp = [
  route('GET', AUCTION_ZARUVA_CONTACT_US_URL, () =>
    ok([
      entry(1, 'call_us', SUPPORT_LINE),
      entry(2, 'chat_now', CHAT_LINE),
      entry(3, 'other_enquiry', SUPPORT_LINE),
    ]),
  ),
  // The request log has what was reported.
  route('GET', SOCKET_LOGGING, () => ok()),

  route('GET', RENTAL_CONTRACT_API, ({ state: { house }, query }) => {
    const { page = '0', pageSize = '20' } = query;
    const auction = findAuction(house, query.auctionId);
    const count = auction ? contractsOf(auction.number) : 0;
    const deeds = auction ? deedsOf(auction) : [];
    const contracts = Array.from({ length: count }, (_, index) => {
      const [period = '', days = 0] = PERIODS[index % PERIODS.length] ?? [];
      const years = 1 + (index % 3);
      const begun = house.now() - (30 + index * 11) * DAY;
      const day = (days: number) => stamp(house, begun + days * DAY);
      return {
        titleDeed: deeds[index % deeds.length],
        contractType: index % 5 ? 'Electronic' : 'Manual',
        unitNumber: index % 7 ? String(100 + index) : '',
        contractStatus: index % 6 ? 'Active' : 'Expired',
        annualContractValue: 24_000 + index * 500,
        annualContractPeriod: period,
        contractPeriod: period,
        contractDuration: years,
        startDate: day(0),
        endDate: day(years * 365),
        nextRentDueDate: day(days),
        lastRentalPaymentDate: index % 4 ? day(0) : '',
      };
    });
    const from = Number(page) * Number(pageSize);
    return ok({ rentalData: contracts.slice(from, from + Number(pageSize)), count });
  }),
];
