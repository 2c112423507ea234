import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ICONOGRAPHY } from '#/components/assets/iconography';
import { useBackKey } from '#/components/pages/back';
import { OutcomePage } from '#/components/pages/OutcomePage';
import { Glyph } from '#/components/pictures/Glyph';
import { tone } from '#/components/theme/colors';
import { fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { routes } from '#/services/names/routes';
import { useAppNavigation } from '#/services/navigation';
import { strings } from '#/services/texts';

type PPSuccessScreenProps = {
  heading?: string;
  message?: string;
  iconName?: string;
  iconColor?: string;
  /** The style of the circle behind the icon. */
  iconWithText?: StyleProp<ViewStyle>;
  /** Counts down five seconds, then calls `onClose`. Without it the screen is a receipt, which stays. */
  isLoadingTime?: boolean;
  /** Also called by the close button and the back key; they lead to my listings by default. */
  onClose?: () => void;
  transactionText?: string;
  transactionID?: string | number;
  paymentAmountText?: string;
  /** Already formatted; the currency is added. */
  paymentAmount?: string | number;
  buttonText?: string;
  handleButton?: () => void;
};

/** The result of an action on a listing, or the receipt of its payment. */
export function PPSuccessScreen({
  heading,
  message,
  iconName = ICONOGRAPHY.CHECK_CIRCLE,
  iconColor = tone.green,
  iconWithText,
  isLoadingTime,
  onClose,
  ...receipt
}: PPSuccessScreenProps) {
  const navigation = useAppNavigation();
  const close = onClose ?? (() => navigation.navigate(routes.POST_PROPERTY_MY_LIST_PAGE_ROUTE));
  useBackKey(close);
  const amount = `${receipt.paymentAmount ?? ''} ${strings('postProperty.paymentScreen.sar')}`;
  return (
    <OutcomePage
      tone="success"
      picture={
        <View style={[styles.circle, iconWithText]}>
          <Glyph name={iconName} size={48} color={iconColor} />
        </View>
      }
      title={heading || strings('postProperty.item.propertyRefreshed')}
      lines={[
        message,
        isLoadingTime ? null : (
          <View key="receipt" style={styles.receipt}>
            <Row label={receipt.transactionText} value={receipt.transactionID} />
            <Row label={receipt.paymentAmountText} value={amount} />
          </View>
        ),
      ]}
      buttons={isLoadingTime ? [] : [{ text: receipt.buttonText, onPress: receipt.handleButton }]}
      closesIn={isLoadingTime ? 5 : undefined}
      onClose={close}
    />
  );
}

const Row = ({ label, value }: { label?: string; value?: string | number }) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text selectable style={styles.value}>
      {value}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 96,
    height: 96,
    borderRadius: 48,
    backgroundColor: tone.greenTint,
  },
  receipt: {
    alignSelf: 'stretch',
    gap: 12,
    marginTop: 16,
    padding: 16,
    borderRadius: 16,
    backgroundColor: tone.page,
  },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  label: { color: tone.quiet },
  value: { ...fonts.fontFamilySemiBold(), flexShrink: 1 },
});
