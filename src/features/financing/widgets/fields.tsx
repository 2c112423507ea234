import { StyleSheet, View } from 'react-native';
import { Chips } from '#/components/choices/Chips';
import { DigitsField } from '#/components/fields/contactFields';
import { ErrorMessage } from '#/components/fields/ErrorMessage';
import { type FieldProps, labelAbove } from '#/components/fields/Field';
import { Text } from '#/components/words/Text';
import { strings, type TextKey } from '#/services/texts';

/** A monthly amount in whole riyals: the income unless labelled otherwise. */
export const AmountField = (field: FieldProps) => (
  <DigitsField
    digits={7}
    label={strings('calculator.monthlyIncome')}
    end={strings('mortgageZavivoBank.sar')}
    {...field}
  />
);

type Id = string | number;
type ChoiceFieldProps = {
  title: string;
  options: readonly { id: Id; label: TextKey }[];
  chosen?: Id;
  onChoose: (id: Id) => void;
  error?: string;
};

/** A question with one chip for each answer. */
export const QuestionField = ({ title, options, chosen, onChoose, error }: ChoiceFieldProps) => (
  <View style={styles.choice}>
    <Text style={labelAbove}>{title}</Text>
    <Chips
      label={title}
      options={options.map(({ id, label }) => ({ id, text: strings(label) as string }))}
      chosen={chosen}
      onChoose={({ id }) => onChoose(id)}
    />
    <ErrorMessage message={error} messageContainer={styles.error} />
  </View>
);

const styles = StyleSheet.create({
  choice: { marginBottom: 28 },
  /** In the room below, so that nothing moves. */
  error: { marginBottom: -28 },
});
