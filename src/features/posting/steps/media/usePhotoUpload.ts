import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isSignOut, showFailure } from '#/components/notices/outcomes';
import { useIsSignedIn } from '#/features/session/selectors';
import type { PickedFile } from '#/platform/phoneTypes';
import { prepareDocData } from '#/services/files';
import { useAnswer } from '#/state/answers';
import { uploadImages } from '../../state/media';

/** The upload of a listing's photos, one pick at a time. A pick that fails stays, and goes with the next or the step. */
export function usePhotoUpload() {
  const isSignedIn = useIsSignedIn();
  const [picks, setPicks] = useState<readonly PickedFile[][]>([]);
  /** The end of the session has stopped the upload: it goes on once its person is back. */
  const [isStopped, setIsStopped] = useState(false);
  const settle = useRef<(isDone: boolean) => void>(undefined);
  const upload = useAnswer(uploadImages.type, {
    ok: () => send(picks.slice(1)),
    failed(error) {
      if (isSignOut(error)) setIsStopped(true);
      else showFailure(error);
      settle.current?.(false);
    },
  });

  function send(waiting: typeof picks) {
    setPicks(waiting);
    const [next] = waiting;
    if (next) upload.send({ data: { bodyData: prepareDocData(next) } });
    else settle.current?.(true);
  }
  const goOn = useEffectEvent(() => {
    setIsStopped(false);
    send(picks);
  });
  useEffect(() => {
    if (isSignedIn && isStopped) goOn();
  }, [isSignedIn, isStopped]);

  return {
    busy: upload.busy,
    /** The photos that are not on the server yet. */
    unsent: picks.flat(),
    add: (pick: PickedFile[]) => send([...picks, pick]),
    remove: (photo?: PickedFile) =>
      setPicks(picks.map(pick => pick.filter(held => held !== photo)).filter(pick => pick.length)),
    /** Sends what has failed again, and tells whether all photos are on the server. */
    finish: () =>
      new Promise<boolean>(done => {
        settle.current = done;
        send(picks);
      }),
  };
}

export type PhotoUpload = ReturnType<typeof usePhotoUpload>;
