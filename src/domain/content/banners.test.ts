import type { User } from '#/domain/people/people';
import { consts } from '#/services/names/consts';
import { routes } from '#/services/names/routes';
import {
  type BannerCard,
  type BannerGroup,
  type BannerRules,
  bannerDoor,
  bannerEvents,
  bannersAt,
  getCardToBeShown,
  promotionsOn,
  type RequirementStatus,
  showMatchmakerBanner,
} from './banners';
import { getCityBannerImage } from './content';

const { PROPERTY_ADD_BY_OWNER: owner, PROPERTY_ADD_BY_BROKER: broker } = consts;
const citizen: User = {
  roleId: owner,
  ksa_citizen: true,
  absher_id: '1',
  isVerified: true,
  activeProperties: 2,
};
const resident: User = { roleId: String(broker), absher_id: '2', activeProperties: 0 };
const member: User = {
  ksa_citizen: true,
  absher_id: '3',
  superUserDetails: { roleId: broker, absher_id: '' },
};
const people = { guest: undefined, citizen, resident, member };

test.each<[BannerRules | undefined, (keyof typeof people)[]]>([
  [undefined, []],
  [{ showToAll: true, KSACitizenOnly: true }, ['guest', 'citizen', 'resident', 'member']],
  [{ hasNonZeroActiveProperties: true, allRoles: [broker] }, ['citizen']],
  [{ isManagerIAMVerified: true, allRoles: [broker] }, ['resident']],
  [{ isIAMVerified: true }, ['citizen', 'resident']],
  [{ isIAMVerified: true, KSACitizenOnly: true }, ['citizen', 'resident', 'member']],
  [{ isRoleVerified: true }, ['citizen']],
  [{ KSACitizenOnly: true, nonKSACitizenOnly: true }, ['guest', 'resident']],
  [{ KSACitizenOnly: true }, ['citizen', 'member']],
  [{ allRoles: [owner, broker] }, ['citizen', 'resident']],
])('%j is for %j', (ruleData, expected) => {
  const cards = [
    { uid: 'shown', isActive: true, ruleData },
    { uid: 'switched off', ruleData: { showToAll: true } },
  ];
  const readers = Object.entries(people).filter(([, user]) => getCardToBeShown(cards, user).length);
  expect(readers.map(([name]) => name)).toEqual(expected);
});

test.each<[string, Partial<BannerGroup>, number[]]>([
  ['at its row of each page', {}, [3, 19, 35]],
  ['at the top, and not again before the third page', { bannerPosition: '0' }, [0, 32]],
  ['in its own purpose', { propertyFor: 'sale' }, [3, 19, 35]],
  ['not in the other', { propertyFor: 'rent' }, []],
  ['not when it is off', { isActive: false }, []],
  ['not when it is for the web site', { isApp: false }, []],
])('a banner stands %s', (_, own, rows) => {
  const group = { isActive: true, isApp: true, bannerPosition: '3', propertyFor: null, ...own };
  expect([...Array(40).keys()].filter(row => bannersAt([group], row, 'sale').length)).toEqual(rows);
});

test.each<[RequirementStatus | null | undefined, boolean]>([
  [null, true],
  [undefined, false],
  [{ agentCount: 0 }, true],
  [{ agentCount: 1 }, false],
  [{ agentCount: 0, eligibleToUpgrade: true }, false],
  [{ agentCount: 0, premiumPkgPurchased: true }, false],
])('somebody whose requirement stands at %j is invited: %s; a guest always', (status, isInvited) => {
  expect([showMatchmakerBanner(status, true), showMatchmakerBanner(status, false)]).toEqual([
    isInvited,
    true,
  ]);
});

const { DEALS_PAGE_ROUTE: deals, PROJECT_PAGE_ROUTE: projects, BOTTOMBAR_HOME_PAGE_ROUTE: tabs } = routes;
const web = { webInApp: true, webInAppUrl: 'https://offer.example' };
const auction = { uid: '7', navigateToApp: deals, ruleData: { event_name: 'auction_seen' } };

test.each<[string, Partial<BannerCard>, object | undefined, string[]]>([
  ['a web page', { ...web, navigateToApp: deals }, { url: web.webInAppUrl }, ['banner_clicked']],
  [
    'an auction, before all else',
    { ...web, banners: [{ bannerData: [auction] }] },
    { route: deals, params: { params: { auctionId: '7' } } },
    ['auction_seen'],
  ],
  [
    'a page of the app',
    { navigateToApp: deals, ruleData: { params: { id: 4 } } },
    { route: deals, params: { params: { id: 4 } } },
    ['banner_clicked'],
  ],
  ['a page without what it needs', { navigateToApp: deals }, undefined, ['banner_clicked']],
  [
    'a page that there is not',
    { navigateToApp: 'Soon', ruleData: { params: {} } },
    undefined,
    ['banner_clicked'],
  ],
  [
    'a discovery card',
    { navigateToApp: deals, ruleData: { isDiscoveryCard: true } },
    { route: deals, params: {} },
    ['discovery_card_click_event', 'banner_clicked'],
  ],
  [
    'the master plans',
    {
      navigateToApp: projects,
      ruleData: { isDiscoveryCard: true, isBottomBarPage: true, isMasterPlan: true },
    },
    { route: tabs, params: { screen: projects }, isMasterPlan: true },
    [],
  ],
])('a banner that names %s', (_, own, door, told) => {
  const entry = { uid: '1', mobileImage: 'https://files.example/1.png', ...own };
  expect(bannerDoor(entry)).toEqual(door);
  expect(bannerEvents(entry, { index: 0 }).map(([name]) => name)).toEqual(told);
});

test('a promotion of auctions stands on its pages, and reports only its own event', () => {
  const ruleData = { pageType: ['home'], event_name: 'seen', params: { id: 4 } };
  const own = { uid: '1', isActive: false, mobileImage: 'own.png', ruleData };
  const borrowed = { uid: '2', banners: [{ bannerData: [{ ...auction, mobileImage: 'auction.png' }] }] };
  const shownOn = (page: string) => promotionsOn(page, [own, borrowed]).map(entry => entry.mobileImage);
  expect([shownOn('home'), shownOn('more')]).toEqual([['own.png', 'auction.png'], ['auction.png']]);
  expect(bannerEvents(own, { index: 0, isPromotion: true })).toEqual([
    ['seen', expect.objectContaining({ id: 4 })],
  ]);
});

test('a city may have a picture of its own', () => {
  const pictures = { width: 375, height: 180, image: 'all.png', 273: 'riyadh.png' };
  const shown = [273, 277, undefined].map(city => getCityBannerImage(pictures, city));
  expect(shown).toEqual(['riyadh.png', 'all.png', 'all.png']);
});
