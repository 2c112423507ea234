import { type ReactNode, useDeferredValue, useImperativeHandle, useRef } from 'react';
import { type StyleProp, StyleSheet, type TextInput, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { Touch, type TouchProps } from '#/components/buttons/Touch';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { strings } from '#/services/texts';
import { Field, type FieldProps, fieldShape } from './Field';

const [small, large] = [fontSize.fontSizeRegular(), fontSize.fontSizeMedium()];
const SHAPES = {
  field: { box: fieldShape, glyph: 20, text: large },
  home: { box: { height: 52, borderRadius: 8 }, glyph: 21, text: large },
  results: { box: { height: 42, borderRadius: 8 }, glyph: 18, text: small },
  pill: { box: { height: 40, borderRadius: 20 }, glyph: 18, text: small },
};
type Shape = keyof typeof SHAPES;

const Magnifier = ({ size }: { size: number }) => (
  <Glyph name={ICONOGRAPHY.SEARCH_NEW} size={size} color={tone.quiet} />
);

type SearchBoxProps = {
  shape?: Shape;
  /** What a press looks for; it also stands in the place of a missing text. */
  title: string;
  /** What was chosen last. */
  text?: string;
  onPress: () => void;
  /** Offers to take the text away. */
  onClear?: () => void;
  /** Stands at the end of the box. */
  end?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A search field that says where one looks; a press leads to the search. */
export function SearchBox({ shape = 'field', title, text, onPress, onClear, end, style }: SearchBoxProps) {
  const look = SHAPES[shape];
  return (
    <View style={[styles.edged, look.box, styles.box, style]}>
      <Touch aria-label={[title, text].filter(Boolean).join(': ')} onPress={onPress} style={styles.where}>
        <Magnifier size={look.glyph} />
        <Text numberOfLines={1} style={[look.text, styles.text, !text && styles.hint]}>
          {text || title}
        </Text>
      </Touch>
      {text && onClear ? (
        <Touch aria-label={strings('searchRevamp.clearAll')} onPress={onClear} style={styles.clear}>
          <Glyph name={ICONOGRAPHY.CLOSE} size={12} color={tone.quiet} />
        </Touch>
      ) : null}
      {end}
    </View>
  );
}

/** A button beside the box, as high as it is. */
export function SearchBoxButton({ shape, style, ...press }: TouchProps & { shape: Shape }) {
  const { box } = SHAPES[shape];
  return <Touch {...press} style={[styles.edged, box, { width: box.height }, styles.button, style]} />;
}

/** The same field where one types. Its button takes away what was typed. */
export function SearchTextField({ ref, ...field }: FieldProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => input.current as TextInput);
  // The first letter shows at once, and the button that clears it right after.
  const hasText = useDeferredValue(Boolean(field.value));
  const clear = () => {
    field.onChangeText?.('');
    input.current?.focus();
  };
  return (
    <Field
      inputMode="search"
      enterKeyHint="search"
      autoCorrect={false}
      {...field}
      ref={input}
      start={field.start ?? <Magnifier size={20} />}
      end={
        field.end ??
        (hasText ? (
          <Touch aria-label={strings('EWallet.clear')} onPress={clear}>
            <Glyph name={ICONOGRAPHY.CLOSE} size={14} color={tone.quiet} />
          </Touch>
        ) : undefined)
      }
    />
  );
}

const styles = StyleSheet.create({
  edged: { borderWidth: 1, borderColor: tone.edge, backgroundColor: tone.white },
  box: { flexDirection: 'row', alignItems: 'center', flexGrow: 1, flexShrink: 1 },
  where: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: '100%',
    paddingHorizontal: 14,
  },
  text: { flex: 1 },
  hint: { color: tone.quiet },
  clear: { alignItems: 'center', justifyContent: 'center', width: 40, height: '100%' },
  button: { alignItems: 'center', justifyContent: 'center' },
});
