import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isSignOut, showFailure } from '#/components/notices/outcomes';
import { useIsSignedIn } from '#/features/session/selectors';
import type { PickedFile } from '#/platform/phoneTypes';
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
};

type Uploads = {
  type: typeof uploadImages.type | typeof uploadDocuments.type;
  uploadUrl?: string;
  /** A file is on the server, under the name in the response. */
  onUploaded?: (file: PickedFile, response: UploadResponse) => void;
};

/** Uploads files one after the other. What fails holds up nothing, and can be sent again alone. */
export function useUploads({ type, uploadUrl, onUploaded }: Uploads) {
  const isSignedIn = useIsSignedIn();
  const [unsent, setUnsent] = useState<readonly Unsent[]>([]);
  // Responses come long after the render that asked for them.
  const latest = useRef(unsent);
  const problem = useRef<unknown>(undefined);
  const waiting = useRef<((isDone: boolean) => void)[]>([]);
  /** The end of the session has stopped the uploads: they go on once its person is back. */
  const [isStopped, setIsStopped] = useState(false);

  const show = (next: readonly Unsent[]) => {
    latest.current = next;
    setUnsent(next);
  };
  const mark = (file: PickedFile, change: Partial<Unsent>) =>
    show(latest.current.map(held => (held.file === file ? { ...held, ...change } : held)));
  const end = (isDone: boolean) => {
    for (const tell of waiting.current.splice(0)) tell(isDone);
  };

  const fail = (file: PickedFile, error: unknown) => {
    mark(file, { state: 'failed', share: 0 });
    problem.current = error;
    goOn();
  };
  const upload = useAnswer(type, {
    ok(response: UploadResponse, { payload }) {
      const { file } = payload.data;
      if (!entriesOf(response).length) return fail(file, response?.status === false && response.message);
      show(latest.current.filter(held => held.file !== file));
      onUploaded?.(file, response);
      goOn();
    },
    failed(error, { payload }) {
      const { file } = payload.data;
      if (!isSignOut(error)) return fail(file, error);
      mark(file, { state: 'waiting', share: 0 });
      setIsStopped(true);
      end(false);
    },
  });

  function goOn() {
    const next = latest.current.find(({ state }) => state === 'waiting');
    if (next) {
      const { file } = next;
      mark(file, { state: 'sending' });
      return upload.send({ data: { file, uploadUrl, onSent: (share: number) => mark(file, { share }) } });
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
  const abandon = useEffectEvent(() => end(false));
  useEffect(() => () => abandon(), []);

  const busy = unsent.some(({ state }) => state !== 'failed') && !isStopped;
  return {
    unsent,
    busy,
    /** Sends files for the first time or again, and tells whether all that wait are on the server then. */
    send(files: readonly PickedFile[]) {
      const running = latest.current.find(({ state }) => state === 'sending')?.file;
      const added = files.filter(file => file !== running);
      show([
        ...latest.current.filter(({ file }) => !added.includes(file)),
        ...added.map(file => ({ file, state: 'waiting' as const, share: 0 })),
      ]);
      const ended = new Promise<boolean>(done => {
        waiting.current.push(done);
      });
      if (!running) goOn();
      return ended;
    },
    remove: (file?: PickedFile) => show(latest.current.filter(held => held.file !== file)),
  };
}

export type PhotoUpload = ReturnType<typeof useUploads>;
