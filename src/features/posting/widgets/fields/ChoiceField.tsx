import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Chips } from '#/components/choices/Chips';
import { ErrorMessage } from '#/components/fields/ErrorMessage';
import { labelAbove } from '#/components/fields/Field';
import { Text } from '#/components/words/Text';
import { inGap } from './field';

/** A labelled block of a form, with its error below. */
export const FieldGroup = ({
  label,
  error,
  children,
}: {
  label: string;
  error?: string;
  children: ReactNode;
}) => (
  <View>
    <Text style={labelAbove}>{label}</Text>
    {children}
    <ErrorMessage message={error} messageContainer={inGap} />
  </View>
);

type Props<Option> = {
  label: string;
  options?: readonly Option[];
  chosen?: string | number | null;
  onChoose: (option: Option) => void;
  error?: string;
};

/** A single choice among chips, such as the entries of a master list. */
export function ChoiceField<Option extends { id: string | number; name?: string }>({
  label,
  options = [],
  chosen,
  onChoose,
  error,
}: Props<Option>) {
  return (
    <FieldGroup label={label} error={error}>
      <Chips
        label={label}
        options={options.map(option => ({ id: option.id, text: option.name ?? '', option }))}
        chosen={chosen}
        onChoose={({ option }) => onChoose(option)}
      />
    </FieldGroup>
  );
}
