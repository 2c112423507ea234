/*
 * Asks for a yes or no before a listing is deactivated, and holds back the yes until the sheet is
 * hidden. Both buttons record the answer in a ref and close the sheet; the hide handler then reads
 * that ref and decides whether to call `onConfirmed`.
 */
import { type RefObject, useRef } from 'react';
import { DeactivateIcon } from '#/components/assets/drawings';
import { Notice } from '#/components/notices/Notice';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { trackEventName } from '#/services/analytics';
import { events } from '#/services/names/events';
import { strings } from '#/services/texts';
import { YesNoSheet } from './YesNoSheet';

type Props = {
  ref: RefObject<SheetHandle | null>;
  /** Called after a yes, once the sheet has gone: iOS shows one modal at a time. */
  onConfirmed: () => void;
};

export function DeactivatePopup({ ref, onConfirmed }: Props) {
  const isConfirmed = useRef(false);
  const answer = (isYes: boolean) => {
    // Recorded before the close, because `onHide` reads it afterwards.
    isConfirmed.current = isYes;
    ref.current?.close();
    trackEventName(isYes ? events.MP_DEACTIVATIONSELVAR_YES : events.MP_DEACTIVATIONSELVAR_NO);
  };
  return (
    <YesNoSheet
      ref={ref}
      picture={DeactivateIcon}
      question={strings('postProperty.form.deactivateThisProperty')}
      onYes={() => answer(true)}
      onNo={() => answer(false)}
      onHide={() => {
        if (isConfirmed.current) onConfirmed();
        // Without this reset, a later opening that is dismissed without an answer would still
        // count as the earlier yes.
        isConfirmed.current = false;
      }}
    >
      <Notice text={strings('postProperty.form.deactivateInfoProperty')} style={{ borderStyle: 'dashed' }} />
    </YesNoSheet>
  );
}
