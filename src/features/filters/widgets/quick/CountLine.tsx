import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { PROPERTY_SORT_BY, type SortOption } from '#/domain/search/filterTables';
import { SingleFeildSkeleton } from '#/features/listings/widgets/placeholders';
import type { EventParams } from '#/services/names/params';
import { strings, type TextKey } from '#/services/texts';
import { SortSheet } from './SortSheet';

type CountLineProps = {
  /** How many listings there are, and where. */
  text: string;
  isLoading?: boolean;
  sortBy?: SortOption;
  onSort: (option: SortOption) => void;
  eventParam?: EventParams;
};

/** What a list holds, and the order that it stands in, which a press changes. */
export function CountLine({
  text,
  isLoading,
  sortBy = PROPERTY_SORT_BY,
  onSort,
  eventParam,
}: CountLineProps) {
  const sheet = useRef<SheetHandle>(null);
  const order = strings(sortBy.title as TextKey);
  return (
    <View style={styles.line}>
      <View style={styles.text}>
        {isLoading ? (
          <SingleFeildSkeleton />
        ) : (
          <Text numberOfLines={2} style={styles.count}>
            {text}
          </Text>
        )}
      </View>
      <Press
        look="link"
        aria-label={`${strings('filter.sortBy')}: ${order}`}
        icon={ICONOGRAPHY.SORTING}
        text={order}
        textStyle={styles.order}
        onPress={() => sheet.current?.open()}
        style={styles.sort}
      />
      <SortSheet ref={sheet} chosen={sortBy} onChoose={onSort} eventParam={eventParam} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: 16 },
  text: { flex: 1 },
  count: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeMedium(), color: tone.ink },
  sort: { minHeight: 44, paddingHorizontal: 0 },
  order: fontSize.fontSizeRegular(),
});
