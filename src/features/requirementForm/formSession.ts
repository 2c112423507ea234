import type { FormContext } from '#/domain/requirement/form/events';
import type { FormValues } from '#/domain/requirement/form/values';

/** The open form, as its contact page has it. */
export type FormSession = {
  /** The form as it is now. */
  read: () => FormContext;
  setValues: (changes: Partial<FormValues>) => void;
  /** A guest went on to the code page, which is no giving up. */
  onCodePage: () => void;
  /** While the requirement is on its way, and once it is there, closing the form saves no draft. */
  onPosting: (isPosting: boolean) => void;
  saveDraft: () => void;
};
