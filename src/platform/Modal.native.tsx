import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { type ModalProps, Platform, Modal as SystemModal } from 'react-native';
import { ColumnView } from './ColumnView';
import { Typed } from './typed';

/** The time that iOS takes to remove a modal, whose own motion is over by then. */
const DISMISSAL = 100;

/**
 * When React hides the page below an open modal, Android leaves its window over everything, and nothing closes it. So it
 * is taken down there, and drawn anew with what was typed in it when the page comes back. iOS keeps it as it was.
 */
export function Modal({ visible = true, children, ...rest }: ModalProps) {
  const [isHidden, setIsHidden] = useState(false);
  const isUntold = useRef(false);
  const [typed] = useState(() => ({ now: new Map<string, unknown>(), before: new Map<string, unknown>() }));
  const hide = useEffectEvent(() => {
    if (Platform.OS === 'android') {
      setIsHidden(true);
      typed.before = new Map(typed.now);
    }
    isUntold.current = Platform.OS === 'ios' && visible;
  });
  useLayoutEffect(() => {
    setIsHidden(false);
    return () => hide();
  }, []);
  // React Native forgets there that the modal was open, and never tells that it has gone.
  const tell = useEffectEvent(() => rest.onDismiss?.());
  useEffect(() => {
    if (visible || !isUntold.current) return;
    isUntold.current = false;
    const timer = setTimeout(() => tell(), DISMISSAL);
    return () => clearTimeout(timer);
  }, [visible]);
  useEffect(() => {
    if (visible) return;
    typed.now.clear();
    typed.before.clear();
  }, [visible, typed]);
  // VoiceOver's way to escape reaches no modal by itself.
  const close = rest.onRequestClose as (() => void) | undefined;
  return (
    <SystemModal {...rest} visible={visible && !isHidden}>
      <ColumnView isClear={rest.transparent} onAccessibilityEscape={close}>
        <Typed value={typed}>{children}</Typed>
      </ColumnView>
    </SystemModal>
  );
}

/** Only browsers have the key. */
export const onEscapeKey = (_handle: () => boolean) => () => {};
