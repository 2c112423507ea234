import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import type { SortOption } from '#/domain/search/filterTables';
import { strings, type TextKey } from '#/services/texts';

type ViewBarProps = {
  /** Without it there is no map button. */
  onPressViewMap?: () => void;
  sortBy?: SortOption;
  onPressSort: () => void;
};

/** Floats over the end of a list: the same results on the map, or in another order. */
export function ViewBar({ onPressViewMap, sortBy, onPressSort }: ViewBarProps) {
  return (
    <View style={styles.layer}>
      <View style={styles.bar}>
        {onPressViewMap ? (
          <>
            <Press
              look="dark"
              icon={ICONOGRAPHY.MAP_VIEW}
              text={strings('search.viewMapBtn')}
              textStyle={styles.text}
              onPress={onPressViewMap}
              style={styles.button}
            />
            <View style={styles.line} />
          </>
        ) : null}
        <Press
          look="dark"
          icon={ICONOGRAPHY.SORTING}
          text={strings((sortBy?.title as TextKey) || 'search.sortByBtn')}
          textStyle={styles.text}
          onPress={onPressSort}
          style={styles.button}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    bottom: 16,
    start: 0,
    end: 0,
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: 24,
    backgroundColor: tone.ink,
    boxShadow: '0 6px 16px rgba(22, 26, 51, 0.28)',
  },
  button: { minHeight: 46, borderRadius: 0 },
  line: { width: 1, height: 20, backgroundColor: tone.slate },
  text: fontSize.fontSizeRegular(),
});
