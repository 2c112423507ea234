import sharp from 'sharp';
import { pictureAt } from '../../world/pictures';
import type { Offer } from '../../world/records';

const PAGES = 3;
const [WIDTH, HEIGHT] = [744, 496];
/** A page of 420 by 594 points: white, with an accent band at the top and two pictures. */
const LAYOUT =
  '1 1 1 rg 0 0 420 594 re f 0.227 0.247 0.769 rg 0 564 420 30 re f ' +
  'q 372 0 0 248 24 292 cm /Upper Do Q q 372 0 0 248 24 24 cm /Lower Do Q';

const stream = (fields: string, data: string) =>
  `<<${fields}/Length ${data.length}>>\nstream\n${data}\nendstream`;

/** A PDF file of these objects, which are numbered from 1; the first is its catalogue. */
function fileOf(objects: string[]) {
  let file = '%PDF-1.4\n';
  const offsets = objects.map((object, at) => {
    const offset = String(file.length).padStart(10, '0');
    file += `${at + 1} 0 obj\n${object}\nendobj\n`;
    return `${offset} 00000 n \n`;
  });
  const size = objects.length + 1;
  const table = `xref\n0 ${size}\n0000000000 65535 f \n${offsets.join('')}`;
  const trailer = `trailer\n<</Size ${size}/Root 1 0 R>>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.from(file + table + trailer, 'latin1');
}

/** A brochure of three pages, made of the listing's pictures; each `number` starts with another. */
export async function brochureOf({ id, media }: Offer, number: number) {
  const names = [...media.images, ...media.floorPlans];
  const image = async (at: number) => {
    const picture = await pictureAt(
      `/${id}/${names[(at + number - 1) % names.length]}/w=${WIDTH},h=${HEIGHT}`,
    );
    const jpeg = await sharp(picture?.body).jpeg().toBuffer();
    const fields = `/Subtype/Image/Width ${WIDTH}/Height ${HEIGHT}/ColorSpace/DeviceRGB/BitsPerComponent 8`;
    return stream(`${fields}/Filter/DCTDecode`, jpeg.toString('latin1'));
  };
  // Objects 1 to 3 are the catalogue, the list of pages and the layout; each page is followed by its two pictures.
  const ids = Array.from({ length: PAGES }, (_, page) => 4 + page * 3);
  const pages = ids.flatMap((own, page) => [
    `<</Type/Page/Parent 2 0 R/MediaBox[0 0 420 594]/Contents 3 0 R/Resources<</XObject<</Upper ${own + 1} 0 R/Lower ${own + 2} 0 R>>>>>>`,
    image(page * 2),
    image(page * 2 + 1),
  ]);
  return fileOf([
    '<</Type/Catalog/Pages 2 0 R>>',
    `<</Type/Pages/Count ${PAGES}/Kids[${ids.map(own => `${own} 0 R`).join(' ')}]>>`,
    stream('', LAYOUT),
    ...(await Promise.all(pages)),
  ]);
}
