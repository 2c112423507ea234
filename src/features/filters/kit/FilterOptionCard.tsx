import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { SideScroll } from '#/components/lists/SideScroll';
import { tone } from '#/components/theme/colors';
import { choose, type FilterOption, type Options } from '#/domain/search/filters';
import { consts } from '#/services/names/consts';
import { FilterCardItem } from '../widgets/controls/FilterCardItem';
import { TextWithSubtitle } from '../widgets/controls/rangeInputs';

export type FilterOptionCardProps = {
  filterOptionData?: Options;
  /** All furnishings, where the card shows only some of them: of all together at most one is chosen. */
  furnishingData?: Options;
  name?: string;
  /** Takes all options as they are marked after a tap. */
  selectedFilterOption?: (options: Options, name: string) => void;
  isMultipalSelection?: boolean;
  /** A second tap on the only one that is chosen takes it back. */
  isMinimumOneSingleSelection?: boolean;
  /** "map_filter" is the look of the panel below a filter bar. */
  compo?: string;
  subTitle?: string;
  isShowFilterOptionCard?: boolean;
  wrapperStyle?: StyleProp<ViewStyle>;
  cardTitleStyle?: StyleProp<TextStyle>;
  itemSpace?: number;
};

/** The options of one filter as tiles, of which one, at most one or any number can be chosen. */
export function FilterOptionCard({
  filterOptionData = [],
  furnishingData = filterOptionData,
  name = '',
  selectedFilterOption,
  isMultipalSelection = false,
  isMinimumOneSingleSelection = false,
  compo,
  subTitle,
  isShowFilterOptionCard = true,
  ...looks
}: FilterOptionCardProps) {
  if (!isShowFilterOptionCard) return null;
  const isStatus = name === consts.PROPPERTY_STATUS;
  const mode = isMultipalSelection ? 'many' : isMinimumOneSingleSelection ? 'atMostOne' : 'one';
  const press = ({ id, selected }: FilterOption) => {
    if (!isStatus || !selected) selectedFilterOption?.(choose(furnishingData, id, mode), name);
  };
  const tiles = filterOptionData.map(option => (
    <FilterCardItem
      key={option.id}
      item={option}
      name={name}
      isActive={option.selected}
      isMultiple={isMultipalSelection}
      isCardImgRequired={!isStatus}
      onPress={press}
      compo={compo}
      {...looks}
    />
  ));
  const role = isMultipalSelection ? 'group' : 'radiogroup';
  return (
    <>
      {subTitle ? <TextWithSubtitle subTitle={subTitle} /> : null}
      {isStatus ? (
        <View role={role} style={compo === 'map_filter' ? styles.list : styles.halves}>
          {tiles}
        </View>
      ) : (
        <SideScroll role={role} inset={16}>
          {tiles}
        </SideScroll>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  list: { gap: 8 },
  halves: {
    flexDirection: 'row',
    alignSelf: 'center',
    padding: 3,
    borderRadius: 12,
    backgroundColor: tone.mist,
  },
});
