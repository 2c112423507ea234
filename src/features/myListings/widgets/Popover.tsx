import { type ReactNode, useRef } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { Bubble, type BubbleHandle } from '#/components/notices/Bubble';
import { faded, tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { useWindowHeight } from '#/platform/windowSize';

type Row = {
  key: number;
  icon: ReactNode;
  text: string;
  isChosen?: boolean;
  disabled?: boolean;
  onPress: () => void;
};
type PopoverProps = {
  label: string;
  rows: Row[];
  /** Its anchor is in the header, so the menu may take more than half the window. */
  isAtTop?: boolean;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** A menu that opens beside its children when they are pressed. */
export function Popover({ label, rows, isAtTop, style, children }: PopoverProps) {
  const bubble = useRef<BubbleHandle>(null);
  // At this height it fits on one side of its anchor, wherever that is.
  const maxHeight = useWindowHeight() * (isAtTop ? 0.65 : 0.5) - 44;
  return (
    <Bubble
      ref={bubble}
      label={label}
      anchor={children}
      anchorStyle={style}
      hasPointer={false}
      ground={tone.white}
      boxStyle={styles.box}
      text={
        <ScrollView role="menu" style={{ maxHeight }}>
          {rows.map(({ key, icon, text, isChosen, disabled, onPress }, index) => (
            <Touch
              key={key}
              isLarge
              role="menuitem"
              disabled={disabled}
              onPress={() => bubble.current?.closeThen(onPress)}
              style={[styles.row, index > 0 && styles.parted, disabled && styles.off]}
            >
              {icon}
              <Text numberOfLines={1} style={[styles.text, isChosen && styles.chosen]}>
                {text}
              </Text>
            </Touch>
          ))}
        </ScrollView>
      }
    />
  );
}

const styles = StyleSheet.create({
  box: {
    width: 244,
    paddingHorizontal: 0,
    paddingVertical: 0,
    borderWidth: 1,
    borderColor: tone.line,
    borderRadius: 12,
    boxShadow: `0 8px 24px ${faded(tone.ink, 0.16)}`,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, marginHorizontal: 16 },
  parted: { borderTopWidth: 1, borderColor: tone.line },
  off: { opacity: 0.4 },
  text: { ...fontSize.fontSizeRegular(), flexShrink: 1 },
  chosen: { ...fonts.fontFamilySemiBold(), color: tone.accent },
});
