import type { ReactElement, ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type LongListHandle = { toStart: () => void };

/** The props of a virtual list with endless scrolling. */
export type LongListProps<Row> = {
  ref?: Ref<LongListHandle>;
  rows: readonly Row[];
  draw: (row: Row, index: number) => ReactNode;
  keyOf: (row: Row, index: number) => string | number;
  /** Views are recycled among rows of the same kind. */
  kindOf?: (row: Row) => string;
  /** The estimated row height, which browsers reserve for rows not rendered yet. */
  rowHeight: number;
  head?: ReactElement | null;
  /** Rendered while there are no rows. */
  face?: ReactElement | null;
  foot?: ReactElement | null;
  onEnd?: () => void;
  onMove?: (y: number) => void;
  /** Pull to refresh; phones only. */
  pull?: { isBusy: boolean; onPull: () => void; top: number };
  contentStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A scroller's offset, content width and visible width. Offsets count from the start edge. */
export type SidePlace = { x: number; whole: number; seen: number };

export type SideScrollerHandle = {
  place: () => SidePlace;
  scrollTo: (x: number, isAnimated: boolean) => void;
};

/** The props of a horizontal scroller. */
export type SideScrollerProps = {
  ref?: Ref<SideScrollerHandle>;
  onMove?: (place: SidePlace) => void;
  /** The initial offset. */
  start?: number;
  /** Padding before the first child and after the last. */
  inset?: number;
  /** Its children are pages of this width with the style `PAGE`: it stops at each, however quick the swipe was. */
  page?: number;
  isFixed?: boolean;
  role?: 'group' | 'radiogroup';
  label?: string;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};
