import { hosts } from '#/services/address';
import { routes } from '#/services/names/routes';
import { openingOf } from './links';
import { moduleTypes } from './modules';
import type { LinkRecord } from './record';

const ADDRESS = `${hosts().web}/en/link?utm_source=mail`;
/** Followed by a broker, to whom the menus offer the business app first. */
const open = (link: LinkRecord | undefined, isSignedIn = true) =>
  openingOf(link, ADDRESS, { isSignedIn, forcesBusinessApp: true, user: { roleId: 3 } });

/** Where the link leads: the routes of its pages, and the parameters of the last one. */
function way(link: LinkRecord, isSignedIn: boolean) {
  const { pages = [], isGone } = open(link, isSignedIn) ?? {};
  if (isGone) return ['not found'];
  if (pages[0]?.guest && !isSignedIn) return ['sign-in'];
  return [...pages.map(({ route }) => route), pages.at(-1)?.params].filter(Boolean);
}

const { SRP_PAGE_ROUTE, MY_REQUIREMENTS_PAGE_ROUTE, REQUIREMENT_LANDING_SCREEN } = routes;
const FORM = routes.POST_SHARE_REQUIREMENT;
const details = (requirementId: number) => ({ data: { requirementId } });
const ABANDONED = 'wa_abandoned_first_retargeting';

type Rest = Omit<LinkRecord, 'module'>;
const EVERYBODY: [module: string, link: Rest, way: unknown[]][] = [
  ['search', { parameters: { countryid: '1', locationType: 'country' } }, [SRP_PAGE_ROUTE, {}]],
  ['search', { parameters: { cityid: 273, project: true } }, [routes.PROJECT_PAGE_ROUTE]],
  [
    'search',
    { parameters: { countryid: '2', countryNameAr: 'مصر' } },
    [
      routes.INTERNATIONAL_PROPERTIES_LIST_ROUTE,
      { currentCountryInfo: { id: '2', title: 'مصر', countryName: { ar: 'مصر' } } },
    ],
  ],
  ['search', { parameters: { propertyFor: 'rent' } }, []],
  ['auction', { parameters: { tabType: 'live' } }, [routes.AUCTION_LIST_PAGE_ROUTE, { tabType: 'live' }]],
  ['auction', { identifier: 'abc' }, [routes.AUCTION_LIST_PAGE_ROUTE]],
  [
    'auction',
    { identifier: '15' },
    [routes.AUCTION_DETAILS_PAGE_ROUTE, { params: { auctionId: 15, deeplink: true } }],
  ],
  [
    'auction',
    { identifier: 15, type: 'auction-group' },
    [routes.GROUP_AUCTION_PAGE_ROUTE, { params: { auctionId: 15, deeplink: true } }],
  ],
  ['auction-group', { identifier: 15 }, []],
  [
    'property',
    { identifier: 7, isProperty: true, type: 'rent' },
    [routes.PROPERTY_DETAIL_PAGE_ROUTE, { params: { id: 7, propertyFor: 'rent' } }],
  ],
  ['property', { identifier: 7, isProperty: false }, ['not found']],
  [
    'project',
    { identifier: 7, parameters: { projectId: 3 } },
    [routes.UNIT_DETAIL_PAGE_ROUTE, { params: { id: 7, compoundId: 3 } }],
  ],
  ['project', { identifier: 7 }, [routes.COMPOUND_DETAIL_PAGE_ROUTE, { params: { id: 7 } }]],
  ['project', {}, []],
  [
    'masterplan',
    { isMasterplan: true, parameters: { masterplanId: '5' } },
    [routes.MUHAKATAT_DETAIL_PAGE, { param: { id: '5' } }],
  ],
  [
    'masterplan',
    { isMasterplan: true, parameters: { masterplanId: '5', plotId: '6' } },
    [
      routes.MUHAKATAT_DETAIL_PAGE,
      routes.PLOT_DETAIL_PAGE,
      { params: { id: '6', compoundId: '5', isFromPlotDeeplink: true } },
    ],
  ],
  ['masterplan', { parameters: { masterplanId: '5', plotId: '6' } }, [routes.MUHAKATAT_PAGE_ROUTE]],
  ['add-auction', {}, [routes.ADD_AN_AUCTION]],
  ['add-masterplan', {}, [routes.POST_MUHAKATAT_LITE]],
  ['add-project', {}, [routes.POST_PROJECT_LITE]],
  ['post-requirement', {}, [FORM, { source: 'Campaign', deeplink_url: ADDRESS }]],
  ['post-requirement', { parameters: { source: ABANDONED } }, [FORM, { isLinkExpired: true }]],
  ['post-requirement', { parameters: { source: ABANDONED, id: 'd1' } }, [FORM, { draftId: 'd1' }]],
  ['mmlandingpage', { parameters: { id: 1 } }, [REQUIREMENT_LANDING_SCREEN, details(1)]],
  [
    'login',
    { parameters: { phoneNumber: '500000001' } },
    [routes.SIGNIN_SIGNUP_ROUTE, { params: { openCallDailer: true, contactNum: '500000001' } }],
  ],
  ['deals', {}, [routes.DEALS_PAGE_ROUTE]],
  ['zozo', {}, [routes.WEBVIEW_ZOZO_PAGE]],
  ['zavivo', {}, [routes.WEBVIEW_ZAVIVO_PAGE]],
  ['broker-microsite', {}, [routes.MM_MICROSITE_ROUTE, { microSiteUrl: `${ADDRESS}&source=selvar` }]],
  // Names are exact.
  ['Property', { identifier: 7, isProperty: true }, []],
  ['constructor', {}, []],
];

