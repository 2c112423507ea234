import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from './Text';

type PropertyTypeProps = {
  /** The tags, as texts or as records with a name. */
  propertyFurnished?: readonly (string | { name?: string })[];
  containerStyle?: StyleProp<ViewStyle>;
};

/** The tags of a listing in one line, with a star between two. */
export const PropertyType = ({ propertyFurnished = [], containerStyle }: PropertyTypeProps) =>
  propertyFurnished.length ? (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={[styles.band, containerStyle]}
      contentContainerStyle={styles.content}
    >
      <Text numberOfLines={1} style={styles.text}>
        {propertyFurnished.map(tag => (typeof tag === 'string' ? tag : tag.name)).join('  ✱  ')}
      </Text>
    </ScrollView>
  ) : null;

const styles = StyleSheet.create({
  band: { flexGrow: 0, height: 35, backgroundColor: tone.page },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  text: {
    ...fonts.fontFamilySemiBold(),
    ...fontSize.fontSizeSmallRegular(),
    color: tone.quiet,
  },
});
