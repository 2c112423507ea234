import type { FastifyReply } from 'fastify';
import { route, type State } from '../../server/route';
import { pictureAt } from '../../world/pictures';
import { uploadAt } from '../files/uploads';

const send = async (state: State, path: string | undefined, reply: FastifyReply) => {
  const picture = uploadAt(state, path ?? '') ?? (await pictureAt(`/${path}`));
  if (!picture) return reply.callNotFound();
  reply.type(picture.type).header('cache-control', 'public, max-age=86400');
  return picture.body;
};

/** Pictures drawn for what they show, at the size that the address asks for. */
export const files = [
  route('GET', '/files/*', ({ state, params }, reply) => send(state, params['*'], reply)),

  // The delivery network lacks the pictures of every tenth record: the app then asks the file host. All that is no
  // picture of a record comes from there anyway.
  route('GET', '/delivery/*', ({ state, params }, reply) => {
    const path = params['*'] ?? '';
    if (!/^\w+\/\d+\//.test(path)) return reply.redirect(`/files/${path}`);
    return /^\w+\/\d*0\//.test(path) ? reply.callNotFound() : send(state, path, reply);
  }),
];
