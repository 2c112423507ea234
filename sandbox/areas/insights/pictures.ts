import sharp from 'sharp';
import { route } from '../../server/route';

const blurred = (shapes: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="360" height="200"><filter id="b" filterUnits="userSpaceOnUse"><feGaussianBlur stdDeviation="14"/></filter>` +
  `<rect width="360" height="200" fill="#F5F5F9"/><g filter="url(#b)" opacity=".2" fill="none" stroke-width="8">${shapes}</g></svg>`;

const meter = blurred(
  '<path d="M20 108h320" stroke="#0B7A4B" stroke-width="16"/><circle cx="230" cy="104" r="22" fill="#3A3FC4"/>',
);
const graph = blurred(
  '<path d="M20 140 340 30" stroke="#3A3FC4"/><path d="M20 170 340 90" stroke="#DE9A24"/>',
);
const padlock =
  '<svg xmlns="http://www.w3.org/2000/svg" width="46" height="46"><circle cx="23" cy="23" r="23" fill="#3A3FC4"/>' +
  '<g fill="none" stroke="#fff" stroke-width="1.75" stroke-linecap="round"><rect x="15" y="21" width="16" height="12" rx="2.5"/>' +
  '<path d="M18.5 21v-4a4.5 4.5 0 0 1 9 0v4M23 26v2"/></g></svg>';

const PICTURES = {
  valuationBackgroundMobilewn: meter,
  valuationBackgroundMobilear: meter,
  graphBackgroundMobileen: graph,
  graphBackgroundMobilear: graph,
  lockImage: padlock,
};

/** The pictures of a locked insight. */
export const lockPictures = Object.entries(PICTURES).map(([name, svg]) =>
  route('GET', `/files/images/${name}.png`, (_, reply) => {
    reply.type('image/png');
    return sharp(Buffer.from(svg), { density: 216 }).png().toBuffer();
  }),
);
