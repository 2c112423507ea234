import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { AccessibilityInfo, View, type ViewProps } from 'react-native';
import { device } from '#/platform/device';

/** A press or a new page moves VoiceOver's focus, and whatever is said before that is lost. */
const PAUSE = 500;

/**
 * Has iPhones say a text, which know no live regions. What this gives takes it back while it waits. Without `queue` it
 * cuts short what is being said.
 */
export function announce(text: string, queue = true) {
  if (device.os !== 'ios' || !text) return;
  const timer = setTimeout(
    () => AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue }),
    PAUSE,
  );
  return () => clearTimeout(timer);
}

type LiveProps = Omit<ViewProps, 'role'> & {
  /** Said as soon as it appears, too. Without a role only its changes are: it stands on the page from the start. */
  role?: 'alert' | 'status';
  /** What its content tells, for iPhones; nothing where that says itself, or a dialog leads to it. */
  says: string | null | undefined;
};

/** Tells people with a screen reader what has changed, wherever they are on the page. */
export function Live({ role, says, ...rest }: LiveProps) {
  const navigation = use(NavigationContext);
  const said = useRef(role ? undefined : says);
  const tell = useEffectEvent((text: typeof says) => {
    if (said.current === text) return;
    said.current = text;
    if (text && navigation?.isFocused() !== false) return announce(text, Boolean(role));
  });
  useEffect(() => tell(says), [says]);
  return (
    <View
      role={role}
      // biome-ignore lint/plugin: this is the place for it
      aria-live={role === 'alert' ? 'assertive' : 'polite'}
      // Android would draw the content without this view around it, and hear nothing.
      collapsable={false}
      {...rest}
    />
  );
}
