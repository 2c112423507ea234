import { memo, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Touch } from '#/components/buttons/Touch';
import { SideScroll } from '#/components/lists/SideScroll';
import { Picture, type PictureSource } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { device } from '#/platform/device';
import { useLaunched } from '#/platform/launch';
import type { Id } from '#/services/formats';
import { same } from '#/services/formats';
import { useChosenInView } from './useChosenInView';
import { useSteady } from './useSteady';

export type ChipOption = {
  id?: Id | null;
  text: string;
  /** Drawn before the text. */
  icon?: PictureSource;
  /** Overrides the row's look for this chip. */
  look?: keyof typeof LOOKS;
  style?: StyleProp<ViewStyle>;
  /** Rendered with the chip but out of the row's layout, such as a tooltip. */
  more?: ReactNode;
  testID?: string;
};

const GAP = 8;
const LEAST = 48;
/** How many chips a screen can be wide. */
const IN_VIEW = Math.ceil(device.size.width / (LEAST + GAP));

type Colours = { ground: string; line: string; ink: string };
const free: Colours = { ground: tone.white, line: tone.edge, ink: tone.ink };

/** Each look's colours for an unselected and a selected chip. */
const LOOKS = {
  tinted: { free, chosen: { ground: tone.accentTint, line: tone.accent, ink: tone.accent } },
  filled: { free, chosen: { ground: tone.accent, line: tone.accent, ink: tone.white } },
  /** Side by side in one bar, of equal width. */
  bar: {
    free: { ground: tone.clear, line: tone.clear, ink: tone.quiet },
    chosen: { ground: tone.white, line: tone.line, ink: tone.ink },
  },
} satisfies Record<string, { free: Colours; chosen: Colours }>;

export type ChipsProps<Option> = {
  options: readonly Option[];
  /** The selected id, or a list of ids for multiple selection. */
  chosen?: Id | null | readonly Id[];
  /** Also called for a chip that is already selected; the caller decides what that means. */
  onChoose?: (option: Option, index: number) => void;
  look?: keyof typeof LOOKS;
  /** The group's accessibility label. */
  label?: string;
  /** One scrolling row instead of wrapping. */
  scrolls?: boolean;
  style?: StyleProp<ViewStyle>;
  chipStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  /** Rendered after the last chip. */
  children?: ReactNode;
};

/** A row of chips for single or multiple selection. */
export function Chips<Option extends ChipOption>({
  options,
  chosen,
  onChoose,
  look = 'tinted',
  label,
  scrolls,
  style,
  chipStyle,
  textStyle,
  children,
}: ChipsProps<Option>) {
  const isMany = Array.isArray(chosen);
  const ids = [chosen].flat();
  const row = [styles.row, look === 'bar' ? styles.bar : !scrolls && styles.wrap, style];
  const choose = useSteady((index: number) => onChoose?.(options[index] as Option, index));
  const marks = options.map(({ id }) => ids.some(held => same(held, id)));
  const { scroller, onWidth } = useChosenInView(marks, GAP);
  // The first screen doesn't wait for what lies beyond its edge.
  const isWhole = useLaunched() || !scrolls;
  const chips = (isWhole ? options : options.slice(0, IN_VIEW)).map(
    ({ id, text, icon, more, testID, ...own }, index) => (
      <Chip
        key={id ?? text}
        index={index}
        text={text}
        icon={icon}
        more={more}
        testID={testID}
        isMany={isMany}
        chipStyle={chipStyle}
        textStyle={textStyle}
        look={own.look ?? look}
        style={own.style}
        isChosen={Boolean(marks[index])}
        isSegment={look === 'bar'}
        onChoose={choose}
        onWidth={scrolls ? onWidth : undefined}
      />
    ),
  );
  const role = isMany ? 'group' : 'radiogroup';
  if (!scrolls)
    return (
      <View role={role} aria-label={label} style={row}>
        {chips}
        {children}
      </View>
    );
  return (
    <SideScroll
      ref={scroller}
      role={role}
      label={label}
      style={styles.scroller}
      contentStyle={[styles.reach, row]}
    >
      {chips}
      {children}
    </SideScroll>
  );
}

type ChipProps = Pick<ChipOption, 'text' | 'icon' | 'style' | 'more' | 'testID'> &
  Pick<ChipsProps<never>, 'chipStyle' | 'textStyle'> & {
    index: number;
    look: keyof typeof LOOKS;
    isChosen: boolean;
    isMany: boolean;
    isSegment: boolean;
    onChoose: (index: number) => void;
    onWidth?: (index: number, width: number) => void;
  };

/** Memoized, so that a tap renders only the chips that change. */
const Chip = memo(function Chip(props: ChipProps) {
  const { index, text, icon, look, isChosen, isMany, isSegment, onChoose, onWidth, more, testID } = props;
  const { ground, line, ink } = LOOKS[look][isChosen ? 'chosen' : 'free'];
  return (
    <Touch
      testID={testID}
      role={isMany ? 'checkbox' : 'radio'}
      aria-checked={isChosen}
      onPress={() => onChoose(index)}
      onLayout={onWidth && (({ nativeEvent }) => onWidth(index, nativeEvent.layout.width))}
      style={[
        styles.chip,
        icon ? styles.pictured : undefined,
        isSegment && styles.segment,
        { backgroundColor: ground, borderColor: line },
        props.chipStyle,
        props.style,
      ]}
    >
      {icon ? <Picture source={icon} size={14} /> : null}
      <Text numberOfLines={1} style={[styles.text, { color: ink }, props.textStyle]}>
        {text}
      </Text>
      {more}
    </Touch>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: GAP },
  // A scroller clips its chips' touch areas, so it reaches a little beyond them.
  scroller: { marginVertical: -5 },
  reach: { paddingVertical: 5 },
  wrap: { flexWrap: 'wrap' },
  pictured: { flexDirection: 'row', gap: 6 },
  chip: {
    minHeight: 40,
    minWidth: LEAST,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 20,
  },
  text: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), textAlign: 'center' },
  bar: { gap: 4, padding: 4, borderRadius: 12, backgroundColor: tone.mist },
  segment: { flex: 1, borderRadius: 8 },
});
