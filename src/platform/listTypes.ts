import type { ReactElement, ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type LongListHandle = { toStart: () => void };

/** A list that goes on as long as one scrolls. */
export type LongListProps<Row> = {
  ref?: Ref<LongListHandle>;
  rows: readonly Row[];
  draw: (row: Row, index: number) => ReactNode;
  keyOf: (row: Row, index: number) => string | number;
  /** Rows of one kind take each other's place while one scrolls. */
  kindOf?: (row: Row) => string;
  /** About how high a row is: browsers keep this room for one that they have not drawn yet. */
  rowHeight: number;
  head?: ReactElement | null;
  /** Stands in place of the rows. */
  face?: ReactElement | null;
  foot?: ReactElement | null;
  onEnd?: () => void;
  onMove?: (y: number) => void;
  /** Pulling the list down asks anew; browsers have no such pull. */
  pull?: { isBusy: boolean; onPull: () => void; top: number };
  contentStyle?: StyleProp<ViewStyle>;
  testID?: string;
};

/** Where a row stands, how long it is, and how much of it is seen. Places count from the start of the line. */
export type SidePlace = { x: number; whole: number; seen: number };

export type SideScrollerHandle = {
  place: () => SidePlace;
  scrollTo: (x: number, isAnimated: boolean) => void;
};

/** A row that is swiped. */
export type SideScrollerProps = {
  ref?: Ref<SideScrollerHandle>;
  onMove?: (place: SidePlace) => void;
  /** Where it stands at first. */
  start?: number;
  /** Room before the first and after the last of its children. */
  inset?: number;
  /** Its children are pages of this width with the style `PAGE`: it stops at each, however quick the swipe was. */
  page?: number;
  isFixed?: boolean;
  role?: 'group' | 'radiogroup';
  label?: string;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};
