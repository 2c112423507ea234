import { YOUTUBE_URL } from '#/services/endpoints/posting';
import { route, Stop } from '../../server/route';

/** The video host's lookup knows every id except these. */
const REFUSED = new Map([
  ['private', 401],
  ['missing', 404],
]);

export const videos = [
  route('GET', `/outside/video${YOUTUBE_URL}`, ({ query, origin }) => {
    const id = query.url?.split('/').at(-1) ?? '';
    const refusal = REFUSED.get(id);
    if (refusal) throw new Stop(refusal, '');
    return {
      title: 'جولة في العقار | Property tour',
      author_name: 'Dar Al Manzil',
      thumbnail_url: `${origin}/outside/video/thumbnail/${encodeURIComponent(id)}`,
    };
  }),
];
