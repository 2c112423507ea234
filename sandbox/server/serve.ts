import type { AddressInfo } from 'node:net';
import { Readable } from 'node:stream';
import { setTimeout as wait } from 'node:timers/promises';
import fastify, { type FastifyError, type FastifyRequest } from 'fastify';
import { consts } from '#/services/names/consts';
import { areaRoutes } from '../areas/all';
import { openHall } from '../areas/auctions/hall';
import { resumeSessions } from '../areas/session/accounts';
import type { World } from '../world/records';
import { builtApp, bundledApp } from './app';
import { type Fault, meet, misbehave } from './faults';
import { inspect, isApi } from './headers';
import { type Entry, note } from './log';
import { partsOf } from './multipart';
import { otherwise, withNulls } from './otherForms';
import { fontFiles } from './page';
import { type Ask, Stop } from './route';
import { start } from './state';
import { steering } from './steering';

/** The services' addresses: only requests to them are logged, and can be made to fail. */
const SERVICES = /^\/(files|delivery|web|content|pages|outside)\/|^\/[\w-]+\/v\d+\//;

const MOST_BYTES = 25 * 2 ** 20;

/** What was sent: a record, the bytes of an upload, or a text that is neither. */
function read({ body, headers }: FastifyRequest) {
  if (!(body instanceof Buffer) || !body.length) return {};
  if (headers['content-type']?.startsWith('multipart/')) return body;
  const text = body.toString();
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** An answer that begins and never ends. Without a beginning, a browser would ask once more by itself. */
function cutOff() {
  async function* beginning() {
    yield ' ';
    throw new Error('The connection was cut');
  }
  return Readable.from(beginning());
}

interface Options {
  /** 0 takes any free port. */
  port?: number;
  /** The address to listen on; the loopback address unless other machines must reach it. */
  host?: string;
  /** The folder of the built app, or the port of the bundler. Without it, the server has no app to show. */
  app?: string | number;
  /** Simulated people bid in some auctions, and all auctions have realistic prices. Tests use neither. */
  isBusy?: boolean;
  /** Answers have another form than usual, and a refresh token works only once: real servers may do so. */
  answersOtherwise?: boolean;
}

/** Starts the back end: app, answers, sockets and pages from one address. */
export async function serve(
  world: World,
  { port = 0, host = '127.0.0.1', app, isBusy, answersOtherwise }: Options = {},
) {
  const hall = openHall(isBusy, answersOtherwise ? otherwise : undefined);
  const begin = () => hall.enter(start(world, isBusy, answersOtherwise));
  let state = begin();
  const reset = (keepsSessions = false) => {
    const { sessions } = state;
    state = begin();
    if (keepsSessions) resumeSessions(state, sessions);
  };

  const server = fastify({ bodyLimit: MOST_BYTES, forceCloseConnections: true });
  // Only clients close idle connections: on a busy machine, we may not have read the latest request yet.
  server.server.keepAliveTimeout = 0;
  server.removeAllContentTypeParsers();
  server.addContentTypeParser('*', { parseAs: 'buffer' }, (_, body, done) => done(null, body));

  const askOf = (request: FastifyRequest): Ask => {
    const headers = request.headers as Ask['headers'];
    const body = read(request);
    if (typeof body !== 'object') throw new Stop(400, 'This is no JSON record.');
    const language = headers.locale === consts.EN ? 'en' : 'ar';
    return {
      state,
      headers,
      language,
      params: request.params as Ask['params'],
      query: request.query as Ask['query'],
      body,
      parts: partsOf(body, headers['content-type']),
      say: (en, ar) => (language === 'en' ? en : ar),
      origin: `${request.protocol}://${request.host}`,
    };
  };

  const met = new WeakMap<FastifyRequest, Fault>();
  server.addHook('preSerialization', async (request, _, response) => {
    // Tests send requests of their own, with a `From` header. Their answers keep the usual form.
    const isForApp = SERVICES.test(request.url) && !request.headers.from;
    const { nulls, otherwise: isOther = answersOtherwise && isForApp } = met.get(request) ?? {};
    const url = request.routeOptions.url ?? '';
    if (nulls) return withNulls(response, nulls, url);
    return isOther ? otherwise(response, url, String(request.headers.locale)) : response;
  });

  server.addHook('onSend', async (request, _, response) => {
    const { lateMs, lost } = met.get(request) ?? {};
    if (lateMs) await wait(lateMs, undefined, { ref: false });
    return lost ? cutOff() : response;
  });

  server.addHook('preHandler', async (request, reply) => {
    const { method, url, headers, query } = request;
    if (!SERVICES.test(url)) return;
    const body = read(request);
    const { raw } = reply;
    const entry: Entry = {
      time: new Date().toISOString(),
      method,
      path: url.replace(/\?.*/, ''),
      query: query as Record<string, string>,
      headers,
      body:
        body instanceof Buffer
          ? partsOf(body, headers['content-type']).map(({ content, ...part }) => ({
              ...part,
              size: content.length,
            }))
          : body,
      get status() {
        return raw.headersSent ? raw.statusCode : undefined;
      },
    };
    note(state.log, entry);
    inspect(state, entry, request.routeOptions.url ?? entry.path, request.raw.socket);
    const fault = meet(state.faults, method, url, request.body as Buffer | undefined);
    if (!fault) return;
    met.set(request, fault);
    if (await misbehave(fault, reply)) return reply;
  });

  server.setErrorHandler(({ statusCode, message, stack }: FastifyError | Stop, _, reply) => {
    if (!statusCode) console.error(stack);
    reply.code(statusCode ?? 500).send({ status: false, message: statusCode ? message : '' });
  });

  for (const { method, path, answer } of [...areaRoutes, ...fontFiles, ...steering(reset), ...hall.routes])
    server.route({ method, url: path, handler: async (request, reply) => answer(askOf(request), reply) });

  const showApp = await (typeof app === 'number' ? bundledApp(server, app) : app && builtApp(server, app));
  server.setNotFoundHandler((request, reply) => {
    const { method, url, headers } = request;
    if (isApi(url) && !headers.from)
      state.headerFaults.add(`${method} ${url.replace(/\?.*/, '')}: nothing answers it`);
    if (showApp && !SERVICES.test(url) && !url.startsWith('/sandbox/')) return showApp(request, reply);
    return reply.code(404).send({ status: false, message: `Nothing answers ${method} ${url}` });
  });

  hall.open(server.server, typeof app !== 'number');
  server.addHook('preClose', async () => hall.close());

  await server.listen({ port, host });
  const { port: taken } = server.server.address() as AddressInfo;
  return {
    address: `http://localhost:${taken}`,
    close: () => server.close(),
  };
}
