import { useLayoutEffect, useState } from 'react';
import { type ModalProps, Platform, Modal as SystemModal } from 'react-native';

/**
 * When React hides the page below an open modal, Android leaves its window over everything, and nothing closes it. So it
 * is taken down there, with what was typed in it, and begins anew when the page comes back. iOS keeps it as it was.
 */
export function Modal({ visible = true, ...rest }: ModalProps) {
  const [isHidden, setIsHidden] = useState(false);
  useLayoutEffect(() => {
    setIsHidden(false);
    return () => setIsHidden(Platform.OS === 'android');
  }, []);
  return <SystemModal {...rest} visible={visible && !isHidden} />;
}

/** Only browsers have the key. */
export const onEscapeKey = (_handle: () => boolean) => () => {};
