import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { shallowEqual } from 'react-redux';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { getLocationInfoValue } from '#/domain/places/places';
import { SortingList } from '#/features/filters/widgets/SortingList';
import { selectSearch } from '#/features/search/selectors';
import { readCopy } from '#/features/search/state/copies';
import { consts } from '#/services/names/consts';
import { strings, type TextKey } from '#/services/texts';
import { useApp } from '#/state/actions';

type ViewBarProps = { onPressViewMap: () => void };

/** Lies over the end of the list: the same results on the map, or in another order. Commercial listings have no map. */
export function ViewBar({ onPressViewMap }: ViewBarProps) {
  const sheet = useRef<SheetHandle>(null);
  const sortBy = useApp(state => selectSearch(state).sortBy);
  const hasMap = useApp(state => readCopy(state, 'results').category !== consts.COMMERCIAL);
  const eventParam = useApp(state => getLocationInfoValue(readCopy(state, 'results').places), shallowEqual);
  return (
    <View style={styles.layer}>
      <View style={styles.bar}>
        {hasMap ? (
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
          onPress={() => sheet.current?.open()}
          style={styles.button}
        />
      </View>
      <SortingList ref={sheet} eventParam={eventParam} />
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
