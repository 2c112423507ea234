import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isSignOut, showFailure } from '#/components/notices/outcomes';
import { useIsSignedIn } from '#/features/session/selectors';
import { useForeground } from '#/platform/life';
import type { PickedFile } from '#/platform/phoneTypes';
import { useReconnect } from '#/platform/useReconnect';
import type { UploadResponse } from '#/services/files';
import { useAnswer } from '#/state/answers';
import type { uploadDocuments } from '../state/documentUploads';
import type { uploadImages } from '../state/media';
import { entriesOf } from './entries';

/** A file that is not on the server yet. */
export type Unsent = {
  file: PickedFile;
  state: 'waiting' | 'sending' | 'failed';
  /** How much of it has left, from 0 to 1. */
  share: number;
  /** It failed without an answer: the connection broke, or the phone paused the app. */
  isCut?: boolean;
};

type Uploads = {
  type: typeof uploadImages.type | typeof uploadDocuments.type;
  uploadUrl?: string;
  /** A file is on the server, under the name in the response. */
  onUploaded?: (file: PickedFile, response: UploadResponse) => void;
};

const fresh = (file: PickedFile): Unsent => ({ file, state: 'waiting', share: 0 });

/** Uploads files one after the other. What fails holds up nothing, and is then sent again alone. */
export function useUploads({ type, uploadUrl, onUploaded }: Uploads) {
  const isSignedIn = useIsSignedIn();
  const [unsent, setUnsent] = useState<readonly Unsent[]>([]);
  // Responses come long after the render that asked for them.
  const latest = useRef(unsent);
  const problem = useRef<unknown>(undefined);
  const waiting = useRef<((isDone: boolean) => void)[]>([]);
  /** Ends the upload that is on its way. */
  const stop = useRef<AbortController>(undefined);
  /** What may have broken that upload has passed: it goes again at once. */
  const isBack = useRef(false);
  /** The end of the session has stopped the uploads: they go on once its person is back. */
  const [isStopped, setIsStopped] = useState(false);

  const show = (next: readonly Unsent[]) => {
    latest.current = next;
    setUnsent(next);
  };
  const without = (file?: PickedFile) => latest.current.filter(held => held.file !== file);
  const mark = (file: PickedFile, change: Partial<Unsent>) =>
    show(latest.current.map(held => (held.file === file ? { ...held, ...change } : held)));
  const end = (isDone: boolean) => {
    for (const tell of waiting.current.splice(0)) tell(isDone);
  };

  const fail = (file: PickedFile, error: unknown, isCut = false) => {
    mark(file, isCut && isBack.current ? fresh(file) : { state: 'failed', isCut });
    problem.current = error;
    goOn();
  };
  const upload = useAnswer(type, {
    ok(response, { payload }) {
      const { file } = payload.data;
      if (!entriesOf(response).length) return fail(file, response.status === false && response.message);
      show(without(file));
      onUploaded?.(file, response);
      goOn();
    },
    failed(error, { payload }, status) {
      const { file } = payload.data;
      // It was removed on its way.
      if (without(file).length === latest.current.length) return;
      if (!isSignOut(error)) return fail(file, error, status === undefined);
      mark(file, fresh(file));
      setIsStopped(true);
      end(false);
    },
  });

  function goOn() {
    const next = latest.current.find(({ state }) => state === 'waiting');
    if (next) {
      const { file } = next;
      mark(file, { state: 'sending' });
      stop.current = new AbortController();
      isBack.current = false;
      return upload.send({
        data: { file, uploadUrl, onSent: share => mark(file, { share }), stop: stop.current },
      });
    }
    const hasFailed = latest.current.length > 0;
    if (hasFailed) showFailure(problem.current);
    end(!hasFailed);
  }
  const resume = useEffectEvent(() => {
    setIsStopped(false);
    goOn();
  });
  useEffect(() => {
    if (isSignedIn && isStopped) resume();
  }, [isSignedIn, isStopped]);
  const abandon = useEffectEvent(() => {
    // A step that is only out of sight hears of the end when it shows again.
    isBack.current = true;
    stop.current?.abort();
    end(false);
  });
  useEffect(() => () => abandon(), []);

  /** Sends files, and again what has failed; tells whether all of them are on the server then. */
  function send(files: readonly PickedFile[] = []) {
    const isNew = (file: PickedFile) => !latest.current.some(held => held.file === file);
    const added = files.filter(isNew).map(fresh);
    show([...latest.current.map(held => (held.state === 'failed' ? fresh(held.file) : held)), ...added]);
    const ended = new Promise<boolean>(done => {
      waiting.current.push(done);
    });
    if (!latest.current.some(({ state }) => state === 'sending')) goOn();
    return ended;
  }
  const sendCut = () => {
    isBack.current = true;
    if (latest.current.some(({ isCut }) => isCut)) send();
  };
  useReconnect(sendCut);
  useForeground(sendCut);

  return {
    unsent,
    busy: unsent.some(({ state }) => state !== 'failed') && !isStopped,
    send,
    /** Also ends the upload of a file that is on its way. */
    remove(file?: PickedFile) {
      const isOnItsWay = latest.current.some(held => held.file === file && held.state === 'sending');
      show(without(file));
      if (!isOnItsWay) return;
      stop.current?.abort();
      goOn();
    },
  };
}

export type PhotoUpload = ReturnType<typeof useUploads>;
