import type { FormContext } from '#/domain/requirement/form/events';
import type { FormValues } from '#/domain/requirement/form/values';

export type FormSession = {
  /** The form as it is now. */
  read: () => FormContext;
  setValues: (changes: Partial<FormValues>) => void;
  /** A guest went on to the code page, which is no giving up. */
  onCodePage: () => void;
  /** The requirement has been posted, so closing the form saves no draft. */
  onPosted: () => void;
};

/** The open form, for its contact page. A reload in the browser loses it. */
export const formSession: { current?: FormSession } = {};
