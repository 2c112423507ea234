import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { onBackKey } from '#/platform/history';
import { onEscapeKey } from '#/platform/Modal';
import { useBus } from '#/services/bus';

function useBack(subscribe: typeof onBackKey, callback?: () => void) {
  const navigation = use(NavigationContext);
  const handle = useEffectEvent(() => {
    // A covered page stays mounted, but the press belongs to the page on top.
    if (navigation?.isFocused() === false) return false;
    callback?.();
    return true;
  });
  const isOn = callback !== undefined;
  useEffect(() => (isOn ? subscribe(() => handle()) : undefined), [isOn, subscribe]);
}

/** Android's back key and the browser's Back run `onBack` instead of closing the page. Off while it is undefined. */
export function useBackKey(onBack?: () => void) {
  useBack(onBackKey, onBack);
}

/** For what offers a choice over a page: `close` runs when another page opens there, or a link leads to this very one. */
export function useCloseWhenLeft(close?: () => void) {
  const navigation = use(NavigationContext);
  const leave = useEffectEvent(() => close?.());
  useEffect(() => navigation?.addListener('blur', () => leave()), [navigation]);
  useBus('LINK_OPENS', () => leave());
}

/**
 * For a panel within its page: the Escape key runs `close` too, which modals hear by themselves. The panel takes the props
 * that this gives, for VoiceOver's way to escape.
 */
export function useClosePanel(close?: () => void) {
  useBackKey(close);
  useCloseWhenLeft(close);
  useBack(onEscapeKey, close);
  return { onAccessibilityEscape: close };
}
