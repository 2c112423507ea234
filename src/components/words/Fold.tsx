import { type ReactNode, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { Press } from '#/components/buttons/Press';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { strings } from '#/services/texts';
import { lengthOf, RichText } from './RichText';

export type FoldProps = {
  /** Plain text, markup, or rendered rows. */
  text?: string | null;
  rows?: readonly ReactNode[];
  /** How many characters or rows show at first. */
  limit: number;
  /** Where "more" shows the rest: in place, in a sheet or on a page. */
  more?: 'here' | 'sheet' | 'page';
  /** The title of the sheet. */
  title?: string;
  /** Opens the page. */
  onMore?: () => void;
  /** Called once "less" has folded it again, with the change of its height: what lies below has moved up by that. */
  onFold?: (change: number) => void;
  style?: StyleProp<ViewStyle>;
};

/** Truncated content with a "more" link. */
export function Fold({ text, rows = [], limit, more = 'here', title, onMore, onFold, style }: FoldProps) {
  const sheet = useRef<SheetHandle>(null);
  const [isOpen, setIsOpen] = useState(false);
  const isLong = (text ? lengthOf(text) : rows.length) > limit;
  const part = (limit?: number) =>
    text ? <RichText markup={text} limit={limit} /> : <View style={style}>{rows.slice(0, limit)}</View>;
  const go = {
    here: () => setIsOpen(!isOpen),
    sheet: () => sheet.current?.open(),
    page: () => onMore?.(),
  }[more];
  const openHeight = useRef(0);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (!isOpen && openHeight.current) onFold?.(layout.height - openHeight.current);
    openHeight.current = isOpen ? layout.height : 0;
  };
  return (
    <View onLayout={measure}>
      {part(isOpen ? undefined : limit)}
      {isLong ? (
        <Press
          text={strings(isOpen ? 'propertyInfo.seeLess' : 'propertyInfo.seeMore')}
          aria-expanded={more === 'here' ? isOpen : undefined}
          onPress={go}
          style={styles.more}
        />
      ) : null}
      {isLong && more === 'sheet' ? (
        <Sheet ref={sheet} title={title}>
          <ScrollView contentContainerStyle={styles.all}>{part()}</ScrollView>
        </Sheet>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  more: { alignSelf: 'flex-start', paddingVertical: 10, backgroundColor: tone.clear },
  all: { paddingHorizontal: 16, paddingBottom: 24 },
});
