import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import { textOfKey } from '#/components/fields/ErrorMessage';
import { propertyIdTypeData } from '#/domain/posting/propertyTypes';
import type { Id } from '#/services/formats';
import { same } from '#/services/formats';

type Props = {
  /** The names are text keys, or plain texts with `isValue`. */
  options?: readonly { id: Id; name: string; slug?: string }[];
  isValue?: boolean;
  /** An empty value leaves the choice as it is. */
  selectedId?: Id | null;
  /** Called on every tap, also on the chosen option. */
  onSelect?: (id: Id, slug: string, feildIndentifier: string | undefined, index: number) => void;
  feildIndentifier?: string;
  /** The group's accessibility label. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};

/** A wrapping row of radio buttons that keeps its own choice. */
export function RadioButton({
  options = propertyIdTypeData,
  isValue,
  selectedId = 'crno',
  onSelect,
  feildIndentifier,
  label,
  style,
}: Props) {
  const [held, setHeld] = useState({ selectedId, chosen: selectedId });
  if (held.selectedId !== selectedId) setHeld({ selectedId, chosen: selectedId || held.chosen });
  return (
    <View role="radiogroup" aria-label={label} style={[styles.group, style]}>
      {options.map(({ id, name, slug = '' }, index) => (
        <ChoiceRow
          key={id}
          label={isValue ? name : textOfKey(name)}
          chosen={same(id, held.chosen)}
          onPress={() => {
            setHeld({ selectedId, chosen: id });
            onSelect?.(id, slug, feildIndentifier, index);
          }}
          style={styles.option}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  group: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20 },
  option: { gap: 8, minHeight: 44 },
});
