/*
 * Carries the proof of an IBAN from the picked file to its upload. `pick` holds the file at once,
 * with its phone address but no reference; progress then updates `share`, and the answer adds the
 * reference that marks the upload as done. A failed upload drops the proof and leaves a problem
 * text, whereas `remove` drops it without one.
 */
import { useRef, useState } from 'react';
import { showBanner } from '#/components/notices/Banner';
import { isFilePdf, isImgSizeAcceptable, MAX_IMG_SIZE } from '#/domain/files/limits';
import { type Proof, removeProof, uploadProof } from '#/features/wallet/state/payoutAccount';
import { pickFiles } from '#/platform/phone';
import type { FileSource } from '#/platform/phoneTypes';
import { getBaseURLBasedOnDevEnv } from '#/services/address';
import { WALLET_FILES } from '#/services/endpoints/payouts';
import { strings } from '#/services/texts';
import { useAppDispatch } from '#/state/actions';
import { useAnswer } from '#/state/answers';

export const storedProof = (reference: string): Proof => ({
  name: reference,
  isPdf: isFilePdf(reference),
  reference,
});

/**
 * A picked image is shown from the phone, even after its upload. A PDF, or a stored proof, which
 * has no `uri`, is addressed on the server by its encoded reference.
 */
export const proofAddress = ({ uri, isPdf, reference = '' }: Proof) =>
  uri && !isPdf ? uri : getBaseURLBasedOnDevEnv() + WALLET_FILES + encodeURIComponent(reference);

export type ProofUpload = ReturnType<typeof useProof>;

/** The document that proves an IBAN. It belongs to its form, so no other upload is ever sent. */
export function useProof(stored?: Proof) {
  const dispatch = useAppDispatch();
  // `stored` counts only at the first render; a later value does not replace what the form holds.
  const [proof, setProof] = useState(stored);
  const [problem, setProblem] = useState('');
  /** Ends the upload. Removing the proof takes it away. */
  const stop = useRef<AbortController>(undefined);
  const upload = useAnswer(uploadProof.type, {
    // Once the proof is removed `held` is undefined, and a late answer does not bring it back.
    ok: ({ data }) => setProof(held => held && { ...held, reference: data?.[0] }),
    failed() {
      // `remove` has cleared the controller, so the end of an upload that the user stopped is not
      // reported as a failure.
      if (!stop.current) return;
      setProof(undefined);
      setProblem(strings('EWallet.uploadFailed'));
    },
  });

  async function pick(source: FileSource) {
    const options = source === 'photos' ? { crop: [600, 400] as [number, number] } : {};
    // A picker that throws counts as nothing picked.
    const picked = await pickFiles(source, options).catch(() => undefined);
    if (picked === 'refused')
      showBanner({ title: strings('postProperty.common.cameraPermission'), autoHide: true });
    const file = Array.isArray(picked) ? picked[0] : undefined;
    if (!file) return;
    // Checked before any other state changes, so a file that is too large leaves the present proof
    // in place.
    if (!isImgSizeAcceptable(file.size))
      return setProblem(strings('EWallet.imageSizeError', { size: MAX_IMG_SIZE }));
    setProblem('');
    setProof({ name: file.name, isPdf: source === 'pdf', uri: file.uri, size: file.size });
    // Each upload needs its own controller, since an aborted one stays aborted.
    stop.current = new AbortController();
    upload.send({
      data: { file, onSent: share => setProof(held => held && { ...held, share }), stop: stop.current },
    });
  }

  return {
    proof,
    problem,
    pick,
    remove() {
      stop.current?.abort();
      stop.current = undefined;
      if (proof) dispatch(removeProof());
      setProof(undefined);
    },
    /** Says what is missing, after a submission without an uploaded proof. */
    demand: () => setProblem(problem || strings('EWallet.proofIBANInfo')),
  };
}
