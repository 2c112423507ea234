import type { FastifyReply } from 'fastify';
import { route } from '../../server/route';
import { pictureAt } from '../../world/pictures';

const send = async (path: string | undefined, reply: FastifyReply) => {
  const picture = await pictureAt(`/${path}`);
  if (!picture) return reply.callNotFound();
  reply.type(picture.type).header('cache-control', 'public, max-age=86400');
  return picture.body;
};

/** Pictures drawn for what they show, at the size that the address asks for. */
export const files = [
  route('GET', '/files/*', ({ params }, reply) => send(params['*'], reply)),

  // The delivery network lacks the pictures of every tenth record: the app then asks the file host. All that is no
  // picture of a record comes from there anyway.
  route('GET', '/delivery/*', ({ params }, reply) => {
    const path = params['*'] ?? '';
    if (!/^\w+\/\d+\//.test(path)) return reply.redirect(`/files/${path}`);
    return /^\w+\/\d*0\//.test(path) ? reply.callNotFound() : send(path, reply);
  }),
];
