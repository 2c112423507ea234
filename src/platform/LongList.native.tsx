import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { type ComponentProps, useImperativeHandle, useRef } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import type { LongListProps } from './listTypes';

/** A phone may yet tell the size of a row that a shorter list has lost, which the library takes for an error. */
function Cell({ onLayout, ...rest }: ComponentProps<typeof View>) {
  const tellSize = (event: LayoutChangeEvent) => {
    try {
      onLayout?.(event);
    } catch (error) {
      if (!String(error).includes('out of bounds')) throw error;
    }
  };
  return <View {...rest} onLayout={tellSize} />;
}

/** A virtual list that recycles its rows. */
export function LongList<Row>({
  ref,
  rows,
  draw,
  keyOf,
  kindOf,
  head,
  face,
  foot,
  onEnd,
  onMove,
  pull,
  contentStyle,
  testID,
}: LongListProps<Row>) {
  const list = useRef<FlashListRef<Row>>(null);
  useImperativeHandle(ref, () => ({
    toStart: () => list.current?.scrollToOffset({ offset: 0, animated: false }),
  }));
  return (
    <FlashList
      ref={list}
      testID={testID}
      data={rows}
      renderItem={({ item, index }) => <>{draw(item, index)}</>}
      // The library also asks for rows that a shorter list has just lost.
      keyExtractor={(row: Row | undefined, index) => String(row === undefined ? index : keyOf(row, index))}
      getItemType={kindOf}
      CellRendererComponent={Cell}
      ListHeaderComponent={head}
      ListEmptyComponent={face}
      ListFooterComponent={foot}
      onEndReached={onEnd}
      onEndReachedThreshold={1}
      refreshing={pull?.isBusy}
      onRefresh={pull?.onPull}
      progressViewOffset={pull?.top}
      onScroll={onMove && (({ nativeEvent }) => onMove(nativeEvent.contentOffset.y))}
      scrollEventThrottle={16}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      // What stands in place of the rows may fill the view.
      contentContainerStyle={rows.length ? contentStyle : [contentStyle, styles.filled]}
    />
  );
}

const styles = StyleSheet.create({ filled: { flexGrow: 1 } });
