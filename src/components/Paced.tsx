import { type ReactNode, useEffectEvent, useLayoutEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { tone } from './colors';

/** Rows that wait to be drawn. Only one is at a time: between them the browser scrolls on and answers. */
const waiting = new Set<() => void>();
let isBusy = false;

function drawNext() {
  const [draw] = waiting;
  isBusy = draw !== undefined;
  if (!draw) return;
  waiting.delete(draw);
  draw();
  requestAnimationFrame(() => setTimeout(drawNext));
}

/** Draws at once unless something else was just drawn; returns how to give up waiting. */
function whenFree(draw: () => void) {
  waiting.add(draw);
  if (!isBusy) drawNext();
  return () => {
    waiting.delete(draw);
  };
}

/** Rows that were drawn keep their height when they wait again. */
const heights = new Map<unknown, number>();

export type PacedProps = {
  id: unknown;
  /** How high such a row usually is. */
  usual?: number;
  children: ReactNode;
};

/**
 * A row of a long list that is drawn when its turn comes. Until then it holds its place, and what it showed before,
 * where the list puts it to use again, stays unseen below.
 */
export function Paced({ id, usual = 440, children }: PacedProps) {
  const [held, setHeld] = useState<Pick<PacedProps, 'id' | 'children'>>({ id: undefined, children: null });
  const isDrawn = held.id === id;
  const draw = useEffectEvent(() => setHeld({ id, children }));
  useLayoutEffect(() => (isDrawn ? undefined : whenFree(() => draw())), [isDrawn]);
  return (
    <View
      aria-busy={isDrawn ? undefined : true}
      onLayout={({ nativeEvent }) => isDrawn && heights.set(id, nativeEvent.layout.height)}
      style={isDrawn ? undefined : [styles.place, { height: heights.get(id) ?? usual }]}
    >
      <View style={isDrawn ? undefined : styles.unseen}>{isDrawn ? children : held.children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { overflow: 'hidden', backgroundColor: tone.mist },
  unseen: { opacity: 0 },
});
