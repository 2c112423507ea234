import { randomBytes } from 'node:crypto';
import { setTimeout as wait } from 'node:timers/promises';
import { PP_FILE_UPLOAD_URL, PP_IMAGE_UPLOAD_URL } from '#/services/endpoints/files';
import { type Ask, ok, route, type State, Stop } from '../../server/route';
import { ownSession } from '../session/accounts';

type Upload = { type: string; body: Buffer };

declare module '../../server/route' {
  interface State {
    /** Uploaded files by their stored name. */
    uploads: Map<string, Upload>;
  }
}

export const startUploads = () => ({ uploads: new Map<string, Upload>() });

/** A file's kind is told by its first bytes: the app sends every photo as "image/jpeg". */
const KINDS = [
  { start: /^\xFF\xD8\xFF/, type: 'image/jpeg', extension: 'jpg' },
  { start: /^\x89PNG/, type: 'image/png', extension: 'png' },
  { start: /^RIFF.{4}WEBP/s, type: 'image/webp', extension: 'webp' },
  { start: /^.{4}ftyp(hei|mif)/s, type: 'image/heic', extension: 'heic' },
  { start: /^%PDF-/, type: 'application/pdf', extension: 'pdf' },
];

/** Stores the "files" parts of a signed-in user's request, all or none, and gives their stored names in order. */
export function receiveFiles(ask: Ask, { onlyPhotos = false } = {}) {
  ownSession(ask);
  const { state, parts, headers, say } = ask;
  const files = parts
    .filter(({ field }) => field === 'files')
    .map(({ name = '', content }) => {
      const kind = KINDS.find(({ start }) => start.test(content.toString('latin1', 0, 12)));
      if (!kind || (onlyPhotos && kind.extension === 'pdf'))
        throw new Stop(422, say(`The file ${name} cannot be read.`, `تعذّرت قراءة الملف ${name}.`));
      const own = name.replace(/\.\w+$/, '').replace(/[^\p{L}\d]+/gu, '_');
      const stem = headers['include-name'] === 'true' ? own : 'upload';
      return {
        name: `${stem}-${randomBytes(4).toString('hex')}.${kind.extension}`,
        type: kind.type,
        body: content,
      };
    });
  if (!files.length) throw new Stop(400, say('No file was sent.', 'لم يتم إرسال أي ملف.'));
  for (const { name, ...upload } of files) state.uploads.set(name, upload);
  return files.map(({ name }) => name);
}

/** The upload that a path of the file host names, in whatever folder and at whatever size. */
export const uploadAt = (state: State, path: string) =>
  path
    .split('/')
    .map(segment => state.uploads.get(segment))
    .find(Boolean);

const SLOW = 5000;

export const uploads = [
  route('POST', PP_IMAGE_UPLOAD_URL, ask => ok(receiveFiles(ask, { onlyPhotos: true }))),

  route('POST', PP_FILE_UPLOAD_URL, async ask => {
    if (ask.parts.some(({ name }) => name?.startsWith('slow'))) await wait(SLOW, undefined, { ref: false });
    return ok(receiveFiles(ask));
  }),
];
