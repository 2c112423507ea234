import { consts } from '#/services/names/consts';
import { setI18nConfig } from '#/services/texts';
import { type Gallery, unwrapGallery } from './detailRecord';
import {
  type AuctionMedia,
  galleryTiles,
  getUpdatedCarousel,
  type Media,
  mediaTabs,
  mediaTiles,
  viewerPages,
} from './gallery';
import { documentAddress, listedDocuments } from './galleryFiles';
import { galleryHeading, galleryShareText } from './galleryTexts';
import { listingView } from './listing';

// English texts in the default layout, which is right to left.
setI18nConfig('en');

const section = (type: string, ...names: string[]) => ({
  type,
  data: names.map(content => ({ type, content, entityId: 9 })),
});
const gallery = {
  images: section('image', 'a.jpg', 'b.jpg'),
  videos: section('video', 'https://youtu.be/one', 'https://youtu.be/two'),
  links360: section(consts.THREE_SIXTY_URL),
  floorPlan: section('floorPlan', 'plan.jpg'),
  brochure: section('brochure', 'one.pdf'),
  brochure2: section('brochure', 'two.pdf'),
};
const propertyInfo = {
  title: 'Villa',
  slug: 'v',
  propertyFor: 'rent',
  expectedRent: 60_000,
  conversionUnit: 'SAR',
};
const home = listingView({ id: 1, propertyInfo });
const monthly = listingView({
  id: 1,
  propertyInfo: {
    ...propertyInfo,
    expectedRent: 4300,
    rentFreq: {
      yearly: { amount: 48_000, enCurrencyType: 'SAR', arCurrencyType: 'SAR' },
      monthly: { amount: 4300, default_freq: true, enCurrencyType: 'SAR', arCurrencyType: 'SAR' },
    },
  },
});
const unit = listingView({ id: 1, propertyInfo }, { kind: 'unit', parent: 2 });
const lot = listingView({ id: 1, propertyInfo }, { kind: 'auction', parent: 5 });
const project = listingView({ id: 2, projectInfo: { title: 'Oasis', slug: 'o', propertyFor: 'sale' } });
const plan = listingView({ id: 55, propIdentityTypeId: consts.PROPERTY_MUHAKATAT_TYPE_ID });
const centre: AuctionMedia = {
  isZaRuva: true,
  groupAuctionId: 7,
  brochureState: section('brochure', 'lot.pdf'),
  attachmentsState: [section('attachments'), section('attachments', 'deed.pdf')],
};
const group: AuctionMedia = {
  isGroupAuction: true,
  groupAuctionId: 7,
  englishGroupName: 'Spring sale',
  arabicGroupName: 'مزاد الربيع',
};
const { images } = gallery;

test.each<[string, Media, string]>([
  ['two brochures', { view: home, gallery }, 'Photos, Video, Floor plan, Brochure1, Brochure2'],
  [
    'a wrapped response with an empty second brochure',
    {
      view: project,
      gallery: unwrapGallery({ data: { ...gallery, brochure2: section('brochure') } as Gallery }) ?? {},
    },
    'Photos, Video, Floor plan, Brochure',
  ],
  ['a unit', { view: unit, gallery }, 'Photos, Video, Unit floor plan, Unit brochure1, Unit brochure2'],
  ["a card's photos", { view: home, gallery: { isPreview: true, images } }, 'Photos'],
  [
    'the auction centre',
    { view: lot, gallery: { images }, auction: centre },
    'Photos, Brochure, Attachments',
  ],
  ['another auction', { view: lot, gallery: { images }, auction: { ...centre, isZaRuva: false } }, 'Photos'],
])('the tabs of %s', (_, media, titles) => {
  expect(mediaTabs(media).map(({ title }) => title)).toEqual(titles.split(', '));
});

