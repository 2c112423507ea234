import { PROPERTY_DETAIL_GALLERY_URL } from '#/services/endpoints/detail';
import { COMPOUND_GALLERY_URL, MUHAKATAT_GALLERY_URL } from '#/services/endpoints/projects';
import { type Ask, ok, route, Stop } from '../../server/route';
import { EXAMPLES } from '../../world/examples';
import { assetsOf, findGroup } from '../auctions/engine';
import { listingAsked } from '../detail/detail';
import { plotAsHome } from '../listings/listings';
import { brochureOf } from './brochure';
import { playerPage, tourPage } from './players';
import { filmOf, galleryOf } from './sections';

/** What the path's `:id` names. A video's id is that id, a dash and its number. */
function offerAsked({ state, params, say }: Ask) {
  const found = state.world.find(params.id?.split('-')[0] ?? '');
  if (!found) throw new Stop(404, say('No such listing', 'الإعلان غير موجود'));
  return found.type === 'plot' ? plotAsHome(found) : found;
}

/** A group auction's papers show its first asset. */
function groupAsked(ask: Ask) {
  const { house } = ask.state;
  const group = findGroup(house, ask.params.id);
  return (group && assetsOf(house, group)[0]?.home) ?? offerAsked(ask);
}

/** A video that an advertiser has linked shows the pictures of the example listing. */
function videoAsked(ask: Ask) {
  const [id = '', number] = ask.params.id?.split('-') ?? [];
  const isOwn = ask.state.world.find(id);
  const offer = offerAsked(isOwn ? ask : { ...ask, params: { id: String(EXAMPLES.media) } });
  return { offer, film: filmOf(offer.media, Number(number)) };
}

const languageOf = ({ params }: Ask) => (params.language === 'en' ? 'en' : 'ar');

export const gallery = [
  route('GET', `${PROPERTY_DETAIL_GALLERY_URL}/:id`, ask => ok(galleryOf(listingAsked(ask), ask))),
  ...[COMPOUND_GALLERY_URL, MUHAKATAT_GALLERY_URL].map(base =>
    route('GET', `${base}/:id/gallery`, ask => ok(galleryOf(offerAsked(ask), ask))),
  ),

  ...Object.entries({
    'properties/:id/brochure': offerAsked,
    'compound/:id/brochure': offerAsked,
    'zaruva/AuctionGroup/:id': groupAsked,
  }).map(([folder, asked]) =>
    route('GET', `/files/${folder}/brochure-:number.pdf`, (ask, reply) => {
      const [offer, number] = [asked(ask), Number(ask.params.number)];
      if (!offer.media.images.length || ![1, 2].includes(number)) return reply.callNotFound();
      reply.type('application/pdf').header('cache-control', 'public, max-age=86400');
      return brochureOf(offer, number);
    }),
  ),

  route('GET', '/pages/tour/:language/:id', (ask, reply) =>
    tourPage(reply, languageOf(ask), offerAsked(ask)),
  ),
  route('GET', '/outside/video/player/:language/:id', (ask, reply) =>
    playerPage(reply, languageOf(ask), videoAsked(ask), ask.query.autoplay === '1'),
  ),
  route('GET', '/outside/video/thumbnail/:id', (ask, reply) => {
    const { offer, film } = videoAsked(ask);
    return reply.redirect(`/files/properties/${offer.id}/images/${film[0]}`);
  }),
];
