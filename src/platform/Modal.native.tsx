import { useLayoutEffect, useState } from 'react';
import { type ModalProps, Platform, Modal as SystemModal } from 'react-native';
import { ColumnView } from './ColumnView';

/**
 * When React hides the page below an open modal, Android leaves its window over everything, and nothing closes it. So it
 * is taken down there, with what was typed in it, and begins anew when the page comes back. iOS keeps it as it was.
 */
export function Modal({ visible = true, children, ...rest }: ModalProps) {
  const [isHidden, setIsHidden] = useState(false);
  useLayoutEffect(() => {
    setIsHidden(false);
    return () => setIsHidden(Platform.OS === 'android');
  }, []);
  // VoiceOver's way to escape reaches no modal by itself.
  const close = rest.onRequestClose as (() => void) | undefined;
  return (
    <SystemModal {...rest} visible={visible && !isHidden}>
      <ColumnView isClear={rest.transparent} onAccessibilityEscape={close}>
        {children}
      </ColumnView>
    </SystemModal>
  );
}

/** Only browsers have the key. */
export const onEscapeKey = (_handle: () => boolean) => () => {};
