import { AUCTIONS, GROUPS } from '../auctions/seeds';
import { LINK_TOKEN } from '../session/accounts';

const [listing, missing, project, unit, plan, plot] = [100_001, 999_999, 250_000, 250_003, 350_000, 350_009];
const UNIT_PAGE = `/web/en/project/sale/${project}/apartment-3`;
const PLAN = `/link/masterplan?masterplanId=${plan}`;

/** The link in a chat reply: it has a token to sign in with, what the user asked about, and on which page. */
const signIn = (entId: number, entType: number, srcPage: number, redirect: string) =>
  `/link/sign-in?auth_token=${LINK_TOKEN}&entId=${entId}&entType=${entType}&srcPage=${srcPage}&redi_url=${encodeURIComponent(redirect)}`;

/** An example of every kind of link, and what the link opens. */
export const EXAMPLE_LINKS = {
  districts: [
    '/link/search?districtid=27302,27301&propertyFor=sale&bedroomsCount=3&min_price=500000',
    'Homes for sale in two districts, with three bedrooms, from 500,000',
  ],
  rentals: [
    '/link/search?cityid=274&propertyFor=rent&type=commercial&propertyTypeData=office-space',
    'Offices to rent in Jeddah',
  ],
  country: ['/link/search?countryid=1&isVerified=true', 'Verified homes in the whole country'],
  projects: ['/link/search?cityid=273&project=true', 'Projects in Riyadh'],
  abroad: [
    '/link/search?countryid=2&districtid=27302,27301&bedroomsCount=3',
    'The list of a country abroad, with three bedrooms',
  ],

  listing: [`/web/en/property/sale/villa-${listing}`, 'A home'],
  similar: [`/web/en/property/sale/villa-${listing}?isSimilar=true`, 'Homes like this one'],
  missing: [`/web/en/property/sale/villa-${missing}`, 'Says that the home is not found, and opens nothing'],
  project: [`/web/en/project/sale/homes-${project}`, 'A project'],
  unit: [UNIT_PAGE, 'A unit of this project'],
  plan: [PLAN, 'A master plan'],
  plot: [`${PLAN}&plotId=${plot}`, 'A plot, above its master plan'],
  plans: ['/link/masterplan', 'All master plans'],
  auction: [`/web/auctions/en/auction/${AUCTIONS.live}`, 'A live auction'],
  auctionGroup: [`/web/auctions/en/auction-group/${GROUPS.centre}`, 'A group of auctions'],
  auctions: ['/link/auction?tabType=all&cityid=273', 'The auctions in Riyadh'],

  saved: ['/link/saved?type=properties', 'Saved homes; a guest signs in first'],
  savedAuctions: ['/link/saved?type=auctions', 'The second tab of the saved items; a guest signs in first'],
  dashboard: ['/link/dashboard', 'The profile page; a guest signs in first'],
  eProfile: ['/link/e-profile', 'The profile page; a guest signs in first'],
  profile: ['/link/profile', 'The account; a guest signs in first'],
  subUsers: ['/link/subUsers', 'The sub-users; a guest signs in first'],
  ownListings: ['/link/myproperty?type=active', 'Own active listings; a guest signs in first'],
  login: ['/link/login?phoneNumber=500000002', 'The sign-in page, with this number'],

  postProperty: ['/link/post-property', 'The listing form; a guest sees its introduction'],
  addProperty: ['/link/add-property', 'The listing form; a guest sees its introduction'],
  addProject: ['/link/add-project', 'The short form for a project'],
  addPlan: ['/link/add-masterplan', 'The short form for a master plan'],
  addAuction: ['/link/add-auction', 'The short form for an auction'],

  requirements: ['/link/myrequirements', 'Own requirements; a guest signs in first'],
  requirement: ['/link/myrequirements?id=9112', 'One of 500000005’s requirements; a guest signs in first'],
  reminder: [
    '/link/myrequirements?id=9112&source=whatsapp_communication',
    'The same requirement; a guest is signed in as its owner',
  ],
  otherReminder: [
    '/link/myrequirements?id=9001&source=whatsapp_communication',
    'A requirement of 500000004; a guest is signed in as its owner',
  ],
  matched: [
    '/link/mmsuccesspage?id=9112&source=wa_submit_requirement',
    'The brokers found for a requirement; a guest is signed in as its owner',
  ],
  landing: ['/link/mmlandingpage?req_id=9112', 'The landing page of a requirement; a guest signs in first'],
  postRequirement: ['/link/post-requirement?utm_source=news', 'The requirement form'],
  draft: [
    '/link/post-requirement?id=unfinished&source=wa_abandoned_first_retargeting',
    'An unfinished requirement form; a guest is signed in as 500000002',
  ],
  microsite: ['/web/en/broker-microsite/9030', 'A broker’s own web page'],

  deals: ['/link/deals', 'The deals'],
  rentPartner: ['/link/zozo', 'The rent partner’s page'],
  financePartner: ['/link/zavivo', 'The finance partner’s page'],

  signInForListing: [
    signIn(listing, 95, 921, `/web/en/property/sale/villa-${listing}`),
    'Signs a guest in as 500000001, who asked for a call about a home',
  ],
  signInForUnit: [signIn(unit, 96, 923, UNIT_PAGE), 'The same for a unit'],
  signInForPlot: [`${signIn(plot, 97, 927, PLAN)}&plotId=${plot}`, 'The same for a plot'],
  unknown: ['/link/nowhere', 'Opens nothing'],
} as const satisfies Record<string, [path: string, opens: string]>;

export type ExampleLink = keyof typeof EXAMPLE_LINKS;
