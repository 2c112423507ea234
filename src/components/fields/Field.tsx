import { memo, type ReactNode, useId, useImperativeHandle, useRef, useState } from 'react';
import {
  type ColorValue,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import Animated, { FadeIn, useReducedMotion } from 'react-native-reanimated';
import { files } from '#/components/assets/files';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch } from '#/components/buttons/Touch';
import { Live } from '#/components/notices/Live';
import { Glyph } from '#/components/pictures/Glyph';
import { Picture } from '#/components/pictures/Picture';
import { tone } from '#/components/theme/colors';
import { fontRegularEn, fontSize, fonts, latinRow } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { isRTL } from '#/platform/direction';
import { consts } from '#/services/names/consts';
import { Input, type InputProps } from './Input';

/** The size and corners of a field's box. */
export const fieldShape = { height: 48, borderRadius: 12 };
const { height: HEIGHT, borderRadius: CORNER } = fieldShape;

export type FieldProps = Omit<InputProps, 'value' | 'note' | 'wrong' | 'style'> & {
  /** Where the label stands; "outlined" rests it inside an empty box and raises it onto the outline. */
  look?: 'above' | 'outlined';
  value?: string | null;
  defaultValue?: string;
  label?: string | null;
  /** Marks the label as required. */
  mark?: ReactNode;
  /** Rendered in the box before and after the input; a string is shown as a unit. */
  start?: ReactNode;
  end?: ReactNode;
  info?: ReactNode;
  /** The error message. Pass "" while valid to reserve its line, so that the layout doesn't jump. */
  error?: string | null;
  /** Makes the field a button that opens a picker. */
  onPress?: (() => void) | null;
  /** The container's test id; `testID` is the input's. */
  frameID?: string;
  /** The colour of the outline, where it does not follow from the state. */
  line?: ColorValue;
  style?: StyleProp<ViewStyle>;
  boxStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  labelStyle?: StyleProp<TextStyle>;
  noteStyle?: StyleProp<TextStyle>;
};

const unit = (slot: ReactNode) => (typeof slot === 'string' ? <Text style={styles.unit}>{slot}</Text> : slot);

/** A text field with label, hint and error. In a form, typing renders only the edited field. */
export const Field = memo(function Field({
  ref,
  look = 'above',
  value,
  defaultValue = '',
  label,
  mark,
  placeholder,
  start,
  end,
  info,
  error,
  latin,
  onPress,
  frameID,
  line,
  style,
  boxStyle,
  inputStyle,
  labelStyle,
  noteStyle,
  ...input
}: FieldProps) {
  const note = useId();
  const own = useRef<TextInput>(null);
  useImperativeHandle(ref, () => own.current as TextInput);
  const [isFocused, setIsFocused] = useState(false);
  const [typed, setTyped] = useState(defaultValue);
  const text = (value === undefined ? typed : value) ?? '';
  const hasNote = error != null || !!info;

  const rises = look === 'outlined';
  const hint = rises && placeholder === label ? undefined : placeholder;
  const isRaised = isFocused || text !== '' || start != null;
  const state = error ? tone.red : isFocused ? tone.accent : undefined;
  const caption = (own: TextStyle) => (
    <Text numberOfLines={1} style={[styles.hint, state && { color: state }, labelStyle, own]}>
      {label}
      {mark}
    </Text>
  );
  /** A placeholder that names the field goes on to do so once something is chosen. */
  const name = label ?? placeholder;
  const frame = [styles.box, input.editable === false && styles.locked, boxStyle];
  const inside = (
    <>
      <Outline colour={line ?? state ?? tone.edge} width={isFocused ? 2 : 1}>
        {rises && label && isRaised ? caption({ fontSize: RAISED, opacity: 0 }) : null}
      </Outline>
      {rises && label ? (
        <Caption isRaised={isRaised} isHidden={!isRaised && !!hint}>
          {caption({ fontSize: RESTING })}
        </Caption>
      ) : null}
      <View style={[styles.row, latin && latinRow]}>
        {unit(start)}
        {onPress ? (
          <Text numberOfLines={1} style={[styles.chosen, !text && styles.hint, inputStyle]}>
            {text || hint}
          </Text>
        ) : (
          <Input
            ref={own}
            aria-label={name}
            accessibilityHint={error || undefined}
            {...input}
            value={text}
            placeholder={hint}
            latin={latin}
            note={hasNote ? note : undefined}
            wrong={!!error}
            onChangeText={next => {
              setTyped(next);
              input.onChangeText?.(next);
            }}
            onFocus={event => {
              setIsFocused(true);
              input.onFocus?.(event);
            }}
            onBlur={event => {
              setIsFocused(false);
              input.onBlur?.(event);
            }}
            style={[input.multiline && linesOf(input.numberOfLines), inputStyle]}
          />
        )}
        {unit(end) ??
          (onPress ? <Glyph name={ICONOGRAPHY.CHEVRONDOWN} size={12} color={tone.quiet} /> : null)}
      </View>
    </>
  );

  return (
    <View testID={frameID} style={style}>
      {!rises && label ? (
        <Text style={[styles.above, labelStyle]}>
          {label}
          {mark}
        </Text>
      ) : null}
      {onPress ? (
        <Touch
          fade={0.7}
          aria-label={[name, text || (hint === name ? '' : hint), error].filter(Boolean).join(', ')}
          disabled={input.editable === false}
          onPress={onPress}
          testID={input.testID}
          style={frame}
        >
          {inside}
        </Touch>
      ) : (
        <Pressable accessible={false} tabIndex={-1} onPress={() => own.current?.focus()} style={frame}>
          {inside}
        </Pressable>
      )}
      {hasNote ? (
        <Live nativeID={note} says={error} style={styles.note}>
          {error ? (
            <Animated.View entering={FadeIn.duration(150)}>
              <Text style={[styles.info, styles.error, noteStyle]}>{error}</Text>
            </Animated.View>
          ) : info ? (
            <Text style={[styles.info, noteStyle]}>{info}</Text>
          ) : null}
        </Live>
      ) : null}
    </View>
  );
});

