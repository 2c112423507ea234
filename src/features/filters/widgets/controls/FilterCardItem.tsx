import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { optionLabel } from '#/domain/search/filters';
import type { FilterOption } from '#/domain/search/filterTables';
import { isRTL } from '#/platform/direction';
import { inReadingOrder, priceConverter } from '#/services/formats';
import { consts } from '#/services/names/consts';
import { testIds } from '#/services/names/testIds';
import { strings } from '#/services/texts';

export type FilterCardItemProps = {
  item?: FilterOption;
  index?: number;
  /** The filter that the option belongs to: it decides how the option reads. */
  name?: string;
  isActive?: boolean;
  /** Several options can be active at once. */
  isMultiple?: boolean;
  onPress?: (item: FilterOption, index?: number) => void;
  /** Called after `onPress`, where a choice applies at once. */
  confirmFilters?: () => void;
  /** "map_filter" is the look of the sheet over the map. */
  compo?: string;
  isCardImgRequired?: boolean;
  isCardTitleRequired?: boolean;
  isCardSubTitleRequired?: boolean;
  /** The space after the tile. */
  itemSpace?: number;
  wrapperStyle?: StyleProp<ViewStyle>;
  cardTitleStyle?: StyleProp<TextStyle>;
};

/** What a neighbourhood costs at least. */
function priceFrom({ ar, en, conversionPrice }: FilterOption) {
  if (conversionPrice === undefined) return undefined;
  const { currenyType = '' } = (isRTL() ? ar : en) ?? {};
  return `${strings('filter.startFrom')}\n${priceConverter(conversionPrice)} ${currenyType}`;
}

/** One option of a filter as a tile. */
export function FilterCardItem({
  item = {},
  index,
  name = '',
  isActive = false,
  isMultiple = true,
  onPress,
  confirmFilters,
  compo,
  isCardImgRequired = true,
  isCardTitleRequired = true,
  isCardSubTitleRequired = true,
  itemSpace = 16,
  wrapperStyle,
  cardTitleStyle,
}: FilterCardItemProps) {
  const isOnMap = compo === 'map_filter';
  const isStatus = name === consts.PROPPERTY_STATUS;
  // Side by side, status tiles are the halves of one switch.
  const look = isStatus && !isOnMap ? SWITCH : TILE;
  const subTitle = isCardSubTitleRequired && name === consts.NEIGHBORHOODS ? priceFrom(item) : undefined;
  const ink = { color: isActive ? tone.accent : tone.quiet };
  return (
    <Touch
      role={isMultiple && !isStatus ? 'checkbox' : 'radio'}
      aria-checked={isActive}
      testID={isOnMap ? testIds.mapCardFilterItem : testIds.cardFilterItem}
      onPress={() => {
        onPress?.(item, index);
        confirmFilters?.();
      }}
      style={[
        styles.tile,
        look[isActive ? 'active' : 'free'],
        { marginEnd: isStatus ? 0 : itemSpace },
        wrapperStyle,
      ]}
    >
      {isCardImgRequired ? (
        <Picture source={item.propertyIcon} size={isOnMap ? 25 : 20} tint={ink.color} />
      ) : null}
      {isCardTitleRequired ? (
        <Text numberOfLines={2} style={[styles.title, isActive && styles.strong, ink, cardTitleStyle]}>
          {inReadingOrder(optionLabel(item, name) ?? '')}
        </Text>
      ) : null}
      {subTitle ? <Text style={[styles.subTitle, isActive && styles.strong, ink]}>{subTitle}</Text> : null}
    </Touch>
  );
}

const TILE = StyleSheet.create({
  free: { borderColor: tone.edge, backgroundColor: tone.white },
  active: { borderColor: tone.accent, backgroundColor: tone.accentTint },
});
const SWITCH = StyleSheet.create({
  free: { borderColor: tone.mist, backgroundColor: tone.mist },
  active: { borderColor: tone.mist, backgroundColor: tone.white },
});

const styles = StyleSheet.create({
  tile: {
    minWidth: 56,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 12,
  },
  title: { ...fontSize.fontSizeRegular(), textAlign: 'center' },
  subTitle: { ...fontSize.fontSizeSmall(), textAlign: 'center' },
  strong: fonts.fontFamilyMedium(),
});
