import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { showFailure } from '#/components/notices/outcomes';
import type { PickedFile } from '#/platform/phoneTypes';
import { prepareDocData, type UploadResponse } from '#/services/files';
import { useAnswer } from '#/state/answers';
import { uploadDocuments } from '../state/documentUploads';
import { addPdfNameInState, type DocumentEntry } from './documents';
import { entriesOf } from './entries';

type Options = {
  uploadUrl: string;
  /** The owner's copy of the list, and whether the widget starts from it. */
  kept?: readonly DocumentEntry[];
  startsKept: boolean;
  onChange?: (list: DocumentEntry[]) => void;
  setLoader?: (isOn: boolean) => void;
};

const waiting = (list: readonly DocumentEntry[]) =>
  list.filter(({ isUploaded }) => !isUploaded) as PickedFile[];

/** A form's documents and their upload, one request at a time. Failed files stay and go with the next upload. */
export function useDocuments({ uploadUrl, kept, startsKept, onChange, setLoader }: Options) {
  const [list, setList] = useState<readonly DocumentEntry[]>((startsKept && kept) || []);
  // Pickers and uploads end long after the render that started them.
  const latest = useRef(list);
  const running = useRef<Promise<boolean>>(undefined);
  const settle = useRef<(isDone: boolean) => void>(undefined);

  const show = (next: readonly DocumentEntry[]) => {
    latest.current = next;
    setList(next);
  };
  const change = (next: DocumentEntry[]) => {
    show(next);
    onChange?.(next);
  };

  const follow = useEffectEvent(() => {
    if (kept?.length && startsKept && !running.current) show(kept);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list follows the owner's copy when that changes
  useEffect(() => follow(), [kept]);

  const end = (isDone: boolean) => {
    running.current = undefined;
    setLoader?.(false);
    settle.current?.(isDone);
  };
  const abandon = useEffectEvent(() => running.current && end(false));
  useEffect(() => () => void abandon(), []);

  const fail = (error: unknown) => {
    showFailure(error);
    end(false);
  };
  const upload = useAnswer(uploadDocuments.type, {
    ok(response?: UploadResponse) {
      const stored = addPdfNameInState(entriesOf(response));
      if (!stored.length) return fail(response?.status === false && response.message);
      change([...stored, ...latest.current.filter(({ isUploaded }) => isUploaded)]);
      end(true);
    },
    failed: fail,
  });

  function send() {
    const ended = new Promise<boolean>(done => {
      settle.current = done;
    });
    running.current = ended;
    setLoader?.(true);
    upload.send({
      data: { bodyData: prepareDocData(waiting(latest.current)), restData: { uploadUrl } },
    });
    return ended;
  }

  return {
    list,
    isUploading: upload.busy,
    add(files: readonly PickedFile[], limit: number) {
      change([...latest.current, ...files].slice(0, limit));
      send();
    },
    remove: (entry?: DocumentEntry) => change(latest.current.filter(held => held !== entry)),
    async finish() {
      const isDone = await (running.current ?? (!waiting(latest.current).length || send()));
      return isDone ? [...latest.current] : undefined;
    },
  };
}
