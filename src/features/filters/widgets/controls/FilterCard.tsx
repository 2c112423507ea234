import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { testIds } from '#/services/names/testIds';

export type FilterCardProps = {
  filterTitle?: string;
  isfilterHeaderRequired?: boolean;
  /** The space above the title, which the units of a project leave out. */
  verticalHeight?: number;
  unitDetailPage?: boolean;
  /** The space between the title and the content. */
  childTopPadding?: number;
  filterChild?: ReactNode;
  isHideFilterCard?: boolean;
  filterTitleStyle?: StyleProp<TextStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
};

/** A titled section of a filter page. */
export function FilterCard({
  filterTitle = 'filterTitle',
  isfilterHeaderRequired = true,
  verticalHeight = 24,
  unitDetailPage = false,
  childTopPadding = 8,
  filterChild,
  isHideFilterCard = false,
  filterTitleStyle,
  wrapperStyle,
}: FilterCardProps) {
  if (isHideFilterCard) return null;
  return (
    <View
      testID={testIds.singleCardFilter}
      style={[{ paddingTop: unitDetailPage ? 0 : verticalHeight }, wrapperStyle]}
    >
      {isfilterHeaderRequired ? (
        <Text role="heading" numberOfLines={1} style={[styles.title, filterTitleStyle]}>
          {filterTitle}
        </Text>
      ) : null}
      <View style={{ height: childTopPadding }} />
      {filterChild}
    </View>
  );
}

const styles = StyleSheet.create({
  title: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeMedium(),
    marginHorizontal: 16,
    color: tone.ink,
  },
});
