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
  head?: ReactElement | null;
  /** Stands in place of the rows. */
  face?: ReactElement | null;
  foot?: ReactElement | null;
  onEnd: () => void;
  onMove?: (y: number) => void;
  /** Pulling the list down asks anew; browsers have no such pull. */
  pull?: { isBusy: boolean; onPull: () => void; top: number };
  contentStyle?: StyleProp<ViewStyle>;
  testID?: string;
};
