import {
  getImageUrl,
  getImageUrlGallery,
  getPdfUrl,
  getValidVideoId,
  type MediaEntry,
  splitMediaDataForGallery,
} from './media';

const HOST = 'http://localhost:8080';

test.each([
  [
    'a property',
    getImageUrl(12, 'a.jpg'),
    '/delivery/properties/12/images/a.jpg/width=800,quality=60,format=auto',
  ],
  ['a project', getImageUrl(12, 'a b.jpg', 400, true), '/files/compound/12/images/a%20b.jpg/w=400'],
  ['a group auction', getImageUrl(12, 'a.jpg', 400, 1), '/files/zaruva/AuctionGroup/12/a.jpg'],
  [
    'a gallery',
    getImageUrlGallery(12, 'a.jpg', 0, 0),
    '/delivery/properties/12/images/a.jpg/width=800,h=533,quality=60,format=auto',
  ],
  [
    'a unit',
    getImageUrlGallery(12, 'a.jpg', 1, 1, false, null, true),
    '/delivery/properties/12/images/a.jpg',
  ],
  ['a paper', getPdfUrl(12, 'brochure', 'a.pdf', true), '/files/compound/12/brochure/a.pdf'],
  ['a strange name', getImageUrl(12, '../?x#', 400, true), '/files/compound/12/images/..%2F%3Fx%23/w=400'],
])('the address of %s', (_, address, path) => {
  expect(address).toBe(HOST + path);
});

test.each([
  ['https://www.youtube.com/watch?v=abc123&t=4', 'abc123'],
  ['https://youtu.be/abc123?t=4', 'abc123'],
  ['https://www.youtube.com/embed/abc123', 'abc123'],
  ['https://youtube.com/shorts/abc123?feature=share', 'abc123'],
  ['https://www.youtube.com/live/abc123?si=x', 'abc123'],
  ['https://www.youtube.com/', ''],
  ['https://tv.example/v/abc123', ''],
  [undefined, ''],
])('the video of %s', (link, id) => {
  expect(getValidVideoId(link)).toBe(id);
});

const picture = (name: string): MediaEntry => ({ type: 'image', content: name, entityId: 7 });
const video = { type: 'video', content: 'https://youtu.be/abc' };

test.each([0, 1, 2, 3, 4, 5, 6, 8, 13])('a gallery of %i pictures shows each once and in order', count => {
  const names = Array.from({ length: count }, (_, at) => `${at}.jpg`);
  const rows = splitMediaDataForGallery([...names.map(picture), video], { propertyId: 12 });
  expect(rows.slice(0, 2).map(({ type }) => type)).toEqual(['empty', 'video']);
  const tiles = rows.flatMap(row => row.tiles);
  expect(tiles.map(({ id }) => id)).toEqual([...names, video].map((_, at) => at + 1));
  expect(tiles.slice(1).map(({ image }) => ('uri' in image ? image.uri.split('/')[7] : ''))).toEqual(names);
});

test('pictures of a unit page belong to their own entity', () => {
  const [, row] = splitMediaDataForGallery([picture('a.jpg')], { propertyId: 12, isUnitDetail: true }, 400);
  expect(row?.tiles[0]?.image).toEqual({ uri: getImageUrl(7, 'a.jpg', 400) });
});
