import { fieldOf, reportMissing } from '#/services/names/fields';
import type { User } from './people';

export type Identity = Pick<User, 'englishName' | 'arabicName' | 'ksa_citizen' | 'absher_id'>;

/** The request body for what the single-sign-on page returned; undefined unless that is a percent-encoded JSON object. */
export function identityRecord(returned: string, userId?: number, listingRoleId?: string | number) {
  try {
    const record = JSON.parse(decodeURIComponent(returned));
    if (typeof record !== 'object' || !record || Array.isArray(record)) return undefined;
    const absherData: Record<string, unknown> = {
      ...record,
      userId,
      listingRoleId,
      dob_gregorian: record.dob,
      nationalityId: record.nationalityCode,
    };
    return absherData;
  } catch {
    return undefined;
  }
}

export type IdentityResponse = { data?: Identity & { UserVerifiedInfo?: Pick<Identity, 'absher_id'> } };

/** The verified identity in the back end's response, which has the id in either of two places. */
export const identityOf = ({ data = {} }: IdentityResponse): Identity => ({
  englishName: data.englishName,
  arabicName: data.arabicName,
  ksa_citizen: data.ksa_citizen,
  absher_id: data.absher_id || data.UserVerifiedInfo?.absher_id,
});

/**
 * Where the national-ID check stands. Without a number (`random`) the person only accepts the request; `until` is the time
 * at which it expires.
 */
export type NidWait = { name: 'waiting'; requestId: string; random?: string; until: number };
export type NidStep = { name: 'entry' | 'success' | 'failed' | 'expired' } | NidWait;

/** A verification request as the back end created it; `expiresIn` is in seconds. */
export type NidRequest = Record<string, unknown>;

/** The names under which a request may have its fields: nobody has confirmed them. */
const REQUEST_ID = ['requestId', 'request_id', 'transId', 'transactionId', 'id'];
const NUMBER = ['random', 'randomNumber', 'number', 'code'];
const STATUS = ['verificationStatus', 'requestStatus', 'status'];

const textOf = (record: NidRequest | undefined, names: string[], needed?: string) => {
  const value = fieldOf(record, names, needed);
  return value === undefined ? undefined : String(value);
};

/** The words by which a request may end; with any other it still waits, and all but "pending" are reported. */
const ENDINGS = [
  ['success', /^(success(ful)?|completed|approved|verified)$/i],
  ['failed', /^(failed|rejected|declined|cancell?ed)$/i],
  ['expired', /^expired$/i],
] as const;
const endingOf = (word = '') => ENDINGS.find(([, words]) => words.test(word))?.[0];

/** The word for how a request stands. An ending counts in any field but `message`, which tells of the answer itself. */
export function nidStatus(request?: NidRequest | null) {
  const { message: _, ...fields } = request ?? {};
  const status = textOf(fields, STATUS) ?? Object.values(fields).map(String).find(endingOf);
  const isKnown = /^pending$/i.test(status ?? '') || endingOf(status);
  if (!isKnown && Object.keys(fields).length) reportMissing(`state of an identity check (${status})`);
  return status;
}

export type NidEvent =
  | { type: 'created'; request: NidRequest; at: number }
  /** A status request ended; one that failed has no status. */
  | { type: 'status'; requestId: string; status?: string; askedAt: number }
  | { type: 'retry' };

const USUAL_SECONDS = 180;

export function nidStep(step: NidStep, event: NidEvent): NidStep {
  if (event.type === 'retry') return { name: 'entry' };
  if (event.type === 'created') {
    const requestId = textOf(event.request, REQUEST_ID, 'id of an identity check');
    if (!requestId) return { name: 'failed' };
    const until = event.at + (Number(event.request.expiresIn) || USUAL_SECONDS) * 1000;
    return { name: 'waiting', requestId, random: textOf(event.request, NUMBER), until };
  }
  const { requestId, status, askedAt } = event;
  if (step.name !== 'waiting' || step.requestId !== requestId) return step;
  const ending = endingOf(status);
  if (ending) return { name: ending };
  // The timer alone expires nothing: the user may have confirmed while this app was in the background.
  return askedAt >= step.until ? { name: 'expired' } : step;
}
