import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { fontSize, fonts } from '#/components/theme/theme';
import { ComponentDivider } from '#/components/words/Divider';
import { Text } from '#/components/words/Text';

/** How far a detail page's content covers the bottom edge of its media: counters and dots stand above it. */
export const MEDIA_OVERLAP = 16;

type DetailSectionProps = {
  title?: string;
  /** At the end of the title's row, such as a "see all" link or an info button. */
  action?: ReactNode;
  /** The content reaches the screen's edges, as a rail does; the title keeps its insets. */
  isFullWidth?: boolean;
  /** The style of the content. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
};

/** A section of a detail page: the divider above it, its title and the page's insets. */
export const DetailSection = ({
  title,
  action,
  isFullWidth,
  style,
  testID,
  children,
}: DetailSectionProps) => (
  <View testID={testID}>
    <ComponentDivider />
    <View style={styles.section}>
      {title ? (
        <View style={[styles.head, styles.inset]}>
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          {action}
        </View>
      ) : null}
      <View style={[styles.content, !isFullWidth && styles.inset, style]}>{children}</View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 12, paddingVertical: 20 },
  inset: { paddingHorizontal: 16 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1, ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeLarge() },
  content: { gap: 12 },
});
