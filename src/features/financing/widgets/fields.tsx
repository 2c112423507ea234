import { StyleSheet, View } from 'react-native';
import { Chips } from '#/components/choices/Chips';
import { ErrorMessage } from '#/components/fields/ErrorMessage';
import { type FieldProps, labelAbove } from '#/components/fields/Field';
import { NumberField } from '#/components/fields/numberFields';
import { Text } from '#/components/words/Text';
import { heldNumber } from '#/domain/typing/typed';
import type { Id } from '#/services/formats';
import { strings, type TextKey } from '#/services/texts';

const MONTHLY = { digits: 7 };
/** The amount that is typed into an `AmountField`; undefined if the text is no valid amount. */
export const monthlyAmount = (held: string) => heldNumber(held, MONTHLY);

/** A monthly amount in whole riyals: the income unless labelled otherwise. */
export const AmountField = (field: FieldProps) => (
  <NumberField
    isMoney
    {...MONTHLY}
    label={strings('calculator.monthlyIncome')}
    end={strings('mortgageZavivoBank.sar')}
    {...field}
  />
);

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
  /** The error stands in the question's bottom margin, so that nothing moves when it appears. */
  error: { marginBottom: -28 },
});
