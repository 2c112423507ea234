import { StyleSheet, View } from 'react-native';
import { Field, type FieldProps } from '#/components/fields/Field';
import { tone } from '#/components/theme/colors';
import { fontSize } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { inGap } from '../../widgets/fields/field';

/** A multi-line field with a counter. It takes one character too many, so that the user sees why typing stops. */
export function CountedText({ limit, ...field }: FieldProps & { limit: number; value: string }) {
  const { length } = field.value;
  return (
    <View style={inGap}>
      <Field multiline maxLength={limit + 1} noteStyle={styles.note} {...field} />
      <Text style={[styles.counter, length > limit && styles.over]}>{`${length}/${limit}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  note: { paddingEnd: 60 },
  counter: {
    ...fontSize.fontSizeSmall(),
    position: 'absolute',
    end: 4,
    bottom: 0,
    lineHeight: 18,
    color: tone.quiet,
  },
  over: { color: tone.red },
});
