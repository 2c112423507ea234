import { useEffect, useInsertionEffect, useLayoutEffect, useState } from 'react';
import { createPortal } from 'react-dom';
import type { ModalProps } from 'react-native';
import ModalAnimation from 'react-native-web/dist/exports/Modal/ModalAnimation';
import ModalContent from 'react-native-web/dist/exports/Modal/ModalContent';
import ModalFocusTrap from 'react-native-web/dist/exports/Modal/ModalFocusTrap';
import { comeToFront, leadFocus } from './focus';

/** The modals that show, the top one last. */
let shown: readonly object[] = [];
const watchers = new Set<() => void>();

function change(next: readonly object[]) {
  shown = next;
  for (const watcher of watchers) watcher();
}

/** Only the top modal keeps the focus and hears the Escape key. */
function useIsOnTop(isVisible: boolean) {
  const [place] = useState({});
  // No `useSyncExternalStore`: React draws what it hides too, and that would miss its own return to the top.
  const [isOnTop, setIsOnTop] = useState(false);
  useEffect(() => {
    if (!isVisible) return;
    const watch = () => setIsOnTop(shown.at(-1) === place);
    watchers.add(watch);
    change([...shown, place]);
    return () => {
      watchers.delete(watch);
      change(shown.filter(other => other !== place));
    };
  }, [isVisible, place]);
  return isVisible && isOnTop;
}

/** What the panels that are part of a page do on the Escape key, the newest first. */
let panels: readonly (() => boolean)[] = [];

function closePanel({ key }: KeyboardEvent) {
  // A modal closes when the key comes up again, so it still counts as shown here.
  if (key === 'Escape' && !shown.length) panels.some(handle => handle());
}

/**
 * The Escape key, for panels that are part of a page: `handle` returns whether it took the press. While a modal shows,
 * the key is meant for that.
 */
export function onEscapeKey(handle: () => boolean) {
  panels = [handle, ...panels];
  document.addEventListener('keydown', closePanel);
  return () => {
    panels = panels.filter(other => other !== handle);
  };
}

/** An element above the page. What React hides for a while comes back as it was. */
function useLayer() {
  const [layer] = useState(() => document.createElement('div'));
  // Fields inside may ask for the focus before any other effect.
  useInsertionEffect(() => {
    document.body.append(layer);
    return () => layer.remove();
  }, [layer]);
  useLayoutEffect(() => {
    layer.hidden = false;
    return () => {
      layer.hidden = true;
    };
  }, [layer]);
  return layer;
}

/** The library's own loses its content when React hides the page below it. */
export function Modal({
  visible = true,
  animationType,
  onShow,
  onDismiss,
  children,
  ...content
}: ModalProps) {
  const layer = useLayer();
  const active = useIsOnTop(visible);
  useLayoutEffect(() => {
    if (!visible) return;
    const leave = comeToFront(layer);
    // The trap would begin with the first control, which may be a field or a button that sends.
    leadFocus();
    return leave;
  }, [visible, layer]);
  return createPortal(
    <ModalAnimation visible={visible} animationType={animationType} onShow={onShow} onDismiss={onDismiss}>
      <ModalFocusTrap active={active}>
        <ModalContent {...content} active={active}>
          {children}
        </ModalContent>
      </ModalFocusTrap>
    </ModalAnimation>,
    layer,
  );
}
