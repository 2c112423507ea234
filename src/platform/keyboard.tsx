import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps, View, type ViewProps } from 'react-native';

/** A view that keeps its content above the keyboard. Browsers do that themselves. */
export const KeyboardRoom = (props: ViewProps) => <View {...props} />;

/** A scroll view that keeps the focused field in view and lets taps through while the keyboard shows. */
export const FormScroll = (props: ScrollViewProps & { ref?: Ref<ScrollView> }) => <ScrollView {...props} />;
