import { createContext, type ReactNode, type Ref, use } from 'react';
import { type ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FieldOrder } from '#/components/fields/order';
import { InSheet } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { device } from '#/platform/device';
import { FormScroll, KeyboardRoom } from '#/platform/keyboard';

type PartProps = { style?: StyleProp<ViewStyle>; children?: ReactNode };

/**
 * The frame of a page, above all of one with fields. It keeps its content above the keyboard; in a sheet, the sheet
 * does. A list that scrolls by itself stands in place of the body.
 *
 *     <Page>
 *       <NewHeader title={…} handleBackNav />
 *       <PageBody>fields</PageBody>
 *       <PageFoot>buttons</PageFoot>
 *     </Page>
 */
export function Page({ style, testID, children }: PartProps & { testID?: string }) {
  const Frame = use(InSheet) ? View : KeyboardRoom;
  return (
    <Frame testID={testID} style={[styles.page, style]}>
      <FieldOrder>{children}</FieldOrder>
    </Frame>
  );
}

/** Whatever stands in a scroller needs none of its own. */
export const InScroller = createContext(false);

/**
 * The scrolling part of a page or sheet: the focused field stays in view, and the first tap reaches a button while the
 * keyboard shows. `style` is that of the content. Without a foot below it, `isLast` keeps it clear of the system bar.
 */
export function PageBody({
  ref,
  style,
  isLast,
  children,
}: PartProps & { ref?: Ref<ScrollView>; isLast?: boolean }) {
  const inset = useBottomInset();
  return (
    <FormScroll
      ref={ref}
      contentContainerStyle={[styles.body, style, isLast && { paddingBottom: inset + 24 }]}
    >
      <InScroller value>{children}</InScroller>
    </FormScroll>
  );
}

/** The bar with a page's main buttons, fixed above the keyboard or the system bar. */
export function PageFoot({ style, children }: PartProps) {
  const paddingBottom = Math.max(useBottomInset(), 16);
  return <View style={[styles.foot, { paddingBottom }, style]}>{children}</View>;
}

const useBottomInset = () => (use(InSheet) ? 0 : device.insets.bottom);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: tone.white },
  body: { gap: 20, padding: 16 },
  foot: {
    gap: 12,
    paddingHorizontal: 16,
    paddingTop: 12,
    borderTopWidth: 1,
    borderColor: tone.line,
    backgroundColor: tone.white,
  },
});
