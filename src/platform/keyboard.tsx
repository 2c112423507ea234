import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps, View, type ViewProps } from 'react-native';
import { bringsKeyboard } from './focus';

/** Puts the keyboard away. Returns whether there was one. */
export function dismissKeyboard() {
  const held = globalThis.document?.activeElement as HTMLElement | null;
  if (!held || !bringsKeyboard(held)) return false;
  held.blur();
  return true;
}

/** A view that keeps its content above the keyboard. Browsers do that themselves. */
export const KeyboardRoom = (props: ViewProps) => <View {...props} />;

/** A scroll view that keeps the focused field in view and lets taps through while the keyboard shows. */
export const FormScroll = (props: ScrollViewProps & { ref?: Ref<ScrollView> }) => <ScrollView {...props} />;
