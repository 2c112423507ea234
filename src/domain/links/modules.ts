/** What a link can open, by the names that the back end gives it. */
export const moduleTypes = {
  search: 'search',
  auction: 'auction',
  /** Never a module: an auction link has it as its type when a group is auctioned. */
  auctionGroup: 'auction-group',
  property: 'property',
  project: 'project',
  saved: 'saved',
  dashboard: 'dashboard',
  myproperty: 'myproperty',
  postProperty: 'post-property',
  profile: 'profile',
  subUsers: 'subUsers',
  addProperty: 'add-property',
  eProfile: 'e-profile',
  masterPlan: 'masterplan',
  addProject: 'add-project',
  addMasterPlan: 'add-masterplan',
  addAuction: 'add-auction',
  myRequirement: 'myrequirements',
  postRequirement: 'post-requirement',
  login: 'login',
  mmLandingPage: 'mmlandingpage',
  deals: 'deals',
  zozo: 'zozo',
  zavivo: 'zavivo',
  mmMicrosite: 'broker-microsite',
  mmsuccesspage: 'mmsuccesspage',
} as const;

/** The kinds of saved items that a link can ask for. */
export const savedModuleTypes = { properties: 'properties', auctions: 'auctions' } as const;

/** Which of the person's listings a link can ask for. */
export const ACTIVE = 'active';
export const ALL = 'all';
