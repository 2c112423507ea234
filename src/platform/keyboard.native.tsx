import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  Keyboard,
  type KeyboardEvent,
  ScrollView,
  type ScrollViewProps,
  TextInput,
  View,
  type ViewProps,
} from 'react-native';
import { device } from './device';

/** Puts the keyboard away. Returns whether there was one. */
export function dismissKeyboard() {
  const isUp = Keyboard.isVisible();
  Keyboard.dismiss();
  return isUp;
}

/** Where the keyboard starts on the screen; 0 while it is hidden, and on iOS with cross-fade transitions. */
function useKeyboardTop() {
  // A page may open while the keyboard is up already, and Android then sends no event.
  const [top, setTop] = useState(() => Keyboard.metrics()?.screenY ?? 0);
  useEffect(() => {
    const isIos = device.os === 'ios';
    const move = (event: KeyboardEvent, to: number) => {
      if (isIos) Keyboard.scheduleLayoutAnimation(event);
      setTop(to);
    };
    const subscriptions = [
      Keyboard.addListener(isIos ? 'keyboardWillShow' : 'keyboardDidShow', event =>
        move(event, event.endCoordinates.screenY),
      ),
      Keyboard.addListener(isIos ? 'keyboardWillHide' : 'keyboardDidHide', event => move(event, 0)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return top;
}

/**
 * A view that keeps its content above the keyboard; edge to edge, Android no longer resizes the window for it.
 * `KeyboardAvoidingView` won't do: it takes its place in its parent for its place on the screen, which is wrong below
 * a header or the offline banner, and it misses a keyboard that is up when it mounts.
 */
export function KeyboardRoom({ style, ...rest }: ViewProps) {
  const view = useRef<View>(null);
  const [bottom, setBottom] = useState(0);
  const top = useKeyboardTop();
  return (
    <View
      {...rest}
      ref={view}
      onLayout={() =>
        view.current?.measure((_x, _y, _width, height, _pageX, pageY) => setBottom(pageY + height))
      }
      style={[style, { paddingBottom: top ? Math.max(bottom - top, 0) : 0 }]}
    />
  );
}

/** Room below the focused field, for its outline and error message. */
const BELOW_FIELD = 40;

/** A scroll view that keeps the focused field in view and lets taps through while the keyboard shows. */
export function FormScroll({
  ref,
  onLayout,
  onScroll,
  ...rest
}: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const scroll = useRef<ScrollView>(null);
  useImperativeHandle(ref, () => scroll.current as ScrollView);
  const content = useRef<View>(null);
  const offset = useRef(0);
  const room = useRef(0);
  // Android's scroll view follows the focused field, also when it shrinks; that of iOS does not.
  const revealField = () => {
    if (device.os !== 'ios' || !content.current) return;
    TextInput.State.currentlyFocusedInput()?.measureLayout(
      content.current,
      (_x, top, _width, height) => {
        const y = Math.min(top + height + BELOW_FIELD - room.current, top);
        if (y > offset.current) scroll.current?.scrollTo({ y });
      },
      // The field is outside this view.
      () => {},
    );
  };
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      {...rest}
      ref={scroll}
      innerViewRef={content as ScrollViewProps['innerViewRef']}
      onFocus={revealField}
      onLayout={event => {
        room.current = event.nativeEvent.layout.height;
        revealField();
        onLayout?.(event);
      }}
      onScroll={event => {
        offset.current = event.nativeEvent.contentOffset.y;
        onScroll?.(event);
      }}
    />
  );
}
