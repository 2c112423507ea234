import { auctionLink } from '#/domain/auction/messages';
import { listingView, shareLink } from '#/domain/listing/listing';
import { flags } from '#/services/flags';
import { createWorld } from '../../world/world';
import { cardOf } from '../listings/cards';
import { EXAMPLE_LINKS, type ExampleLink } from './examples';
import { readLink } from './links';

const world = createWorld();
const reader = { language: 'en', say: (en: string) => en, origin: 'http://localhost' } as const;
const [listing, project, plan] = [world.listings[3]!, world.projects[3]!, world.plans[3]!];
const [unit, plot] = [project.units[1]!, plan.plots[1]!];

test('what the app shares leads back to it', () => {
  const linkOf = (offer: Parameters<typeof cardOf>[0], part?: Parameters<typeof listingView>[1]) =>
    readLink(world, shareLink(listingView(cardOf(offer, reader), part)));
  expect(linkOf(listing)).toMatchObject({
    module: 'property',
    identifier: listing.id,
    isProperty: true,
    type: listing.purpose,
  });
  expect(linkOf(project)).toMatchObject({ module: 'project', identifier: project.id });
  expect(linkOf(unit, { kind: 'unit', parent: project.id })).toMatchObject({
    module: 'project',
    identifier: unit.id,
    parameters: { projectId: project.id },
  });
  expect(linkOf(plan)).toMatchObject({ isMasterplan: true, parameters: { masterplanId: String(plan.id) } });
  jest.replaceProperty(flags, 'IS_MASTERPLAN_DEEPLINK_OPEN_APP', false);
  expect(linkOf(plan)).toMatchObject({ isMasterplan: true, parameters: { masterplanId: String(plan.id) } });
  expect(readLink(world, `selvar://link/masterplan?masterplanId=${plan.id}&plotId=${plot.id}`)).toMatchObject(
    { module: 'masterplan', isMasterplan: true, parameters: { plotId: String(plot.id) } },
  );
  expect(readLink(world, auctionLink({ id: 15 }))).toMatchObject({ module: 'auction', identifier: '15' });
  expect(readLink(world, auctionLink({ id: 15, isGroup: true }))).toMatchObject({
    module: 'auction',
    identifier: '15',
    type: 'auction-group',
  });
});

const plain = (module: string, parameters = {}) => ({ module, parameters });
const search = (parameters: object) => ({ module: 'search', type: undefined, parameters });

const READ: Record<Exclude<ExampleLink, `signIn${string}`>, object | undefined> = {
  districts: search({
    locationType: 'district',
    cityid: 273,
    cityNameEn: 'Riyadh',
    min_price: '500000',
    districtid: [27302, 27301],
    districtNameEn: ['Hittin', 'Al Malqa'],
    bedroomsCount: ['3'],
  }),
  rentals: search({ locationType: 'city', type: 'commercial', propertyTypeData: ['office-space'] }),
  country: search({ locationType: 'country', countryid: 1, cityid: undefined, isVerified: 'true' }),
  projects: search({ locationType: 'city', project: true }),
  abroad: search({ countryid: 2, bedroomsCount: ['3'] }),
  listing: { module: 'property', identifier: 100_001, isProperty: true, type: 'sale' },
  similar: { module: 'property', parameters: { isSimilar: true } },
  missing: { module: 'property', identifier: '999999', isProperty: false },
  project: { module: 'project', identifier: 250_000, parameters: {} },
  unit: { module: 'project', identifier: 250_003, parameters: { projectId: 250_000 } },
  plan: { module: 'masterplan', isMasterplan: true, parameters: { masterplanId: '350000' } },
  plot: { module: 'masterplan', isMasterplan: true, parameters: { plotId: '350009' } },
  plans: { module: 'masterplan', isMasterplan: false },
  auction: { module: 'auction', identifier: '2' },
  auctionGroup: { module: 'auction', identifier: '501', type: 'auction-group' },
  auctions: plain('auction', { tabType: 'all', cityid: '273' }),
  saved: plain('saved', { type: 'properties' }),
  savedAuctions: plain('saved', { type: 'auctions' }),
  dashboard: plain('dashboard'),
  eProfile: plain('e-profile'),
  profile: plain('profile'),
  subUsers: plain('subUsers'),
  ownListings: plain('myproperty', { type: 'active' }),
  login: plain('login', { phoneNumber: '500000002' }),
  postProperty: plain('post-property'),
  addProperty: plain('add-property'),
  addProject: plain('add-project'),
  addPlan: plain('add-masterplan'),
  addAuction: plain('add-auction'),
  requirements: plain('myrequirements'),
  requirement: plain('myrequirements', { id: '9112' }),
  reminder: plain('myrequirements', { id: '9112', source: 'whatsapp_communication' }),
  otherReminder: plain('myrequirements', { id: '9001' }),
  matched: plain('mmsuccesspage', { id: '9112', source: 'wa_submit_requirement' }),
  landing: plain('mmlandingpage', { req_id: '9112' }),
  postRequirement: plain('post-requirement'),
  draft: plain('post-requirement', { id: 'unfinished' }),
  microsite: plain('broker-microsite'),
  deals: plain('deals'),
  rentPartner: plain('zozo'),
  financePartner: plain('zavivo'),
  unknown: undefined,
};

test.each(Object.entries(READ))('the example "%s" is read as what it opens', (name, told) => {
  const link = readLink(world, EXAMPLE_LINKS[name as ExampleLink][0]);
  if (told) expect(link).toMatchObject(told);
  else expect(link).toBeUndefined();
});

test.each([
  ['signInForUnit', { projectId: 250_000 }],
  ['signInForPlot', { masterplanId: '350000' }],
] as const)('"%s" names the page that its unit or plot belongs to', (name, parameters) => {
  const { searchParams } = new URL(EXAMPLE_LINKS[name][0], 'http://localhost');
  expect(readLink(world, searchParams.get('redi_url') ?? '')).toMatchObject({ parameters });
});
