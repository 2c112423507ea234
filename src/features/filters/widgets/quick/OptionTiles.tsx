import { StyleSheet, View } from 'react-native';
import { fontSize } from '#/components/theme/theme';
import { choose, type Options } from '#/domain/search/filters';
import { useWindowWidth } from '#/platform/windowSize';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { FilterCardItem } from '../controls/FilterCardItem';

type TilesProps = { options: Options; onChange: (options: Options) => void };

/** The types of homes in rows of equal tiles; any number can be chosen. */
export function TypeTiles({ options, onChange }: TilesProps) {
  const isNarrow = useWindowWidth() < 360;
  return (
    <View role="group" style={styles.tiles}>
      {options.map(option => (
        <View key={option.id} style={isNarrow ? styles.quarter : styles.fifth}>
          <FilterCardItem
            item={option}
            name={consts.PROPPERTY_TYPE}
            isActive={option.selected}
            onPress={({ id }) => onChange(choose(options, id, 'many'))}
            itemSpace={0}
            wrapperStyle={styles.type}
            cardTitleStyle={styles.small}
          />
        </View>
      ))}
    </View>
  );
}

/** The numbers of bedrooms, led by the studio, which is wider. */
export const BedroomTiles = ({ options, onChange }: TilesProps) => (
  <View role="group" style={styles.tiles}>
    {options.map(option => (
      <View key={option.id} style={same(option.id, 0) ? styles.studio : styles.sixth}>
        <FilterCardItem
          item={option}
          name={consts.BEDROOMS}
          isActive={option.selected}
          onPress={({ id }) => onChange(choose(options, id, 'many'))}
          itemSpace={0}
          wrapperStyle={styles.number}
        />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  // The space between tiles is theirs, so that their shares fill a row.
  tiles: { flexDirection: 'row', flexWrap: 'wrap', margin: -4 },
  quarter: { width: '25%', padding: 4 },
  fifth: { width: '20%', padding: 4 },
  type: { minWidth: 0, aspectRatio: 1, gap: 4, paddingHorizontal: 2, paddingVertical: 2 },
  small: fontSize.fontSizelittleSmall(),
  sixth: { width: `${100 / 6}%`, padding: 4 },
  studio: { width: `${100 / 3}%`, padding: 4 },
  number: { minWidth: 0, height: 48, paddingHorizontal: 2 },
});
