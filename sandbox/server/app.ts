import { request as ask } from 'node:http';
import { connect } from 'node:net';
import path from 'node:path';
import files from '@fastify/static';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

type Fallback = (request: FastifyRequest, reply: FastifyReply) => unknown;

/** The built app: files with a hash in their name never change, all others are asked for each time. */
export async function builtApp(server: FastifyInstance, folder: string): Promise<Fallback> {
  await server.register(files, {
    root: path.resolve(folder),
    cacheControl: false,
    setHeaders: (reply, file) => {
      const isFixed = /[-.][0-9a-f]{32}\.\w+$/.test(file);
      reply.setHeader('cache-control', isFixed ? 'public, max-age=31536000, immutable' : 'no-cache');
    },
  });
  // The app finds its own way from any address, but a missing file is no page of it.
  return ({ method, url }, reply) =>
    method !== 'GET' || /^\/(_expo|assets)\//.test(url)
      ? reply.code(404).send('')
      : reply.sendFile('index.html');
}

/** The bundler of `npm run dev`: whatever the back end doesn't answer goes through to it, fast refresh too. */
export async function bundledApp(server: FastifyInstance, port: number): Promise<Fallback> {
  const to = { host: '127.0.0.1', port };
  server.server.on('upgrade', ({ url, method, rawHeaders }, socket, head) => {
    if (url?.startsWith('/socket.io/')) return;
    const bundler = connect(to, () => {
      const lines = rawHeaders.map((text, index) => text + (index % 2 ? '\r\n' : ': ')).join('');
      bundler.write(`${method} ${url} HTTP/1.1\r\n${lines}\r\n`);
      bundler.write(head);
      bundler.pipe(socket).pipe(bundler);
    });
    bundler.on('error', () => socket.destroy());
    socket.on('error', () => bundler.destroy());
  });
  return ({ url, method, headers, body }, reply) => {
    reply.hijack();
    const passed = ask({ ...to, path: url, method, headers }, answer => {
      reply.raw.writeHead(answer.statusCode ?? 502, answer.headers);
      answer.pipe(reply.raw);
    });
    passed.on('error', () => reply.raw.writeHead(502).end('The bundler does not answer.'));
    passed.end(body);
  };
}