type CaptionProps = { isRaised: boolean; isHidden: boolean; children: ReactNode };

/** The floating label: at the input's size inside the box, smaller on the outline. */
function Caption({ isRaised, isHidden, children }: CaptionProps) {
  const transitionDuration = useReducedMotion() ? 0 : 150;
  const [translateY, scale] = isRaised ? [-HEIGHT / 2, RAISED / RESTING] : [0, 1];
  return (
    <Animated.View
      aria-hidden
      style={[
        styles.caption,
        { transitionDuration, opacity: isHidden ? 0 : 1, transform: [{ translateY }, { scale }] },
      ]}
    >
      {children}
    </Animated.View>
  );
}

/** The outline, with a gap for the label, so that the label needs no background. */
function Outline({ colour, width, children }: { colour: ColorValue; width: number; children: ReactNode }) {
  const start = { borderColor: colour, borderStartWidth: width };
  const end = { borderColor: colour, borderEndWidth: width };
  const top = { borderTopWidth: width };
  return (
    <View aria-hidden style={styles.outline}>
      <View style={styles.top}>
        <View style={[styles.before, start, top]} />
        {children ? <View style={styles.gap}>{children}</View> : null}
        <View style={[styles.after, end, top]} />
      </View>
      <View style={[styles.bottom, start, end, { borderBottomWidth: width }]} />
    </View>
  );
}

/** A phone field's prefix: the dialling code, optionally after the flag. */
export function PhonePrefix({ flag, style }: { flag?: boolean; style?: StyleProp<TextStyle> }) {
  return (
    <View style={styles.prefix}>
      {flag ? <Picture source={files.flag} size={24} /> : null}
      <Text style={[styles.code, style]}>{consts.COUNTRY_CODE}</Text>
    </View>
  );
}

const RESTING = 16;
const RAISED = 12;
const LINE = 24;
const linesOf = (count = 3) => ({
  minHeight: count * LINE + 2 * CORNER,
  lineHeight: LINE,
  paddingVertical: CORNER,
  textAlignVertical: 'top' as const,
});

/** The label above a field, or above whatever stands in a form like one. */
export const labelAbove = {
  ...fonts.fontFamilyMedium(),
  ...fontSize.fontSizeRegular(),
  marginBottom: 8,
  color: tone.ink,
};

const styles = StyleSheet.create({
  above: labelAbove,
  box: { justifyContent: 'center', minHeight: HEIGHT, borderRadius: CORNER, backgroundColor: tone.white },
  locked: { backgroundColor: tone.page },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 16 },
  chosen: { ...fontSize.fontSizeMedium(), flex: 1 },
  hint: { color: tone.muted },
  caption: {
    position: 'absolute',
    top: 0,
    height: HEIGHT,
    start: 16,
    end: 16,
    justifyContent: 'center',
    pointerEvents: 'none',
    transformOrigin: isRTL() ? 'right' : 'left',
    transitionProperty: ['transform', 'opacity'],
  },
  outline: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  top: { flexDirection: 'row', height: 2 * CORNER },
  before: { width: CORNER, borderTopStartRadius: CORNER },
  gap: { flexShrink: 1, paddingHorizontal: 4 },
  after: { flex: 1, minWidth: CORNER, borderTopEndRadius: CORNER },
  // The two halves overlap, or a thin gap may show between them.
  bottom: { flex: 1, marginTop: -1, borderBottomStartRadius: CORNER, borderBottomEndRadius: CORNER },
  // The next field's label keeps its distance, also where it stands out above its box.
  note: { minHeight: 28, paddingTop: 4, paddingBottom: 6 },
  info: { ...fontSize.fontSizeSmall(), lineHeight: 18, color: tone.quiet },
  error: { color: tone.red },
  unit: { ...fonts.fontFamilyMedium(), ...fontSize.fontSizeRegular(), color: tone.quiet },
  prefix: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  code: { fontFamily: fontRegularEn, ...fontSize.fontSizeMedium(), color: tone.ink },
});
