import sharp from 'sharp';
import { APPLE_PAY, CARDS, type PaymentEntity } from '#/domain/money/payment';
import { type Ask, route } from '../../server/route';

const LOGOS = {
  card: '<rect width="36" height="24" rx="4" fill="#3A3FC4"/><path d="M0 8h36" stroke="#161A33" stroke-width="4"/><path d="M6 17h9" stroke="#fff" stroke-width="2" stroke-linecap="round"/>',
  phone:
    '<rect width="36" height="24" rx="4" fill="#161A33"/><path d="M13 9.5a4 4 0 0 1 0 5M17 7.5a7.5 7.5 0 0 1 0 9M21 5.5a11 11 0 0 1 0 13" fill="none" stroke="#fff" stroke-width="1.75" stroke-linecap="round"/>',
  wallet:
    '<rect width="36" height="24" rx="4" fill="#0B7A4B"/><path d="M24 8V6.5H11.5a1.5 1.5 0 0 0 0 3H25V17.5H11.5a1.5 1.5 0 0 1-1.5-1.5V8M21.5 13.5h.1" fill="none" stroke="#fff" stroke-width="1.75" stroke-linecap="round" stroke-linejoin="round"/>',
};
export const logoOf = ({ origin }: Pick<Ask, 'origin'>, name: string) =>
  `${origin}/files/payment-methods/${name}.png`;

export const methodsOf = (ask: Pick<Ask, 'origin'>): PaymentEntity[] =>
  [
    [CARDS, 'card'],
    [APPLE_PAY, 'phone'],
  ].map(([entityName = '', logo = ''], index) => ({
    entityID: index + 1,
    entityName,
    entityNameAlias: entityName,
    imageURL: logoOf(ask, logo),
  }));

export const methodLogos = Object.entries(LOGOS).map(([name, shapes]) =>
  route('GET', `/files/payment-methods/${name}.png`, (_, reply) => {
    reply.type('image/png');
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="36" height="24">${shapes}</svg>`;
    return sharp(Buffer.from(svg), { density: 216 }).png().toBuffer();
  }),
);
