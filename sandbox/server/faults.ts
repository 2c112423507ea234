import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyReply } from 'fastify';
import type { Nulls } from './otherForms';

/** What requests get whose address contains `path`, in place of their answer. */
export interface Fault {
  path: string;
  method?: string;
  /** Only requests whose body contains this text: `"cityId":274` hits one city's searches. */
  sent?: string;
  status?: number;
  body?: unknown;
  /** A page in place of a JSON body, as a gateway in trouble sends it. */
  html?: string;
  /** Waits first; alone, the usual answer follows. */
  delayMs?: number;
  /** Does what was asked at once, and answers so much later. */
  lateMs?: number;
  /** Cuts the connection. */
  drop?: boolean;
  /** Does what was asked, then cuts the connection: nobody learns how it ended. */
  lost?: boolean;
  /** The usual answer, with `null` for whatever its records may lack. */
  nulls?: Nulls;
  /** The usual answer in another form: other types of ids and numbers, other names of lists, other spellings. */
  otherwise?: boolean;
  /** How many requests it hits; without it, all until it is mended. */
  times?: number;
}

/** The fault that a request runs into: the newest that fits, so that a later one may cover an earlier. */
export function meet(faults: Fault[], method: string, address: string, body?: Buffer) {
  const fault = faults.findLast(
    ({ path, method: only = method, sent }) =>
      address.includes(path) && only.toUpperCase() === method && (!sent || body?.includes(sent)),
  );
  if (fault?.times !== undefined && --fault.times <= 0) faults.splice(faults.indexOf(fault), 1);
  return fault;
}

/** Lets the fault happen; true when it has answered the request. */
export async function misbehave(
  { status, body, html, delayMs, lateMs, drop, lost, nulls, otherwise }: Fault,
  reply: FastifyReply,
) {
  if (delayMs) await wait(delayMs, undefined, { ref: false });
  const answers = status !== undefined || body !== undefined || html !== undefined;
  if ((delayMs || lateMs || nulls || otherwise || lost) && !answers && !drop) return false;
  // Fastify sends no status above 599; the app's maintenance status is 699.
  reply.hijack();
  if (drop) reply.raw.destroy();
  else
    reply.raw
      .writeHead(status ?? (answers ? 200 : 500), {
        'content-type': html === undefined ? 'application/json' : 'text/html; charset=utf-8',
      })
      .end(html ?? JSON.stringify(body ?? { status: false, message: '' }));
  return true;
}
