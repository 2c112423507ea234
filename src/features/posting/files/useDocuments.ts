import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { PickedFile } from '#/platform/phoneTypes';
import { uploadDocuments } from '../state/documentUploads';
import { addPdfNameInState, type DocumentEntry } from './documents';
import { entriesOf } from './entries';
import { useUploads } from './useUploads';

type Options = {
  uploadUrl: string;
  /** The owner's copy of the list, and whether the widget starts from it. */
  kept?: readonly DocumentEntry[];
  startsKept: boolean;
  onChange?: (list: DocumentEntry[]) => void;
  setLoader?: (isOn: boolean) => void;
};

const isUnsent = (entry: DocumentEntry): entry is DocumentEntry & PickedFile => !entry.isUploaded;

/** A form's documents and their uploads. Failed files stay, and go again by a tap, with the next ones and with the form. */
export function useDocuments({ uploadUrl, kept, startsKept, onChange, setLoader }: Options) {
  const [list, setList] = useState<readonly DocumentEntry[]>((startsKept && kept) || []);
  // Pickers and uploads end long after the render that started them.
  const latest = useRef(list);

  const show = (next: readonly DocumentEntry[]) => {
    latest.current = next;
    setList(next);
  };
  const change = (next: DocumentEntry[]) => {
    show(next);
    onChange?.(next);
  };
  const { unsent, busy, send, remove } = useUploads({
    type: uploadDocuments.type,
    uploadUrl,
    onUploaded(file, response) {
      const [stored] = addPdfNameInState(entriesOf(response));
      change(latest.current.map(entry => (entry === file && stored ? stored : entry)));
    },
  });

  const follow = useEffectEvent(() => {
    if (kept?.length && startsKept && !busy) show(kept);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list follows the owner's copy when that changes
  useEffect(() => follow(), [kept]);

  const tellLoader = useEffectEvent((isOn: boolean) => setLoader?.(isOn));
  useEffect(() => {
    if (!busy) return;
    tellLoader(true);
    return () => tellLoader(false);
  }, [busy]);

  const sendAll = () => send(latest.current.filter(isUnsent));

  return {
    list,
    isUploading: busy,
    /** How far an entry is that is not on the server yet. */
    progressOf: (entry: DocumentEntry) => unsent.find(({ file }) => file === entry),
    add(files: readonly PickedFile[], limit: number) {
      change([...latest.current, ...files].slice(0, limit));
      sendAll();
    },
    retry: sendAll,
    remove(entry?: DocumentEntry) {
      remove(entry as PickedFile);
      change(latest.current.filter(held => held !== entry));
    },
    async finish() {
      const isDone = !latest.current.some(isUnsent) || (await sendAll());
      return isDone ? [...latest.current] : undefined;
    },
  };
}
