import { route } from './route';
import { pictureAt } from './world/pictures';

/** The file host: pictures drawn for what they show, at the size that the address asks for. */
export const files = [
  route('GET', '/files/*', async ({ params }, reply) => {
    const picture = await pictureAt(`/${params['*']}`);
    if (!picture) return reply.callNotFound();
    reply.type(picture.type).header('cache-control', 'public, max-age=86400');
    return picture.body;
  }),
];
