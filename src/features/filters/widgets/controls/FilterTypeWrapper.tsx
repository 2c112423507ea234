import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Chips } from '#/components/choices/Chips';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import type { Id } from '#/domain/listing/listingRecord';
import { choose, type Options, optionLabel } from '#/domain/search/filters';
import { inReadingOrder } from '#/services/formats';
import { testIds } from '#/services/names/testIds';

type FilterTypeWrapperProps = {
  data: Options;
  /** Gets all options with their marks after a tap. */
  setData: (data: Options) => void;
  /** The filter that the options belong to: it decides how they read. */
  name: string;
  mainTitle?: string;
  isMultipleSelection?: boolean;
  /** Called after `setData`, with the tapped option where several can be chosen. */
  handleSrpSelection?: (id?: Id) => void;
  containerStyle?: StyleProp<ViewStyle>;
  textStyleProp?: StyleProp<TextStyle>;
  flatListContainerStyle?: StyleProp<ViewStyle>;
};

/** The options of one filter as a row of chips. */
export function FilterTypeWrapper({
  data,
  setData,
  name,
  mainTitle,
  isMultipleSelection = false,
  handleSrpSelection,
  containerStyle,
  textStyleProp,
  flatListContainerStyle,
}: FilterTypeWrapperProps) {
  const chosen = data.flatMap(({ id, selected }) => (selected && id !== undefined ? id : []));
  return (
    <View testID={testIds.rootViewFilterTypeWrapper}>
      {mainTitle ? (
        <Text role="heading" testID={testIds.mainTextFilterTypeWrapper} style={styles.title}>
          {mainTitle}
        </Text>
      ) : null}
      <Chips
        // Other options start at the beginning of their row.
        key={data.map(({ id }) => id).join()}
        scrolls
        label={mainTitle}
        options={data.map(option => ({
          id: option.id,
          text: inReadingOrder(optionLabel(option, name) ?? ''),
          testID: testIds.filterTypeSingleItem,
        }))}
        chosen={isMultipleSelection ? chosen : (chosen[0] ?? null)}
        onChoose={({ id }) => {
          setData(choose(data, id, isMultipleSelection ? 'many' : 'atMostOne'));
          handleSrpSelection?.(isMultipleSelection ? id : undefined);
        }}
        style={[styles.row, flatListContainerStyle]}
        chipStyle={containerStyle}
        textStyle={textStyleProp}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeMedium(),
    marginBottom: 12,
    paddingHorizontal: 16,
    color: tone.ink,
  },
  row: { paddingHorizontal: 16 },
});
