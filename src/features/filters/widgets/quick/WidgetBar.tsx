import { type ReactNode, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { SideScroll, type SideScrollHandle } from '#/components/lists/SideScroll';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { openIn, type Widgets } from './useWidgetBar';

export type BarWidget = {
  position: number;
  text: string;
  isApplied: boolean;
  icon?: string;
  /** There is nothing to choose from. */
  isDisabled?: boolean;
};
type WidgetBarProps = {
  widgets: readonly BarWidget[];
  widgetStatus: Widgets;
  onPress: (position: number) => void;
  /** Stands before the widgets. */
  before?: ReactNode;
  /** What the open widget shows, over the page below. */
  panel: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** Filters side by side, each with what is chosen; a press opens its panel. */
export function WidgetBar({ widgets, widgetStatus, onPress, before, panel, style }: WidgetBarProps) {
  const row = useRef<SideScrollHandle>(null);
  const widths = useRef<number[]>([]);
  const keepWidth = (at: number) => (event: { nativeEvent: { layout: { width: number } } }) => {
    widths.current[at] = event.nativeEvent.layout.width;
  };
  const press = (position: number, at: number) => {
    // Its neighbour stays in sight.
    const start = widths.current.slice(0, at).reduce((sum, width) => sum + width + GAP, 0);
    row.current?.scrollTo(start);
    onPress(position);
  };
  const isOpen = openIn(widgetStatus) >= 0;
  return (
    <View style={[styles.bar, style]}>
      <SideScroll ref={row} inset={16} style={styles.row} contentStyle={styles.content}>
        {before ? <View onLayout={keepWidth(0)}>{before}</View> : null}
        {widgets.map(({ position, text, isApplied, icon, isDisabled }, index) => {
          const isOpen = widgetStatus[position]?.selected ?? false;
          return (
            <View key={position} onLayout={keepWidth(index + 1)}>
              <Touch
                aria-expanded={isOpen}
                disabled={isDisabled}
                onPress={() => press(position, index)}
                style={[
                  styles.widget,
                  (isOpen || isApplied) && styles.applied,
                  isOpen && styles.open,
                  isDisabled && styles.disabled,
                ]}
              >
                <Text numberOfLines={1} style={[styles.text, (isOpen || isApplied) && styles.strong]}>
                  {text}
                </Text>
                <Glyph
                  name={icon ?? (isOpen ? ICONOGRAPHY.ARROW_TOP : ICONOGRAPHY.CHEVRONDOWN)}
                  size={icon ? 16 : 12}
                  color={isOpen || isApplied ? tone.accent : tone.quiet}
                />
              </Touch>
              {isOpen ? <View style={styles.pointer} /> : null}
            </View>
          );
        })}
      </SideScroll>
      {isOpen ? panel : null}
    </View>
  );
}

const GAP = 8;
/** The strip above the panel where the pointer stands. */
export const FOOT = 10;

const styles = StyleSheet.create({
  bar: { zIndex: 1, borderBottomWidth: 1, borderColor: tone.line, backgroundColor: tone.white },
  row: { zIndex: 1 },
  content: { gap: GAP, paddingTop: 4, paddingBottom: FOOT + 4 },
  widget: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 40,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 20,
    borderColor: tone.edge,
    backgroundColor: tone.white,
  },
  applied: { borderColor: tone.accent },
  open: { backgroundColor: tone.accentTint },
  disabled: { opacity: 0.45 },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), color: tone.ink },
  strong: { color: tone.accent },
  pointer: {
    position: 'absolute',
    bottom: -FOOT - 10,
    alignSelf: 'center',
    width: 12,
    height: 12,
    transform: [{ rotate: '45deg' }],
    backgroundColor: tone.white,
  },
});
