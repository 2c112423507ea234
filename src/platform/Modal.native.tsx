import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { type ModalProps, Platform, Modal as SystemModal } from 'react-native';
import { ColumnView } from './ColumnView';
import { Typed } from './typed';

/** Milliseconds that iOS takes to remove a modal once its own animation has ended. */
const DISMISSAL = 100;

/**
 * When React hides the page below an open modal, Android leaves the modal's window over everything, and nothing closes
 * it. So this component removes the window on Android. When the page comes back, it draws the modal anew, with what the
 * user had typed in it. On iOS the modal stays as it was.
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
  // If the page was hidden meanwhile, React Native doesn't call `onDismiss` on iOS: it has forgotten the open modal.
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
  // A modal doesn't get VoiceOver's escape gesture by itself.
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