test('tiles take the first section of each kind that the page offers', () => {
  const keys = (tiles: { keys: string }[]) => tiles.map(tile => tile.keys).join();
  expect(keys(mediaTiles({ view: home, gallery }))).toBe('floorPlan,brochure');
  expect(keys(mediaTiles({ view: lot, gallery, auction: group }))).toBe('brochure,images');
  expect(keys(mediaTiles({ view: lot, gallery: { images }, auction: centre }))).toBe('brochure,images');
  expect(keys(galleryTiles({ view: home, gallery }))).toBe('brochure,images');
});

test('a carousel starts with the videos, and on auctions with the images', () => {
  const types = (auction?: AuctionMedia) => getUpdatedCarousel({ gallery, auction }).map(({ type }) => type);
  expect(types()).toEqual(['video', 'video', 'image', 'image']);
  expect(types({})).toEqual(['image', 'image', 'video', 'video']);
});

test('the viewer opens on the tapped image although it leaves out the second video', () => {
  const { pages, start } = viewerPages([...images.data, ...gallery.videos.data], 2);
  expect(pages).toHaveLength(3);
  expect(pages[start]?.content).toBe('a.jpg');
});

const SIZED = '/width=800,h=533,quality=60,format=auto';
test.each([
  [{ view: home }, 'floorPlan', 'p.pdf', '/properties/1/floorPlan/p.pdf'],
  [{ view: home }, 'floorPlan', 'p.PDF', `/properties/1/floorPlan/p.PDF${SIZED}`],
  [{ view: home }, 'brochure', 'b.jpg', `/properties/1/brochure/b.jpg${SIZED}`],
  [{ view: unit }, 'floorPlan', 'p.jpg', '/properties/1/floorPlan/p.jpg'],
  [{ view: plan }, 'floorPlan', 'p.pdf', '/compound/9/floorPlan/p.pdf'],
  [{ view: project }, 'brochure', '../b.pdf', '/compound/9/brochure/..%2Fb.pdf'],
  [{ view: lot, auction: centre }, 'brochure', 'b.pdf', '/zaruva/AuctionGroup/9/b.pdf'],
  [{ view: lot, auction: group }, 'brochure', 'b.pdf', '/properties/7/brochure/b.pdf'],
  [{ view: lot, auction: centre }, 'attachment', 'a.pdf', '/zaruva/AuctionGroup/9/a.pdf'],
] as const)('document address %#: a %s', (media, kind, content, path) => {
  const address = documentAddress(media, kind, { type: '', content, entityId: 9 });
  expect(address.replace(/^.*\/(files|delivery)/, '')).toBe(path);
});

test("the grid finds a project's documents among the projects' files", () => {
  const propertyFiles = { brochure: [{ entityId: 9, name: 'b.pdf' }], floorPlans: ['other.pdf'] };
  expect(listedDocuments(project, { id: 2, propertyFiles })).toEqual({
    brochure: expect.stringMatching(/\/compound\/9\/brochure\/b\.pdf$/),
    floorPlan: undefined,
  });
});

test.each([
  [{ view: home }, 'Villa', '60,000 SAR / year'],
  [{ view: monthly }, 'Villa', '4,300 SAR / month'],
  [{ view: project }, 'Oasis', undefined],
  [{ view: lot, auction: { ...centre, bidStartingPrice: 900, highestBid: 0 } }, 'Villa', '900 SAR'],
  [{ view: lot, auction: { ...group, highestBid: 1000 } }, 'مزاد الربيع', undefined],
])('heading %#', (media, title, price) => {
  expect(galleryHeading(media)).toEqual({ title, price });
});

test.each([
  [{ view: home }, /: Villa SAR 60,000 \/ year \nhttp\S+\/ar\/property\/rent\/v$/],
  [{ view: monthly }, /: Villa SAR 4,300 \/ month \nhttp/],
  [{ view: project }, /Oasis.* \n http\S+\/ar\/project\/sale\/o$/],
  [{ view: plan }, /^http\S+\/masterplan\?masterplanId=55$/],
  [{ view: lot, auction: centre }, /^http\S+\/ar\/auction\/5$/],
  [{ view: lot, auction: group }, /^http\S+\/ar\/auction-group\/1$/],
])('shared text %#', (media, text) => {
  expect(galleryShareText(media)).toMatch(text);
});
