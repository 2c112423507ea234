import { type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '#/components/buttons/Press';
import { TapShield } from '#/components/pages/TapShield';
import { Sheet, type SheetHandle } from '#/components/sheets/Sheet';
import { tone } from '#/components/theme/colors';
import { fontSize, fonts } from '#/components/theme/theme';
import { Text } from '#/components/words/Text';
import { priceText } from '#/domain/money/money';
import { Attention } from '#/features/auctions/widgets/Attention';
import { strings } from '#/services/texts';

type ConfirmationProps = {
  bidAmount: number;
  /** The highest bid is the user's own, so a warning comes before they outbid themselves. */
  isHighestBidUser: boolean;
  /** The app is asking the server whether the user still leads. */
  isChecking: boolean;
  onConfirm: () => void;
  onClose: () => void;
};

export const BidConfirmation = ({ ref, ...rest }: ConfirmationProps & { ref: Ref<SheetHandle> }) => (
  <Sheet ref={ref} label={strings('auctionBid.bidConfirmation')} closesOnDrag={false}>
    <BidConfirmationDetails {...rest} />
  </Sheet>
);

function BidConfirmationDetails(props: ConfirmationProps) {
  const { bidAmount, isHighestBidUser, isChecking, onConfirm, onClose } = props;
  const [isWarning, setIsWarning] = useState(false);
  const amount = priceText(bidAmount);
  if (isWarning)
    return (
      <View>
        <Attention
          look="warning"
          title={strings('auctionBid.youAreHighestBidder')}
          lines={[strings('auction.highsetBidderOutbidMessage', { amount })]}
          onClose={onClose}
        >
          <Press look="filled" text={strings('auction.confirmBid', { amount })} onPress={onConfirm} />
          <Press look="plain" text={strings('auctionBid.cancel')} onPress={onClose} />
        </Attention>
        {/* The button that bids appears where the first button was: a double tap must not press both. */}
        <TapShield />
      </View>
    );
  return (
    <View style={styles.body}>
      <Text role="heading" style={styles.title}>
        {strings('auctionBid.bidConfirmation')}
      </Text>
      <Text style={styles.text}>
        {strings('auctionBid.bidConfirmationDesc')}
        {'\n'}
        <Text style={styles.amount}>{amount}</Text>
        {strings('auctionBid.questionMark')}
      </Text>
      <Press
        look="filled"
        text={strings('auctionBid.confirm', { amount })}
        busy={isHighestBidUser && isChecking}
        onPress={isHighestBidUser ? () => setIsWarning(true) : onConfirm}
      />
      <Press look="plain" text={strings('auctionBid.cancel')} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  body: { gap: 12, paddingTop: 24, paddingHorizontal: 16, paddingBottom: 16 },
  title: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraLarge(), textAlign: 'center' },
  text: {
    ...fontSize.fontSizeMedium(),
    marginBottom: 8,
    lineHeight: 32,
    textAlign: 'center',
    color: tone.quiet,
  },
  amount: { ...fonts.fontFamilySemiBold(), ...fontSize.fontSizeExtraXLarge(), color: tone.ink },
});
