import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Press } from '#/components/buttons/Press';
import type { SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { resultsMode } from '#/features/filters/modes';
import { FilterSheet } from '#/features/filters/widgets/FilterSheet';
import { strings } from '#/services/texts';
import { SrpNewHeader } from '../widgets/SrpNewHeader';

type MapProps = { toggleListMap: (shown: { projectList: boolean }) => void };

/** Stands in for the map of the results, which is not built yet, under its own name. */
export function ComingMap({ toggleListMap }: MapProps) {
  const filters = useRef<SheetHandle>(null);
  return (
    <View style={styles.page}>
      <SrpNewHeader handleFilterPress={() => filters.current?.open()} />
      <View style={styles.body}>
        <Text role="heading" style={styles.title}>
          {strings('search.mapView')}
        </Text>
        <Press
          look="outlined"
          icon={ICONOGRAPHY.LIST}
          text={strings('search.listViewBtn')}
          onPress={() => toggleListMap({ projectList: true })}
        />
      </View>
      <FilterSheet ref={filters} mode={resultsMode} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge(), color: tone.ink },
});
