import { createContext, type Ref, use, useState } from 'react';
import { Dimensions, ScrollView, type ScrollViewProps, type View } from 'react-native';

/** Those that wait to come near, of one scroll view. */
const Waiting = createContext<Set<() => void> | undefined>(undefined);

/** A page's scroll view. React Native has no observer of its own yet, so whoever waits looks whenever it moves or grows. */
export function NearScroll({
  onScroll,
  onContentSizeChange,
  children,
  ...rest
}: ScrollViewProps & { ref?: Ref<ScrollView> }) {
  const [waiting] = useState(() => new Set<() => void>());
  const look = () => {
    for (const each of [...waiting]) each();
  };
  return (
    <ScrollView
      scrollEventThrottle={32}
      {...rest}
      onScroll={event => {
        onScroll?.(event);
        look();
      }}
      onContentSizeChange={(width, height) => {
        onContentSizeChange?.(width, height);
        look();
      }}
    >
      <Waiting value={waiting}>{children}</Waiting>
    </ScrollView>
  );
}

/** Whether a box is in view or close to it, or has been once. Long lists hold only such rows anyway. */
export function useNear() {
  const waiting = use(Waiting);
  const [isNear, setIsNear] = useState(!waiting);
  const box = (view: View | null) => {
    if (isNear || !waiting || !view) return;
    const look = () =>
      view.measureInWindow((_x, top, _width, height) => {
        const screen = Dimensions.get('window').height;
        if (top < 2 * screen && top + height > -screen) setIsNear(true);
      });
    waiting.add(look);
    look();
    return () => void waiting.delete(look);
  };
  return { box, isNear };
}
