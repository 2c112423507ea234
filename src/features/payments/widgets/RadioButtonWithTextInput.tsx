import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ChoiceRow } from '#/components/choices/ChoiceRow';
import type { Id } from '#/domain/listing/listingRecord';
import { same } from '#/services/formats';

type RadioListProps = {
  label: string;
  options: readonly { id: Id; name: string }[];
  selectedId?: string;
  onSelect: (id: string) => void;
  /** Rendered under the chosen option. */
  field?: ReactNode;
};

/** A radio list whose chosen option may ask for more, such as an amount. */
export const RadioButtonWithTextInput = ({ label, options, selectedId, onSelect, field }: RadioListProps) => (
  <View role="radiogroup" aria-label={label}>
    {options.map(({ id, name }) => (
      <View key={id}>
        <ChoiceRow label={name} chosen={same(id, selectedId)} onPress={() => onSelect(String(id))} />
        {same(id, selectedId) ? field : null}
      </View>
    ))}
  </View>
);