const SAVED = routes.SAVED_ITEMS_PAGE_ROUTE;
const LISTINGS = routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE;
const DETAILS = routes.MY_REQUIREMENT_PAGE_DETAILS;
const OWN: typeof EVERYBODY = [
  ['saved', { parameters: { type: 'properties' } }, [SAVED, { params: { tabIndex: 0 } }]],
  ['saved', {}, [SAVED, { params: { tabIndex: 1 } }]],
  ['dashboard', {}, [routes.PROFILE_PAGE_SCREEN]],
  ['e-profile', {}, [routes.PROFILE_PAGE_SCREEN]],
  ['profile', {}, [routes.ACCOUNT_HOME_PAGE_ROUTE]],
  ['subUsers', {}, [routes.SUB_USER_ACTIVITY_PAGE_ROUTE, {}]],
  ['myproperty', { parameters: { type: 'active' } }, [LISTINGS, { isModuleActive: 'active' }]],
  ['myproperty', { parameters: { type: 'expired' } }, [LISTINGS, { isModuleActive: 'all' }]],
  ['myproperty', {}, [LISTINGS, {}]],
  ['myrequirements', {}, [MY_REQUIREMENTS_PAGE_ROUTE, {}]],
  ['myrequirements', { parameters: { id: 1 } }, [DETAILS, details(1)]],
  ['mmlandingpage', {}, [MY_REQUIREMENTS_PAGE_ROUTE, {}]],
  ['mmlandingpage', { parameters: { req_id: 1 } }, [REQUIREMENT_LANDING_SCREEN, details(1)]],
  ['mmsuccesspage', {}, [MY_REQUIREMENTS_PAGE_ROUTE, {}]],
  [
    'mmsuccesspage',
    { parameters: { id: 1 } },
    [routes.MATCHMAKER_SUCCESS_REVAMP, { matchmakerReqId: 1, isdeeplink: true }],
  ],
];

test.each(EVERYBODY)('a %s link with %j opens %j for everybody', (module, link, expected) => {
  expect(way({ module, ...link }, false)).toMatchObject(expected);
  expect(way({ module, ...link }, true)).toMatchObject(expected);
});

test.each(OWN)('a %s link with %j has a guest sign in, and opens %j', (module, link, expected) => {
  expect(way({ module, ...link }, false)).toEqual(['sign-in']);
  expect(way({ module, ...link }, true)).toMatchObject(expected);
});

test.each(['post-property', 'add-property'])(
  'a %s link resumes a listing, behind the way in for guests',
  module => {
    const [gate] = open({ module }, false)?.pages ?? [];
    expect(gate).toEqual({ route: routes.POST_PROPERTY_ONBOARDING_PAGE_ROUTE });
    expect(open({ module })).toMatchObject({
      pages: [{ route: routes.POST_PROPERTY_PAGE_ROUTE }],
      needs: { kind: 'listing' },
    });
  },
);

test('every module has a row in these tables', () => {
  const rows = [...EVERYBODY, ...OWN].map(([module]) => module);
  const others = ['post-property', 'add-property'];
  expect(Object.values(moduleTypes).filter(module => !rows.concat(others).includes(module))).toEqual([]);
});

test.each([
  ['myrequirements', 'whatsapp_communication', 'requirement'],
  ['mmsuccesspage', 'wa_submit_requirement', 'requirement'],
  ['post-requirement', ABANDONED, 'form'],
  ['myrequirements', 'mail', undefined],
])('a %s link of %s waits for its %s', (module, source, kind) => {
  const needs = kind && { kind, id: 4, source };
  expect(open({ module, parameters: { id: 4, source } }, false)?.needs).toEqual(needs);
});

test('a reminder whose form is gone leads whoever has posted it to their requirements', () => {
  const link = { module: 'post-requirement', parameters: { id: 4, source: ABANDONED } };
  const orElse = (requirements: number) =>
    openingOf(link, ADDRESS, { isSignedIn: true, requirements })?.orElse?.route;
  expect([0, 1].map(orElse)).toEqual([FORM, MY_REQUIREMENTS_PAGE_ROUTE]);
});

test.each([
  ['myrequirements', { id: 1 }, { source: undefined }],
  ['mmlandingpage', { req_id: 1, source: 'mail' }, { source: 'mail' }],
  ['mmlandingpage', { source: 'mail' }, undefined],
])('the sign-in of a %s link with %j is told %j of a requirement', (module, parameters, myReqData) => {
  expect(open({ module, parameters }, false)?.pages[0]?.guest?.myReqData).toEqual(myReqData);
});

test.each([undefined, {}, { module: 'search' }, { module: 'search', parameters: { cityid: {} } }])(
  'the link %j opens nothing',
  link => {
    expect(open(link as LinkRecord)).toBeUndefined();
  },
);
