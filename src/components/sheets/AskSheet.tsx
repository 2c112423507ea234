import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press, type PressProps } from '#/components/buttons/Press';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { FormScroll } from '#/platform/keyboard';
import { Sheet, type SheetProps } from './Sheet';

export type AskSheetProps = SheetProps & {
  text?: string | null;
  /** The primary button first. The caller closes the sheet after a press. */
  buttons: PressProps[];
};

const LOOKS = ['filled', 'plain'] as const;

/** A confirmation sheet, with room for more content than an alert. */
export const AskSheet = ({ text, buttons, children, ...rest }: AskSheetProps & { children?: ReactNode }) => (
  <Sheet {...rest}>
    <FormScroll contentContainerStyle={styles.body}>
      {text ? <Text style={styles.text}>{text}</Text> : null}
      {children}
      <View style={styles.buttons}>
        {buttons.map((button, index) => (
          <Press key={button.text} look={LOOKS[Math.min(index, 1)]} {...button} />
        ))}
      </View>
    </FormScroll>
  </Sheet>
);

const styles = StyleSheet.create({
  body: { gap: 16, paddingHorizontal: 16, paddingBottom: 16 },
  text: { ...fontSize.fontSizeMedium(), lineHeight: 24, color: tone.quiet },
  buttons: { gap: 8, marginTop: 8 },
});
