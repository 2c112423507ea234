import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { fontSize } from '#/components/theme/theme';
import { choose, type Options } from '#/domain/search/filters';
import type { FilterOption } from '#/domain/search/filterTables';
import { useWindowWidth } from '#/platform/windowSize';
import { same } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { FilterCardItem, type FilterCardItemProps } from '../controls/FilterCardItem';

type TilesProps = { options: Options; onChange: (options: Options) => void };
type GroupProps = TilesProps & {
  name: string;
  /** The share of a row that an option takes. */
  shareOf: (option: FilterOption) => StyleProp<ViewStyle>;
} & Pick<FilterCardItemProps, 'wrapperStyle' | 'cardTitleStyle'>;

/** Tiles in rows; any number can be chosen. */
const Tiles = ({ options, onChange, name, shareOf, ...looks }: GroupProps) => (
  <View role="group" style={styles.tiles}>
    {options.map(option => (
      <View key={option.id} style={shareOf(option)}>
        <FilterCardItem
          item={option}
          name={name}
          isActive={option.selected}
          onPress={({ id }) => onChange(choose(options, id, 'many'))}
          itemSpace={0}
          {...looks}
        />
      </View>
    ))}
  </View>
);

/** The types of homes in equal tiles. */
export function TypeTiles(props: TilesProps) {
  // A fifth of a narrower phone breaks "townhouse" in two.
  const share = useWindowWidth() < 390 ? styles.quarter : styles.fifth;
  return (
    <Tiles
      {...props}
      name={consts.PROPPERTY_TYPE}
      shareOf={() => share}
      wrapperStyle={styles.type}
      cardTitleStyle={styles.small}
    />
  );
}

/** The numbers of bedrooms, led by the studio, which is wider. */
export const BedroomTiles = (props: TilesProps) => (
  <Tiles
    {...props}
    name={consts.BEDROOMS}
    shareOf={({ id }) => (same(id, 0) ? styles.studio : styles.sixth)}
    wrapperStyle={styles.number}
  />
);

const styles = StyleSheet.create({
  // The space between tiles is theirs, so that their shares fill a row.
  tiles: { flexDirection: 'row', flexWrap: 'wrap', margin: -4 },
  quarter: { width: '25%', padding: 4 },
  fifth: { width: '20%', padding: 4 },
  type: { minWidth: 0, aspectRatio: 1, gap: 2, paddingHorizontal: 2, paddingVertical: 2 },
  small: fontSize.fontSizelittleSmall(),
  sixth: { width: `${100 / 6}%`, padding: 4 },
  studio: { width: `${100 / 3}%`, padding: 4 },
  number: { minWidth: 0, height: 48, paddingHorizontal: 2 },
});
