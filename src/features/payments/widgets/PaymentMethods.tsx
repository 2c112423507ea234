import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/words/Text';
import { methodTitle, type PaymentEntity } from '#/domain/money/payment';
import { strings } from '#/services/texts';
import { ChoiceCard } from './ChoiceCard';
import { looks } from './looks';

type PaymentMethodsProps = {
  methods: readonly PaymentEntity[];
  /** The `entityName` of the chosen method. */
  chosen?: string;
  onChoose: (method: PaymentEntity) => void;
  /** What a flow adds below a method's title, such as a badge or a note. */
  below?: (method: PaymentEntity) => ReactNode;
};

/** The payment methods as radio cards, each with its logo. */
export const PaymentMethods = ({ methods, chosen, onChoose, below }: PaymentMethodsProps) => (
  <View role="radiogroup" aria-label={strings('payment.chooseMethod')} style={looks.list}>
    {methods.map(method => (
      <ChoiceCard
        key={method.entityName}
        chosen={method.entityName === chosen}
        onPress={() => onChoose(method)}
        end={
          method.imageURL ? (
            <Picture source={method.imageURL} fallback="" fit="contain" style={styles.logo} />
          ) : null
        }
      >
        <Text style={looks.title}>{methodTitle(method)}</Text>
        {below?.(method)}
      </ChoiceCard>
    ))}
  </View>
);

const styles = StyleSheet.create({
  logo: { width: 36, height: 24 },
});
