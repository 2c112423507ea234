/*
 * Checks the picture host from outside, through addresses alone: the size and format of what comes
 * back, which names are refused, and that the record's id changes the drawing.
 */
import sharp from 'sharp';
import { pictureAt } from './pictures';

// Without a height the sheet's 2:3 shape decides, so 468 wide gives 312 high; people are square.
// The last row shows the cap at 2000.
test.each([
  ['/properties/12/images/villa-2-dusk.jpg/width=468,quality=60,format=auto', 468, 312],
  ['/properties/12/images/living-1-day.jpg/width=800,h=533,quality=60,format=auto', 800, 533],
  ['/compound/7/images/tower-9-noon.jpg/w=300', 300, 200],
  ['/compound/7/images/residential-land-1-day.jpg', 800, 533],
  ['/zaruva/AuctionGroup/5/office-space-3-day.jpg', 800, 533],
  ['/people/9001/man-2.png/w=96', 96, 96],
  ['/properties/12/images/villa-2-day.jpg/width=999999', 2000, 1333],
])('%s is drawn at its size', async (address, width, height) => {
  const picture = await pictureAt(address);
  expect(picture?.type).toBe('image/webp');
  expect(await sharp(picture?.body).metadata()).toMatchObject({ format: 'webp', width, height });
});

test('other names are no pictures', () => {
  const names = ['holiday-1-day.jpg', 'villa-2-midnight.jpg', 'toString-1-day.jpg', 'villa.pdf'];
  // A refusal is undefined at once, not a promise, so filter needs no await.
  expect(names.filter(name => pictureAt(`/properties/12/images/${name}`))).toEqual([]);
});

test('two homes of a kind look different', async () => {
  const [one, other] = await Promise.all(
    [1, 2].map(id => pictureAt(`/properties/${id}/images/villa-2-day.jpg`)),
  );
  expect(one?.body.equals(other?.body ?? Buffer.alloc(0))).toBe(false);
});
