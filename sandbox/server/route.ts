import type { FastifyReply } from 'fastify';
import type { World } from '../world/records';
import type { Part } from './multipart';

type Method = 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';

/** All that changes while the back end runs. Each area adds its part. A world is replaced, never changed. */
export interface State {
  world: World;
  /** See the options of `serve`. */
  answersOtherwise: boolean;
}

/** A request as the answers see it. */
export interface Ask<Body = Record<string, unknown>> {
  state: State;
  /** What stands in the place of `:name` and `*` in the route's path. */
  params: Record<string, string>;
  query: Record<string, string | undefined>;
  headers: Record<string, string | undefined>;
  /** The JSON record that was sent; an empty one when there was none. */
  body: Partial<Body>;
  /** The parts of a multipart form; none for any other body. */
  parts: Part[];
  language: 'ar' | 'en';
  /** Picks the text in the language that the app asked in. */
  say: (en: string, ar: string) => string;
  /** Where the app reached this server, such as `http://localhost:8080`. */
  origin: string;
}

export interface Route {
  method: Method;
  path: string;
  answer: (ask: Ask, reply: FastifyReply) => unknown;
}

/** One row of the back end. It sends what `answer` returns, records as JSON. It ignores a query in `path`. */
export const route = <Body = Record<string, unknown>>(
  method: Method,
  path: string,
  answer: (ask: Ask<Body>, reply: FastifyReply) => unknown,
): Route => ({ method, path: path.replace(/\?.*/, ''), answer: answer as Route['answer'] });

/** The envelope that the app expects of every answer. */
export const ok = (data?: unknown, message = '') => ({ status: true, message, data });
/** A refusal by the rules of the marketplace: the request itself was fine, so its status is 200. */
export const refuse = (message: unknown, data?: unknown) => ({ status: false, message, data });

/** Thrown by an answer to end the request with an HTTP status. */
export class Stop extends Error {
  constructor(
    readonly statusCode: number,
    message: string,
  ) {
    super(message);
  }
}
