import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useRef } from 'react';
import { AccessibilityInfo, View, type ViewProps } from 'react-native';
import { device } from '#/platform/device';

/** A press or a new page moves VoiceOver's focus, and whatever is said before that is lost. */
const PAUSE = 500;
/** For each letter, at an unhurried pace of reading or speaking. */
export const PER_LETTER = 60;
/** When all that was said will have been heard. */
let heardBy = 0;

/**
 * Has iPhones say a text, which know no live regions, after what is being said. What this gives takes it back while it
 * waits: the "latest" of what may change every second until all else has been heard. Only "now" cuts short what is being
 * said; it is for the answer to a press that people repeat.
 */
export function announce(text: string, turn: 'next' | 'latest' | 'now' = 'next') {
  if (device.os !== 'ios' || !text) return;
  const queue = turn !== 'now';
  const say = () => {
    heardBy = Math.max(queue ? heardBy : 0, Date.now()) + text.length * PER_LETTER;
    AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue });
  };
  const timer = setTimeout(say, Math.max(turn === 'latest' ? heardBy - Date.now() : 0, PAUSE));
  return () => clearTimeout(timer);
}

type LiveProps = Omit<ViewProps, 'role'> & {
  /** Said as soon as it appears, too. Without a role only its changes are: it stands on the page from the start. */
  role?: 'alert' | 'status';
  /** What its content tells, for iPhones; nothing where that says itself, or a dialog leads to it. */
  says: string | null | undefined;
  /** What it tells now follows the person's own press on plus or minus. */
  isStepped?: boolean;
};

/** Tells people with a screen reader what has changed, wherever they are on the page. */
export function Live({ role, says, isStepped, ...rest }: LiveProps) {
  const navigation = use(NavigationContext);
  const said = useRef(role ? undefined : says);
  const tell = useEffectEvent((text: typeof says) => {
    if (said.current === text) return;
    said.current = text;
    if (text && navigation?.isFocused() !== false)
      return announce(text, role ? 'next' : isStepped ? 'now' : 'latest');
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
