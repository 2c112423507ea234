import { YOUTUBE_URL } from '#/services/endpoints/posting';
import { route } from '../../server/route';

/** The video host knows every id except these. It refuses them with plain text instead of JSON. */
const REFUSED = new Map<string, [status: number, words: string]>([
  ['private', [401, 'Unauthorized']],
  ['missing', [404, 'Not Found']],
]);

export const videos = [
  route('GET', `/outside/video${YOUTUBE_URL}`, ({ query, origin }, reply) => {
    const id = query.url?.split('/').at(-1) ?? '';
    const [status, words] = REFUSED.get(id) ?? [];
    if (status) return reply.code(status).send(words);
    return {
      title: 'جولة في العقار | Property tour',
      author_name: 'Dar Al Manzil',
      thumbnail_url: `${origin}/outside/video/thumbnail/${encodeURIComponent(id)}`,
    };
  }),
];
